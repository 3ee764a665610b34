/*
 * Searches for people by the typed text and hands the chosen one to the editor store as the new
 * holder. Text goes to the search hook, its results fill the list, a tap sets `chosen`, and
 * confirming checks that person against the present signers before going back. The screen does not
 * change the parties itself and is not told who is being replaced; it leaves both to the store.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ActivityIndicator, Keyboard, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { ModalNoInternet } from '@/components/dialogs/ModalNoInternet'
import { PeopleList, usePeopleSearch } from '@/components/dialogs/people'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { ModalController } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { joined } from '@/core/text'
import { filterUser } from '@/stores/contractEditor/owners'
import type { Holder } from '@/stores/contractEditor/types'

/** Finds who takes the place of a partner in the contract. */
export const ChangeOwner = observer(() => {
  const { editContractStrore: editor } = useStore()
  const navigation = useNavigation()
  const { bottom } = useSafeAreaInsets()
  const keyboardHeight = useKeyboard()
  const [chosen, setChosen] = useState<Holder>()
  // `people` has three states in the view below: undefined shows neither list nor message, an
  // empty array shows the "no data" text, and a filled one shows the list.
  const found = usePeopleSearch<Holder>((text) => filterUser(editor, text))

  const type = (text: string) => {
    // New text brings other results, so the old choice has to go. Otherwise the user could confirm
    // somebody who is no longer in the list.
    setChosen(undefined)
    found.setText(text)
  }
  const choose = (holder: Holder) => {
    // The field takes the focus when the screen opens, and the footer is lifted by the keyboard's
    // height. Closing the keyboard gives that room back to the list.
    Keyboard.dismiss()
    setChosen(holder)
  }
  const confirm = (holder: Holder) => {
    // Parties are told apart by `certificateNo`, not by name. When a signer already has the same
    // number, a message appears and the screen stays open with the choice intact, so another
    // person can be picked.
    if (editor.enterpriseSignEdit.some(({ certificateNo }) => certificateNo === holder.certificateNo))
      return ModalController.showModal(translate('editContract.signingExists'))
    editor.setChangeOnwer(holder)
    navigation.goBack()
  }
  // Somebody without a `certificateNo` can be chosen, but gets a note and leaves the confirm
  // button disabled. This keeps empty numbers out of the comparison in `confirm`.
  return (
    <View style={styles.screen}>
      <CommonAppbar
        title={translate('editContract.editContractChangeCustomerHeader')}
        onBackPress={navigation.goBack}
      />
      <View style={styles.content}>
        <PrimaryInput
          label={translate('editContract.inputTitle')}
          placeholder={translate('editContract.hintInput')}
          value={found.text}
          onChangeText={type}
          maxLength={250}
          keyboardType="email-address"
          autoCorrect={false}
          autoFocus
          testID="find-holder"
        />
        {found.isSearching && <ActivityIndicator color={AppColors.primaryColor} style={styles.busy} />}
        {!!found.people?.length && (
          <PeopleList
            people={found.people}
            chosen={chosen}
            onChoose={choose}
            contactOf={({ email, phone }) => `${translate('editContract.contact')}${joined(email, phone)}`}
            style={styles.list}
          />
        )}
        {chosen && !chosen.certificateNo && <Text tx="editContract.withoutNumber" style={styles.note} />}
        {found.people?.length === 0 && <Text tx="shortenFunc.noData" style={[texts.empty, styles.busy]} />}
      </View>
      <View style={[styles.footer, { marginBottom: keyboardHeight, paddingBottom: bottom + verticalScale(12) }]}>
        <OutlinedButton label={translate('editContract.cancel')} onPressed={navigation.goBack} />
        <FilledButton
          label={translate('editContract.confirm')}
          isEnabled={!!chosen?.certificateNo}
          onPressed={() => chosen && confirm(chosen)}
          testID="confirm-holder"
        />
      </View>
      <ModalNoInternet modalVisible={found.isOffline} onClose={found.closeOffline} />
    </View>
  )
})

/**
 * `flexShrink` lets a long list give way to the field above it and the note below it within the
 * content area.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_FFFFFF },
  content: { flex: 1, padding: horizontalScale(16) },
  list: { flexShrink: 1, maxHeight: '100%' },
  note: { ...texts.detail, marginTop: verticalScale(12), color: AppColors.textRed },
  busy: { marginTop: verticalScale(12), textAlign: 'center' },
  footer: {
    flexDirection: 'row',
    gap: horizontalScale(12),
    paddingHorizontal: horizontalScale(16),
    paddingTop: verticalScale(12),
  },
})
