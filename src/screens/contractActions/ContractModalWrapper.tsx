import { observer } from 'mobx-react-lite'
import { Suspense, useEffect } from 'react'
import { ModalLoading } from '@/components/dialogs/Loading'
import { ErrorBoundary } from '@/components/layout/ErrorBoundary'
import type { later } from '@/components/layout/later'
import { useStores } from '@/core/edition'

/**
 * Hosts the dialogs of every contract action of an edition. Their code comes with the first screen; whoever is faster
 * finds the screen covered until it is there.
 */
export const ContractModalWrapper = observer(({ Dialogs }: { Dialogs: ReturnType<typeof later> }) => {
  const { actions } = useStores()
  useEffect(() => void Dialogs.load().catch(() => undefined), [Dialogs])
  if (!actions.dialog) return null
  return (
    <ErrorBoundary onLeave={actions.close}>
      <Suspense fallback={<ModalLoading isShow />}>
        <Dialogs />
      </Suspense>
    </ErrorBoundary>
  )
})
