/*
 * Builds the addresses of the service's endpoints for its two hosts. Functions that take a host's
 * base address return parts of a table, whose entries are strings or functions, the latter chiefly
 * to put in ids, dates and typed texts. The exported tables are joined from these parts when the
 * module loads, so the hosts are fixed from then on. Addresses also serve as keys: the client
 * drops the query from a URL and compares the rest with entries from here to decide on the token
 * and on how a refusal is treated. The remote-signing paths at the end carry no host.
 */
import { CONFIGS } from '@/core/config'

/** The service gives ids as numbers or texts. */
export type Id = string | number

/**
 * Escapes `/`, `?`, `&`, `=`, `#`, `%` and spaces, so a value can neither end its part of the path
 * nor add a parameter. Encode a text once only: a second pass turns `%26` into `%2526`. Half of a
 * surrogate pair makes it throw a `URIError`.
 */
const encode = encodeURIComponent

/** An id as one part of a path. Ids also come from links and push messages, so none may lead to another path. */
export const segment = (id: Id): string => {
  // Encoding leaves dots alone, and URL parsers resolve a part `.` or `..` away:
  // `/contract/detail/..` would become `/contract/`. Writing the dots as `%2e` doesn't help, since
  // parsers treat that alike, so such an id is refused.
  if (id === '.' || id === '..') throw new Error(`Not an id: ${id}`)
  // `../digital/delete/55` comes out as `..%2Fdigital%2Fdelete%2F55`, a single part. Raw, it would
  // turn the address of `getInfomationAcceptSign` into that of `deleteDigitalContract` for
  // contract 55. An empty id passes and leaves its place in the path empty.
  return encode(id)
}

// Functions encode what they are given. An address that ends in "/" or "=" is completed by its callers, who encode
// the part they add: `segment` in a path, `encodeURIComponent` in a query.

