/*
 * Draws the dialog that names the present confirmer of a contract and searches for a replacement.
 * The typed text goes through usePeopleSearch to findConfirmers, the people found are listed under
 * the field, and a tap on one puts that person in local state. Nothing reaches the store until the
 * confirm button, enabled once somebody is chosen, hands the person over. The contract and the
 * present confirmer are read from the store, so both must be set there before the dialog can show.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { Keyboard, StyleSheet, View, type ScrollView, type TextInput } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogBody, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { ModalNoInternet } from '@/components/dialogs/ModalNoInternet'
import { PeopleList, usePeopleSearch } from '@/components/dialogs/people'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { joined } from '@/core/text'
import { findConfirmers } from '@/stores/contractActions/people'
import type { Confirmer } from '@/stores/contractActions/types'

/**
 * Draws the present confirmer and the chosen one alike, apart from the blue of the present one.
 * Name and contact details are held to one line each, and a person without a position simply gets
 * no third line.
 */
const ConfirmerLines = ({ person, isCurrent = false }: { person: Confirmer; isCurrent?: boolean }) => {
  // When isCurrent is false the array holds false in second place, which React Native skips among
  // styles.
  const detail = [texts.message, isCurrent && styles.current]
  return (
    <View>
      <Text text={person.name} numberOfLines={1} style={[texts.heading, isCurrent && styles.current]} />
      <Text text={joined(person.email, person.phone)} numberOfLines={1} style={detail} />
      {!!person.userPosition && <Text text={person.userPosition} numberOfLines={1} style={detail} />}
    </View>
  )
}

/** Shows who is to confirm the contract and lets another person be chosen; the reason is asked for next. */
export const ChangeConfirmer = observer(() => {
  // Reading the store's fields inside the observer is what redraws the dialog when they change.
  const { contractActionStore: actions } = useStore()
  const { contract, signProcessAgainUserConfirm: current } = actions
  // Stays undefined until a person is tapped; that hides the block for the new confirmer and keeps
  // the confirm button disabled.
  const [chosen, setChosen] = useState<Confirmer>()
  // The contract is part of the query, so the search function is made anew on each render and uses
  // the contract then current.
  const found = usePeopleSearch((text) => findConfirmers(contract, text))
  // Focus is given 300 ms after the modal reports that it is shown. The optional call there covers
  // a dialog that has gone in the meantime.
  const field = useRef<TextInput>(null)
  const content = useRef<ScrollView>(null)
  // No answer yet and an empty answer both count as no results, so neither draws the list nor
  // scrolls to it.
  const hasResults = !!found.people?.length

  // Depends on the boolean and not on the list: going from no people to 3 scrolls down to them,
  // while going from 3 to 5 leaves the reader's position alone.
  useEffect(() => {
    if (hasResults) content.current?.scrollToEnd()
  }, [hasResults])

  // Ends a search: the choice is kept apart from the query, so clearing the text doesn't lose it.
  // Scrolling to the top brings the new confirmer's block, drawn above the field, into view, and
  // the keyboard makes room for it.
  const choose = (person: Confirmer) => {
    setChosen(person)
    found.setText('')
    content.current?.scrollTo({ y: 0 })
    Keyboard.dismiss()
  }

  // Must stay below the hooks, which React needs in the same order on each render, whether or not
  // there is a confirmer.
  if (!current) return null
  return (
    <Dialog
      isVisible
      onBackButtonPress={actions.close}
      onModalShow={() => setTimeout(() => field.current?.focus(), 300)}
      testID="change-confirmer"
    >
      <DialogHeader title={translate('listCustomerMenu.signAgain')} onClose={actions.close} />
      <DialogBody ref={content} contentContainerStyle={styles.content}>
        <Text style={texts.message}>
          {translate('detailContract.titleSignProcessAgain1')} <Text text={contract?.name ?? ''} style={texts.strong} />{' '}
          {translate('detailContract.titleSignProcessAgain2')}
        </Text>
        <ConfirmerLines person={current} isCurrent />
        <View style={styles.line} />
        {chosen && (
          <View testID="new-confirmer">
            <Text tx="detailContract.newSigner" style={texts.strong} />
            <ConfirmerLines person={chosen} />
          </View>
        )}
        <Text tx="detailContract.warningSignProcessAgain1" style={texts.message} />
        <PrimaryInput
          placeholder={translate('detailContract.placeHolderSignatureProcess')}
          value={found.text}
          onChangeText={found.setText}
          inputRef={field}
          maxLength={250}
          keyboardType="email-address"
          autoCorrect={false}
          testID="person-search"
        />
        {found.people && hasResults && (
          <View>
            <Text tx="detailContract.selectUserSignProcess" style={texts.heading} />
            <PeopleList people={found.people} chosen={chosen} onChoose={choose} />
          </View>
        )}
      </DialogBody>
      <DialogFooter style={styles.footer}>
        <OutlinedButton label={translate('biometrics.cancel')} onPressed={actions.close} />
        <FilledButton
          label={translate('shortenFunc.confirm')}
          isEnabled={!!chosen}
          onPressed={() => chosen && actions.onSelectNewUserForSignProcessAgain(chosen)}
        />
      </DialogFooter>
      <ModalNoInternet modalVisible={found.isOffline} onClose={found.closeOffline} />
    </Dialog>
  )
})

/**
 * The footer's border and the line between the persons are hairlines, the thinnest the screen can
 * draw, and so aren't scaled like the paddings.
 */
const styles = StyleSheet.create({
  content: { gap: verticalScale(12), paddingVertical: verticalScale(12) },
  current: { color: AppColors.textBlue },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: AppColors.color_D1D3D8 },
  footer: {
    marginTop: 0,
    paddingTop: verticalScale(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.color_D1D3D8,
    backgroundColor: AppColors.color_FFFFFF,
  },
})
