/*
 * Gathers the stores of both editions behind one root object. Two tables map a property name to a
 * function that returns a class; the root turns each name into a getter that builds the store on
 * first read and hands out the same object afterwards. Every store receives the root, through
 * which it can reach the others, and the edition that its table stands for. The root also ends
 * running work and puts stores back to their first values when the user changes. Loading this
 * module creates one shared root and publishes it.
 */
import { contractEdition, internalEdition } from '@/core/edition'
import { observableStore, restoreFirstValues } from '@/core/observableStore'
import { publishRoot } from '@/core/root'
import { ConfirmModalStore } from '@/stores/contractActions/ConfirmModalStore'
import { ContractActionStore } from '@/stores/contractActions/ContractActionStore'
import { DetailContract_Store } from '@/stores/contractDetail/DetailContract_Store'
import { EditContractStore } from '@/stores/contractEditor/EditContractStore'
import { CacheFileStore } from '@/stores/contractList/CacheFileStore'
import { ListContractStore } from '@/stores/contractList/ListContractStore'
import { AddCustomer_Store } from '@/stores/customers/AddCustomer_Store'
import { DetailCustomer_Store } from '@/stores/customers/DetailCustomer_Store'
import { ListCustomerStore } from '@/stores/customers/ListCustomerStore'
import { ViewFileCustomer_Store } from '@/stores/customers/ViewFileCustomer_Store'
import { DemoScreenStore } from '@/stores/home/DemoScreenStore'
import { MainContractStore } from '@/stores/home/MainContractStore'
import { StatisticalStore } from '@/stores/home/StatisticalStore'
import { listSignBatchStoreInternal } from '@/stores/internal/batchSigning/listSignBatchStoreInternal'
import { ContractActionStoreInternal } from '@/stores/internal/contractActions/ContractActionStoreInternal'
import { ForwardContractStoreInternal } from '@/stores/internal/contractActions/ForwardContractStoreInternal'
import { detailContractStoreInternal } from '@/stores/internal/contractDetail/detailContractStoreInternal'
import { cacheFileStoreInternal } from '@/stores/internal/contractList/cacheFileStoreInternal'
import { ListContractStoreInternal } from '@/stores/internal/contractList/ListContractStoreInternal'
import { addCustomerStoreInternal } from '@/stores/internal/customers/addCustomerStoreInternal'
import { detailCustomerStoreInternal } from '@/stores/internal/customers/detailCustomerStoreInternal'
import { listCustomerMenuStoreInternal } from '@/stores/internal/customers/listCustomerMenuStoreInternal'
import { homeStoreInternal } from '@/stores/internal/home/homeStoreInternal'
import { mainContractStoreInternal } from '@/stores/internal/home/mainContractStoreInternal'
import { NotificationStoreInternal } from '@/stores/internal/notifications/NotificationStoreInternal'
import { editProfileStoreInternal } from '@/stores/internal/profile/editProfileStoreInternal'
import { linkAccountStoreInternal } from '@/stores/internal/settings/linkAccountStoreInternal'
import { settingScreenStoreInternal } from '@/stores/internal/settings/settingScreenStoreInternal'
import { signDocumentStoreInternal } from '@/stores/internal/signing/signDocumentStoreInternal'
import { stepOneStoreInternal } from '@/stores/internal/signing/stepOneStoreInternal'
import { stepTwoStoreInternal } from '@/stores/internal/signing/stepTwoStoreInternal'
import { viewFileStoreInternal } from '@/stores/internal/signing/viewFileStoreInternal'
import { addNewSignatureStoreInternal } from '@/stores/internal/signingMethods/addNewSignatureStoreInternal'
import { certificateDefaultStoreInternal } from '@/stores/internal/signingMethods/certificateDefaultStoreInternal'
import { listItemCTSStoreInternal } from '@/stores/internal/signingMethods/listItemCTSStoreInternal'
import { chooseMethodSignStoreInternal } from '@/stores/internal/verification/chooseMethodSignStoreInternal'
import { choosePositionSignStoreInternal } from '@/stores/internal/verification/choosePositionSignStoreInternal'
import { confirmTermStoreInternal } from '@/stores/internal/verification/confirmTermStoreInternal'
import { pickPhotoVerifyStoreInternal } from '@/stores/internal/verification/pickPhotoVerifyStoreInternal'
import { verifySubjectStoreInternal } from '@/stores/internal/verification/verifySubjectStoreInternal'
import { NotificationStore } from '@/stores/notifications/NotificationStore'
import { EditProfile_Store } from '@/stores/profile/EditProfile_Store'
import { RegisterVeluna_Store } from '@/stores/registerVeluna/RegisterVeluna_Store'
import { LinkAccountStore } from '@/stores/settings/LinkAccountStore'
import { SettingScreenStore } from '@/stores/settings/SettingScreenStore'
import { AddressStore } from '@/stores/shared/AddressStore'
import { EnterpriseStore } from '@/stores/shared/EnterpriseStore'
import { ChangePasswordStore } from '@/stores/signIn/ChangePasswordStore'
import { ForgotPassStore } from '@/stores/signIn/ForgotPassStore'
import { LoginStore } from '@/stores/signIn/LoginStore'
import { QuestionStore } from '@/stores/signIn/QuestionStore'
import { EkycSupportStore } from '@/stores/signing/EkycSupportStore'
import { SignEkycStore } from '@/stores/signing/SignEkycStore'
import { StepFourStore } from '@/stores/signing/StepFourStore'
import { StepOneStore } from '@/stores/signing/StepOneStore'
import { StepTwoStore } from '@/stores/signing/StepTwoStore'
import { ViewFile_Store } from '@/stores/signing/ViewFile_Store'
import { AddNewSignatureStore } from '@/stores/signingMethods/AddNewSignatureStore'
import { CertificateDefaultStore } from '@/stores/signingMethods/CertificateDefaultStore'
import { ListItemCTSStore } from '@/stores/signingMethods/ListItemCTSStore'
import { ChooseMethodSignStore } from '@/stores/verification/ChooseMethodSignStore'
import { ChoosePhotoSignStore } from '@/stores/verification/ChoosePhotoSignStore'
import { ChoosePositionSignStore } from '@/stores/verification/ChoosePositionSignStore'
import { ConfirmTermStore } from '@/stores/verification/ConfirmTermStore'
import { PickPhotoVerifyStore } from '@/stores/verification/PickPhotoVerifyStore'
import { VerifySubjectStore } from '@/stores/verification/VerifySubjectStore'
import { VideoCallStore } from '@/stores/verification/VideoCallStore'

