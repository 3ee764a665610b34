import { later } from '@/components/layout/later'
import { NO_SWIPE, type Route } from '@/navigation/screens'

/** Who the holder of the account is, and how they prove it, to the service or for a signature, in either edition. */
export const subjectRoutes: Route[] = [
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
