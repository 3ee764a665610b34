/*
 * Collects the contract's information, parties, attachments and related documents in collapsible
 * sections and checks them before the next step. The values live in the editor store; local state
 * merely tells which warnings show, whether the information is open and which field to bring into
 * view. Going on tidies the values, checks them, and then either reveals the first fault or starts
 * the store's loading. If the store raises `updateSameId`, a message leads the user back to the
 * code field.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { Keyboard, type TextInput } from 'react-native'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { RevealingScroll } from '@/components/layout/RevealingScroll'
import { DocumentForm } from '@/core/constants'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { ContractChat } from '@/screens/contractDetail/chat/ContractChat'
import { AttachmentsSection } from '@/screens/contractEditor/AttachmentsSection'
import { InformationFields } from '@/screens/contractEditor/InformationFields'
import { ForwardTargets, LinkedContracts, SharePartners, Terminations } from '@/screens/contractEditor/RelatedDocuments'
import { SigningParties } from '@/screens/contractEditor/SigningParties'
import { Section, StepPage } from '@/screens/contractEditor/StepPage'
import { faultsOf, type InformationFault, tidy } from '@/stores/contractEditor/information'

/** In the order of the screen. */
const ALL: InformationFault[] = ['template', 'parties', 'code', 'name', 'expiredDate']

/** What the contract is about, who signs it and what belongs to it. */
export const EditContractStepOne = observer(({ onCancel }: { onCancel: () => void }) => {
  const { editContractStrore: editor } = useStore()
  const { contractEdit, enterpriseSignEdit, isFromFile } = editor
  const isNegotiated = !!contractEdit.negotiate
  const isTermination = contractEdit.formType === DocumentForm.LIQUIDATION_MINUTES.value
  // A negotiated contract opens with its chat unfolded and the information, parties and
  // attachments folded; others start the opposite way. This is only the starting state, which the
  // user can change.
  const [isInformationOpen, setInformationOpen] = useState(!isNegotiated)
  /** The fields whose warnings show. A date that has passed is told at once. */
  const [checked, setChecked] = useState<InformationFault[]>(['expiredDate'])
  /** The field that held the user back. A new object brings it into view again. */
  const [fault, setFault] = useState<{ field?: InformationFault }>({})
  const codeField = useRef<TextInput>(null)

  const toggleInformation = (isOpen: boolean) => {
    setInformationOpen(isOpen)
    // Folding or unfolding by hand drops the fault of an earlier attempt, so it does not linger as
    // a field to reveal.
    setFault({})
  }
  const next = () => {
    Keyboard.dismiss()
    // Tidying comes before the check, so that `faultsOf` judges the values as they will be used.
    tidy(editor)
    // From here on all the warnings may show, also those of fields the user has not touched.
    setChecked(ALL)
    const faults = faultsOf(editor)
    // The order of `ALL` decides, not that of the faults: with both 'name' and 'parties' at fault,
    // 'parties' is found first.
    const field = ALL.find((it) => faults[it])
    if (field) {
      // A field inside a folded section could not be brought into view.
      setInformationOpen(true)
      return setFault({ field })
    }
    // A contract from a file loads the selected file, one from a template the customers'
    // information. The step is not advanced here, and the result is not awaited.
    void (isFromFile ? editor.getContractWithFile(editor.indexFileSelected) : editor.getInfoListCustomer())
  }
  const correctCode = () => {
    // The flag is what keeps the message open, so it is cleared before the field gets the focus.
    editor.set({ updateSameId: false })
    setInformationOpen(true)
    // The wait gives the message time to close and the section time to unfold. The ref is read
    // when the timer fires, so a field that has been mounted in between is found; if there is
    // none, nothing happens.
    setTimeout(() => codeField.current?.focus(), 300)
  }
  // Without a single party the next button stays disabled. Any change of the parties takes their
  // warning away until the next attempt checks them again.
  return (
    <StepPage
      backTx="editContract.cancel"
      onBack={onCancel}
      nextTx="editContract.next"
      onNext={next}
      isNextEnabled={enterpriseSignEdit.length > 0}
    >
      <RevealingScroll keyboardShouldPersistTaps="handled">
        {isNegotiated && (
          <Section title={translate('detailContract.contractNegotiate')} openAtStart testID="negotiation">
            <ContractChat isShowInput={false} />
          </Section>
        )}
        <Section
          title={translate('editContract.infoContract')}
          isOpen={isInformationOpen}
          onToggle={toggleInformation}
          testID="information"
        >
          <InformationFields {...{ checked, setChecked, fault, codeField }} />
        </Section>
        <Section title={translate('editContract.signingParties')} openAtStart={!isNegotiated} testID="parties">
          <SigningParties onChange={() => setChecked(checked.filter((it) => it !== 'parties'))} />
        </Section>
        <Section title={translate('editContract.listOfAttachments')} openAtStart={!isNegotiated} testID="attachments">
          <AttachmentsSection />
        </Section>
        {!isTermination && (
          <Section title={translate('editContract.collapseContractLinked')} testID="linked">
            <LinkedContracts />
          </Section>
        )}
        {editor.contractTerminations.length > 0 && (
          <Section
            title={translate(
              isTermination ? 'listSigningMethod.liquidationContract' : 'listSigningMethod.liquidationMinutes',
            )}
            testID="terminations"
          >
            <Terminations />
          </Section>
        )}
        <Section title={translate('editContract.collapseContractForward')} testID="forwards">
          <ForwardTargets />
        </Section>
        <Section title={translate('editContract.collapseContractShare')} testID="shares">
          <SharePartners />
        </Section>
      </RevealingScroll>
      <MessageDialog
        isVisible={editor.updateSameId}
        title={translate('alert.alert')}
        message={translate('editContract.validateSameMaHd')}
        buttonText={translate('common.agree')}
        onClose={correctCode}
        testID="code-taken"
      />
    </StepPage>
  )
})
