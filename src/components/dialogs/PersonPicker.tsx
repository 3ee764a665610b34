/*
 * Lets the user look up a person, pick one and confirm. Typed text goes to `usePeopleSearch`,
 * whose result fills `PeopleList`; a tap there stores the choice, and the confirm button hands it
 * to `onSubmit` through `useSubmission`. The input has two modes: with nobody chosen it edits the
 * search text, and with somebody chosen it shows their name and is locked.
 */
import { useRef, useState } from 'react'
import { ActivityIndicator, Keyboard, StyleSheet, type TextInput } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogBody, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { ModalNoInternet } from '@/components/dialogs/ModalNoInternet'
import { PeopleList, usePeopleSearch, type Person } from '@/components/dialogs/people'
import { useSubmission } from '@/components/dialogs/useSubmission'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { responsiveFontSize, verticalScale } from '@/core/scaling'

type Props<P> = {
  title: string
  label: string
  placeholder: string
  confirmText: string
  /** Fails with a text for the user. */
  search: (text: string) => Promise<P[]>
  /**
   * Nothing here calls this after a successful `onSubmit`; the owner has to stop drawing the
   * dialog then, as `isVisible` is fixed.
   */
  onClose: () => void
  /** When it fails, the dialog shows the error's text and keeps the choice. */
  onSubmit: (person: P) => Promise<unknown>
}

/** Finds a person by name or e-mail and sends something to them. It is there while its owner draws it. */
export const PersonPicker = <P extends Person>({ title, search, onClose, onSubmit, ...texts }: Props<P>) => {
  const [chosen, setChosen] = useState<P>()
  const found = usePeopleSearch(search)
  const field = useRef<TextInput>(null)
  const { submit, overlays } = useSubmission()

  // The old choice has to go first: its name would hide the new text in the input, and the confirm
  // button would still send it.
  const type = (text: string) => {
    setChosen(undefined)
    found.setText(text)
  }
  // The search text stays as it is. Setting it to the name would start a new search and empty the
  // list, while now another row can still be tapped.
  const choose = (person: P) => {
    setChosen(person)
    Keyboard.dismiss()
  }

  // `found.people` has three cases: undefined draws neither list nor text, an empty array draws
  // the "noData" text, and a filled one the list.
  return (
    <Dialog
      isVisible
      onBackButtonPress={onClose}
      onModalShow={() => setTimeout(() => field.current?.focus(), 300)}
      testID="person-picker"
    >
      <DialogHeader title={title} onClose={onClose} containerStyle={styles.header} />
      <DialogBody>
        <PrimaryInput
          label={texts.label}
          asterisk
          placeholder={texts.placeholder}
          value={chosen?.name ?? found.text}
          onChangeText={type}
          editable={!chosen}
          inputRef={field}
          maxLength={250}
          keyboardType="email-address"
          autoCorrect={false}
          testID="person-search"
        />
        {found.isSearching && <ActivityIndicator color={AppColors.primaryColor} style={styles.busy} />}
        {!!found.people?.length && <PeopleList people={found.people} chosen={chosen} onChoose={choose} />}
        {found.people?.length === 0 && <Text tx="shortenFunc.noData" style={styles.nobody} />}
      </DialogBody>
      <DialogFooter>
        <OutlinedButton label={translate('shortenFunc.cancel')} onPressed={onClose} />
        <FilledButton
          label={texts.confirmText}
          isEnabled={!!chosen}
          onPressed={() => chosen && submit(() => onSubmit(chosen))}
          testID="submit-person"
        />
      </DialogFooter>
      {overlays}
      <ModalNoInternet modalVisible={found.isOffline} onClose={found.closeOffline} />
    </Dialog>
  )
}

const styles = StyleSheet.create({
  header: { marginBottom: verticalScale(16) },
  busy: { marginTop: verticalScale(12) },
  nobody: {
    marginTop: verticalScale(12),
    textAlign: 'center',
    fontSize: responsiveFontSize(13),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
})
