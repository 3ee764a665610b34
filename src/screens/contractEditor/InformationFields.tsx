/*
 * Lays out the contract's own details and writes each edit straight to the editor store. A warning
 * needs two things: `faultsOf` must find a fault at this render, and the caller's `checked` list
 * must name the field, so an untouched field stays quiet. Typing a code or a name adds that field
 * to the list here, while the template, the parties and the expiry date are added only by the
 * caller. The text inputs let `tidy` go over the store when they lose focus.
 */
import { observer } from 'mobx-react-lite'
import type { RefObject } from 'react'
import { StyleSheet, View, type TextInput } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { DateField } from '@/components/forms/DateField'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { SelectField } from '@/components/forms/SelectField'
import { TextArea } from '@/components/forms/TextArea'
import { Revealed } from '@/components/layout/RevealingScroll'
import { texts } from '@/components/styles/texts'
import { AppColors, DocumentForm } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { ReadOnlyField } from '@/screens/contractEditor/ReadOnlyField'
import {
  choosesCertification,
  codeOf,
  faultsOf,
  type InformationFault,
  refreshCode,
  tidy,
} from '@/stores/contractEditor/information'

type Props = {
  /** The fields whose warnings show. */
  checked: InformationFault[]
  /**
   * Takes the whole new list, not a single field, so a caller of it must carry over what is
   * already checked.
   */
  setChecked: (checked: InformationFault[]) => void
  /** The field that held the user back, to be brought into view. */
  fault: { field?: InformationFault }
  /**
   * Passed down to the input of the code, so that the owner of the ref can reach that input.
   */
  codeField: RefObject<TextInput | null>
}

/** The contract's own data: its code, name, dates and summary. */
export const InformationFields = observer(({ checked, setChecked, fault, codeField }: Props) => {
  const { editContractStrore: editor } = useStore()
  const { contractEdit, contractTemplate, contractTemplateDetail, serviceType, isFromFile } = editor
  const faults = faultsOf(editor)
  // Spread into a control as its error props. A checked field without a fault gives `error: false`
  // and no message, so a warning goes away by itself once the value is right.
  const warningOf = (field: InformationFault) => {
    const tx = checked.includes(field) && faults[field]
    return { error: !!tx, errorMessage: tx ? translate(tx) : undefined }
  }
  // Passes on the fault object itself for the one field it names and undefined for the others.
  const callTo = (field: InformationFault) => (fault.field === field ? fault : undefined)
  // Adds without looking for the field first, so a name typed in three strokes may be listed three
  // times. The list is read with `includes` and cut with `filter`, and neither minds repeats.
  const check = (field: InformationFault) => setChecked([...checked, field])
  const leave = () => tidy(editor)

  // A contract from a file has no template row and takes its type from `serviceType`; otherwise
  // the type comes from the template's details. A choice in `Certification` removes "parties" from
  // the checked list, which hides that warning until the caller checks it again. Liquidation
  // minutes leave out the negotiation choice.
  return (
    <>
      {!isFromFile && (
        <Revealed call={callTo('template')}>
          <ReadOnlyField
            label={translate('editContract.templateContract')}
            asterisk
            value={contractTemplate.name}
            {...warningOf('template')}
          />
        </Revealed>
      )}
      <ReadOnlyField
        label={translate('editContract.contractType')}
        asterisk
        value={isFromFile ? serviceType.name : contractTemplateDetail.name}
      />
      {choosesCertification(editor) && (
        <Revealed call={callTo('parties')}>
          <Certification
            {...warningOf('parties')}
            onChoose={() => setChecked(checked.filter((it) => it !== 'parties'))}
          />
        </Revealed>
      )}
      <Revealed call={callTo('code')}>
        <CodeField inputRef={codeField} onType={() => check('code')} {...warningOf('code')} />
      </Revealed>
      {contractEdit.formType !== DocumentForm.LIQUIDATION_MINUTES.value && <Negotiation />}
      <Revealed call={callTo('name')}>
        <PrimaryInput
          label={translate('editContract.lbTenHD')}
          asterisk
          maxLength={100}
          value={contractEdit.name ?? ''}
          onChangeText={(name) => {
            // The store gets the name exactly as typed, and `tidy` waits for the blur so that the
            // text is not changed in the middle of typing.
            editor.changeContract({ name })
            check('name')
          }}
          onBlur={leave}
          {...warningOf('name')}
          testID="contract-name"
        />
      </Revealed>
      <Revealed call={callTo('expiredDate')}>
        <DateField
          label={translate('editContract.lbNgayHieuLuc')}
          value={editor.expiredDate}
          onSelect={(day) => editor.set({ expiredDate: formatDate(day) })}
          onClear={() => editor.set({ expiredDate: '' })}
          {...warningOf('expiredDate')}
          testID="expired-date"
        />
      </Revealed>
      <TextArea
        label={translate('editContract.lbTrichYeuNoiDung')}
        maxLength={500}
        value={contractEdit.summary ?? ''}
        onChangeText={(summary) => editor.changeContract({ summary })}
        onBlur={leave}
        testID="contract-summary"
      />
    </>
  )
})

