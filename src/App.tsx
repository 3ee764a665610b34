import { useEffect } from 'react'
import { LogBox } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { DebugPanel, ModalWrapper } from '@/AppOverlays'
import { GlobalDialog } from '@/components/dialogs/GlobalDialog'
import { GlobalLoading } from '@/components/dialogs/Loading'
import { ToastHost } from '@/components/dialogs/ToastHost'
import { ErrorBoundary } from '@/components/layout/ErrorBoundary'
import { CONFIGS } from '@/core/config'
import { globalLoadingRef } from '@/core/dialogs'
import { closeDialogs } from '@/core/session'
import { store } from '@/core/store'
import { StoreContext } from '@/core/storeContext'
import { RootNavigator } from '@/navigation/RootNavigator'
import { startPushMessages } from '@/stores/shared/pushMessages'

// Warnings are read in the console; on the screen they would cover the app.
LogBox.ignoreAllLogs()

export const App = () => {
  useEffect(startPushMessages, [])
  return (
    <StoreContext.Provider value={store}>
      <SafeAreaProvider>
        <GlobalLoading ref={globalLoadingRef} />
        <ErrorBoundary>
          <RootNavigator />
        </ErrorBoundary>
        <ErrorBoundary onLeave={closeDialogs}>
          <ToastHost />
          <ModalWrapper />
          <GlobalDialog />
        </ErrorBoundary>
        {CONFIGS.SHOW_DEBUG_BUTTON && <DebugPanel />}
      </SafeAreaProvider>
    </StoreContext.Provider>
  )
}
