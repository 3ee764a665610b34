/*
 * Opens the signing method given in the route by building its store and handing it to
 * MethodScreen.
 */
import { useRoute } from '@react-navigation/native'
import { useState } from 'react'
import type { RouteOf } from '@/core/constants'
import { observableStore } from '@/core/observableStore'
import { useStore } from '@/core/storeContext'
import { MethodScreen } from '@/screens/signingMethods/MethodDetail'
import { SigningMethodPage } from '@/stores/signingMethods/SigningMethodPage'

/** One signing method on a page of its own. */
export const DetailSignnature = () => {
  const root = useStore()
  const { item, isScrollToBottom } = useRoute<RouteOf<'DetailSignnature'>>().params
  // The initialiser runs on the first render only, so redraws keep the same store and what it has
  // loaded. Changed route params would not rebuild it while the screen stays mounted.
  const [page] = useState(() => observableStore(new SigningMethodPage(root, item, isScrollToBottom)))
  return <MethodScreen page={page} />
}
