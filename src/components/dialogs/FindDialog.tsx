/*
 * Loads a list once, narrows it by what is typed and hands the one chosen item to `onSave`. Typing
 * goes through `type`, which drops a choice the text no longer names; a tap on a suggestion goes
 * through `choose`, which sets text and choice together. Saving is possible only while there is a
 * choice. A failed load closes the dialog and reports the error, whereas saving runs through
 * `useSubmission`, whose overlays are drawn inside the dialog.
 */
import { useEffect, useState } from 'react'
import { ActivityIndicator, Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { IconButton } from '@/components/basics/IconButton'
import { RequiredMark } from '@/components/basics/RequiredMark'
import { Text } from '@/components/basics/Text'
import { TextInput } from '@/components/basics/TextInput'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { CloseButton } from '@/components/dialogs/DialogHeader'
import { useSubmission } from '@/components/dialogs/useSubmission'
import { LongList } from '@/components/layout/LongList'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { texts } from '@/components/styles/texts'
import { tellFailure } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, screenHeight, verticalScale } from '@/core/scaling'
import { removeVietnameseAccents } from '@/core/text'
import { useEffectEvent } from '@/platform/useEffectEvent'

/**
 * The least an item must have: `id` is the key of its row, `title` is what is searched, shown and
 * compared with the typed text.
 */
type Named = { id: Id; title: string }

type Props<T> = {
  title: string
  load: () => Promise<T[]>
  onClose: () => void
  /** When it fails, the dialog shows the error's text and keeps the choice. */
  onSave: (item: T) => Promise<unknown>
  /** Begins the ids of the dialog's parts. */
  testID: string
}

/** Finds "Hợp Đồng" by "hop dong". */
const matching = <T extends Named>(items: T[], text: string) => {
  // Both sides pass through the same accent removal, so they are compared in the same form. Text
  // of spaces only becomes empty and gives the whole list back; otherwise the wanted text may
  // stand anywhere in the title.
  const wanted = removeVietnameseAccents(text.trim())
  return wanted ? items.filter(({ title }) => removeVietnameseAccents(title).includes(wanted)) : items
}

/** Something with a name is found among many, chosen and confirmed. It is there while its owner draws it. */
export const FindDialog = <T extends Named>({ title, load, onClose, onSave, testID }: Props<T>) => {
  // Undefined until the load succeeds, which draws the spinner in the open list. An empty array
  // means loaded with nothing in it, and shows the not-found text.
  const [items, setItems] = useState<T[]>()
  const [text, setText] = useState('')
  // Set only while the field holds this item's title, apart from spaces around it. Save depends on
  // that, so the user sees in the field what will be sent.
  const [chosen, setChosen] = useState<T>()
  const [isListOpen, setListOpen] = useState(false)
  const keyboardHeight = useKeyboard()
  const { submit, overlays } = useSubmission()
  // Lets the effect below run once with empty dependencies and still call the owner's function. A
  // new `load` from a later render does not fetch again.
  const fetchItems = useEffectEvent(load)
  // Without items there is nothing to choose, so the dialog goes away and the failure is told
  // outside it.
  const giveUp = useEffectEvent((error: unknown) => {
    onClose()
    void tellFailure(error, testID)
  })
  useEffect(() => {
    // Cleared on unmount. A load that fails after the user has closed the dialog must neither call
    // `onClose` again nor report an error nobody waits for.
    let isOpen = true
    fetchItems().then(setItems, (error) => isOpen && giveUp(error))
    return () => {
      isOpen = false
    }
  }, [])

  const type = (typed: string) => {
    setText(typed)
    // With "Hợp Đồng" chosen, typing a space after it keeps the choice, while deleting the last
    // letter gives "Hợp Đồn" and drops it. The clear button passes an empty text through here too,
    // so it takes the choice away along with the words.
    if (chosen?.title !== typed.trim()) setChosen(undefined)
  }
  // Text and choice have to change together: the choice alone would leave the half-typed search in
  // the field, and the text alone would leave Save disabled.
  const choose = (item: T) => {
    setText(item.title)
    setChosen(item)
    leaveField()
  }
  // Also what a tap outside does. It folds the list and the keyboard away but leaves the dialog
  // open, so a stray tap does not lose the choice.
  const leaveField = () => {
    Keyboard.dismiss()
    setListOpen(false)
  }

  // The dialog is raised only while the keyboard is down; on a screen 800 high the margin is 160.
  // The arrow disappears once something is chosen and the list is closed, leaving the clear button
  // alone in the field. Focusing the field opens the list again, filtered by the text that stands
  // there.
  return (
    <Dialog
      isVisible
      onBackdropPress={leaveField}
      onBackButtonPress={onClose}
      style={!keyboardHeight && styles.raised}
      testID={`${testID}-picker`}
    >
      <CloseButton onPress={onClose} style={styles.close} />
      <Text text={title} style={styles.title} accessibilityRole="header" />
      <Text style={styles.label}>
        {title}
        <RequiredMark />
      </Text>
      <View style={[styles.field, isListOpen && styles.fieldOpen]}>
        <TextInput
          value={text}
          onChangeText={type}
          onFocus={() => setListOpen(true)}
          placeholder={translate('templateContract.search')}
          autoCorrect={false}
          spellCheck={false}
          style={styles.input}
          testID={`${testID}-search`}
        />
        {!!text && (
          <IconButton
            icon={Icons.ICON_X}
            tintColor={AppColors.color_6B7280}
            iconStyle={styles.cross}
            style={styles.mark}
            label={translate('common.clear')}
            onPress={() => type('')}
          />
        )}
        {(!chosen || isListOpen) && (
          <IconButton
            icon={Icons.ARROW_DOWN}
            iconStyle={[styles.chevron, isListOpen && styles.chevronOpen]}
            style={styles.mark}
            label={title}
            onPress={() => setListOpen(!isListOpen)}
          />
        )}
      </View>
      {isListOpen && !items && <ActivityIndicator color={AppColors.primaryColor} style={styles.busy} />}
      {isListOpen && items && <Suggestions items={matching(items, text)} onChoose={choose} />}
      <DialogFooter style={styles.footer}>
        <OutlinedButton label={translate('stepThree.cancel')} onPressed={onClose} />
        <FilledButton
          label={translate('stepTwo.save')}
          isEnabled={!!chosen}
          onPressed={() => chosen && submit(() => onSave(chosen))}
          testID={`${testID}-save`}
        />
      </DialogFooter>
      {overlays}
    </Dialog>
  )
}