/**
 * The shape that `warningOf` returns, which the components below pass on to their input untouched.
 */
type Warning = { error: boolean; errorMessage?: string }

/**
 * The order counts: `Certification` takes the first entry for a confirmed contract and the second
 * for all others.
 */
const CERTIFICATION = [
  { id: 1, tx: 'editContract.authentication' },
  { id: 2, tx: 'editContract.unAuthentication' },
]
/**
 * Translates at each render, not when the module loads, so the labels follow the language in use
 * at that moment.
 */
const choicesOf = (choices: { id: number; tx: string }[]) => choices.map(({ id, tx }) => ({ id, label: translate(tx) }))

const Certification = observer(({ onChoose, ...warning }: Warning & { onChoose: () => void }) => {
  const { editContractStrore: editor } = useStore()
  const { isConfirmBCT } = editor.contractEdit
  // Takes the first element of either the full list or the list without its head. A true
  // `isConfirmBCT` gives id 1; false and undefined both give id 2, so there is always a chosen
  // entry to show.
  const [chosen] = isConfirmBCT ? CERTIFICATION : CERTIFICATION.slice(1)
  const title = translate('editContract.verifyIndustryTrade')
  return (
    <View>
      <SelectField
        label={title}
        asterisk
        title={title}
        value={translate(chosen.tx)}
        options={choicesOf(CERTIFICATION)}
        selected={chosen.id}
        onSelect={({ id }) => {
          // Id 1 is stored as true and id 2 as false, which is the reverse of how `chosen` is
          // found.
          editor.changeContract({ isConfirmBCT: id === 1 })
          onChoose()
        }}
        {...warning}
        testID="certification"
      />
      <Text
        tx={isConfirmBCT ? 'editContract.warningAuthentication' : 'editContract.warningUnAuthentication'}
        style={styles.note}
      />
    </View>
  )
})

type CodeFieldProps = Warning & { inputRef: RefObject<TextInput | null>; onType: () => void }

const CodeField = observer(({ inputRef, onType, ...warning }: CodeFieldProps) => {
  const { editContractStrore: editor } = useStore()
  // Everything that varies comes from `codeOf`: the text, whether it may be edited, whether a new
  // code can be fetched and the note below. The rules for automatic codes therefore belong there
  // and not in this component.
  const { text, isLocked, canRefresh, noteTx } = codeOf(editor)
  return (
    <View>
      <PrimaryInput
        label={translate('editContract.lbMaHD')}
        asterisk
        maxLength={50}
        value={text}
        onChangeText={(code) => {
          // Whoever types a code wants no automatic one.
          editor.set({ refreshOnAutoNumber: false })
          // Both properties take the typed text, so they agree whichever of them is read
          // afterwards.
          editor.changeContract({ code, codeAuto: code })
          onType()
        }}
        onBlur={() => tidy(editor)}
        editable={!isLocked}
        inputContainerStyle={isLocked && styles.locked}
        inputRef={inputRef}
        suffixComponent={
          canRefresh && (
            <IconButton
              icon={Icons.RELOAD}
              tintColor={AppColors.primaryColor}
              iconStyle={perfectSize(20, 20)}
              label={translate('editContract.warningAutoCode')}
              onPress={() => refreshCode(editor)}
              testID="new-code"
            />
          )
        }
        {...warning}
        testID="contract-code"
      />
      {noteTx && <Text tx={noteTx} style={styles.note} />}
    </View>
  )
})

/**
 * The ids are the numeric forms of the flag, so `Number(isNegotiate)` finds the entry directly:
 * true is 1 and false is 0.
 */
const NEGOTIATION = [
  { id: 1, tx: 'common.yes' },
  { id: 0, tx: 'common.no' },
]

/**
 * The choice is closed only for a contract that is not new and already has `negotiate` set. A new
 * contract can still switch in both directions, and so can an existing one without it.
 */
const Negotiation = observer(() => {
  const { editContractStrore: editor } = useStore()
  const { isNegotiate, isNew, contractEdit } = editor
  const title = translate('detailContract.contractNegotiate')
  return (
    <SelectField
      label={title}
      asterisk
      title={title}
      value={translate(isNegotiate ? 'common.yes' : 'common.no')}
      options={choicesOf(NEGOTIATION)}
      selected={Number(isNegotiate)}
      disabled={!isNew && !!contractEdit.negotiate}
      onSelect={({ id }) => editor.set({ isNegotiate: id === 1 })}
      testID="negotiate"
    />
  )
})

const styles = StyleSheet.create({
  note: { ...texts.detail, marginTop: verticalScale(4) },
  locked: { backgroundColor: AppColors.color_F0F1F2 },
})
