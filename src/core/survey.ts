/*
 * Starts the native survey with options put together from three sources: the build's defaults,
 * what the caller gives, and fixed values that the caller can't replace. A call without the SDK
 * ends at once with a skipped result; otherwise the keyboard closes, the screen gets time to
 * settle, and the SDK's answer is brought into one shape with `started` and `platform`.
 */
import { Keyboard } from 'react-native'
import { SURVEY_SDK_CONFIG } from '@/core/config'
import { wait } from '@/core/wait'
import { surveySdk } from '@/platform/surveySdk'
import type { SurveyOptions } from '@/platform/surveySdk.types'

const CONFIG = SURVEY_SDK_CONFIG
const PLATFORM = 'android'
/** Milliseconds until nothing moves on the screen that the user has come back to. */
const SETTLED = 750

const OWN = {
  systemError: CONFIG.SYSTEM_ERROR,
  appName: CONFIG.APP_NAME,
  mainColorHex: CONFIG.MAIN_COLOR_HEX,
  apiKey: CONFIG.API_KEY,
}

const DEFAULTS: Omit<SurveyOptions, keyof typeof OWN> = {
  baseUrl: CONFIG.BASE_URL,
  isdn: '',
  surveyName: CONFIG.SURVEY_NAME,
  channelSurvey: CONFIG.CHANNEL_SURVEY,
  surveyType: CONFIG.SURVEY_TYPE,
  valueSurvey: CONFIG.SURVEY_TYPE,
  surveyTypeOrBusinessId: CONFIG.SURVEY_TYPE_OR_BUSINESS_ID,
  typePopup: CONFIG.TYPE_POPUP,
  typeSurvey: CONFIG.TYPE_SURVEY,
  isSurveyTypeNormal: CONFIG.IS_SURVEY_TYPE_NORMAL,
  urlImage: '',
  urlImgThank: '',
  surveyAtts: [],
}

/**
 * An empty string falls back to the default, but `false` for the two flags is a real choice and
 * must survive.
 */
const isGiven = ([name, value]: [string, unknown]) =>
  name === 'typePopup' || name === 'isSurveyTypeNormal' ? typeof value === 'boolean' : !!value

const complete = (given: Partial<typeof DEFAULTS>): SurveyOptions => {
  // Later spreads win, so OWN has to stay last.
  const options = { ...DEFAULTS, ...Object.fromEntries(Object.entries(given).filter(isGiven)), ...OWN }
  // Adds the closing slash only where it lacks: "host/api" becomes "host/api/", while "host/api/"
  // and an empty text stay as they are.
  return { ...options, baseUrl: options.baseUrl.trim().replace(/([^/])$/, '$1/') }
}

export const isSurveySdkAvailable = () => !!surveySdk

/** Invites the user to the survey, once the screen is quiet. What is not given comes from the build's settings. */
export const startSurveyAfterSign = async (given: Partial<typeof DEFAULTS>) => {
  if (!surveySdk) return { skipped: true, reason: 'survey_sdk_not_available', platform: PLATFORM }
  Keyboard.dismiss()
  await wait(SETTLED)
  const answer = await surveySdk.startSurvey(complete(given))
  if (typeof answer === 'boolean') return { started: answer, platform: PLATFORM }
  // Only an explicit `started: false` counts as not started; an answer of undefined gives
  // `started: true`.
  return { platform: PLATFORM, ...answer, started: answer?.started !== false }
}
