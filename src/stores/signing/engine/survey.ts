/*
 * Invites the user to a survey after a signing, provided the survey kit is available and a user
 * name is stored. A flag in the store spans the whole attempt, and failures are only logged.
 */
import { SURVEY_SDK_CONFIG } from '@/core/config'
import { storage, StorageKeys } from '@/core/storage'
import { isSurveySdkAvailable, startSurveyAfterSign } from '@/core/survey'
import { logError } from '@/platform/monitoring'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

/** Somebody has signed: one invitation at a time, and none for whoever has signed out meanwhile. */
export const inviteToSurvey = async (store: ViewFile_Store) => {
  if (!isSurveySdkAvailable() || store.isSurveyTriggering) return
  // Set before the first `await`, so that a second call finds it already raised.
  store.set({ isSurveyTriggering: true })
  try {
    const isdn = await storage.loadString(StorageKeys.USER_NAME)
    if (!isdn) return
    const business = { surveyAtt: 'SURVEY_BUSSINESS_ID', surveyAttValue: SURVEY_SDK_CONFIG.SURVEY_TYPE_OR_BUSINESS_ID }
    const service = { surveyAtt: 'SME_SERVICE_TYPE', surveyAttValue: 'PARVELA' }
    await startSurveyAfterSign({ isdn, surveyAtts: [business, service].map((it) => ({ isdn, ...it })) })
  } catch (error) {
    logError(`[SurveySDK] trigger failed: ${error instanceof Error ? error.message : error}`)
  } finally {
    // Runs after the early return and after an error too; a flag left standing would block every
    // later invitation.
    store.set({ isSurveyTriggering: false })
  }
}