// Functions, so that a phone reads the code of a store only when it is used.
const CONTRACT = {
  // A key here becomes a property of the root and a member of `Name`, so renaming one changes what
  // the rest of the program reads. The key need not match the class: `mainStore` gives a
  // `MainContractStore`.
  addressStore: () => AddressStore,
  demoScreenStore: () => DemoScreenStore,
  loginStore: () => LoginStore,
  forgotPassStore: () => ForgotPassStore,
  changePasswordStore: () => ChangePasswordStore,
  mainStore: () => MainContractStore,
  listContractStore: () => ListContractStore,
  detailContractStore: () => DetailContract_Store,
  stepOneStore: () => StepOneStore,
  stepTwoStore: () => StepTwoStore,
  stepFourStore: () => StepFourStore,
  viewFileStore: () => ViewFile_Store,
  viewFileCustomerStore: () => ViewFileCustomer_Store,
  settingScreenStore: () => SettingScreenStore,
  notificationStore: () => NotificationStore,
  verifySubjectStore: () => VerifySubjectStore,
  confirmTermStore: () => ConfirmTermStore,
  chooseMethodSignStore: () => ChooseMethodSignStore,
  choosePhotoSignStore: () => ChoosePhotoSignStore,
  choosePositionSignStore: () => ChoosePositionSignStore,
  pickPhotoVerifyStore: () => PickPhotoVerifyStore,
  signEkycStore: () => SignEkycStore,
  ekycSupportStore: () => EkycSupportStore,
  certificateDefaultStore: () => CertificateDefaultStore,
  videoCallStore: () => VideoCallStore,
  addNewSignatureStore: () => AddNewSignatureStore,
  listItemCTSStore: () => ListItemCTSStore,
  listCustomerMenuStore: () => ListCustomerStore,
  detailCustomerStore: () => DetailCustomer_Store,
  addCustomerStore: () => AddCustomer_Store,
  editProfileStore: () => EditProfile_Store,
  editContractStrore: () => EditContractStore,
  statisticalStore: () => StatisticalStore,
  registerVelunaStore: () => RegisterVeluna_Store,
  confirmModalStore: () => ConfirmModalStore,
  cacheFileStore: () => CacheFileStore,
  linkAccountStore: () => LinkAccountStore,
  questionStore: () => QuestionStore,
  contractActionStore: () => ContractActionStore,
  enterpriseStore: () => EnterpriseStore,
}

