/*
 * Builds the stack of the internal edition from one table of routes and puts the edition's context
 * around it. The tabs are imported directly because they are the first screen, while the table's
 * own other screens are given as import functions, so that building the table doesn't load them.
 * The contract dialogs stand beside the stack, not inside a screen, yet within the same provider,
 * so both the screens and the dialogs read `internalEdition`. Control passes between screens by
 * route name, which makes the names in the table a contract with the code that navigates.
 */
import { later } from '@/components/layout/later'
import { RouterName } from '@/core/constants'
import { EditionContext, internalEdition } from '@/core/edition'
import { MainTabsInternal } from '@/navigation/MainTabsInternal'
import { HOME, NO_SWIPE, type Route } from '@/navigation/screens'
import { sharedRoutes } from '@/navigation/sharedRoutes'
import { StackOf } from '@/navigation/StackOf'
import { loadPdfReader } from '@/platform/pdfReader'
import { ContractModalWrapper } from '@/screens/contractActions/ContractModalWrapper'

/**
 * The first name must stay equal to `initialRouteName` below. Names have to be unique together
 * with those in `sharedRoutes`, since React Navigation refuses two screens of one name in a
 * navigator. Some are used from elsewhere: ExpiredPassword opens "ChangePassword" by that text, so
 * a new name has to be changed there too. `RouterName.NOTIFICATION` is also the name of a tab in
 * MainTabsInternal; a call from within the tabs reaches the tab first, and one from another screen
 * of the stack reaches this entry.
 */
const routes: Route[] = [
  { name: 'contract', screen: MainTabsInternal, options: HOME },
  {
    name: 'ChangePassword',
    screen: later(() => import('@/screens/internal/signIn/ChangePasswordInternal'), 'ChangePasswordInternal'),
    options: NO_SWIPE,
  },
  {
    name: RouterName.DETAIL_CONTRACT,
    screen: later(() => import('@/screens/internal/contractDetail/DetailContractInternal'), 'DetailContractInternal'),
  },
  {
    name: 'DetailContractDigitization',
    screen: later(
      () => import('@/screens/internal/contractDetail/DetailContractDigitization'),
      'DetailContractDigitization',
    ),
  },
  ...sharedRoutes,
  {
    name: RouterName.LIST_SIGN_BATCH,
    screen: later(() => import('@/screens/internal/batchSigning/ListSignBatch'), 'ListSignBatch'),
  },
  {
    name: RouterName.SIGN_DOCUMENT,
    screen: later(() => import('@/screens/internal/signing/SignDocument'), 'SignDocument'),
  },
  {
    name: RouterName.GRANTING_NUMBER,
    screen: later(() => import('@/screens/internal/signing/GrantingNumber'), 'GrantingNumber'),
  },
  // Names of this edition for viewers that shared screens open by the others.
  {
    name: RouterName.VIEW_CONTRACT_FILE_INTERNAL,
    screen: later(() => import('@/screens/documents/ViewContractFileScreen'), 'ViewContractFileScreen'),
  },
  {
    name: RouterName.VIEW_ATTACHMENT_INTERNAL,
    screen: later(() => import('@/screens/documents/ViewAttachmentScreen'), 'ViewAttachmentScreen'),
  },
  {
    name: 'QuillonInfomation',
    screen: later(() => import('@/screens/internal/settings/QuillonInfomationScreen'), 'QuillonInfomationScreen'),
  },
  {
    name: 'ListCustomerMenu',
    screen: later(() => import('@/screens/internal/customers/ListCustomerMenuInternal'), 'ListCustomerMenuInternal'),
  },
  {
    name: 'AddCustomer',
    screen: later(() => import('@/screens/internal/customers/AddCustomerInternal'), 'AddCustomerInternal'),
    options: NO_SWIPE,
  },
  {
    name: RouterName.NOTIFICATION,
    screen: later(() => import('@/screens/internal/notifications/NotificationInternal'), 'NotificationInternal'),
  },
  {
    name: 'EditProfile',
    screen: later(() => import('@/screens/internal/profile/EditProfileInternal'), 'EditProfileInternal'),
    options: NO_SWIPE,
  },
  {
    name: 'VerifySuccess',
    screen: later(() => import('@/screens/internal/verification/VerifySuccessInternal'), 'VerifySuccessInternal'),
  },
  {
    name: 'ListSignature',
    screen: later(() => import('@/screens/internal/signingMethods/ListSignatureInternal'), 'ListSignatureInternal'),
  },
  {
    name: 'DetailSignnature',
    screen: later(
      () => import('@/screens/internal/signingMethods/DetailSignnatureInternal'),
      'DetailSignnatureInternal',
    ),
  },
  {
    name: 'AddNewSignature',
    screen: later(() => import('@/screens/internal/signingMethods/AddNewSignatureInternal'), 'AddNewSignatureInternal'),
    options: NO_SWIPE,
  },
  {
    name: 'ListItemCTS',
    screen: later(() => import('@/screens/internal/signingMethods/ListItemCTSInternal'), 'ListItemCTSInternal'),
    options: NO_SWIPE,
  },
  {
    name: RouterName.SYNC_SIGNING_METHOD,
    screen: later(() => import('@/screens/internal/signingMethods/SyncSigningMethod'), 'SyncSigningMethod'),
    options: NO_SWIPE,
  },
  {
    name: 'CertificateDefault',
    screen: later(
      () => import('@/screens/internal/signingMethods/CertificateDefaultInternal'),
      'CertificateDefaultInternal',
    ),
  },
  {
    name: RouterName.FORWARD_CONTRACT,
    screen: later(
      () => import('@/screens/internal/contractActions/ForwardContractInternal'),
      'ForwardContractInternal',
    ),
  },
  { name: 'StepOne', screen: later(() => import('@/screens/internal/signing/StepOneInternal'), 'StepOneInternal') },
  {
    name: 'StepThree',
    screen: later(() => import('@/screens/internal/signing/StepThreeInternal'), 'StepThreeInternal'),
  },
  {
    name: 'ViewFile',
    screen: later(() => import('@/screens/internal/documents/ViewFileInternal'), 'ViewFileInternal'),
  },
]

/**
 * Created once at module level, like the screens in the table. Made during a render, it would be a
 * new component type each time, and React would unmount the dialogs and lose their state. The text
 * repeats the last part of the import path, as it does for the screens above, so a renamed module
 * needs both changed.
 */
const ContractActionDialogs = later(
  () => import('@/screens/internal/contractActions/ContractActionDialogsInternal'),
  'ContractActionDialogsInternal',
)

/** Every screen of a user who is signed in to the internal edition. */
export const InternalNavigator = () => (
  <EditionContext.Provider value={internalEdition}>
    <StackOf routes={routes} initialRouteName="contract" loadFirst={loadPdfReader} />
    <ContractModalWrapper Dialogs={ContractActionDialogs} />
  </EditionContext.Provider>
)
