import { later } from '@/components/layout/later'
import { RouterName } from '@/core/constants'
import { EditionContext, internalEdition } from '@/core/edition'
import { MainTabsInternal } from '@/navigation/MainTabsInternal'
import { methodRoutes } from '@/navigation/methodRoutes'
import { HOME, NO_SWIPE, type Route } from '@/navigation/screens'
import { StackOf } from '@/navigation/StackOf'
import { subjectRoutes } from '@/navigation/subjectRoutes'
import { loadPdfReader } from '@/platform/pdfReader'
import { ContractModalWrapper } from '@/screens/contractActions/ContractModalWrapper'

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
  // Shared screens open the viewers by the names of the contract editions.
  ...[RouterName.VIEW_CONTRACT_FILE, RouterName.VIEW_CONTRACT_FILE_INTERNAL].map((name) => ({
    name,
    screen: later(() => import('@/screens/documents/ViewContractFileScreen'), 'ViewContractFileScreen'),
  })),
  ...[RouterName.VIEW_ATTACHMENT, RouterName.VIEW_ATTACHMENT_INTERNAL].map((name) => ({
    name,
    screen: later(() => import('@/screens/documents/ViewAttachmentScreen'), 'ViewAttachmentScreen'),
  })),
  {
    name: RouterName.VIEW_FULL_DOCUMENT,
    screen: later(() => import('@/screens/documents/ViewFullDocumentScreen'), 'ViewFullDocumentScreen'),
  },
  {
    name: 'QuillonInfomation',
    screen: later(() => import('@/screens/internal/settings/QuillonInfomationScreen'), 'QuillonInfomationScreen'),
  },
  {
    name: 'ListCustomerMenu',
    screen: later(() => import('@/screens/internal/customers/ListCustomerMenuInternal'), 'ListCustomerMenuInternal'),
  },
  { name: 'DetailCustomer', screen: later(() => import('@/screens/customers/DetailCustomer'), 'DetailCustomer') },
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
    name: RouterName.LINKED_ACCOUNT_MANAGEMENT,
    screen: later(() => import('@/screens/settings/LinkAccountManagementScreen'), 'LinkAccountManagementScreen'),
  },
  ...subjectRoutes,
  {
    name: 'EditProfile',
    screen: later(() => import('@/screens/internal/profile/EditProfileInternal'), 'EditProfileInternal'),
    options: NO_SWIPE,
  },
  {
    name: 'VerifySuccess',
    screen: later(() => import('@/screens/internal/verification/VerifySuccessInternal'), 'VerifySuccessInternal'),
  },
  ...methodRoutes,
  {
    name: RouterName.FORWARD_CONTRACT,
    screen: later(
      () => import('@/screens/internal/contractActions/ForwardContractInternal'),
      'ForwardContractInternal',
    ),
  },
  // A signature by a route for each step.
  { name: 'StepOne', screen: later(() => import('@/screens/internal/signing/StepOneInternal'), 'StepOneInternal') },
  { name: 'StepTwo', screen: later(() => import('@/screens/signing/StepTwo'), 'StepTwo') },
  {
    name: 'StepThree',
    screen: later(() => import('@/screens/internal/signing/StepThreeInternal'), 'StepThreeInternal'),
  },
  { name: 'StepFour', screen: later(() => import('@/screens/signing/StepFour'), 'StepFour') },
  {
    name: 'ViewFile',
    screen: later(() => import('@/screens/internal/documents/ViewFileInternal'), 'ViewFileInternal'),
  },
]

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
