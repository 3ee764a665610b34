/*
 * Lets the user pick colleagues, add an optional note and send a document on to them. The path
 * runs in steps: the list of people is loaded, choose keeps the selection in order, the continue
 * button opens the note dialog, forward sends everything, and Result shows whom it reached. The
 * selection, the draft and the outcome live in the screen's own state, while the store does the
 * loading and sending. The selection has to outlast the sending, because Result works out the
 * names from it.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { Keyboard, Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { DialogBody } from '@/components/dialogs/Dialog'
import { ReasonDialog } from '@/components/dialogs/ReasonDialog'
import { MultiSelect } from '@/components/forms/MultiSelect'
import { ChosenPerson } from '@/components/identity/ChosenPerson'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { texts } from '@/components/styles/texts'
import { AppColors, type RouteOf } from '@/core/constants'
import { afterDialog } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { joined } from '@/core/text'
import { ForwardResultDialog } from '@/screens/contractActions/ForwardResultDialog'
import type { Colleague, Forwarded } from '@/stores/internal/contractActions/ForwardContractStoreInternal'

/**
 * Identity of a person throughout the screen. People are compared by this key and not as objects,
 * since the same person can arrive as a different object in a later answer.
 */
const keyOf = ({ id }: Colleague) => String(id)
const labelOf = ({ fullName, email }: Colleague) => joined(fullName, email)

/** Sends a document on to colleagues, with a note, and tells whom it has reached. */
export const ForwardContractInternal = observer(() => {
  const { forwardContractStoreInternal: store } = useStore()
  const { contractID: contractId } = useRoute<RouteOf<'/forward-contract'>>().params
  const navigation = useNavigation()
  const { listForwarders } = store
  const [chosen, setChosen] = useState<Colleague[]>([])
  const [isOpen, setOpen] = useState(false)
  const [isAsking, setAsking] = useState(false)
  // Kept here and not in the note dialog, which is unmounted on closing. A note that was begun is
  // therefore still there when the dialog opens again; only a finished forward clears it.
  const [draft, setDraft] = useState('')
  const [result, setResult] = useState<Forwarded>()
  // The void makes the effect return undefined. React would otherwise take the promise for a
  // cleanup function.
  useEffect(() => void store.getForwardContract(), [store])

  /** In the order of the list. Whoever was chosen stays, also when the service offers others by now. */
  const choose = (people: Colleague[]) => {
    // Sorts a copy, as sort would change the caller's array. With the list 5, 7, 9 and the choice
    // 9, 5 the places are 2 and 0, so the result is 5, 9. Someone who is no longer in the list
    // gets place -1 and comes first. Removing a person takes this path too.
    const places = listForwarders.map(keyOf)
    setChosen([...people].sort((one, other) => places.indexOf(keyOf(one)) - places.indexOf(keyOf(other))))
  }
  const closeList = () => {
    Keyboard.dismiss()
    setOpen(false)
  }
  // The result is shown only after the note dialog has been closed and afterDialog has been
  // awaited, so that the two dialogs don't overlap. If the sending rejects, none of the later
  // steps run, and the note dialog stays open with its draft.
  const forward = async (note: string) => {
    const receiverId = chosen.map(({ id, fullName }) => ({ id, fullName }))
    const forwarded = await store.forwardContract({ contractId, receiverId, note })
    setAsking(false)
    setDraft('')
    await afterDialog()
    // An answer of null or undefined is taken to mean that everyone was reached: with three people
    // chosen, successCount becomes 3 and nobody is missed.
    setResult(forwarded ?? { successCount: chosen.length })
  }
  // Gives for example " (2/10)" after the heading, and nothing at all while nobody is chosen.
  const count = chosen.length ? ` (${chosen.length}/${listForwarders.length})` : ''
  // A tap on the free area closes the options through the Pressable. Because that tap counts as
  // handled, the scroll view leaves the keyboard up, and closeList has to dismiss it itself.
  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate('forwardContract.titleInternal')} onBackPress={navigation.goBack} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.scroll} testID="forward-contract">
        <Pressable style={styles.content} onPress={closeList} accessible={false} tabIndex={-1}>
          <Text text={translate('forwardContract.listForwardTitle') + count} style={texts.heading} />
          <MultiSelect
            options={listForwarders}
            chosen={chosen}
            onChange={choose}
            keyOf={keyOf}
            labelOf={labelOf}
            nameOf={({ fullName }) => fullName}
            renderOption={(it) => <Text text={labelOf(it)} style={texts.body} />}
            isOpen={isOpen}
            onToggle={setOpen}
            placeholder={translate('forwardContract.searchInternal')}
            searchPlaceholder={translate('forwardContract.searchInternal')}
          />
          {chosen.map((it) => (
            <ChosenPerson
              key={keyOf(it)}
              name={it.fullName}
              detail={it.email ? translate('detailContract.contactBy') + it.email : ''}
              onRemove={() => choose(chosen.filter((one) => one !== it))}
            />
          ))}
        </Pressable>
      </ScrollView>
      <ButtonBar>
        <OutlinedButton label={translate('biometrics.cancel')} onPressed={navigation.goBack} />
        <FilledButton
          label={translate('common.continue')}
          isEnabled={chosen.length > 0}
          onPressed={() => {
            // Puts away the keyboard and the open options first, so that neither is left behind
            // the note dialog.
            closeList()
            setAsking(true)
          }}
          testID="to-note"
        />
      </ButtonBar>
      {isAsking && (
        <ReasonDialog
          title={translate('shortenFunc.note')}
          label={translate('shortenFunc.note')}
          placeholder={translate('forwardContract.inputNote')}
          confirmText={translate('forwardContract.forward')}
          isRequired={false}
          maxLength={255}
          draft={[draft, setDraft]}
          onClose={() => setAsking(false)}
          onSubmit={forward}
          testID="forward-note"
        />
      )}
      {result && <Result result={result} receivers={chosen} onClose={() => setResult(undefined)} />}
    </View>
  )
})

