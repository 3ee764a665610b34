/*
 * Lets the user pick a template, opens it and passes it on with its details, or explains why it
 * can't be used. `FindDialog` does the loading and picking; `save` decides what follows.
 */
import { FindDialog } from '@/components/dialogs/FindDialog'
import { afterDialog, ModalController } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { loadTemplates, openTemplate, type Template } from '@/stores/contractList/templates'

type Props = {
  cancelCallback: () => void
  confirmCallBack: (template: Template, templateDetail: object) => Promise<void>
}

/** The first step of a new contract: what it is written from. */
export const ModalTemplateContract = ({ cancelCallback, confirmCallBack }: Props) => {
  const save = async (template: Template) => {
    const opened = await openTemplate(template.id)
    // An opened template goes to the caller, who also closes the dialog; here it is closed only on
    // a refusal.
    if (opened.refusal === undefined) return confirmCallBack(template, opened.detail)
    // The refusal is a modal too, so this dialog goes first and the wait stands between the two.
    cancelCallback()
    await afterDialog()
    ModalController.showModal(opened.refusal)
  }
  return (
    <FindDialog
      title={translate('templateContract.title')}
      load={loadTemplates}
      onClose={cancelCallback}
      onSave={save}
      testID="template"
    />
  )
}
