import { ConfirmModalStore } from '@/stores/contract/contractActions/ConfirmModalStore'
import { ContractActionStore } from '@/stores/contract/contractActions/ContractActionStore'
import { DetailContract_Store } from '@/stores/contract/contractDetail/DetailContract_Store'
import { EditContractStore } from '@/stores/contract/contractEditor/EditContractStore'
import { CacheFileStore } from '@/stores/contract/contractList/CacheFileStore'
import { ListContractStore } from '@/stores/contract/contractList/ListContractStore'
import { AddCustomer_Store } from '@/stores/contract/customers/AddCustomer_Store'
import { DetailCustomer_Store } from '@/stores/contract/customers/DetailCustomer_Store'
import { ListCustomerStore } from '@/stores/contract/customers/ListCustomerStore'
import { ViewFileCustomer_Store } from '@/stores/contract/customers/ViewFileCustomer_Store'
import { DemoScreenStore } from '@/stores/contract/home/DemoScreenStore'
import { MainContractStore } from '@/stores/contract/home/MainContractStore'
import { StatisticalStore } from '@/stores/contract/home/StatisticalStore'
import { NotificationStore } from '@/stores/contract/notifications/NotificationStore'
import { EditProfile_Store } from '@/stores/contract/profile/EditProfile_Store'
import { RegisterVeluna_Store } from '@/stores/contract/registerVeluna/RegisterVeluna_Store'
import { LinkAccountStore } from '@/stores/contract/settings/LinkAccountStore'
import { SettingScreenStore } from '@/stores/contract/settings/SettingScreenStore'
import { ChangePasswordStore } from '@/stores/contract/signIn/ChangePasswordStore'
import { ForgotPassStore } from '@/stores/contract/signIn/ForgotPassStore'
import { LoginStore } from '@/stores/contract/signIn/LoginStore'
import { QuestionStore } from '@/stores/contract/signIn/QuestionStore'
import { EkycSupportStore } from '@/stores/contract/signing/EkycSupportStore'
import { SignEkycStore } from '@/stores/contract/signing/SignEkycStore'
import { StepFourStore } from '@/stores/contract/signing/StepFourStore'
import { StepOneStore } from '@/stores/contract/signing/StepOneStore'
import { StepTwoStore } from '@/stores/contract/signing/StepTwoStore'
import { ViewFile_Store } from '@/stores/contract/signing/ViewFile_Store'
import { AddNewSignatureStore } from '@/stores/contract/signingMethods/AddNewSignatureStore'
import { CertificateDefaultStore } from '@/stores/contract/signingMethods/CertificateDefaultStore'
import { ListItemCTSStore } from '@/stores/contract/signingMethods/ListItemCTSStore'
import { ChooseMethodSignStore } from '@/stores/contract/verification/ChooseMethodSignStore'
import { ChoosePhotoSignStore } from '@/stores/contract/verification/ChoosePhotoSignStore'
import { ChoosePositionSignStore } from '@/stores/contract/verification/ChoosePositionSignStore'
import { ConfirmTermStore } from '@/stores/contract/verification/ConfirmTermStore'
import { PickPhotoVerifyStore } from '@/stores/contract/verification/PickPhotoVerifyStore'
import { VerifySubjectStore } from '@/stores/contract/verification/VerifySubjectStore'
import { VideoCallStore } from '@/stores/contract/verification/VideoCallStore'
import { listSignBatchStoreInternal } from '@/stores/internal/batchSigning/listSignBatchStoreInternal'
import { ForwardContractStoreInternal } from '@/stores/internal/contractActions/ForwardContractStoreInternal'
import { detailContractStoreInternal } from '@/stores/internal/contractDetail/detailContractStoreInternal'
import { ListContractStoreInternal } from '@/stores/internal/contractList/ListContractStoreInternal'
import { cacheFileStoreInternal } from '@/stores/internal/contractList/cacheFileStoreInternal'
import { addCustomerStoreInternal } from '@/stores/internal/customers/addCustomerStoreInternal'
import { detailCustomerStoreInternal } from '@/stores/internal/customers/detailCustomerStoreInternal'
import { listCustomerMenuStoreInternal } from '@/stores/internal/customers/listCustomerMenuStoreInternal'
import { viewFileCustomerStoreInternal } from '@/stores/internal/customers/viewFileCustomerStoreInternal'
import { homeStoreInternal } from '@/stores/internal/home/homeStoreInternal'
import { mainContractStoreInternal } from '@/stores/internal/home/mainContractStoreInternal'
import { NotificationStoreInternal } from '@/stores/internal/notifications/NotificationStoreInternal'
import { editProfileStoreInternal } from '@/stores/internal/profile/editProfileStoreInternal'
import { linkAccountStoreInternal } from '@/stores/internal/settings/linkAccountStoreInternal'
import { settingScreenStoreInternal } from '@/stores/internal/settings/settingScreenStoreInternal'
import { changePasswordStoreInternal } from '@/stores/internal/signIn/changePasswordStoreInternal'
import { ekycSupportStoreInternal } from '@/stores/internal/signing/ekycSupportStoreInternal'
import { signDocumentStoreInternal } from '@/stores/internal/signing/signDocumentStoreInternal'
import { signEkycStoreInternal } from '@/stores/internal/signing/signEkycStoreInternal'
import { stepFourStoreInternal } from '@/stores/internal/signing/stepFourStoreInternal'
import { stepOneStoreInternal } from '@/stores/internal/signing/stepOneStoreInternal'
import { stepTwoStoreInternal } from '@/stores/internal/signing/stepTwoStoreInternal'
import { viewFileStoreInternal } from '@/stores/internal/signing/viewFileStoreInternal'
import { addNewSignatureStoreInternal } from '@/stores/internal/signingMethods/addNewSignatureStoreInternal'
import { certificateDefaultStoreInternal } from '@/stores/internal/signingMethods/certificateDefaultStoreInternal'
import { listItemCTSStoreInternal } from '@/stores/internal/signingMethods/listItemCTSStoreInternal'
import { chooseMethodSignStoreInternal } from '@/stores/internal/verification/chooseMethodSignStoreInternal'
import { choosePhotoSignStoreInternal } from '@/stores/internal/verification/choosePhotoSignStoreInternal'
import { choosePositionSignStoreInternal } from '@/stores/internal/verification/choosePositionSignStoreInternal'
import { confirmTermStoreInternal } from '@/stores/internal/verification/confirmTermStoreInternal'
import { pickPhotoVerifyStoreInternal } from '@/stores/internal/verification/pickPhotoVerifyStoreInternal'
import { verifySubjectStoreInternal } from '@/stores/internal/verification/verifySubjectStoreInternal'
import { videoCallStoreInternal } from '@/stores/internal/verification/videoCallStoreInternal'
import { AddressStore } from '@/stores/shared/AddressStore'
import { EnterpriseStore } from '@/stores/shared/EnterpriseStore'
import { observableStore, restoreFirstValues } from '@/core/observableStore'
import { publishRoot } from '@/core/root'

