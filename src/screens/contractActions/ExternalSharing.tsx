/*
 * Edits a local copy of a contract's shares and writes the list back in one go. Opening loads the
 * shares into both saved and shares; adding, changing a permission and deleting touch only shares,
 * and canSave compares the two to enable the save button. Partners are searched by the typed text
 * and added from the list under the field, while a tap on a listed share opens a menu for its
 * permission or removal. Cancelling closes without saving, so local edits are dropped.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, Image, ScrollView, StyleSheet, TouchableOpacity, View, type TextInput } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { ModalLoading } from '@/components/dialogs/Loading'
import { ModalCustomAction } from '@/components/dialogs/ModalCustomAction'
import { useSubmission } from '@/components/dialogs/useSubmission'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { useFound } from '@/components/forms/useFound'
import { ExternalShareSelectedItem, partnerLabel } from '@/components/identity/ExternalShareSelectedItem'
import { LongList } from '@/components/layout/LongList'
import { texts } from '@/components/styles/texts'
import { tellFailure } from '@/core/api/answers'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, screenHeight, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { showToastInfo } from '@/core/toasts'
import { canSave, findPartners, loadShares, saveShares, type Share } from '@/stores/contractActions/sharing'

/** The partners with whom a contract is shared, and what each may see of it. */
export const ExternalSharing = observer(() => {
  const { contractActionStore: actions } = useStore()
  const contractId = actions.contract?.id
  // Undefined means still loading, which keeps the loading layer up; an empty list means loaded
  // and shared with nobody.
  const [saved, setSaved] = useState<Share[]>()
  // The working copy. Updates build a new array and never alter this one, which matters because
  // saved starts out as the very same array.
  const [shares, setShares] = useState<Share[]>([])
  // The share whose menu is open; undefined closes the menu.
  const [target, setTarget] = useState<Share>()
  // Results show only while the field has focus, even if some are still found for the text.
  const [isTyping, setTyping] = useState(false)
  const [text, setText] = useState('')
  const { found, isSearching } = useFound(text, findPartners)
  const field = useRef<TextInput>(null)
  const { submit, overlays } = useSubmission()
  // Taken out of the store so that the effect below can depend on the function itself. A new
  // function here would load the shares again and overwrite edits.
  const close = actions.close

  useEffect(() => {
    // Belongs to one run of the effect. After closing or a change of contract, the cleanup sets it
    // to false, and a late answer is ignored instead of filling in the wrong shares or closing a
    // newer dialog.
    let isOpen = true
    // Sets both lists together, so that right after loading there is no difference between them.
    const show = (loaded: Share[]) => {
      if (!isOpen) return
      setSaved(loaded)
      setShares(loaded)
    }
    // Saving replaces the whole list: partners that could not be read would lose the contract.
    const giveUp = (error: unknown) => {
      if (!isOpen) return
      void tellFailure(error, 'Shares')
      close()
    }
    // Passing both handlers to one then means that giveUp hears of failed loading only, not of an
    // error thrown in show.
    loadShares(contractId ?? '').then(show, giveUp)
    return () => {
      isOpen = false
    }
  }, [contractId, close])

  // Clears the query and leaves the field first, so the results go away even when the partner
  // turns out to be listed already.
  const add = (partner: Share) => {
    setText('')
    field.current?.blur()
    // Keys must stay unique, as they identify a share in change and serve as React keys. A
    // duplicate gets a message and leaves the list, with the permission already set, as it is.
    if (shares.some((share) => share.key === partner.key))
      showToastInfo(translate('common.nameExistsInList', { name: partnerLabel(partner) }), false)
    else setShares([...shares, partner])
  }
  // Serves both menu actions: the callback returns the shares that take the target's place, one
  // for a new permission and none for removal.
  const change = (edited: (share: Share) => Share[]) => {
    // With shares A, B and C and B as target, returning [B2] gives A, B2, C, and returning []
    // gives A, C. The order of the others is kept.
    setShares(shares.flatMap((share) => (share.key === target?.key ? edited(share) : [share])))
    // Closes the menu, whichever action was taken.
    setTarget(undefined)
  }
  const leaveField = () => {
    setTyping(false)
    // Works on the latest text, not on the one this render saw. Adding a partner clears the text
    // and then blurs the field, and trimming the older value could bring the query back.
    setText((typed) => typed.trim())
  }

  return (
    <Dialog
      isVisible
      place="bottom"
      backdropOpacity={0.15}
      onBackButtonPress={close}
      style={styles.sheet}
      testID="external-sharing"
    >
      <DialogHeader title={translate('shortenFunc.manageExternalSharing')} onClose={close} />
      <View style={styles.search}>
        <PrimaryInput
          placeholder={translate('editContract.enterCompanyInfo')}
          value={text}
          onChangeText={setText}
          onFocus={() => setTyping(true)}
          onBlur={leaveField}
          inputRef={field}
          autoCorrect={false}
          suffixComponent={
            isSearching ? (
              <ActivityIndicator size="small" color={AppColors.primaryColor} />
            ) : (
              <Image source={Pictures.itemAdd} tintColor={AppColors.primaryColor} style={styles.icon} />
            )
          }
          testID="partner-search"
        />
        {isTyping && found.length > 0 && (
          <LongList items={found} style={styles.results}>
            {(partner) => (
              <TouchableOpacity
                key={partner.key}
                style={styles.result}
                onPress={() => add(partner)}
                accessibilityRole="button"
                testID="partner"
              >
                <Text text={partnerLabel(partner)} style={texts.message} />
              </TouchableOpacity>
            )}
          </LongList>
        )}
      </View>
      <ScrollView style={styles.shares} keyboardShouldPersistTaps="handled">
        {shares.map((share) => (
          <ExternalShareSelectedItem key={share.key} item={share} onPress={() => setTarget(share)} />
        ))}
      </ScrollView>
      <DialogFooter style={styles.footer}>
        <OutlinedButton label={translate('common.cancel2')} onPressed={close} />
        <FilledButton
          label={translate('stepTwo.save')}
          isEnabled={canSave(shares, saved ?? [])}
          onPressed={() => submit(() => saveShares(actions, shares))}
          testID="save-shares"
        />
      </DialogFooter>
      <ModalCustomAction
        name={target ? partnerLabel(target) : ''}
        visible={!!target}
        selected={target?.permission}
        onClose={() => setTarget(undefined)}
        onSelect={(permission) => change((share) => [{ ...share, permission }])}
        onDelete={() => change(() => [])}
      />
      <ModalLoading isShow={!saved} />
      {overlays}
    </Dialog>
  )
})

/**
 * The results hang below the field without pushing the shares down. They are placed absolutely at
 * 100% of the search block, whose zIndex lifts them over the list drawn after it; elevation does
 * the stacking and shadow on Android.
 */
const styles = StyleSheet.create({
  sheet: { height: screenHeight / 2 },
  search: { marginTop: verticalScale(12), zIndex: 1 },
  icon: perfectSize(20, 20),
  results: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    maxHeight: verticalScale(200),
    marginTop: verticalScale(4),
    borderRadius: 8,
    backgroundColor: AppColors.color_FFFFFF,
    boxShadow: '0 8px 24px rgba(16, 24, 40, 0.16)',
    elevation: 12,
  },
  result: { paddingHorizontal: horizontalScale(12), paddingVertical: verticalScale(10) },
  shares: { flex: 1, marginTop: verticalScale(8) },
  footer: { marginTop: verticalScale(12) },
})
