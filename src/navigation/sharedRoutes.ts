import { later } from '@/components/layout/later'
import { RouterName } from '@/core/constants'
import { NO_SWIPE, type Route } from '@/navigation/screens'

/** The routes that have one screen for both editions, but for the tabs. */
export const sharedRoutes: Route[] = [
  {
    name: RouterName.VIEW_CONTRACT_FILE,
    screen: later(() => import('@/screens/documents/ViewContractFileScreen'), 'ViewContractFileScreen'),
  },
  {
    name: RouterName.VIEW_ATTACHMENT,
    screen: later(() => import('@/screens/documents/ViewAttachmentScreen'), 'ViewAttachmentScreen'),
  },
  {
    name: RouterName.VIEW_FULL_DOCUMENT,
    screen: later(() => import('@/screens/documents/ViewFullDocumentScreen'), 'ViewFullDocumentScreen'),
  },
  { name: 'StepTwo', screen: later(() => import('@/screens/signing/StepTwo'), 'StepTwo') },
  { name: 'StepFour', screen: later(() => import('@/screens/signing/StepFour'), 'StepFour') },
  { name: 'DetailVerify', screen: later(() => import('@/screens/contractDetail/DetailVerify'), 'DetailVerify') },
  { name: 'DetailCustomer', screen: later(() => import('@/screens/customers/DetailCustomer'), 'DetailCustomer') },
  {
    name: RouterName.LINKED_ACCOUNT_MANAGEMENT,
    screen: later(() => import('@/screens/settings/LinkAccountManagementScreen'), 'LinkAccountManagementScreen'),
  },

  // Who the holder of the account is, and how they prove it, to the service or for a signature.
  {
    name: 'DetailProfile',
    screen: later(() => import('@/screens/profile/DetailProfile'), 'DetailProfile'),
    options: NO_SWIPE,
  },
  { name: 'VerifySubject', screen: later(() => import('@/screens/verification/VerifySubject'), 'VerifySubject') },
  { name: 'ViewFileCustomer', screen: later(() => import('@/screens/customers/ViewFileCustomer'), 'ViewFileCustomer') },
  { name: 'VerifyCTS', screen: later(() => import('@/screens/verification/VerifyCTS'), 'VerifyCTS') },
  { name: 'VerifyEKYC', screen: later(() => import('@/screens/verification/VerifyEKYC'), 'VerifyEKYC') },
  { name: 'Camera', screen: later(() => import('@/screens/camera/Camera'), 'Camera') },
  { name: 'CameraSign', screen: later(() => import('@/screens/camera/Camera'), 'CameraSign') },
  { name: 'SignEkyc', screen: later(() => import('@/screens/signing/SignEkyc'), 'SignEkyc') },
  { name: 'EkycSupport', screen: later(() => import('@/screens/signing/EkycSupport'), 'EkycSupport') },
]