/** What belongs to nobody in particular, or to the sign-in itself, survives a change of user. */
const KEPT_FOR_EVERYBODY: string[] = [
  'addressStore',
  'loginStore',
  'forgotPassStore',
  'questionStore',
] satisfies (keyof Store)[]

/** The root of all stores. Each is built once and lives for the whole run. */
export class Store {
  addressStore = observableStore(new AddressStore(this))
  demoScreenStore = observableStore(new DemoScreenStore())
  loginStore = observableStore(new LoginStore(this))
  forgotPassStore = observableStore(new ForgotPassStore(this))
  changePasswordStore = observableStore(new ChangePasswordStore(this))
  mainStore = observableStore(new MainContractStore(this))
  listContractStore = observableStore(new ListContractStore(this))
  detailContractStore = observableStore(new DetailContract_Store(this))
  stepOneStore = observableStore(new StepOneStore(this))
  stepTwoStore = observableStore(new StepTwoStore(this))
  stepFourStore = observableStore(new StepFourStore(this))
  viewFileStore = observableStore(new ViewFile_Store(this))
  viewFileCustomerStore = observableStore(new ViewFileCustomer_Store(this))
  settingScreenStore = observableStore(new SettingScreenStore(this))
  notificationStore = observableStore(new NotificationStore(this))
  verifySubjectStore = observableStore(new VerifySubjectStore(this))
  confirmTermStore = observableStore(new ConfirmTermStore(this))
  chooseMethodSignStore = observableStore(new ChooseMethodSignStore(this))
  choosePhotoSignStore = observableStore(new ChoosePhotoSignStore(this))
  choosePositionSignStore = observableStore(new ChoosePositionSignStore(this))
  pickPhotoVerifyStore = observableStore(new PickPhotoVerifyStore(this))
  signEkycStore = observableStore(new SignEkycStore(this))
  ekycSupportStore = observableStore(new EkycSupportStore(this))
  certificateDefaultStore = observableStore(new CertificateDefaultStore(this))
  videoCallStore = observableStore(new VideoCallStore(this))
  addNewSignatureStore = observableStore(new AddNewSignatureStore(this))
  listItemCTSStore = observableStore(new ListItemCTSStore(this))
  listCustomerMenuStore = observableStore(new ListCustomerStore(this))
  detailCustomerStore = observableStore(new DetailCustomer_Store(this))
  addCustomerStore = observableStore(new AddCustomer_Store(this))
  editProfileStore = observableStore(new EditProfile_Store(this))
  editContractStrore = observableStore(new EditContractStore(this))
  statisticalStore = observableStore(new StatisticalStore(this))
  registerVelunaStore = observableStore(new RegisterVeluna_Store(this))
  confirmModalStore = observableStore(new ConfirmModalStore())
  cacheFileStore = observableStore(new CacheFileStore(this))
  linkAccountStore = observableStore(new LinkAccountStore(this))
  questionStore = observableStore(new QuestionStore())
  contractActionStore = observableStore(new ContractActionStore(this))
  enterpriseStore = observableStore(new EnterpriseStore(this))
  settingScreenStoreInternal = observableStore(new settingScreenStoreInternal(this))
  changePasswordStoreInternal = observableStore(new changePasswordStoreInternal(this))
  mainContractStoreInternal = observableStore(new mainContractStoreInternal(this))
  detailContractStoreInternal = observableStore(new detailContractStoreInternal(this))
  verifySubjectStoreInternal = observableStore(new verifySubjectStoreInternal(this))
  stepOneStoreInternal = observableStore(new stepOneStoreInternal(this))
  stepTwoStoreInternal = observableStore(new stepTwoStoreInternal(this))
  stepFourStoreInternal = observableStore(new stepFourStoreInternal(this))
  viewFileStoreInternal = observableStore(new viewFileStoreInternal(this))
  viewFileCustomerStoreInternal = observableStore(new viewFileCustomerStoreInternal(this))
  notificationStoreInternal = observableStore(new NotificationStoreInternal(this))
  listContractStoreInternal = observableStore(new ListContractStoreInternal(this))
  confirmTermStoreInternal = observableStore(new confirmTermStoreInternal(this))
  chooseMethodSignStoreInternal = observableStore(new chooseMethodSignStoreInternal(this))
  choosePhotoSignStoreInternal = observableStore(new choosePhotoSignStoreInternal(this))
  choosePositionSignStoreInternal = observableStore(new choosePositionSignStoreInternal(this))
  pickPhotoVerifyStoreInternal = observableStore(new pickPhotoVerifyStoreInternal(this))
  signEkycStoreInternal = observableStore(new signEkycStoreInternal(this))
  ekycSupportStoreInternal = observableStore(new ekycSupportStoreInternal(this))
  certificateDefaultStoreInternal = observableStore(new certificateDefaultStoreInternal(this))
  videoCallStoreInternal = observableStore(new videoCallStoreInternal(this))
  addNewSignatureStoreInternal = observableStore(new addNewSignatureStoreInternal(this))
  listItemCTSStoreInternal = observableStore(new listItemCTSStoreInternal(this))
  listCustomerMenuStoreInternal = observableStore(new listCustomerMenuStoreInternal(this))
  detailCustomerStoreInternal = observableStore(new detailCustomerStoreInternal(this))
  addCustomerStoreInternal = observableStore(new addCustomerStoreInternal(this))
  editProfileStoreInternal = observableStore(new editProfileStoreInternal(this))
  homeStoreInternal = observableStore(new homeStoreInternal(this))
  signDocumentStoreInternal = observableStore(new signDocumentStoreInternal(this))
  forwardContractStoreInternal = observableStore(new ForwardContractStoreInternal(this))
  listSignBatchStoreInternal = observableStore(new listSignBatchStoreInternal(this))
  linkAccountStoreInternal = observableStore(new linkAccountStoreInternal(this))
  cacheFileStoreInternal = observableStore(new cacheFileStoreInternal(this))

  /** The session is over: no poll, timer or run of a store goes on. A store that has any stops them in its `end()`. */
  endWork() {
    for (const member of Object.values(this) as { end?: () => void }[]) member.end?.()
  }

  /** Another user or enterprise signed in: nothing of the last one may be left. */
  forgetUser() {
    this.endWork()
    for (const [name, member] of Object.entries(this)) {
      if (!KEPT_FOR_EVERYBODY.includes(name)) restoreFirstValues(member, this)
    }
  }
}

export const store = new Store()
publishRoot(store)