/** The endpoints that both hosts have under the same paths. */
const sameOnBothHosts = (base: string) => ({
  verifyTicket: `${base}/auth/verify-ticket`,
  checkFailInfo: `${base}/auth/login/fail-info`,

  allDistrictsRedis: `${base}/common/districts-redis`,
  allWardsRedis: `${base}/common/wards-redis/?type=ALL`,
  allEnterpriseType: `${base}/common/item-type/enterprise-type`,
  getCloudCAProvider: `${base}/common/get-cloud-ca-providers`,
  certificate: `${base}/common/item-type/enterprise-certificate-type`,
  representativeCertificate: `${base}/common/item-type/representative-certificate-type`,
  getProvince: `${base}/common/cities-redis/?type=ALL`,
  getDateSignature: `${base}/common/get-date`,
  // In a query `encode` is enough, because dot parts are resolved in the path alone. The other ids
  // and texts that these tables put into queries are treated in the same way.
  mappingArea: (areaCode: string) => `${base}/common/mapping-area?areaCode=${encode(areaCode)}`,

  fileProvision: `${base}/verify-account/file-provision`,
  verifySimCA: `${base}/verify-account/sign-sim-ca`,
  verifyEKYC: `${base}/verify-account/ekyc`,
  cloudCa_sign_ekyc: `${base}/verify-account/sign-cloud-ca`,
  verifyAndUpdate: `${base}/verify-account/verify-and-update`,

  ChangePassword: `${base}/users/change-password`,
  validatePassword: `${base}/users/validate-password`,
  SEARCH_SIGN_MANAGER: `${base}/users/getUserNameAndFullName/`,
  setDefaultScope: `${base}/users/default-scope-sso`,

  totalCustomer: `${base}/contract/side-take/filter`,
  totalCompanyCreate: `${base}/contract/filter`,
  totalReceived: `${base}/contract/filter-receive-mine`,
  getInfomationAcceptSign: (contractId: Id) => `${base}/contract/detail/${segment(contractId)}`,
  getInfomationDigitalContract: (contractId: Id) => `${base}/contract/digital/get-by-id/${segment(contractId)}`,
  deleteDigitalContract: (contractId: Id) => `${base}/contract/digital/delete/${segment(contractId)}`,
  activeDigitalContract: (contractId: Id) => `${base}/contract/digital/active/${segment(contractId)}`,
  getListContractDigital: `${base}/contract/digital/filter-contract`,
  handleDeclineApproveDocument: `${base}/contract/decline-approve-document`,
  handleChangeKyNhay: `${base}/contract/initial-user`,
  handleRejectWaitSign: `${base}/contract/decline-initial-sign-document`,
  handleFlashes: `${base}/contract/initial-sign-document`,
  searchContractCompanyCreate: `${base}/contract/filter`,
  downLoadFile: (fileId: Id) => `${base}/contract/download-file-upload/${segment(fileId)}`,
  handleThucHienLuongKy: (contractId: Id) => `${base}/contract/start-sign-flow/${segment(contractId)}`,
  handleCancelFlowSign: `${base}/contract/cancel-sign-flow`,
  handleRejectWaitSignViewFile: `${base}/contract/decline-sign-document`,
  handleApproveDocument: `${base}/contract/approval-document`,
  checkPdfDigital: (contractId: Id) => `${base}/contract/digital/check-convert-pdf-to-image/${segment(contractId)}`,

  /** The bare address; callers add one of the searches for users. */
  filterUser: base,

  getTotalCapacity: `${base}/enterprises/enterprise-by-service`,
  // Gives the same address as `enterpriseConfig` on the contract host, just as `enterprises`
  // matches `getInformationIdentification`. A changed path has to be changed under both names.
  ENTERPRISE_CONFIG: (enterpriseId: Id) => `${base}/enterprises/configs/${segment(enterpriseId)}`,
  enterprises: (enterpriseId: Id) => `${base}/enterprises/${segment(enterpriseId)}`,

  getServiceTypeByContractId: (contractId: Id) => `${base}/auto-sign/getServiceTypeByContractId/${segment(contractId)}`,
  getServiceTypeByContractIdForApprove: (contractId: Id) =>
    `${base}/auto-sign/getServiceTypeByContractIdForApprove/${segment(contractId)}`,

  viewFile: (contractId: Id) => `${base}/file/view/contract-files/${segment(contractId)}`,
  viewFileContractByPath: `${base}/file/view/contract-by-path`,
  viewFileDigitalContractByPath: (fileId: Id) => `${base}/file/view/digital/view-file-by-id/${segment(fileId)}`,
  downLoadFileDigitatContract: (contractId: Id) =>
    `${base}/file/download/get-contract-digital-files-zip/${segment(contractId)}`,
  // The page goes out as given, with no shift between counting from 0 and from 1: file 12 and page
  // 3 end in `view-image?id=12&page=3`. `getLoadImage` differs only in the last part of its path.
  getViewImage: (fileId: Id, page: number) =>
    `${base}/file/view/digital/view-image?id=${encode(fileId)}&page=${encode(page)}`,
  getLoadImage: (fileId: Id, page: number) =>
    `${base}/file/view/digital/load-image?id=${encode(fileId)}&page=${encode(page)}`,
  viewFileTDK: (fileId: Id) => `${base}/file/download/enterprises/${segment(fileId)}`,
  uploadImage: `${base}/file/image-mobile-certificate`,
  downLoadFileCustomer: (attachmentId: Id) => `${base}/file/download/customer/${segment(attachmentId)}`,
  uploadAttachment: `${base}/file/upload/customer/`,
  loadCommonPassword: `${base}/file/load-common-password`,

  // A phone number is encoded like an id. `+84 912?x=1` becomes `%2B84%20912%3Fx%3D1`; raw, its
  // `?` would cut the number short and begin a query. The contract comes first, and the types
  // don't catch a swap when both are texts.
  getOtpCode: (contractId: Id, phone: string) =>
    `${base}/digital-signature/otp/generate-transaction/${segment(contractId)}/${segment(phone)}`,
  API_SIM_CA_N0_IMAGE: `${base}/digital-signature/sign/sim-ca-no-image-multiple-pos`,
  API_CA_SIGN_IMAGE: `${base}/digital-signature/sign/server-signature-image-mobile-multi-pos`,
  API_CA_SIGN_NO_IMAGE: `${base}/digital-signature/sign/server-signature-no-image-multi-pos`,
  API_OTP_IMAGE: `${base}/digital-signature/sign/otp-image-mobile-multi-pos`,
  API_KV: `${base}/digital-signature/sign/image-without-certificate-mobile-multi-pos`,
  API_CLOUD_CA_NO_IMAGE: `${base}/digital-signature/sign/cloud-ca-no-image-multiple-pos`,
  API_CLOUD_CA_IMAGE_IOS: `${base}/digital-signature/sign/cloud-ca-image-mobile-positions`,
  API_SIM_CA_IMAGE_IOS: `${base}/digital-signature/sign/sim-ca-image-mobile-positions`,
  GET_SIGN_TRANSACTION: `${base}/digital-signature/sign/get-sign-transaction-result`,
  cloudCaTransactionCheck: `${base}/digital-signature/cloud-ca-transaction-check`,
  cloudCaDeleteExtension: `${base}/digital-signature/cloud-ca-delete-extension`,
  doneSign: `${base}/digital-signature/sign/done`,
  cancelSign: `${base}/digital-signature/sign/cancel`,
  createSignTransaction: `${base}/digital-signature/sign-transaction/create`,
  ceca_retry: `${base}/digital-signature/sign-transaction/ceca-retry`,
  cloudAaExtendConfig: `${base}/digital-signature/cloud-ca-extend-config`,
  cloudCaRegisterExtension: `${base}/digital-signature/cloud-ca-register-extension`,

  getInfomationSign: `${base}/digital-certificate/get-certificate/`,
  CHECK_HSM_ENTERPRISE: `${base}/digital-certificate/check-hsm-enterprise`,
  DETAIL_SIGNATURE: `${base}/digital-certificate/view/`,
  CHANGE_STATUS_SIGNATURE: `${base}/digital-certificate/change-status`,
  UPLOAD_IMAGE_SIGNATURE: `${base}/digital-certificate/update-image-mobile`,
  updateUserManager: `${base}/digital-certificate/update-users-manager`,
  getListDefaultSignature: `${base}/digital-certificate/default/filter`,
  getCertificateSimCA: (enterpriseId: Id, phone: string) =>
    `${base}/digital-certificate/get-certificate-simca/${segment(enterpriseId)}/${segment(phone)}`,
  updateDigitalCertificateDefaultNoImage: `${base}/digital-certificate/change-default-status`,
  getItemCloudCAHaveLogin: `${base}/digital-certificate/get-cert-cloud-ca`,
  registerOTP: (phone: string) => `${base}/digital-certificate/otp/generate-transaction/${segment(phone)}`,
  confirmOTP: `${base}/digital-certificate/otp/confirm`,
  create: `${base}/digital-certificate/create`,
  getCloudCAInfo: (certificateId: Id) => `${base}/digital-certificate/cloud-ca-info/${segment(certificateId)}`,

  deleteNotification: (notificationId: Id) => `${base}/notification/delete/${segment(notificationId)}`,

  signEkyc: `${base}/ekyc/verify-ekyc`,
  verifySupportOTP: `${base}/ekyc/validate-ekyc-otp-support`,
  amountEkyc: (contractId: Id) => `${base}/ekyc/get-quantity-by-contractId/${segment(contractId)}`,

  initVideoCall: `${base}/verify-enterprise/ipcc/init-video-call`,
  verifyVideoCall: (callId: Id) => `${base}/verify-enterprise/ipcc/get-status-verify/${segment(callId)}`,

  // Takes the id of the enterprise, while `getDetailCustomerById` takes that of the customer. Both
  // have the type `Id`, so the compiler can't tell them apart.
  getDetailCustomer: (enterpriseId: Id) => `${base}/customer/detail-customer-by-enterprise/${segment(enterpriseId)}`,
  getListCustomer: `${base}/customer/filter`,
  getListCustomerGuest: `${base}/customer/filter/guest`,
  deleteCustomer: (customerId: Id) => `${base}/customer/delete/${segment(customerId)}`,
  deleteMutiCustomer: `${base}/customer/delete-all`,
  getDetailCustomerById: (customerId: Id) => `${base}/customer/detail/${segment(customerId)}`,
  getFileCustomer: (attachmentId: Id) => `${base}/customer/view/attachment/${segment(attachmentId)}`,
  uploadProfile: `${base}/customer/enterprise/images`,
  addCustomer: `${base}/customer/add`,
  editCustomer: `${base}/customer/edit`,
  // The id goes in as one part, though the path speaks of an image by path: `a/b.png` becomes
  // `a%2Fb.png`. `downloadFileNegotiate`, by contrast, keeps slashes as separators.
  viewImageProfileCustomer: (imageId: Id) => `${base}/customer/view/image-by-path/${segment(imageId)}`,

  forwardContract: `${base}/contract-shared/shared`,

  getItemCloudCA: `${base}/anonymous/certs-cloud-ca`,

  consumption: `${base}/analysis/consumption`,

  changeVelunaSession: `${base}/user-config/transaction-veluna`,
  getUserConfig: `${base}/user-config/get-user-config`,
  saveUserConfig: `${base}/user-config/save-user-config`,

  checkIsEnableBiometrics: `${base}/bio/check-finger`,
  createDeleteBiometrics: `${base}/bio/create-delete-finger`,
  loginWithBiometrics: `${base}/bio/loginBio`,

  getGroupNameCustomer: `${base}/customer-groups/get-group-customer`,
  filterGroupNameCustomer: `${base}/customer-groups/filter-group-customer`,

  saveFirebaseToken: `${base}/firebase/register-device`,
})

