import { useEffect, useState } from 'react'
import { FindDialog } from '@/components/dialogs/FindDialog'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { logError } from '@/platform/monitoring'
import { chooseFlow, loadFlows } from '@/stores/contract/contractEditor/flows'

type Flows = Awaited<ReturnType<typeof loadFlows>>

/** Takes the parties and their people from one of the enterprise's signing flows. */
export const ModalFullSigning = ({ cancelCallback, onApplied }: Record<'cancelCallback' | 'onApplied', () => void>) => {
  const { editContractStrore: editor } = useStore()
  const [flows, setFlows] = useState<Flows>()
  useEffect(() => {
    loadFlows(editor).then(setFlows, (error) => logError(error, 'Signing flows'))
  }, [editor])
  return (
    <FindDialog
      title={translate('fullSigning.title')}
      items={flows}
      onClose={cancelCallback}
      onSave={async (flow) => {
        await chooseFlow(editor, flow)
        onApplied()
      }}
      testID="flow"
    />
  )
}