/**
 * A store listed here is built with `internalEdition`. Keys must differ from those in `CONTRACT`,
 * because the two tables are merged and the later entry would replace the earlier one.
 */
const INTERNAL = {
  // The same class as `addressStore`, but under another name, so it is a second object with its
  // own state. The other classes that appear in both tables work the same way.
  addressStoreInternal: () => AddressStore,
  enterpriseStoreInternal: () => EnterpriseStore,
  // What the function returns must be a class, whatever the case of its first letter: `build`
  // calls it with `new`, and the `Store` type takes its instance type.
  settingScreenStoreInternal: () => settingScreenStoreInternal,
  changePasswordStoreInternal: () => ChangePasswordStore,
  mainContractStoreInternal: () => mainContractStoreInternal,
  detailContractStoreInternal: () => detailContractStoreInternal,
  verifySubjectStoreInternal: () => verifySubjectStoreInternal,
  stepOneStoreInternal: () => stepOneStoreInternal,
  stepTwoStoreInternal: () => stepTwoStoreInternal,
  // Steps one and two have classes of their own here, while step four shares `StepFourStore` and
  // can tell the editions apart by the edition it is given.
  stepFourStoreInternal: () => StepFourStore,
  viewFileStoreInternal: () => viewFileStoreInternal,
  viewFileCustomerStoreInternal: () => ViewFileCustomer_Store,
  notificationStoreInternal: () => NotificationStoreInternal,
  listContractStoreInternal: () => ListContractStoreInternal,
  confirmTermStoreInternal: () => confirmTermStoreInternal,
  chooseMethodSignStoreInternal: () => chooseMethodSignStoreInternal,
  choosePhotoSignStoreInternal: () => ChoosePhotoSignStore,
  choosePositionSignStoreInternal: () => choosePositionSignStoreInternal,
  pickPhotoVerifyStoreInternal: () => pickPhotoVerifyStoreInternal,
  signEkycStoreInternal: () => SignEkycStore,
  ekycSupportStoreInternal: () => EkycSupportStore,
  certificateDefaultStoreInternal: () => certificateDefaultStoreInternal,
  videoCallStoreInternal: () => VideoCallStore,
  addNewSignatureStoreInternal: () => addNewSignatureStoreInternal,
  listItemCTSStoreInternal: () => listItemCTSStoreInternal,
  listCustomerMenuStoreInternal: () => listCustomerMenuStoreInternal,
  detailCustomerStoreInternal: () => detailCustomerStoreInternal,
  addCustomerStoreInternal: () => addCustomerStoreInternal,
  editProfileStoreInternal: () => editProfileStoreInternal,
  homeStoreInternal: () => homeStoreInternal,
  signDocumentStoreInternal: () => signDocumentStoreInternal,
  forwardContractStoreInternal: () => ForwardContractStoreInternal,
  listSignBatchStoreInternal: () => listSignBatchStoreInternal,
  linkAccountStoreInternal: () => linkAccountStoreInternal,
  cacheFileStoreInternal: () => cacheFileStoreInternal,
  contractActionStoreInternal: () => ContractActionStoreInternal,
}

