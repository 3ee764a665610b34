/*
 * Lets the user decide which lines the system's signature shows and how its text is set. Each key
 * in stepTwo.availableKeys becomes a plain tick or a tick with a text field, depending on which of
 * the two tables has it; a key in neither draws nothing. Ticks and texts are written directly to
 * stepTwo, from which SignatureSystem draws the preview. The picture's own settings appear only
 * while isShowSignature is among the shown keys. Whether the section is open is local state, which
 * a new refusal overrides.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { Text } from '@/components/basics/Text'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { SelectField } from '@/components/forms/SelectField'
import { CollapsibleSection } from '@/components/layout/CollapsibleSection'
import { useReveal } from '@/components/layout/RevealingScroll'
import { texts } from '@/components/styles/texts'
import { AppColors, SignaturePosition } from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import { Icons } from '@/core/pictures'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { SignatureConfigure } from '@/screens/signing/SignatureConfigure'
import { isLocked, type LookKey, textOf } from '@/stores/signing/look/look'

/**
 * Keys that need no more than a tick. A key should stand in this table or in TYPED but not in
 * both, or it would be drawn twice.
 */
const TICKS: { [key in LookKey]?: string } = {
  isNameOfSigning: 'stepTwo.nameOfSigning',
  isGreenTick: 'stepTwo.greenTick',
  isPhoneNumber: 'stepTwo.phoneNumber',
  isDateAndTime: 'stepTwo.dateAndTime',
  isMail: 'stepTwo.mail',
  isShowSignature: 'addSignature.signature',
}

/** Lines with a text of the user's: its label, what to type, what to say while it is missing, and its length. */
const TYPED: { [key in LookKey]?: [label: string, placeholder: string, missing: string, length: number] } = {
  isShowCustomSymbol: ['stepTwo.customSymbol', 'stepTwo.enterCustomSymbol', 'stepTwo.customSymbolRequired', 50],
  isEnterPosition: ['stepTwo.position', 'stepTwo.enterPosition', 'stepTwo.positionRequired', 50],
  isAddressSigner: ['stepTwo.address', 'stepTwo.enterAddress', 'stepTwo.addressRequired', 100],
  isShowOrganizationName: [
    'stepTwo.organizationName',
    'stepTwo.enterOrganizationName',
    'stepTwo.organizationNameRequired',
    100,
  ],
}

/**
 * The order matters: the first entry supplies the label when the stored side matches none of
 * these.
 */
const SIDES = [
  { id: SignaturePosition.LEFT, tx: 'stepTwo.alignContentLeft', image: Icons.LEFT },
  { id: SignaturePosition.RIGHT, tx: 'stepTwo.alignContentRight', image: Icons.RIGHT },
  { id: SignaturePosition.CENTER, tx: 'stepTwo.alignContentCenter', image: Icons.CENTER },
]

/** What the system's signature shows. The section opens by itself when something in it keeps the user from going on. */
export const SignatureSettings = observer(({ refusals }: { refusals: number }) => {
  const { text } = useEdition()
  const { stepTwo } = useStores()
  const { availableKeys, shownKeys, alignContentPosition } = stepTwo
  const [isOpen, setOpen] = useState(false)
  // Points at the outer view, which reveal receives to bring the section into sight.
  const section = useRef<View>(null)
  const reveal = useReveal()
  // The count is the trigger, not a flag: going from 1 to 2 runs this again and reopens a section
  // that the user has closed in between. Zero means no refusal yet, so the section stays closed at
  // first.
  useEffect(() => {
    if (!refusals) return
    setOpen(true)
    reveal(section.current)
  }, [refusals, reveal])

  // Swaps each text key for its translated label, in the shape that the select field takes.
  const sides = SIDES.map(({ tx, ...side }) => ({ ...side, label: text(tx) }))
  // Setting collapsable to false keeps Android from flattening this view away, which would leave
  // the ref without a native view to find. The warning shows when no line at all is ticked.
  return (
    <View ref={section} collapsable={false}>
      <CollapsibleSection
        title={text('stepTwo.configureTheSignature')}
        isOpen={isOpen}
        onToggle={setOpen}
        style={styles.section}
        testID="signature-settings"
      >
        <View style={styles.content}>
          {!shownKeys.length && <Text tx="stepTwo.warningConfigSignature" style={styles.warning} />}
          <View style={styles.ticks}>
            {availableKeys.flatMap((key) => (TICKS[key] ? <Tick key={key} line={key} /> : []))}
          </View>
          {availableKeys.flatMap((key) => (TYPED[key] ? <TypedLine key={key} line={key} /> : []))}
          <SelectField
            label={text('stepTwo.alignContentPosition')}
            asterisk
            title={text('stepTwo.alignContentPosition')}
            options={sides}
            selected={alignContentPosition}
            value={(sides.find(({ id }) => id === alignContentPosition) ?? sides[0]).label}
            onSelect={({ id }) => stepTwo.set({ alignContentPosition: id })}
            testID="text-side"
          />
          <Letters />
          {shownKeys.includes('isShowSignature') && <SignatureConfigure />}
        </View>
      </CollapsibleSection>
    </View>
  )
})