/**
 * Entries that the contract host has alone or under a path of its own. A name that
 * `ofInternalHost` has too lets shared code use one name for two paths: `totalWaitSign` is
 * `/mobile/contract-wait-sign/filter` here and `/contract/wait-sign/filter` there.
 */
const ofContractHost = (base: string) => ({
  requestTicket: `${base}/auth/request-ticket`,
  permissionInfo: `${base}/auth/permission-info`,
  forgotPass: `${base}/auth/forgot-password`,
  loginWithGoogle: `${base}/auth/login-with-google`,
  changeMode: `${base}/auth/change-mode`,
  loginWithCredential: `${base}/auth/login-with-social`,
  checkUsernameForgotPassword: `${base}/auth/forgot-password/check-user-name`,
  sendOtpForgotPassword: `${base}/auth/forgot-password/send-otp`,

  getListCertificate: `${base}/common/get-certificate`,
  commonAppParam: `${base}/common/app-param`,
  filterCustomer: `${base}/common/auto-complete/sign/enterprise?filter=`,
  findProviderCloundCA: `${base}/common/get-cloud-ca-providers`,
  // Each value is encoded by itself and the `&` between them is not, so the user name `a&b` with
  // the provider `VELUNA` gives `cloudCaUsername=a%26b&providerName=VELUNA`. Encoding the finished
  // query would escape the separators too.
  getCertCloundCA: (username: string, provider: string) =>
    `${base}/common/get-cert-cloud-ca?cloudCaUsername=${encode(username)}&providerName=${encode(provider)}`,
  getContractUserApproved: (contractId: Id) => `${base}/common/contract-user-approve?contractId=${encode(contractId)}`,
  // Letters outside ASCII go out as their UTF-8 bytes, and the `&` in `Kế toán & thuế` as `%26`,
  // where a raw one would end the filter. An empty text gives `filter=` with nothing behind it.
  userDepartment: (filter: string) =>
    `${base}/common/auto-complete/sign/contract-share/user-department?filter=${encode(filter)}`,
  getBanks: `${base}/common/get-banks`,
  // The same endpoint as `filterCustomer`, which ends in `=` and leaves the encoding to its
  // caller. The text for this function must come unencoded.
  searchEnterprise: (filter: string) => `${base}/common/auto-complete/sign/enterprise?filter=${encode(filter)}`,
  getQuestions: `${base}/common/get-faq`,

  verifyLogWithCTS: `${base}/verify-account/verify-two-factor-internal`,
  // The client's exception for a step of the sign-in is tied to the address of `verifyLogWithCTS`
  // and doesn't reach this one: `callApi` treats a 401 here as the end of the session.
  getResultVerifyCTS: (transactionId: Id) =>
    `${base}/verify-account/get-result-verify-two-factor?transactionId=${encode(transactionId)}`,

  ChangePasswordFirstTime: `${base}/users/change-password-first-login`,
  getEmail: `${base}/users/reference-account-with-google/get-email`,
  linkGoogleAccount: `${base}/users/reference-account-with-google`,
  unLinkGoogleAccount: `${base}/users/delete-reference-account-with-google`,
  resetPassword: `${base}/users/reset-password-otp`,

  totalKyNhay: `${base}/mobile/contract-wait-sign-initial/filter`,
  totalKyNhayCount: `${base}/mobile/contract-wait-sign-initial/count`,
  totalWaitApprove: `${base}/mobile/contract-wait-sign-approve/filter`,
  totalWaitSign: `${base}/mobile/contract-wait-sign/filter`,
  totalWaitSignCount: `${base}/mobile/contract-wait-sign/count`,
  totalContractCreate: `${base}/mobile/contract-filter-mine`,
  totalContractCreateCount: `${base}/mobile/contract-filter-mine/count`,
  getListContract: `${base}/mobile/contract-wait-sign/filter`,
  getListContractWaitApprove: `${base}/mobile/contract-wait-sign-approve/filter`,
  getListContractWaitApproveCount: `${base}/mobile/contract-wait-sign-approve/count`,
  getListContractWaitVerify: `${base}/mobile/contract-wait-approve/filter`,
  getListContractWaitVerifyCount: `${base}/mobile/contract-wait-approve/count`,
  searchContractCreate: `${base}/mobile/contract-filter-mine`,
  getNegotiateContract: `${base}/mobile/contract-negotiate/filter`,
  getNegotiateContractCount: `${base}/mobile/contract-negotiate/count`,
  contractUserStatistic: `${base}/mobile/contract-user-statistic`,

  getListMyContractDigital: `${base}/contract/create-side/digital-contract/filter`,
  updateContract: `${base}/contract/form/update`,
  updateContractWithFile: `${base}/contract/file/update`,
  getListEntepriseUserSign: (contractId: Id) => `${base}/contract/${segment(contractId)}/list-enteprise-user-sign`,
  // As the address already has a `?`, `withQuery` joins further parameters with `&`. Without its
  // query it equals `downLoadFile` for the same id, so the parameter is all that tells the two
  // apart.
  downLoadFileDigital: (fileId: Id) => `${base}/contract/download-file-upload/${segment(fileId)}?type=DIGITAL`,
  uploadContractFile: `${base}/contract/upload/files/`,
  uploadContractFileV2: `${base}/contract/template/merge-file`,
  // A function here but a plain string on the internal host, which is why `SharedApis` leaves this
  // name out. Without arguments the query is `isFromApp=true&overviewTabList=false`.
  getUserDashboard: (fromDate?: string, toDate?: string, overview = false) => {
    // A missing or empty date drops its parameter altogether, so `fromDate=undefined` is never
    // sent. The leading `&` belongs to the piece, which keeps the query well formed when either
    // date is absent.
    const from = fromDate ? `&fromDate=${encode(fromDate)}` : ''
    const to = toDate ? `&toDate=${encode(toDate)}` : ''
    // `isFromApp` is always there and comes first, so each later piece can start with `&`. With
    // the start date `2024-01-01`, no end date and the overview asked for, this gives
    // `isFromApp=true&fromDate=2024-01-01&overviewTabList=true`.
    return `${base}/contract/user-statistic?isFromApp=true${from}${to}&overviewTabList=${overview}`
  },
  handleChangeTrinhKyNhay: `${base}/contract/approve-user`,
  getCustomerProcessing: (contractId: Id) => `${base}/contract/${segment(contractId)}/get-customer-processing`,
  retrieveSignLink: (contractId: Id) => `${base}/contract/${segment(contractId)}/retrieve-sign-link`,
  resendLinkUserSignContractNotifyByContractId: (contractId: Id) =>
    `${base}/contract/${segment(contractId)}/send-contract-notify`,
  cancelUserApprove: `${base}/contract/cancel-user-approve`,
  createContract: `${base}/contract/`,
  permissionsCreateContract: (documentTypeId: Id) =>
    `${base}/contract/check-permission-create-contract?documentTypeId=${encode(documentTypeId)}`,
  filterLimit: `${base}/contract/filter-limit`,
  getNegotiate: (contractId: Id) => `${base}/contract/negotiate/get-comment/${segment(contractId)}`,
  sendComment: `${base}/contract/negotiate/comment`,
  startNegotiate: `${base}/contract/negotiate/start`,
  continueNegotiate: `${base}/contract/negotiate/continue`,
  // The slashes are separators here and have to stay, so the path is cut at them and each part
  // goes through `segment`: `2024/báo giá.pdf` becomes `2024/b%C3%A1o%20gi%C3%A1.pdf`. A single
  // part `.` or `..` makes the whole call throw. Empty parts are kept, so a leading slash gives
  // two in a row.
  downloadFileNegotiate: (path: string) =>
    `${base}/contract/download-file-negotiate/${path.split('/').map(segment).join('/')}`,
  getContractShared: `${base}/contract/filter-contract-share`,
  filterContractByNameOrCode: `${base}/contract/digital/filter-contract-parent-by-name-or-code`,

  enterprise_by_service: `${base}/enterprises/enterprise-by-service`,
  // A function although nothing goes in, so callers have to call it to get the address. Unlike
  // `enterpriseResource`, it names no enterprise.
  getEnterpriseResource: () => `${base}/enterprises/check-resources-contract`,
  getInfoCreater: (enterpriseId: Id) => `${base}/enterprises/dc-enterprise/${segment(enterpriseId)}`,
  getInformationIdentification: (enterpriseId: Id) => `${base}/enterprises/${segment(enterpriseId)}`,
  enterpriseConfig: (enterpriseId: Id) => `${base}/enterprises/configs/${segment(enterpriseId)}`,
  enterpriseResource: (enterpriseId: Id) => `${base}/enterprises/resources/${segment(enterpriseId)}`,

  mergeDataToFlie: `${base}/dc/files/merge-data-to-file`,
  getSignturePosition: `${base}/dc/document-type-enterprises/get-signatures-positions/`,
  bindUserSign: (templateId: Id) => `${base}/dc/document-type-enterprises/bind-user-sign/${segment(templateId)}`,
  getGenerateForm: (templateId: Id) => `${base}/dc/document-type-enterprises/generate-form/${segment(templateId)}`,
  getTemplateFileAll: (templateId: Id) => `${base}/dc/template-files/get-all?templateId=${encode(templateId)}`,
  getDocById: (id: Id) => `${base}/dc/document-type-enterprises/get-by-id/${segment(id)}`,

  getSignImage: `${base}/file/get-sign-image`,
  uploadContractAttachments: `${base}/file/upload/contractAttachment`,
  // Gives the same address as the shared `viewFileTDK`.
  downloadInformationIdentification: (fileId: Id) => `${base}/file/download/enterprises/${segment(fileId)}`,

  API_CLOUD_CA_IMAGE: `${base}/digital-signature/sign/cloud-ca-image-mobile`,
  getCertificateLatest: `${base}/digital-signature/get-certificate-lastest`,
  signWithEasyCA: `${base}/digital-signature/sign/easy-ca-image-multiple-pos-mobile`,

  // The shared `getInfomationSign` is the beginning of this address, up to the slash before the
  // enterprise's id. Here both ids are added and encoded already.
  getSigningMethodByType: (enterpriseId: Id, type: Id) =>
    `${base}/digital-certificate/get-certificate/${segment(enterpriseId)}/${segment(type)}`,
  LIST_SIGNATURE: `${base}/digital-certificate/filter`,
  CHANGE_STATUS_SYNC: `${base}/digital-certificate/change-sync`,
  updateImage: `${base}/digital-certificate/update-image`,
  // Certificate first, detail second. Both are of type `Id`, so swapped arguments compile and give
  // a well-formed address for the wrong pair.
  synchronizeCertCloudCa: (certificateId: Id, detailId: Id) =>
    `${base}/digital-certificate/synchronize-cert-cloud-ca/${segment(certificateId)}/${segment(detailId)}`,
  getListEasyCA: `${base}/digital-certificate/get-cert-easy-sign`,
  saveEasyCAPIn: `${base}/digital-certificate/update-pin`,

  getNotification: `${base}/notification/lasted`,
  getFullNotification: `${base}/notification`,
  // The internal host has the same function with `/mobile` in its path, so shared code can call
  // either one with just the id.
  updateStatusNotification: (notificationId: Id) => `${base}/notification/status/${segment(notificationId)}`,
  readAllNotification: `${base}/notification/read-all`,
  showNotification: `${base}/notification/show-notification`,
  saveNoneDisplayNotification: `${base}/notification/save-none-display`,

  genFileCustomer: `${base}/customer/gen-file-customer`,
  getInfoListCustomer: `${base}/customer/dc-customers`,

  getFullSignUrlAnonymous: `${base}/anonymous/hash-key-sign-anonymous`,
  getFullSignUrl: `${base}/anonymous/full-url-sign`,

  getAllTemplateDoc: `${base}/enterprise/document-type/all`,
  getDetailTemplateContract: (templateId: Id) => `${base}/enterprise/document-type/service-type/${segment(templateId)}`,

  getAllFullSigning: `${base}/procedure/search-permission`,
  searchDetailProcedure: `${base}/procedure/search-details`,
  checkCustomerUser: `${base}/procedure/check-customer-user`,

  getListVelunaPackage: `${base}/register/veluna/get-list-veluna-packages`,
  createOrValidateOrder: `${base}/register/veluna/create-or-validate-order`,
  getStatusVelunaRegister: `${base}/register/veluna/get-status-veluna-register`,
  acceptSign: `${base}/register/veluna/accept-sign`,
  approvedHandOver: `${base}/register/veluna/approved-hand-over`,
  getDetailsOrder: `${base}/register/veluna/get-details-order`,
  resendOtpVeluna: `${base}/register/veluna/resend-otp`,
  getProfileSme: `${base}/register/veluna/get-profile-sme`,
  viewHandoverMinutes: `${base}/register/veluna/view-handover-minutes`,
  updateVelunaRegisterStatus: `${base}/register/veluna/update-register-veluna-status`,

  // The file's path is one query value, so its slashes are escaped with the rest: `a/b.pdf` gives
  // `path=a%2Fb.pdf`. It needs no cutting into parts as in `downloadFileNegotiate`.
  getFileVeluna: (path: string) => `${base}/integration-internal/get-file-register-veluna?path=${encode(path)}`,

  createOrUpdateContractSharePartner: `${base}/contract-share-partner/create-or-update`,
  getContractSharePartnerByContractId: (contractId: Id) =>
    `${base}/contract-share-partner/get-by-contract/${segment(contractId)}`,

  getInfoLinked: `${base}/connect-account/getAll`,
  linkAccount: `${base}/connect-account`,
  // The internal host offers this under the same name and with the same parameter, but its path is
  // `/users/delete-reference-accounts`.
  unLinkCredentialAccount: (type: Id) => `${base}/connect-account/delete?type=${encode(type)}`,
})

