/*
 * Lets the user choose between two kinds of certificate, look up those held under a phone number
 * or a service account, and pick one of the results. The components share the `chooseMethod` store
 * instead of passing data down: the fields write their text into it, a lookup calls one of its
 * functions, and the list is drawn from its `rows`. The step is left only when `continuous()`
 * gives a truthy answer, after which `onNext` is called.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { Keyboard, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { DropdownButton, FilledButton } from '@/components/basics/buttonKit'
import { MaterialIcons } from '@/components/basics/MaterialIcons'
import { Text } from '@/components/basics/Text'
import type { TextInputProps } from '@/components/basics/TextInput'
import { fieldBox, FieldFrame } from '@/components/forms/FieldFrame'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { CollapsibleSection } from '@/components/layout/CollapsibleSection'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { ItemCertificateVerify } from '@/screens/verification/ItemCertificateVerify'
import { NextBar } from '@/screens/verification/NextBar'
import type { StepProps } from '@/screens/verification/steps'
import { CertificateHome } from '@/stores/verification/ChooseMethodSignStore'

const { SIM_CA, CLOUD_CA } = CertificateHome

/**
 * The order here is the order of the radio buttons. `tx` serves as label, React key and test id at
 * once, so no two entries may share one.
 */
const HOMES = [
  { home: SIM_CA, tx: 'chooseMethodSign.simCA' },
  { home: CLOUD_CA, tx: 'listSigningMethod.cloudCA' },
]

/**
 * Each observer below calls this for itself, so a change in the store redraws the components that
 * read the changed field.
 */
const useChoice = () => useStores().chooseMethod

/** The user finds the certificate with which they prove who they are. */
export const ChooseMethodSign = observer(({ onNext }: StepProps) => {
  const choice = useChoice()
  // `void` makes the effect return undefined; React would otherwise take the returned value for a
  // cleanup function. The providers are asked for on mount, whichever kind is selected, and not
  // again while the store object stays the same.
  useEffect(() => void choice.getCloudCAProvider(), [choice])
  // One condition, `rows.length > 0`, opens both the list and the next button. The button does not
  // look at whether a certificate is chosen: that is left to `continuous()`, and a falsy answer
  // stops the `&&` before `onNext`. `Found` has `valueIndex` as its key, so switching the kind
  // mounts a new list instead of reusing the section with the state it had.
  const { valueIndex, rows } = choice
  return (
    <>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={styles.content}
      >
        <View style={styles.card}>
          <Text tx="chooseMethodSign.methodSign" style={texts.title} />
          <View style={styles.homes} accessibilityRole="radiogroup">
            {HOMES.map(({ home, tx }) => (
              <TouchableOpacity
                key={tx}
                style={styles.home}
                onPress={() => choice.setValueIndex(home)}
                accessibilityRole="radio"
                aria-checked={home === valueIndex}
                testID={tx}
              >
                <MaterialIcons
                  name={home === valueIndex ? 'check-circle' : 'radio-button-unchecked'}
                  size={horizontalScale(20)}
                  color={home === valueIndex ? AppColors.primaryColor : AppColors.color_6B7280}
                />
                <Text tx={tx} style={styles.homeName} />
              </TouchableOpacity>
            ))}
          </View>
          {valueIndex === SIM_CA ? <OfPhone /> : <OfAccount />}
        </View>
        {rows.length > 0 && <Found key={valueIndex} />}
      </ScrollView>
      <NextBar isEnabled={rows.length > 0} onNext={() => choice.continuous() && onNext()} />
    </>
  )
})

/**
 * The store's functions are passed on as bare references, here and in `OfAccount`, so they have to
 * work without being called on the store object.
 */
const OfPhone = observer(() => {
  const choice = useChoice()
  return (
    <Lookup
      label={translate('detailSigningMethod.mobileNumber')}
      placeholder={translate('chooseMethodSign.searchPhone')}
      value={choice.keyword}
      onChangeText={choice.setKeyword}
      keyboardType="phone-pad"
      shortest={choice.shortestPhone}
      onFind={choice.getCertificateSimCA}
      testID="phone"
    />
  )
})