/**
 * The merged table loses which side a name came from; `build` finds that out again by looking the
 * name up in `INTERNAL`.
 */
const CLASSES = { ...CONTRACT, ...INTERNAL }
/**
 * Derived from the tables, so a new entry there is enough to make the name known to the getters,
 * to `Store` and to the check of `KEPT_FOR_EVERYBODY`.
 */
type Name = keyof typeof CLASSES

/** What belongs to nobody in particular, or to the sign-in itself, survives a change of user. */
const KEPT_FOR_EVERYBODY: Name[] = [
  'addressStore',
  'addressStoreInternal',
  'loginStore',
  'forgotPassStore',
  'questionStore',
]

/**
 * Holds the stores and their shared life cycle. The getters are added at run time, so this class
 * alone does not show them to TypeScript; the `Store` type below does.
 */
class Root {
  /**
   * Only stores that have been read at least once are in here, in the order in which they were
   * finished. Entries are never removed, so a reference to a store stays valid across a change of
   * user.
   */
  private readonly built = new Map<Name, { end?: () => void }>()

  /**
   * Defines the getters only; no store is constructed yet, so creating a root stays cheap.
   */
  constructor() {
    for (const name of Object.keys(CLASSES) as Name[]) {
      // There is no setter, so a store can't be replaced by assignment. A property defined this
      // way is also not enumerable, so listing or copying the root's properties does not read the
      // getters and build every store. The arrow function keeps `this` on the root.
      Object.defineProperty(this, name, { get: () => this.built.get(name) ?? this.build(name) })
    }
  }

  /**
   * Called by a getter when the name is not in `built`. A constructor may read another store
   * through the root, which builds that one first. Two constructors that read each other would
   * never finish, as neither is in the map until its constructor has returned; such links must be
   * read later, in methods.
   */
  private build(name: Name) {
    // The cast gives the many classes one common constructor shape: root first, edition second. A
    // new store class has to accept its arguments in this order.
    const Class = CLASSES[name]() as new (root: Root, edition: object) => object
    // For example, `stepFourStore` and `stepFourStoreInternal` both construct `StepFourStore`, the
    // first with `contractEdition` and the second with `internalEdition`.
    const made = observableStore(new Class(this, name in INTERNAL ? internalEdition : contractEdition))
    // What `observableStore` returned is kept, so later reads get this same object. If the
    // constructor throws, nothing is kept and the next read tries again.
    this.built.set(name, made)
    return made
  }

  /** The session is over: no poll, timer or run of a store goes on. A store that has any stops them in its `end()`. */
  endWork() {
    // Goes through the built stores only, so ending a session never constructs one. Stores without
    // an `end()` are passed over, and field values are left to `forgetUser`.
    for (const member of this.built.values()) member.end?.()
  }

  /** Another user or enterprise signed in: nothing of the last one may be left. */
  forgetUser() {
    // Work is stopped before the values are restored; the other way round, a timer could still
    // write the last user's data into a store already reset. This reaches the kept stores too:
    // they keep their values, not their running work.
    this.endWork()
    // Stores that were never read hold nothing and need no reset. After a sign-in by somebody
    // else, `mainStore` is put back while `loginStore` keeps its fields.
    for (const [name, member] of this.built) if (!KEPT_FOR_EVERYBODY.includes(name)) restoreFirstValues(member)
  }
}

/** The root of all stores. Each is built at its first use, once, and lives for the whole run. */
export type Store = Root & { readonly [One in Name]: InstanceType<ReturnType<(typeof CLASSES)[One]>> }
/**
 * The cast adds the getters that the constructor defines by name. Type and value share the name
 * `Store`, so a test can construct a separate root with stores of its own.
 */
export const Store = Root as new () => Store

/**
 * The root that the running program shares; a second one would have separate stores with separate
 * state.
 */
export const store = new Store()
// Runs once, when this module is first loaded, and passes on a root whose stores are still
// unbuilt.
publishRoot(store)
