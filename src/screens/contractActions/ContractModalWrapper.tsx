import { observer } from 'mobx-react-lite'
import { Suspense, type ComponentType } from 'react'
import { useStores } from '@/core/edition'

/** Hosts the dialogs of every contract action of an edition. They are loaded with the first one. */
export const ContractModalWrapper = observer(({ Dialogs }: { Dialogs: ComponentType }) => {
  const { actions } = useStores()
  if (!actions.contract) return null
  return (
    <Suspense>
      <Dialogs />
    </Suspense>
  )
})
