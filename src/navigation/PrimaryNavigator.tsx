/*
 * Builds the stack of the contract editions: a table of named routes goes to StackOf, which starts
 * at "contract", the frame with the tabs. That frame is imported directly, while the table's own
 * other screens come through import functions and aren't loaded by building the table. The
 * provider encloses both the stack and the contract dialogs, so a component used by either edition
 * can learn from the context that it runs under `contractEdition`. Several names, such as
 * "contract" and "ChangePassword", also occur in the internal edition's table with other screens
 * behind them, which lets common code navigate by name without knowing the edition.
 */
import { later } from '@/components/layout/later'
import { RouterName } from '@/core/constants'
import { contractEdition, EditionContext } from '@/core/edition'
import { RootScreen } from '@/navigation/MainTabs'
import { BARE, HOME, NO_SWIPE, type Route } from '@/navigation/screens'
import { sharedRoutes } from '@/navigation/sharedRoutes'
import { StackOf } from '@/navigation/StackOf'
import { loadPdfReader } from '@/platform/pdfReader'
import { ContractModalWrapper } from '@/screens/contractActions/ContractModalWrapper'

/**
 * One screen may stand under several names: DetailContractNew serves two routes, and ViewFile is
 * also "StepOneConfirmation". Removing what looks like a double would break navigation to that
 * name. ListContract is both a tab and a route of its own. For the three names mapped over
 * DocumentViewer, the same text is the route's name and the second argument of `later`, so they
 * can't be renamed separately; `as const` keeps them as literal types. "notification-cskh" is
 * opened from MainTabs by that text. Names must not repeat one from `sharedRoutes`.
 */
const routes: Route[] = [
  { name: 'contract', screen: RootScreen, options: HOME },
  {
    name: 'ChangePassword',
    screen: later(() => import('@/screens/signIn/ChangePassword'), 'ChangePassword'),
    options: NO_SWIPE,
  },
  {
    name: 'signAnonymousScreen',
    screen: later(() => import('@/screens/signIn/SignAnonymousScreen'), 'SignAnonymousScreen'),
    options: NO_SWIPE,
  },
  {
    name: RouterName.LIST_CONTRACT,
    screen: later(() => import('@/screens/contractList/ListContract'), 'ListContract'),
  },
  {
    name: RouterName.DETAIL_CONTRACT,
    screen: later(() => import('@/screens/contractDetail/DetailContractNew'), 'DetailContractNew'),
  },
  {
    name: 'DetailContractDigitization',
    screen: later(() => import('@/screens/contractDetail/DetailContractNew'), 'DetailContractNew'),
  },
  ...sharedRoutes,
  { name: 'StatisticalScreen', screen: later(() => import('@/screens/home/StatisticalScreen'), 'StatisticalScreen') },
  {
    name: RouterName.VIEW_CONTRACT_LINKED,
    screen: later(() => import('@/screens/documents/ViewContractLinked'), 'ViewContractLinked'),
  },
  { name: 'ListSignature', screen: later(() => import('@/screens/signingMethods/ListSignature'), 'ListSignature') },
  {
    name: 'DetailSignnature',
    screen: later(() => import('@/screens/signingMethods/DetailSignnature'), 'DetailSignnature'),
  },
  {
    name: 'CertificateDefault',
    screen: later(() => import('@/screens/signingMethods/CertificateDefault'), 'CertificateDefault'),
  },
  {
    name: 'AddNewSignature',
    screen: later(() => import('@/screens/signingMethods/AddNewSignature'), 'AddNewSignature'),
  },
  {
    name: RouterName.EASY_CA_INFORMATION,
    screen: later(() => import('@/screens/easyCA/EasyCAInformation'), 'EasyCAInformation'),
  },
  { name: 'ListItemCTS', screen: later(() => import('@/screens/signingMethods/ListItemCTS'), 'ListItemCTS') },
  { name: 'ViewFile', screen: later(() => import('@/screens/documents/ViewFile'), 'ViewFile') },
  { name: 'StepOneConfirmation', screen: later(() => import('@/screens/documents/ViewFile'), 'ViewFile') },
  {
    name: 'notification-cskh',
    screen: later(() => import('@/screens/notifications/NotificationCSKHScreen'), 'NotificationCSKHScreen'),
  },
  {
    name: 'StepTwoConfirmation',
    screen: later(() => import('@/screens/signing/StepTwoConfirmation'), 'StepTwoConfirmation'),
  },
  { name: 'StepThree', screen: later(() => import('@/screens/signing/StepThree'), 'StepThree') },
  { name: 'StepOne', screen: later(() => import('@/screens/signing/StepOne'), 'StepOne') },
  {
    name: 'ListCustomerMenu',
    screen: later(() => import('@/screens/customers/ListCustomerMenu'), 'ListCustomerMenu'),
  },
  {
    name: 'AddCustomer',
    screen: later(() => import('@/screens/customers/AddCustomer'), 'AddCustomer'),
    options: NO_SWIPE,
  },
  {
    name: 'AddCustomerAl',
    screen: later(() => import('@/screens/customers/AddCustomerAl'), 'AddCustomerAl'),
    options: BARE,
  },
  {
    name: 'DetailAttachmentPdf',
    screen: later(() => import('@/screens/customers/DetailAttachment'), 'DetailAttachmentPdf'),
    options: BARE,
  },
  {
    name: 'DetailAttachmentFile',
    screen: later(() => import('@/screens/customers/DetailAttachment'), 'DetailAttachmentFile'),
    options: BARE,
  },
  {
    name: 'registerVeluna',
    screen: later(() => import('@/screens/registerVeluna/RegisterVeluna'), 'RegisterVeluna'),
  },
  ...(['DetailAttachment', 'DetailTestRecord', 'DetailAcceptanceMinutes'] as const).map((name) => ({
    name,
    screen: later(() => import('@/screens/registerVeluna/DocumentViewer'), name),
    options: BARE,
  })),
  {
    name: 'EditContract',
    screen: later(() => import('@/screens/contractEditor/EditContract'), 'EditContract'),
    options: NO_SWIPE,
  },
  { name: 'ChangeOwner', screen: later(() => import('@/screens/contractEditor/ChangeOwner'), 'ChangeOwner') },
  {
    name: 'EditProfile',
    screen: later(() => import('@/screens/profile/EditProfile'), 'EditProfile'),
    options: NO_SWIPE,
  },
  { name: 'VerifySuccess', screen: later(() => import('@/screens/verification/VerifySuccess'), 'VerifySuccess') },
  {
    name: 'QuillonInfomation',
    screen: later(() => import('@/screens/settings/QuillonInfomationScreen'), 'QuillonInfomationScreen'),
  },
  {
    name: 'linkAccountGoogleScreen',
    screen: later(() => import('@/screens/settings/LinkAccountGoogleScreen'), 'LinkAccountGoogleScreen'),
  },
]

/**
 * Kept at module level so that its identity is stable between renders; a new component type would
 * make React mount the dialogs afresh. This is the part where the two navigators differ below the
 * provider: the same ContractModalWrapper gets the dialogs of its edition through `Dialogs`.
 */
const ContractActionDialogs = later(
  () => import('@/screens/contractActions/ContractActionDialogs'),
  'ContractActionDialogs',
)

/** Every screen of a user who is signed in to a contract edition. */
export const PrimaryNavigator = () => (
  <EditionContext.Provider value={contractEdition}>
    <StackOf routes={routes} initialRouteName="contract" loadFirst={loadPdfReader} />
    <ContractModalWrapper Dialogs={ContractActionDialogs} />
  </EditionContext.Provider>
)
