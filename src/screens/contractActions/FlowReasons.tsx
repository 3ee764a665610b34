import { observer } from 'mobx-react-lite'
import { useStore } from '@/core/storeContext'
import { ReasonDialogs } from '@/screens/contractActions/ReasonDialogs'
import { flowActions } from '@/stores/shared/flowActions'

/** The dialogs that ask why, or for a note, before a step in a contract's flow. */
export const FlowReasons = observer(() => {
  const { contractActionStore: actions } = useStore()
  const { contract } = actions
  const dialogs = [
    {
      isVisible: actions.cancelFlowVisible,
      title: 'shortenFunc.cancelFlow2',
      label: 'shortenFunc.reason1',
      confirm: 'shortenFunc.save',
      isRequired: flowActions.cancelFlow.needsReason,
      onClose: actions.closeCancelFlowModal,
      onSubmit: (reason: string) => actions.triggerCancelFlowSuccess({ contract, reason }),
    },
    {
      isVisible: actions.refuseInitialVisible,
      title: 'shortenFunc.refuseToInitial',
      label: 'shortenFunc.reason',
      confirm: 'shortenFunc.refuse2',
      isRequired: flowActions.refuseInitial.needsReason,
      onClose: actions.closeRefuseInitialModal,
      onSubmit: (reason: string) => actions.triggerRefuseInitialSuccess({ contract, reason }),
    },
    {
      isVisible: actions.refuseSignVisible,
      title: 'shortenFunc.refuseToSign',
      label: 'shortenFunc.reason',
      confirm: 'shortenFunc.refuse2',
      isRequired: flowActions.refuseSign.needsReason,
      onClose: actions.closeRefuseSignModal,
      onSubmit: (reason: string) => actions.triggerRefuseSignSuccess({ contract, reason }),
    },
    {
      isVisible: actions.approveVisible,
      title: 'shortenFunc.doApprove',
      label: 'shortenFunc.note',
      confirm: 'shortenFunc.save',
      isRequired: flowActions.approve.needsReason,
      onClose: actions.closeApproveModal,
      onSubmit: (note: string) => actions.triggerApproveSuccess({ contract, note }),
    },
    {
      isVisible: actions.declineApproveVisible,
      title: 'shortenFunc.refuseToApprove',
      label: 'shortenFunc.reason',
      confirm: 'shortenFunc.save',
      isRequired: flowActions.declineApprove.needsReason,
      onClose: actions.closeDeclineApproveModal,
      onSubmit: (reason: string) => actions.triggerDeclineApproveSuccess({ contract, reason }),
    },
    {
      isVisible: actions.doInitialVisible,
      title: 'shortenFunc.doInitial',
      label: 'shortenFunc.note',
      confirm: 'shortenFunc.initial',
      isRequired: flowActions.doInitial.needsReason,
      onClose: actions.closeDoInitialModal,
      onSubmit: (note: string) => actions.triggerDoInitialSuccess({ contract, note }),
    },
  ]
  return <ReasonDialogs dialogs={dialogs} />
})