/** Where letters can be chosen, bold and italic ones. */
const Letters = observer(() => {
  const { text } = useEdition()
  const { stepTwo } = useStores()
  const { letters } = stepTwo
  // Letters are unset where bold and italic cannot be chosen, and then the whole row is left out.
  if (!letters) return null
  const kinds = [
    ['isBold', 'stepTwo.boldLetters'],
    ['isItalic', 'stepTwo.italicLetters'],
  ] as const
  // The whole letters object is replaced, so the spread is needed to keep the other setting:
  // turning on bold leaves italic as it was.
  return (
    <View style={styles.ticks}>
      {kinds.map(([kind, label]) => (
        <CommonCheckBox
          key={kind}
          label={text(label)}
          isChecked={letters[kind]}
          onPress={() => stepTwo.set({ letters: { ...letters, [kind]: !letters[kind] } })}
          containerStyle={styles.tick}
          labelStyle={texts.body}
        />
      ))}
    </View>
  )
})

/**
 * The state and the action that both kinds of line share. It reads observables, so it must be
 * called while an observer renders, or the line would not follow changes in the store.
 */
const useLine = (line: LookKey) => {
  const { detail, stepTwo } = useStores()
  return {
    stepTwo,
    isChecked: stepTwo.shownKeys.includes(line),
    disabled: isLocked(line, detail.isDigitised),
    onPress: () => stepTwo.toggle(line),
  }
}

/**
 * May be called only with keys of TICKS; the parent's flatMap filters for that, and the non-null
 * assertion relies on it.
 */
const Tick = observer(({ line }: { line: LookKey }) => {
  const { text } = useEdition()
  const { isChecked, disabled, onPress } = useLine(line)
  return (
    <CommonCheckBox
      label={text(TICKS[line]!)}
      {...{ isChecked, disabled, onPress }}
      containerStyle={styles.tick}
      labelStyle={texts.body}
    />
  )
})

/**
 * May be called only with keys of TYPED, for which textOf must also name a field. Unticking hides
 * the input but does not touch its text here.
 */
const TypedLine = observer(({ line }: { line: LookKey }) => {
  const { text } = useEdition()
  const { stepTwo, isChecked, onPress } = useLine(line)
  const [label, placeholder, missing, maxLength] = TYPED[line]!
  const field = textOf(line)!
  // A colon at the end of the label, plain or full-width, is cut off, so "Address: " becomes
  // "Address". The length limit is the smaller of the line's own and the store's: 100 against a
  // longestText of 80 allows 80 characters.
  return (
    <View style={styles.typed}>
      <CommonCheckBox
        label={text(label).replace(/[:：]\s*$/, '')}
        {...{ isChecked, onPress }}
        labelStyle={texts.body}
      />
      {isChecked && (
        <PrimaryInput
          value={stepTwo.dataEnter[field]}
          onChangeText={(typed) => stepTwo.setText(field, typed)}
          placeholder={text(placeholder)}
          accessibilityLabel={text(placeholder)}
          maxLength={Math.min(maxLength, stepTwo.longestText)}
          error={stepTwo.missingTexts.includes(line)}
          errorMessage={text(missing)}
          testID={field}
        />
      )}
    </View>
  )
})

/**
 * At half the width, ticks stand two in a row and wrap; the row gap separates the wrapped rows.
 */
const styles = StyleSheet.create({
  section: { borderRadius: horizontalScale(12), backgroundColor: AppColors.color_FFFFFF },
  content: { gap: verticalScale(14), padding: horizontalScale(12), paddingTop: 0 },
  warning: { ...texts.message, color: AppColors.color_D14343 },
  ticks: { flexDirection: 'row', flexWrap: 'wrap', rowGap: verticalScale(14) },
  tick: { width: '50%', paddingRight: 8 },
  typed: { gap: verticalScale(8) },
})
