/*
 * Collects recipients and a note, then hands both to the store. The options come from the store's
 * listForwarders, which search has refreshed, while the choice, the note and the open state of the
 * list live here. Opening the dialog asks for the unfiltered list, typing in the list narrows it,
 * and closing the list asks for the full one again. On submit each recipient is turned by
 * forwarderOf into what the store expects, and useSubmission runs the request and supplies the
 * overlays.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { Image, Keyboard, StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { RequiredMark } from '@/components/basics/RequiredMark'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogBody, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { useSubmission } from '@/components/dialogs/useSubmission'
import { MultiSelect } from '@/components/forms/MultiSelect'
import { TextArea } from '@/components/forms/TextArea'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { isConnected } from '@/platform/network'
import type { ContractActionStore } from '@/stores/contractActions/ContractActionStore'
import {
  forwarderOf,
  recipientKey,
  recipientLabel,
  recipientName,
  representativeLabel,
} from '@/stores/contractActions/forwarding'
import type { Recipient } from '@/stores/contractActions/types'

/** Who represents a department, or that nobody does. */
const Representative = ({ department }: { department: Extract<Recipient, { type: 'DEPARTMENT' }> }) =>
  department.representativeIsActive ? (
    <Text text={representativeLabel(department)} style={texts.detail} />
  ) : (
    <Text tx="forwardContract.noRepresentativeContract" style={[texts.detail, styles.nobody]} />
  )

/**
 * Draws one row of the list. A user gets the person icon and any other type the department icon;
 * the line about a representative belongs to departments only, and the type check also narrows the
 * recipient to what Representative accepts.
 */
const RecipientOption = ({ recipient }: { recipient: Recipient }) => (
  <View style={styles.option}>
    <Image
      source={recipient.type === 'USER' ? Icons.USEER : Icons.DEPARTMENT}
      tintColor={AppColors.color_6B7280}
      style={styles.icon}
    />
    <View style={styles.texts}>
      <Text text={recipientLabel(recipient)} numberOfLines={3} style={texts.heading} />
      {recipient.type === 'DEPARTMENT' && <Representative department={recipient} />}
      {!!recipient.userPosition && <Text text={recipient.userPosition} numberOfLines={1} style={texts.detail} />}
    </View>
  </View>
)

/**
 * Used both for typing in the list and for resetting it, where an empty text stands for no filter.
 */
const search = async (actions: ContractActionStore, text: string) => {
  // Offline, no request is made and nothing is reported, so the options stay as they were.
  if (await isConnected()) await actions.getForwardContract(text)
}

/** Sends the contract on to colleagues and departments, with a note. */
export const ForwardContract = observer(() => {
  const { contractActionStore: actions } = useStore()
  // Kept here and not inside MultiSelect because other parts close the list too: a tap on the
  // backdrop and focus on the note.
  const [isOpen, setOpen] = useState(false)
  // Holds whole recipients, not positions in the options, so a choice outlives a search that no
  // longer lists it. Submitting needs at least one.
  const [chosen, setChosen] = useState<Recipient[]>([])
  // May stay empty: the button looks only at the recipients. The field stops at 255 characters.
  const [note, setNote] = useState('')
  // The overlays must be drawn inside the dialog, as they are at its end, to appear along with it.
  const { submit, overlays } = useSubmission()

  // A search leaves a narrowed list behind.
  useEffect(() => {
    // Runs on mount, as the list starts closed, and after each closing, but not on opening. If a
    // search for "an" left 2 options, closing the list asks for all of them, so the next opening
    // doesn't start from those 2.
    if (!isOpen) void search(actions, '')
  }, [actions, isOpen])

  return (
    <Dialog
      isVisible
      onBackdropPress={() => {
        // A tap on the backdrop only folds the list and the keyboard away. The dialog stays, and
        // with it the choice and the note; leaving goes through the header or the skip button.
        setOpen(false)
        Keyboard.dismiss()
      }}
      testID="forward-contract"
    >
      <DialogHeader title={translate('forwardContract.title')} onClose={actions.close} />
      <DialogBody>
        <Text style={[texts.heading, styles.label]}>
          {translate('forwardContract.selectRecipientLabel')}
          <RequiredMark />
        </Text>
        <MultiSelect
          options={actions.listForwarders}
          chosen={chosen}
          onChange={setChosen}
          keyOf={recipientKey}
          labelOf={recipientLabel}
          nameOf={recipientName}
          renderOption={(recipient) => <RecipientOption recipient={recipient} />}
          isOpen={isOpen}
          onToggle={setOpen}
          placeholder={translate('forwardContract.dropdownPlaceholderShort')}
          searchPlaceholder={translate('forwardContract.searchInputPlaceholder')}
          onSearch={(text) => search(actions, text)}
        />
        <View style={styles.note}>
          <TextArea
            label={translate('shortenFunc.note')}
            placeholder={translate('shortenFunc.enterNote')}
            maxLength={255}
            value={note}
            onChangeText={setNote}
            onFocus={() => setOpen(false)}
            testID="forward-note"
          />
        </View>
      </DialogBody>
      <DialogFooter>
        <OutlinedButton label={translate('common.skip')} onPressed={actions.close} />
        <FilledButton
          label={translate('forwardContract.forward')}
          isEnabled={!!chosen.length}
          onPressed={() =>
            submit(() => actions.triggerForwardContractSuccess({ note, forwarders: chosen.map(forwarderOf) }))
          }
          testID="submit-forward"
        />
      </DialogFooter>
      {overlays}
    </Dialog>
  )
})

/**
 * The texts take the width left beside the icon, so that long names wrap or are cut within the row
 * instead of running past it.
 */
const styles = StyleSheet.create({
  label: { marginTop: verticalScale(16), marginBottom: verticalScale(6) },
  option: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  icon: perfectSize(20, 20),
  texts: { flex: 1 },
  nobody: { fontStyle: 'italic', color: AppColors.textQuiet },
  note: { marginTop: verticalScale(16) },
})
