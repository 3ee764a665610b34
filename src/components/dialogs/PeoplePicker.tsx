/*
 * Searches for people, gathers those chosen and submits them together. Typed text goes to
 * `usePeopleSearch`, and a person tapped in its results passes through `choose` into `chosen`.
 * From there a person can be ticked or, if the caller gave a question for it, removed. The confirm
 * button first asks `submitQuestion`, then `submit` runs `onSubmit` with the list. People in
 * `present` are shown above the chosen ones but are never sent.
 */
import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, Image, Keyboard, StyleSheet, View, type ScrollView } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { RequiredMark } from '@/components/basics/RequiredMark'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogBody, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { ModalNoInternet } from '@/components/dialogs/ModalNoInternet'
import { PeopleList, usePeopleSearch, type Person } from '@/components/dialogs/people'
import { useClosingDialog } from '@/components/dialogs/useQuestion'
import { useSubmission } from '@/components/dialogs/useSubmission'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { ChosenPerson } from '@/components/identity/ChosenPerson'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { showToastCenter } from '@/core/toasts'

/**
 * A person as found, plus the state of the box, which starts unticked. `onSubmit` gets the flag
 * even when there is no `tickLabel` and so no box to change it.
 */
export type Chosen<P> = P & { isTicked: boolean }

type Props<P> = {
  title: string
  /** Who is looked for. */
  label?: string
  /** What can be typed to find somebody. */
  hint: string
  /** Fails with a text for the user. */
  search: (text: string) => Promise<P[]>
  /** Those who are there already, and stay. */
  present?: { name?: string; detail?: string }[]
  /** Stands below a name. */
  detailOf: (person: P) => string
  /** Only one can be chosen: another choice takes the place of the last. */
  isSingle?: boolean
  /** With it, each person who is chosen has a box to tick. */
  tickLabel?: string
  /** Asked before somebody is taken out again. */
  removeQuestion?: string
  /** Asked before the choice is sent. */
  submitQuestion: string
  onClose: () => void
  /** When it fails, the dialog shows the error's text and keeps the choice. */
  onSubmit: (people: Chosen<P>[]) => Promise<unknown>
}

/** Finds people one after the other and sends something to them. It is there while its owner draws it. */
export const PeoplePicker = <P extends Person>({
  title,
  search,
  present = [],
  onClose,
  onSubmit,
  ...rest
}: Props<P>) => {
  // Holds no `id` twice, and at most one person when `isSingle` is set. Both rules are kept by
  // `choose`, so additions must go through it.
  const [chosen, setChosen] = useState<Chosen<P>[]>([])
  const found = usePeopleSearch(search, 600)
  const { close, markChanged, confirm, question } = useClosingDialog(onClose)
  const { submit, overlays } = useSubmission()
  const body = useRef<ScrollView>(null)
  // Two present and one chosen make 3. Zero hides the whole block of people.
  const people = present.length + chosen.length
  useEffect(() => {
    // A newly added person stands at the bottom, perhaps out of sight, so the body scrolls there
    // when the count changes. Ticking a box, or swapping the one person of a single choice, leaves
    // the count and the scroll position alone.
    if (people) body.current?.scrollToEnd()
  }, [people])

  const choose = (person: P) => {
    // The search is cleared before the check for duplicates, so the field is ready for the next
    // name even when the person is refused.
    found.setText('')
    Keyboard.dismiss()
    // A single choice starts from an empty list, so the new person replaces the old one and can
    // never count as a duplicate. Otherwise, with 5 and 8 chosen, picking 8 again shows the toast
    // and leaves the list as it is.
    const others = rest.isSingle ? [] : chosen
    if (others.some(({ id }) => id === person.id)) return showToastCenter(translate('detailContract.userExisted'))
    setChosen([...others, { ...person, isTicked: false }])
    // Reached only when the list was really set; a refused duplicate does not mark the dialog as
    // changed.
    markChanged()
  }
  // The answer comes later than the press, so the filter works on the list as it is then, not on
  // the one from this render. The button for it is drawn only when `removeQuestion` is given.
  const remove = (person: P) =>
    confirm(rest.removeQuestion ?? '', () => setChosen((all) => all.filter(({ id }) => id !== person.id)))
  // Replaces only the person with this `id` by a copy with the flag turned; the order stays.
  const tick = (person: P) =>
    setChosen((all) => all.map((it) => (it.id === person.id ? { ...it, isTicked: !it.isTicked } : it)))

  // The results have three states: undefined draws nothing, an empty array the not-found text, and
  // a filled one the list. Confirming needs somebody in `chosen`: with three present and none
  // chosen the button stays disabled. No backdrop handler is passed, so a tap outside does not
  // close the dialog and lose the choice.
  return (
    <Dialog isVisible onBackButtonPress={onClose} testID="people-picker">
      <DialogHeader title={title} onClose={close} containerStyle={styles.header} />
      <DialogBody ref={body}>
        {rest.label && (
          <Text style={texts.heading}>
            {rest.label}
            <RequiredMark />
          </Text>
        )}
        <Text text={rest.hint} style={styles.hint} />
        <PrimaryInput
          accessibilityLabel={rest.hint}
          placeholder={translate('detailContract.enterForSearching')}
          value={found.text}
          onChangeText={found.setText}
          maxLength={250}
          autoCapitalize="none"
          autoCorrect={false}
          prefixComponent={<Image source={Icons.SEARCH} tintColor={AppColors.color_6B7280} style={styles.icon} />}
          suffixComponent={found.isSearching && <ActivityIndicator size="small" color={AppColors.primaryColor} />}
          testID="person-search"
        />
        {!!found.people?.length && <PeopleList people={found.people} onChoose={choose} />}
        {found.people?.length === 0 && <Text tx="forwardContract.notFoundText" style={styles.nobody} />}
        {people > 0 && (
          <View style={styles.chosen}>
            {present.map(({ name, detail }, i) => (
              <ChosenPerson key={i} name={name} detail={detail} />
            ))}
            {chosen.map((person) => (
              <ChosenPerson
                key={person.id}
                name={person.name}
                detail={rest.detailOf(person)}
                onRemove={rest.removeQuestion ? () => remove(person) : undefined}
              >
                {rest.tickLabel && (
                  <CommonCheckBox label={rest.tickLabel} isChecked={person.isTicked} onPress={() => tick(person)} />
                )}
              </ChosenPerson>
            ))}
          </View>
        )}
      </DialogBody>
      <DialogFooter>
        <OutlinedButton label={translate('common.close')} onPressed={close} />
        <FilledButton
          label={translate('common.confirm')}
          isEnabled={chosen.length > 0}
          onPressed={() => confirm(rest.submitQuestion, () => void submit(() => onSubmit(chosen)))}
          testID="submit-people"
        />
      </DialogFooter>
      {question}
      {overlays}
      <ModalNoInternet modalVisible={found.isOffline} onClose={found.closeOffline} />
    </Dialog>
  )
}

const styles = StyleSheet.create({
  header: { marginBottom: verticalScale(12) },
  hint: { ...texts.detail, marginBottom: verticalScale(8) },
  icon: { ...perfectSize(18, 18), marginRight: horizontalScale(6) },
  nobody: { ...texts.empty, marginTop: verticalScale(12), textAlign: 'center' },
  // The lowest box can be hit a little below itself.
  chosen: { gap: verticalScale(16), marginTop: verticalScale(16), paddingBottom: verticalScale(14) },
})
