import { observer } from 'mobx-react-lite'
import { useStore } from '@/core/storeContext'
import { FlowReasonsInternal } from '@/screens/internal/contractActions/FlowReasonsInternal'
import { AddStampers, ForwardInitials, TransferStamp } from '@/screens/internal/contractActions/PeoplePickers'

/** Each dialog is drawn while its flag in the internal edition's `ContractActionStore` is set, so it always opens empty. */
export const ContractActionDialogsInternal = observer(() => {
  const { contractActionStoreInternal: actions } = useStore()
  return (
    <>
      <FlowReasonsInternal />
      {actions.forwardInitialVisible && <ForwardInitials />}
      {actions.transferStampVisible && <TransferStamp />}
      {actions.addUserMarkerVisible && <AddStampers />}
    </>
  )
})