/**
 * Entries that the internal host has alone or under a path of its own. Where `ofContractHost` has
 * the name too, both should be strings, or functions with matching parameters: `SharedApis` covers
 * the names in common and takes their types from `AuthApis`.
 */
const ofInternalHost = (base: string) => ({
  loginSSo: `${base}/auth/mobile/login-by-sso`,

  linkCredentialAccount: `${base}/users/reference-accounts`,
  unLinkCredentialAccount: (type: Id) => `${base}/users/delete-reference-accounts?type=${encode(type)}`,
  getForwardContract: `${base}/users/forward-contract`,

  totalKyNhay: `${base}/contract/wait-sign-initial/filter`,
  totalWaitApprove: `${base}/contract/wait-sign-approve/filter`,
  totalWaitSign: `${base}/contract/wait-sign/filter`,
  totalContractCreate: `${base}/contract/filter-mine`,
  getListContract: `${base}/contract/wait-sign/filter`,
  markerUser: `${base}/contract/marker-user`,
  changeMarkerUser: `${base}/contract/change-marker-user`,
  skipMarkerUser: `${base}/contract/skip-marker-user`,
  addUserMarkers: `${base}/contract/marker-user-add`,
  forwardInitial: `${base}/contract/initial-user-v2`,
  getListContractWaitApprove: `${base}/contract/wait-sign-approve-and-initial/filter`,
  searchContract: `${base}/contract/wait-sign/filter`,
  searchContractById: `${base}/contract/detail/`,
  searchContractFlashes: `${base}/contract/wait-sign-initial/filter`,
  searchContractCreate: `${base}/contract/filter-mine`,
  filterSignMark: `${base}/contract/wait-sign-mark/filter`,
  // Ends in `-v3`, which the contract host's path lacks. Name and parameter match, so a caller
  // gets the right path by using the table of its host.
  getListEntepriseUserSign: (contractId: Id) => `${base}/contract/${segment(contractId)}/list-enteprise-user-sign-v3`,
  getUserDashboard: `${base}/contract/user-statistic`,
  getStatistic: `${base}/contract/statistic-by-type`,
  refuseToStamp: `${base}/contract/decline-mark-document`,
  refuseToSetup: `${base}/contract/decline-authorize-setup`,
  getGrantingContractNumber: `${base}/contract/wait-provider-number/filter`,
  getMyDocGetPartner: `${base}/contract/wait-authorize-setup/filter`,
  getDocUserCreate: `${base}/contract/partner-filter-mine`,
  rejectGrantingNumber: `${base}/contract/decline-provide-number`,
  checkContractNumber: `${base}/contract/check-contract-number`,
  getContractRelation: (contractId: Id) => `${base}/contract/relation/${segment(contractId)}`,

  // Asks `user-v2` with a contract and a filter. `searchUserSignV1` sends the same two parameters
  // to `user`.
  searchUserSign: (contractId: Id, filter: string) =>
    `${base}/common/auto-complete/sign/user-v2?contractId=${encode(contractId)}&filter=${encode(filter)}`,
  searchUserSignV1: (contractId: Id, filter: string) =>
    `${base}/common/auto-complete/sign/user?contractId=${encode(contractId)}&filter=${encode(filter)}`,
  // Leaves `contractId` out of the query altogether, whereas an empty id given to `searchUserSign`
  // would send `contractId=`.
  searchUserSignWithoutContractId: (filter: string) =>
    `${base}/common/auto-complete/sign/user-v2?filter=${encode(filter)}`,
  allCitiesRedis: `${base}/common/cities-redis?type=ALL`,
  getUserManual: `${base}/common/user-manual/`,

  // This and the two functions with `no-author` in their paths each take just a contract's id, so
  // a mistaken choice among them doesn't show in the types. Only the path tells them apart.
  handleOXThietLapLuongKy: (contractId: Id) =>
    `${base}/contract-partner/forward-setup-sign-flow/${segment(contractId)}`,

  handleOXThietLapLuongKyMyCreated: (contractId: Id) =>
    `${base}/contract-partner-no-author/forward-setup-sign-flow/${segment(contractId)}`,
  getMyCreatedDocument: `${base}/contract-partner-no-author/filter-mine`,
  handleChangeCreatedSide: (contractId: Id) =>
    `${base}/contract-partner-no-author/forward-partner-setup-sign-flow/${segment(contractId)}`,

  API_OTP_NO_IMAGE: `${base}/digital-signature/sign/otp-no-image-multi-pos`,
  API_CLOUD_CA_SIGN_BATCH: `${base}/digital-signature/sign-multi-cloud-ca`,
  API_GET_SIGN_PROCESSING: `${base}/digital-signature/detail-process/true`,
  API_STOP_SIGN_BATCH: `${base}/digital-signature/cancel-process`,

  getInfomationSignV2: `${base}/digital-certificate/get-certificate-v2/`,
  LIST_SIGNATURE: `${base}/digital-certificate/personal/filter`,
  LIST_SIGNATURE_ENTERPRISE: `${base}/digital-certificate/personal/filter`,
  CHANGE_PERSONAL_STATUS_SIGNATURE: `${base}/digital-certificate/personal/change-status`,
  // Has the fixed word `personal` where `getCertificateSimCA` puts the enterprise's id, so the
  // phone number is the only argument.
  getCertificatePersonalSimCA: (phone: string) =>
    `${base}/digital-certificate/get-certificate-simca/personal/${segment(phone)}`,
  getItemCloudCAHaveLoginPersonal: `${base}/digital-certificate/personal/get-cert-cloud-ca`,
  createPersional: `${base}/digital-certificate/personal/create`,
  changeDefaultCertificateAfterSign: `${base}/digital-certificate/change-default-status-after-sign`,
  checkSyncVeluna: `${base}/digital-certificate/sync-veluna`,
  resaveVeluna: `${base}/digital-certificate/resave-veluna`,

  getNotification: `${base}/notification/mobile/lasted`,
  getFullNotificationNew: `${base}/notification/mobile`,
  updateStatusNotification: (notificationId: Id) => `${base}/notification/mobile/status/${segment(notificationId)}`,
  readAllNotification: `${base}/notification/mobile/read-all`,

  uploadImageCertificate: `${base}/file/upload/image-certificate`,

  forwardSharedConfig: `${base}/contract-shared/forward-shared-config`,
})

