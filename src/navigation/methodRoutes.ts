import { later } from '@/components/layout/later'
import { RouterName } from '@/core/constants'
import { NO_SWIPE, type Route } from '@/navigation/screens'

/** The signing methods of the internal edition: the user's own and those of their enterprise. */
export const methodRoutes: Route[] = [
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
]
