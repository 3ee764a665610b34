/**
 * Spanish texts, grouped as in the Vietnamese table and loaded only when this language is asked
 * for. A key that is absent here is read from the Vietnamese table, so a gap shows Vietnamese.
 */
export const es = {
  common: {
  },
  errors: {
  },
  loginScreen: {
  },
  forgotPass: {
  },
  changePass: {
  },
  tabNavigation: {
  },
  mainContract: {
  },
  setting: {
  },
  certificate_default: {
  },
  quillonInfomation: {
  },
  notification: {
  },
  listSigningMethod: {
  },
  detailSigningMethod: {
  },
  contractTab: {
  },
  listContract: {
  },
  progressContract: {
  },
  progressUser: {
  },
  shortenFunc: {
  },
  FilterContract: {
  },
  contractActionModal: {
  },
  templateContract: {
  },
  fullSigning: {
  },
  statisticalScreen: {
  },
  twoStepAuth: {
  },
  question: {
  },
  contact: {
  },
  easyCA: {
  },
}