type SuggestionsProps<T> = { items: T[]; onChoose: (item: T) => void }

/**
 * Drawn only after the items have arrived, so its empty text means that nothing matches, not that
 * the load is still running.
 */
const Suggestions = <T extends Named>({ items, onChoose }: SuggestionsProps<T>) => (
  <LongList
    items={items}
    empty={<Text tx="templateContract.notFoundText" style={[styles.option, styles.notFound]} />}
    style={styles.list}
  >
    {(item) => (
      <TouchableOpacity key={item.id} onPress={() => onChoose(item)} accessibilityRole="menuitem">
        <Text text={item.title} numberOfLines={1} style={styles.option} />
      </TouchableOpacity>
    )}
  </LongList>
)

/**
 * A suggestion is one line of 44 scaled units and the list stops at 190, so about four rows and
 * part of a fifth are seen before it scrolls.
 */
const styles = StyleSheet.create({
  raised: { marginBottom: screenHeight * 0.2 },
  close: { alignSelf: 'flex-end' },
  title: {
    marginBottom: verticalScale(16),
    textAlign: 'center',
    fontSize: responsiveFontSize(18),
    fontFamily: FontText.ROBOTO_BOLD,
    color: AppColors.text,
  },
  label: { ...texts.heading, marginBottom: verticalScale(4) },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: verticalScale(48),
    paddingLeft: horizontalScale(12),
    borderWidth: 1,
    borderRadius: horizontalScale(12),
    borderColor: AppColors.color_D1D3D8,
  },
  fieldOpen: { borderColor: AppColors.primaryColor },
  input: { ...texts.field, flex: 1, height: '100%', padding: 0 },
  mark: { width: 44, alignItems: 'center' },
  cross: perfectSize(12, 12),
  chevron: perfectSize(16, 16),
  chevronOpen: { transform: [{ rotate: '180deg' }] },
  list: {
    flexGrow: 0,
    maxHeight: verticalScale(190),
    marginTop: verticalScale(4),
    borderWidth: 1,
    borderRadius: horizontalScale(12),
    borderColor: AppColors.color_F0F1F2,
  },
  option: {
    paddingHorizontal: horizontalScale(12),
    fontSize: responsiveFontSize(14),
    lineHeight: verticalScale(44),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.text,
  },
  notFound: { color: AppColors.textQuiet },
  busy: { marginTop: verticalScale(12) },
  footer: { marginTop: verticalScale(24) },
})
