/*
 * Draws one row for each party in `enterpriseSignEdit`, in array order, and below them a dashed
 * button that opens the choice of a signing flow. The rows don't hand their party to the modal or
 * to the owner screen: they write its index into the store as `indexCustomer` and then open the
 * one or navigate to the other. A single local state decides which modal is mounted. `onChange` is
 * called only after a flow has been applied, not when a contact is edited here.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Image, StyleSheet, TouchableOpacity } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { needsConnection } from '@/core/alerts'
import { AppColors } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { ModalConfirmEditInformation } from '@/screens/contractEditor/ModalConfirmEditInformation'
import { ModalFullSigning } from '@/screens/contractEditor/ModalFullSigning'
import { SignatoriesItem } from '@/screens/contractEditor/SignatoriesItem'

/** The parties in their order, and the signing flow that they can be taken from. */
export const SigningParties = observer(({ onChange }: { onChange: () => void }) => {
  const { editContractStrore: editor } = useStore()
  const navigation = useNavigation()
  // Undefined means that no modal is mounted. As one value stands for both, opening one modal
  // shuts the other.
  const [open, setOpen] = useState<'flows' | 'contact'>()
  const close = () => setOpen(undefined)
  const parties = editor.enterpriseSignEdit
  // Picks between two looks: without parties a message, the file icon and the "choose" label, from
  // one party on the reselect icon and the "change" label.
  const isEmpty = !parties.length

  // The modal stays shut if `needsConnection` resolves to a falsy value.
  const openFlows = async () => {
    if (await needsConnection()) setOpen('flows')
  }
  return (
    <>
      {parties.map((party, index) => (
        <SignatoriesItem
          key={`${party.isCreatedSide}-${party.enterpriseId || party.customerId || index}`}
          item={party}
          isEnabledOrder={parties.length > 1}
          onEditContact={() => {
            // The index has to be in the store before the modal mounts, since `onClose` is all
            // that the modal gets as a prop.
            editor.set({ indexCustomer: index })
            setOpen('contact')
          }}
          changeOwner={() => {
            // Set ahead of the navigation, which passes no parameters of its own.
            editor.set({ indexCustomer: index })
            navigation.navigate('ChangeOwner')
          }}
        />
      ))}
      {isEmpty && <Text tx="editContract.templateFullSigning" style={texts.message} />}
      <TouchableOpacity
        style={styles.button}
        onPress={() => void openFlows()}
        accessibilityRole="button"
        testID="choose-flow"
      >
        <Image
          source={isEmpty ? Icons.FILE_PLUS : Icons.RESELECT}
          tintColor={AppColors.primaryColor}
          style={perfectSize(20, 20)}
        />
        <Text tx={isEmpty ? 'editContract.chooseFullSigning' : 'editContract.changeFullSigning'} style={styles.label} />
      </TouchableOpacity>
      {open === 'flows' && (
        <ModalFullSigning
          cancelCallback={close}
          onApplied={() => {
            // Cancelling runs `close` alone, so the parent hears of a flow that was applied but
            // not of one that was dismissed.
            close()
            onChange()
          }}
        />
      )}
      {open === 'contact' && <ModalConfirmEditInformation onClose={close} />}
    </>
  )
})

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: horizontalScale(8),
    height: verticalScale(48),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 12,
    borderColor: AppColors.primaryColor,
  },
  label: { ...texts.heading, color: AppColors.textRed },
})
