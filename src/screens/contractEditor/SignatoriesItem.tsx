/*
 * Shows one signing party as a row with its step, a card that opens, and a menu if it is not the
 * creating side. `ContractProgress` fills the card with nothing, with the party's own approvers
 * and signers, or with the facts by which it is reached. `OrderInput` serves parties and single
 * people alike and writes each step through `editor.setStep` while the user types. The row keeps
 * only passing state, such as the open menu and a half-typed number; the rest is read from the
 * store's objects.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { TextInput } from '@/components/basics/TextInput'
import { ExpandableCard } from '@/components/layout/ExpandableCard'
import { texts } from '@/components/styles/texts'
import { AppColors, CustomerType, FontText, SignRoles } from '@/core/constants'
import { translate } from '@/core/i18n'
import { recordIn } from '@/core/nulls'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { joined } from '@/core/text'
import { ContractMenuBottomSheet } from '@/screens/contractList/ContractMenuBottomSheet'
import type { Signer, SigningParty } from '@/stores/contractEditor/types'

type Props = {
  item: SigningParty
  /**
   * Concerns the step of the party itself. The steps of its people follow a rule of their own in
   * `People`.
   */
  isEnabledOrder: boolean
  /**
   * This and `changeOwner` run from the menu alone, so they are out of reach for the creating
   * side.
   */
  onEditContact: () => void
  changeOwner: () => void
}

/** A party with its step; a tap shows who signs for it. Partners can be reached otherwise, or replaced. */
export const SignatoriesItem = observer(({ item, isEnabledOrder, onEditContact, changeOwner }: Props) => {
  // Only the menu button sets this to true, and the creating side has no such button, so its sheet
  // stays closed although it is rendered.
  const [isMenuOpen, setMenuOpen] = useState(false)
  return (
    <View style={styles.party} testID="party">
      <OrderInput item={item} isEnabled={isEnabledOrder} />
      <View style={styles.fill}>
        <ExpandableCard header={<Text text={item.enterpriseName} style={styles.name} />}>
          <ContractProgress party={item} />
        </ExpandableCard>
      </View>
      {!item.isCreatedSide && (
        <IconButton
          icon={Icons.MORE_VERTICAL}
          iconStyle={perfectSize(20, 20)}
          label={translate('listContract.selectFunction')}
          style={styles.menu}
          onPress={() => setMenuOpen(true)}
          testID="party-menu"
        />
      )}
      <ContractMenuBottomSheet
        isVisible={isMenuOpen}
        onClose={() => setMenuOpen(false)}
        menuItems={[
          { labelTx: 'listContract.editContactInformation', icon: Icons.PENCIL, onPress: onEditContact },
          { labelTx: 'listContract.changeTheSigningSubject', icon: Icons.SWAP_USER, onPress: changeOwner },
        ]}
      />
    </View>
  )
})

/**
 * Asks for no more than an order, so that a party and a person both fit.
 */
type OrderProps = { item: { order?: number }; isEnabled?: boolean }

/** When a party or a person has their turn. Nothing and 0 leave the step as it was. */
const OrderInput = observer(({ item, isEnabled = true }: OrderProps) => {
  const { editContractStrore: editor } = useStore()
  // The text in the box during an edit; undefined means that the stored order shows. It allows the
  // box to be empty while the store still holds a valid number.
  const [typed, setTyped] = useState<string>()
  // The step at the moment of focus. It is a ref because nothing on screen depends on it, so
  // setting it need not draw the input again.
  const before = useRef(1)
  const type = (text: string) => {
    // Refuses the whole change if one character is not a digit, so the text stays as it was. An
    // empty text passes, or the last digit could not be deleted.
    if (!/^\d*$/.test(text)) return
    setTyped(text)
    // Starting from step 3, clearing the box gives Number('') = 0, which is falsy, so 3 is stored
    // again; typing 5 then stores 5. The fallback must be the step from before the edit, since the
    // stored one changes with each digit. After the blur the box shows what was stored, so "07"
    // becomes 7.
    editor.setStep(item, Number(text) || before.current)
  }
  return (
    <TextInput
      value={typed ?? String(item.order ?? 1)}
      onFocus={() => (before.current = item.order ?? 1)}
      onChangeText={type}
      onBlur={() => setTyped(undefined)}
      editable={isEnabled}
      keyboardType="number-pad"
      maxLength={2}
      selectTextOnFocus
      accessibilityLabel={translate('editContract.signingStep')}
      style={[styles.order, !isEnabled && styles.locked]}
      testID="signing-step"
    />
  )
})

const showsImage = (signConfig?: string) => recordIn<{ showImage: boolean }>(signConfig).showImage

/**
 * This status and the next one end the setup only if `isSignedAnonymous` is set, and then for an
 * own party or for one with `isSignNoLogin`.
 */
const REFUSED = 3
const SIGNED = 4
/**
 * Counts for an own party alone, and only if `isSignedAnonymous` is exactly false; undefined does
 * not match.
 */