/**
 * The host is part of each address, so `AuthApis.checkFailInfo` and
 * `AuthApisInternal.checkFailInfo` are separate entries to compare with, and the client lists both
 * among the logins. In a spread the later part wins: a name added to both parts would take its
 * value from `ofContractHost`.
 */
export const AuthApis = {
  ...sameOnBothHosts(CONFIGS.API_PREFIX_TEST),
  ...ofContractHost(CONFIGS.API_PREFIX_TEST),
}

/**
 * `InternalApis` and `SharedApis` are derived from this constant, so an entry added, renamed or
 * removed in its parts also changes what shared code may call.
 */
export const AuthApisInternal = {
  ...sameOnBothHosts(CONFIGS.PRODUCT),
  ...ofInternalHost(CONFIGS.PRODUCT),
}

/** What code that serves both editions may call. */
export type SharedApis = Omit<
  Pick<typeof AuthApis, keyof typeof AuthApis & keyof typeof AuthApisInternal>,
  'getUserDashboard'
>

/** All that the internal host has, for tables that also name what the other one lacks. */
export type InternalApis = typeof AuthApisInternal

/** Paths of the remote-signing service, below the address of the provider in use. */
export const VelunaApis = {
  authenticate: '/authenticate',
  authenticateUser: '/user/enrol',
  verifyOTP: 'authentication/otp/verify?=true',
  getDevicesRegistered: '/authorization/devices',
  getSignRequest: '/authorization/request/list',
  deleteDevice: (deviceId: Id) => `/authorization/devices/${segment(deviceId)}`,
  // Unlike `cancelSign` in the tables above, which is a complete and fixed address, this holds the
  // transaction's id and still needs the provider's address in front: 12 gives
  // `/authorization/request/12`.
  cancelSign: (transactionId: Id) => `/authorization/request/${segment(transactionId)}`,
}