type ResultProps = { result: Forwarded; receivers: Colleague[]; onClose: () => void }

/** First those whom the document has not reached. */
const Result = ({ result: { successCount, forwardError }, receivers, onClose }: ResultProps) => {
  // A missing forwardError means that nobody was missed. Those reached are the chosen people minus
  // the missed ones: with 5, 7, 9 chosen and 7 missed, 5 and 9 remain. The number in the dialog
  // comes from successCount instead, so it isn't counted from these names.
  const missed = forwardError ?? []
  const reached = receivers.filter((it) => !missed.some((one) => keyOf(one) === keyOf(it)))
  return (
    <ForwardResultDialog reached={successCount ?? 0} missed={missed.length} onClose={onClose}>
      <DialogBody contentContainerStyle={styles.people}>
        {missed.map((it) => (
          <ChosenPerson key={keyOf(it)} name={it.fullName}>
            <Text tx="forwardContract.errorForward" style={[texts.detail, styles.missed]} />
            {!!it.errorDescription && (
              <Text text={translate('forwardContract.reason') + it.errorDescription} style={texts.detail} />
            )}
          </ChosenPerson>
        ))}
        {reached.map((it) => (
          <ChosenPerson key={keyOf(it)} name={it.fullName}>
            <Text tx="forwardContract.successForward" style={[texts.detail, styles.reached]} />
          </ChosenPerson>
        ))}
      </DialogBody>
    </ForwardResultDialog>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  scroll: { flexGrow: 1 },
  content: { flexGrow: 1, gap: verticalScale(16), padding: horizontalScale(16) },
  people: { gap: verticalScale(16) },
  missed: { color: AppColors.textRed },
  reached: { color: AppColors.color_027A48 },
})
