/*
 * Mounts the app's root: it starts push messages and incoming links, hands the picture tables on
 * to be kept, and provides one store to everything below. The navigator and the dialogs sit in
 * separate error boundaries, so a render error on one side leaves the other mounted. The dialogs
 * come after the navigator because later siblings are drawn over earlier ones.
 */
import { Suspense, useEffect } from 'react'
import { LogBox } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { GlobalDialog } from '@/components/dialogs/GlobalDialog'
import { GlobalLoading } from '@/components/dialogs/Loading'
import { ToastHost } from '@/components/dialogs/ToastHost'
import { ErrorBoundary } from '@/components/layout/ErrorBoundary'
import { later } from '@/components/layout/later'
import { CONFIGS } from '@/core/config'
import { Icons, Images, Pictures } from '@/core/pictures'
import { closeDialogs } from '@/core/session'
import { store } from '@/core/store'
import { StoreContext } from '@/core/storeContext'
import { ModalWrapper } from '@/ModalWrapper'
import { RootNavigator } from '@/navigation/RootNavigator'
import { keepPictures } from '@/platform/keepPictures'
import { TapShield } from '@/platform/TapShield'
import { startPushMessages } from '@/stores/shared/pushMessages'
import { followIncomingLinks } from '@/stores/signIn/followLink'

// Warnings are read in the console; on the screen they would cover the app.
LogBox.ignoreAllLogs()

/**
 * The import sits inside a function, so loading this module does not load the debug code.
 */
const DebugPanel = later(() => import('@/components/debug/DebugPanel'), 'DebugPanel')

export const App = () => {
  // The empty list runs it once per mount, and whatever function it returns is what React calls on
  // unmount.
  useEffect(startPushMessages, [])
  useEffect(followIncomingLinks, [])
  // The void matters: React would take a returned value for the cleanup function.
  useEffect(() => void keepPictures([Icons, Images, Pictures].flatMap((table) => Object.values(table))), [])
  return (
    <StoreContext.Provider value={store}>
      <SafeAreaProvider>
        <GlobalLoading />
        <ErrorBoundary>
          <RootNavigator />
        </ErrorBoundary>
        <TapShield />
        <ErrorBoundary onLeave={closeDialogs}>
          <ToastHost />
          <ModalWrapper />
          <GlobalDialog />
        </ErrorBoundary>
        {CONFIGS.SHOW_DEBUG_BUTTON && (
          <Suspense>
            <DebugPanel />
          </Suspense>
        )}
      </SafeAreaProvider>
    </StoreContext.Provider>
  )
}
