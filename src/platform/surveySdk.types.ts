export type SurveyOptions = {
  /** Shown when the survey service fails. */
  systemError: string
  appName: string
  mainColorHex: string
  baseUrl: string
  apiKey: string
  /** Who is asked. */
  isdn: string
  surveyName: string
  channelSurvey: string
  surveyType: string
  valueSurvey: string
  surveyTypeOrBusinessId: string
  typePopup: boolean
  typeSurvey: number
  isSurveyTypeNormal: boolean
  urlImage: string
  urlImgThank: string
  surveyAtts: { isdn: string; surveyAtt: string; surveyAttValue: string }[]
}

export type SurveySdk = {
  /** Opens the survey if the service has one for the user. */
  startSurvey: (options: SurveyOptions) => Promise<boolean | { started?: boolean; platform?: string } | void>
}
