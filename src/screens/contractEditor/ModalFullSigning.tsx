/*
 * Offers the signing flows in a search dialog and hands the chosen one to `chooseFlow`, which
 * works on the editor store.
 */
import { FindDialog } from '@/components/dialogs/FindDialog'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { chooseFlow, loadFlows } from '@/stores/contractEditor/flows'

/** Takes the parties and their people from one of the enterprise's signing flows. */
export const ModalFullSigning = ({ cancelCallback, onApplied }: Record<'cancelCallback' | 'onApplied', () => void>) => {
  const { editContractStrore: editor } = useStore()
  return (
    <FindDialog
      title={translate('fullSigning.title')}
      load={() => loadFlows(editor)}
      onClose={cancelCallback}
      onSave={async (flow) => {
        // The caller hears of the flow only after `chooseFlow` has finished with a truthy result;
        // otherwise `onApplied` is not called.
        if (await chooseFlow(editor, flow)) onApplied()
      }}
      testID="flow"
    />
  )
}
