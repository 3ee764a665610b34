/*
 * Shows the method from the route's params as a full screen. It builds the same page store as the
 * sheet over the list does, here with the mode fixed to enterprise.
 */
import { useRoute } from '@react-navigation/native'
import { useState } from 'react'
import type { RouteOf } from '@/core/constants'
import { observableStore } from '@/core/observableStore'
import { useStore } from '@/core/storeContext'
import { MethodScreen } from '@/screens/signingMethods/MethodDetail'
import { SigningMethodPageInternal } from '@/stores/internal/signingMethods/SigningMethodPageInternal'

/** One signing method on a page of its own. */
export const DetailSignnatureInternal = () => {
  const root = useStore()
  const { item, isScrollToBottom: isToLookAt } = useRoute<RouteOf<'DetailSignnature'>>().params
  // The initialiser runs once per mount, so params that change later do not replace the page.
  const [page] = useState(() =>
    observableStore(new SigningMethodPageInternal(root, item, { mode: 'enterprise', isToLookAt })),
  )
  return <MethodScreen page={page} />
}
