import { observer } from 'mobx-react-lite'
import { useStore } from '@/core/storeContext'
import { ChangeConfirmer } from '@/screens/contractActions/ChangeConfirmer'
import { ConfirmationReason } from '@/screens/contractActions/ConfirmationReason'
import { ExternalSharing } from '@/screens/contractActions/ExternalSharing'
import { FlowReasons } from '@/screens/contractActions/FlowReasons'
import { ForwardContract } from '@/screens/contractActions/ForwardContract'
import { ForwardResult } from '@/screens/contractActions/ForwardResult'
import { ForwardInitials, SubmitForConfirmation } from '@/screens/contractActions/PersonPickers'
import { ResendLinks } from '@/screens/contractActions/ResendLinks'
import { ResendResult } from '@/screens/contractActions/ResendResult'

/** Each dialog is drawn while its flag is set, so it always opens empty. */
export const ContractActionDialogs = observer(() => {
  const { contractActionStore: actions } = useStore()
  return (
    <>
      <FlowReasons />
      {actions.manageExternalSharingVisible && <ExternalSharing />}
      {actions.signatureProcessVisible && <SubmitForConfirmation />}
      {actions.cancelSignProcessVisible && <ConfirmationReason />}
      {actions.signProcessAgainVisible && <ChangeConfirmer />}
      {actions.listCustomerVisible && <ResendLinks />}
      {actions.resultSendLinkVisible && <ResendResult />}
      {actions.forwardContractVisible && <ForwardContract />}
      {actions.forwardContractResultVisible && <ForwardResult />}
      {actions.forwardInitialVisible && <ForwardInitials />}
    </>
  )
})