const IN_BATCH = 6

/** Parties that have signed by a link have nothing left to set up. */
const isDone = ({ isSignNoLogin, isSignedAnonymous, status }: SigningParty, isOwn: boolean) =>
  (isSignedAnonymous && (isOwn || isSignNoLogin) && (status === REFUSED || status === SIGNED)) ||
  (isOwn && isSignedAnonymous === false && status === IN_BATCH)

/** Who signs for a party: its people in turn, or how it is reached. */
const ContractProgress = observer(({ party }: { party: SigningParty }) => {
  const { editContractStrore: editor } = useStore()
  // A party without an enterprise id is never an own one, so it is shown by its contact facts.
  const isOwn = !!party.enterpriseId && editor.ownEnterpriseIds.includes(party.enterpriseId)
  // Only the inside of the card is empty then; the name, the step and the menu belong to the row
  // and stay.
  if (isDone(party, isOwn)) return null
  // One approver or one signer is enough. An own party with neither falls through to the contact
  // facts below.
  if (isOwn && (party.usersApprove.length || party.usersSign.length))
    return (
      <>
        <People tx="editContract.userApproval" people={party.usersApprove} />
        <People tx="editContract.userSign" people={party.usersSign} />
      </>
    )
  // The facts differ in how they treat a gap. The certificate number has its line even when it is
  // missing, the e-mail needs a text that is not empty, and the phone is left out only for null or
  // undefined, so an empty one still shows its label.
  return (
    <View style={styles.facts}>
      {!isOwn && party.isSignNoLogin && <Text tx="editContract.signWithoutLogin" style={texts.message} />}
      {party.customerType !== CustomerType.PERSIONAL_CUSTOMTER && showsImage(party.signConfig) && (
        <Text tx="editContract.signImageOfApproval" style={texts.message} />
      )}
      <Fact tx="detailContract.taxcode/idcard" value={party.enterpriseCertificateNo} />
      {!!party.enterpriseEmail && <Fact tx="detailContract.email" value={party.enterpriseEmail} />}
      {party.enterprisePhone != null && <Fact tx="detailContract.contact" value={party.enterprisePhone} />}
    </View>
  )
})

/**
 * The value is nested in the text of the label, so the two wrap together as one paragraph. A
 * missing value leaves the label alone.
 */
const Fact = ({ tx, value }: { tx: string; value?: string }) => (
  <Text style={texts.message}>
    {translate(tx)}
    <Text text={value ?? ''} style={texts.strong} />
  </Text>
)

/**
 * The line about a digital certificate is for approvers who use one. A person without a
 * `signConfig` counts as showing the image, whereas a party is said to show it only when its
 * config says so.
 */
const People = observer(({ tx, people }: { tx: string; people: Signer[] }) => {
  const { editContractStrore: editor } = useStore()
  // A template with a fixed internal flow locks the steps of all its people. A single person's
  // step is locked as well, since there is nobody to come before or after.
  const isFixed = !!editor.contractTemplateDetail.internalFlowNotEdit
  // Keeps the heading away from an empty group, as an own party may have signers but no approvers.
  if (!people.length) return null
  return (
    <View style={styles.facts}>
      <Text tx={tx} style={texts.heading} />
      {people.map((person) => (
        <View key={person.userId} style={styles.person} testID="party-person">
          <OrderInput item={person} isEnabled={!isFixed && people.length > 1} />
          <View style={styles.fill}>
            <Text style={texts.heading}>
              {person.userName}
              {!!person.departmentName && ` (${translate('detailContract.represent')}${person.departmentName})`}
            </Text>
            <Text text={joined(person.userEmail, person.userPhone)} numberOfLines={1} style={texts.detail} />
            {!!person.userPosition && <Text text={person.userPosition} style={texts.detail} />}
            {person.role === SignRoles.APPROVE && person.isSignDigitalCertificate && (
              <Text
                text={joined(
                  translate('editContract.approveDigital'),
                  translate(
                    !person.signConfig || showsImage(person.signConfig)
                      ? 'editContract.showImage'
                      : 'editContract.doNotShowImage',
                  ),
                )}
                style={texts.detail}
              />
            )}
          </View>
        </View>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  party: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: horizontalScale(10),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.color_D1D3D8,
  },
  fill: { flex: 1 },
  name: { ...texts.heading, flex: 1, fontFamily: FontText.ROBOTO_BOLD },
  menu: { paddingVertical: verticalScale(12) },
  order: {
    ...texts.field,
    ...perfectSize(36, 36),
    marginVertical: verticalScale(4),
    padding: 0,
    textAlign: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: AppColors.color_C2C2C2,
  },
  locked: { color: AppColors.textQuiet, borderColor: AppColors.color_E5E7EB },
  facts: { gap: verticalScale(6), paddingBottom: verticalScale(8) },
  person: { flexDirection: 'row', gap: horizontalScale(10) },
})
