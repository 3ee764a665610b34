/*
 * Draws the fields of the template's form, with grouped ones in collapsible sections, and checks
 * them before the preview. Changes to the form, even the folding of a group, go through
 * `editor.editForm`. Going on either submits the preview or brings the first field with a warning
 * into view.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import { Text } from '@/components/basics/Text'
import { RevealingScroll } from '@/components/layout/RevealingScroll'
import { texts } from '@/components/styles/texts'
import { verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { FormFieldView } from '@/screens/contractEditor/FormFieldView'
import { Section, StepPage } from '@/screens/contractEditor/StepPage'
import { isDrawn, isGroupDrawn } from '@/stores/contractEditor/form/computed'
import { isComplete } from '@/stores/contractEditor/form/edit'
import { flat, type FormField, TypeInput } from '@/stores/contractEditor/form/types'

/** The form of the contract's template. */
export const EditContractStepTwo = observer(({ onBack }: { onBack: () => void }) => {
  const { editContractStrore: editor } = useStore()
  const { fields } = editor.form
  /** The field that held the user back. A new object brings it into view again. */
  const [fault, setFault] = useState<{ field?: FormField }>({})

  const next = () => {
    Keyboard.dismiss()
    // Set inside the callback and read right after it, so this relies on `editForm` running its
    // callback at once.
    let isFilledIn = false
    editor.editForm((form) => {
      isFilledIn = isComplete(form)
      // Unfolds the groups that hold a warning, after the check has run; a field in a folded group
      // could not be shown.
      for (const group of form.fields) if (group.children?.some((it) => it.isShowWarning)) group.isShowThongTin = true
    })
    if (isFilledIn) return void editor.submitPreview()
    // Fields that are not drawn cannot be revealed, and the contract code is passed over. If
    // nothing else has a warning, `field` is undefined and no field is singled out.
    const isFaulty = (it: FormField) =>
      it.isShowWarning && isDrawn(it) && it.fieldConfig?.dataType?.code !== TypeInput.CONTRACT_CODE
    setFault({ field: flat(fields).find(isFaulty) })
  }
  return (
    <StepPage backTx="editContract.back" onBack={onBack} nextTx="editContract.next" onNext={next}>
      <RevealingScroll keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        {editor.isFormLoaded && !fields.length && <Text tx="editContract.emptyForm" style={styles.empty} />}
        {fields.map((field, i) =>
          field.children?.length ? (
            isGroupDrawn(field) && <Group key={i} group={field} fault={fault} />
          ) : (
            <FormFieldView key={i} field={field} fault={fault} isAlone />
          ),
        )}
      </RevealingScroll>
    </StepPage>
  )
})

type GroupProps = { group: FormField; fault: { field?: FormField } }

const Group = observer(({ group, fault }: GroupProps) => {
  const { editContractStrore: editor } = useStore()
  // A group is open unless the flag is exactly false, so one that was never touched starts open.
  // The flag lives in the form, so it outlasts this component.
  return (
    <Section
      title={group.fieldConfig?.name ?? ''}
      isOpen={group.isShowThongTin !== false}
      onToggle={(isOpen) => editor.editForm(() => (group.isShowThongTin = isOpen))}
    >
      {group.children?.map((field, i) => (
        <FormFieldView key={i} field={field} fault={fault} />
      ))}
    </Section>
  )
})

const styles = StyleSheet.create({
  form: { paddingBottom: verticalScale(12) },
  empty: { ...texts.empty, marginTop: verticalScale(24), textAlign: 'center' },
})
