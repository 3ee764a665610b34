import { later } from '@/components/layout/later'
import { plain, type Route } from '@/navigation/screens'

/** How users of either edition prove who they are, to the service or for a signature. */
export const verificationRoutes: Route[] = [
  ...plain(['VerifySubject']),
  { name: 'VerifyCTS', screen: later(() => import('@/screens/verification/VerifyCTS'), 'VerifyCTS') },
  { name: 'VerifyEKYC', screen: later(() => import('@/screens/verification/VerifyEKYC'), 'VerifyEKYC') },
  { name: 'Camera', screen: later(() => import('@/screens/camera/Camera'), 'Camera') },
  { name: 'CameraSign', screen: later(() => import('@/screens/camera/Camera'), 'CameraSign') },
  { name: 'SignEkyc', screen: later(() => import('@/screens/signing/SignEkyc'), 'SignEkyc') },
  { name: 'EkycSupport', screen: later(() => import('@/screens/signing/EkycSupport'), 'EkycSupport') },
  { name: 'VerifySuccess', screen: later(() => import('@/screens/verification/VerifySuccess'), 'VerifySuccess') },
  { name: 'ItemTDK', screen: later(() => import('@/screens/customers/ViewFileCustomer'), 'ViewFileCustomer') },
]
