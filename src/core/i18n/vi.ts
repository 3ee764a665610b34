/**
 * The texts of the default language, and the table behind all the others: it is bundled with
 * `i18n` from the start, and a key that the current language lacks is looked up here. Code names a
 * text by its path, group first, so renaming a group or a text means changing the keys that use
 * it. A new text needs an English one under the same key, and any translation of it must carry the
 * same {{placeholders}}, or the tests of the tables fail.
 */
export const vi = {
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
  addCustomer: {
  },
  addSignature: {
  },
  alert: {
  },
  attachment: {
  },
  billingInformation: {
  },
  biometrics: {
  },
  bottomNav: {
  },
  chooseMethodSign: {
  },
  cloudCA: {
  },
  confirmTerm: {
  },
  contractResult: {
  },
  contractType: {
  },
  detailContract: {
  },
  detailVerify: {
  },
  editContract: {
  },
  editInformationCustomer: {
  },
  enterpriseInformationManagement: {
  },
  forwardContract: {
  },
  home: {
  },
  listCustomerMenu: {
  },
  migrationNotice: {
  },
  modalChangePassword: {
  },
  modalUpdateApp: {
  },
  notificationContent: {
  },
  notificationContentInternal: {
  },
  other: {
  },
  pickPhotoVerify: {
  },
  popUp: {
  },
  sdkError: {
  },
  setCertificateDefault: {
  },
  signBatch: {
  },
  signDocument: {
  },
  signingMethodVerify: {
  },
  stepFour: {
  },
  stepOne: {
  },
  stepThree: {
  },
  stepTwo: {
  },
  verifyBusinessInfo: {
  },
  verifyContactInfo: {
  },
  verifyCTS: {
  },
  verifyEKYC: {
  },
  verifyPassword: {
  },
  verifyRepresenInfo: {
  },
  verifySubject: {
  },
  verifySuccess: {
  },
  viewCamera: {
  },
  viewFile: {
  },
}