/**
 * The dropdown uses a provider's name as both label and value, so what `setItemProvider` receives
 * and `itemProvider` is matched against is a name, not an id. The account lookup gives no
 * `shortest`, so a single character that is not a space is enough to search.
 */
const OfAccount = observer(() => {
  const choice = useChoice()
  return (
    <>
      <FieldFrame label={translate('listSigningMethod.provider')} asterisk>
        <DropdownButton
          placeholder={translate('addSignature.pleaseSelect')}
          options={choice.dataProvider.map(({ name }) => ({ label: name, value: name }))}
          value={choice.itemProvider}
          onSelect={choice.setItemProvider}
          maxHeight={220}
          dropdownContainerStyle={fieldBox.box}
          testID="provider"
        />
      </FieldFrame>
      <Lookup
        label={translate('detailSigningMethod.account')}
        placeholder={translate('detailSigningMethod.confirmAccount')}
        value={choice.keywordAccount}
        onChangeText={choice.setKeywordAccount}
        autoCapitalize="none"
        onFind={choice.getItemCloudCA}
        testID="account"
      />
    </>
  )
})

/**
 * Whatever is not named here passes through to `PrimaryInput`. `value` is made required because
 * its length is measured on each render.
 */
type LookupProps = Omit<TextInputProps, 'ref' | 'style'> & {
  label: string
  value: string
  /** From how many characters on it can be looked for. */
  shortest?: number
  onFind: () => void
}

/**
 * Serves both kinds of lookup: it knows nothing of the store and gets the text, the setter and the
 * search from its caller.
 */
const Lookup = ({ shortest = 1, onFind, ...field }: LookupProps) => {
  // Spaces at the ends do not count. With `shortest` at 3, " 12 " has a trimmed length of 2 and
  // keeps the button off, while " 123" reaches 3 and turns it on. Only the measuring trims: the
  // value itself stays as typed.
  const isFilled = field.value.trim().length >= shortest
  // Runs for the button and for the submit key of the keyboard. The submit key is not held back by
  // `isEnabled`, so the length has to be tested here too; a text that is too short just closes the
  // keyboard.
  const find = () => {
    Keyboard.dismiss()
    if (isFilled) onFind()
  }
  return (
    <>
      <PrimaryInput {...field} asterisk maxLength={200} autoCorrect={false} onSubmitEditing={find} />
      <View style={styles.find}>
        <FilledButton
          label={translate('chooseMethodSign.listOfCTS')}
          isEnabled={isFilled}
          onPressed={find}
          testID="find-certificates"
        />
      </View>
    </>
  )
}

/**
 * Marks the row whose id equals that of the store's `certificate`; the `?.` lets the list be drawn
 * while none is chosen. A tap hands the whole row to the store, and the mark moves when the store
 * changes, not through state kept here.
 */
const Found = observer(() => {
  const choice = useChoice()
  return (
    <CollapsibleSection title={translate('chooseMethodSign.listCTS')} openAtStart style={styles.found}>
      <View style={styles.rows}>
        {choice.rows.map((row) => (
          <ItemCertificateVerify
            key={row.id}
            item={row}
            isChosen={row.id === choice.certificate?.id}
            hasAccount={choice.valueIndex === CLOUD_CA}
            onPress={() => choice.handleOnclickItem(row)}
          />
        ))}
      </View>
    </CollapsibleSection>
  )
})

/**
 * `flex: 1` on `home` gives both radio buttons half the row, and on `homeName` it keeps a long
 * name within its half beside the icon.
 */
const styles = StyleSheet.create({
  content: { gap: verticalScale(12), paddingHorizontal: horizontalScale(16), paddingBottom: verticalScale(12) },
  card: {
    gap: verticalScale(12),
    padding: horizontalScale(16),
    borderRadius: 12,
    backgroundColor: AppColors.color_FFFFFF,
  },
  homes: { flexDirection: 'row' },
  home: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8), minHeight: 44 },
  homeName: { ...texts.body, flex: 1 },
  find: { flexDirection: 'row' },
  found: { borderRadius: 12, backgroundColor: AppColors.color_FFFFFF },
  rows: { paddingHorizontal: 12 },
})
