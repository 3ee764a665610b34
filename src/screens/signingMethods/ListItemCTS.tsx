/*
 * Looks up certificates and lets the user pick one, either for a new signing method or for a
 * sign-in in two steps. The fields write what is typed into the shared certificateLookup store and
 * start the search there; the rows found come back through the same store and are listed below the
 * field. Confirming leaves the pick in that store, or hands it to the login store when signing in.
 * The route and the chosen kind of method decide which field and which list are used.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { Keyboard, StyleSheet, TouchableOpacity } from 'react-native'
import { DropdownButton } from '@/components/basics/buttonKit'
import { HitArea } from '@/components/basics/HitArea'
import { Text } from '@/components/basics/Text'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { texts } from '@/components/styles/texts'
import { AppColors, type RouteOf } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { horizontalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { capitalizeFirst } from '@/core/text'
import { showToastError } from '@/core/toasts'
import { FormPage, useLeaving } from '@/screens/signingMethods/FormPage'
import { ItemSignature } from '@/screens/signingMethods/ItemSignature'
import { PhoneField } from '@/screens/signingMethods/PhoneField'

/**
 * Both are translation keys, for the title of the lookup by account and for the confirm button. A
 * lookup by phone has a title of its own and ignores accountTx.
 */
type Props = { accountTx?: string; confirmTx?: string }

/**
 * Finds the certificate for a new signing method, by phone number or by account at a remote-signing service. Whoever
 * signs in in two steps finds the one here that approves the sign-in.
 */
export const ListItemCTS = observer(({ accountTx = 'loginScreen.username', confirmTx = 'addSignature.use' }: Props) => {
  const root = useStore()
  const { certificateLookup: lookup, newMethod } = useStores()
  const { goBack } = useNavigation()
  const isSignIn = useRoute<RouteOf<'ListItemCTS'>>().params?.fromVerifyTwoStep === true
  // A sign-in goes by account even if newMethod still holds 'SimCA' from an earlier choice. This
  // flag also picks the list drawn below, so field and results belong together.
  const isByPhone = !isSignIn && newMethod.itemTypeCertificate === 'SimCA'
  const { loginStore } = root

  // Whoever comes back only to look keeps the certificate that they picked before.
  const [firstEntries] = useState(lookup.entries)
  // The comparison is by identity, so it relies on the store putting a new value into entries on a
  // change; an object altered in place would count as unchanged and be left without a question.
  const leave = useLeaving(lookup.entries !== firstEntries, goBack, lookup.clearInfo)
  const use = () => {
    // Only a sign-in copies the pick, from dataCloudCaSelected, as its rows come from dataCloudCa.
    // For a new signing method nothing is handed over: the pick stays in the shared store.
    if (isSignIn) {
      loginStore.setShowTwoStepVeify(true)
      loginStore.setNeedFindCertificate(false)
      loginStore.setCertificateForLogin(lookup.dataCloudCaSelected)
    }
    goBack()
  }

  return (
    <FormPage
      title={capitalizeFirst(translate(isByPhone ? 'addSignature.phoneNumberUp' : accountTx))}
      confirmText={translate(confirmTx)}
      isEnabled={lookup.isContinue}
      onConfirm={use}
      onLeave={leave}
    >
      {isSignIn && <ProviderField />}
      {isByPhone ? <PhoneLookup /> : <AccountLookup isSignIn={isSignIn} />}
      {(isByPhone ? lookup.dataSimCa : lookup.dataCloudCa).map((row) => (
        <ItemSignature
          key={row.id}
          item={row}
          index={lookup.index}
          handleOnclickItem={() => lookup.handleOnclickItem(row)}
          providerName={isByPhone ? undefined : newMethod.itemProvider?.name}
          isUsageShown={!isSignIn}
        />
      ))}
      {lookup.isCloudCaEmpty && <Text tx="addSignature.dataSimEmpty" style={styles.empty} />}
    </FormPage>
  )
})

const useLookup = () => useStores().certificateLookup

const ProviderField = observer(() => {
  const lookup = useLookup()
  // The providers are fetched when the field mounts. void drops the promise, because React would
  // take a returned value for a cleanup function.
  useEffect(() => void lookup.findProvider(), [lookup])
  const choose = (name: string) => {
    lookup.setProviderName(name)
    // The provider is set first, so that the search runs against the new one. With an account
    // already typed the list is refreshed at once; with an empty one nothing is searched until the
    // user asks.
    if (lookup.accountCloudCA) void lookup.getCertCloundCA()
  }
  return (
    <DropdownButton
      label={translate('listSigningMethod.provider')}
      placeholder={translate('listSigningMethod.provider')}
      asterisk
      options={lookup.listProvierNameShow.map((name) => ({ label: name, value: name }))}
      value={lookup.providerName}
      onSelect={choose}
      testID="provider"
    />
  )
})

const PhoneLookup = observer(() => {
  const lookup = useLookup()
  const find = async () => {
    // The keyboard's submit key gets here even while the button is disabled, so the condition is
    // tested again.
    if (!lookup.isValidateGetList) return
    await lookup.getCertificateSimCA()
    // The keyboard goes away only when there are rows to see. After an empty result it stays,
    // ready for the number to be corrected.
    if (lookup.dataSimCa.length) Keyboard.dismiss()
  }
  // The field takes the focus only when there is nothing to continue with yet, so a returning user
  // sees the earlier pick without the keyboard over it.
  return (
    <PhoneField
      autoFocus={!lookup.isContinue}
      value={lookup.phoneNumber}
      onChangeText={lookup.setPhoneNumber}
      errorMessage={lookup.errorText}
      onSubmitEditing={find}
      suffixComponent={<FindButton isEnabled={lookup.isValidateGetList} onPress={find} />}
    />
  )
})

const AccountLookup = observer(({ isSignIn }: { isSignIn: boolean }) => {
  const lookup = useLookup()
  const find = () => {
    // Reached through the keyboard's submit key, as the button is disabled for an empty account.
    if (!lookup.accountCloudCA) return showToastError(translate('addSignature.accountNotEmty'))
    Keyboard.dismiss()
    // The two searches differ by purpose, but the parent reads the rows from dataCloudCa after
    // either. The promise isn't awaited: the result shows through the observed store.
    void (isSignIn ? lookup.getCertCloundCA() : lookup.getItemCloudCA())
  }
  return (
    <PrimaryInput
      label={translate('addSignature.account')}
      placeholder={translate('addSignature.enterCCDMST')}
      asterisk
      autoFocus={!lookup.isContinue}
      value={lookup.accountCloudCA}
      onChangeText={lookup.setAccountCloudCA}
      maxLength={250}
      autoCapitalize="none"
      autoCorrect={false}
      onSubmitEditing={find}
      suffixComponent={<FindButton isEnabled={!!lookup.accountCloudCA} onPress={find} />}
      testID="account"
    />
  )
})

const FindButton = ({ isEnabled, onPress }: { isEnabled: boolean; onPress: () => void }) => (
  <TouchableOpacity
    onPress={onPress}
    disabled={!isEnabled}
    style={styles.find}
    accessibilityRole="button"
    testID="find-certificates"
  >
    <HitArea />
    <Text tx="chooseMethodSign.dsCTS" style={[styles.findText, !isEnabled && styles.disabled]} />
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  find: { marginLeft: horizontalScale(8) },
  findText: { ...texts.heading, color: AppColors.textRed },
  disabled: { color: AppColors.textQuiet },
  empty: { ...texts.empty, textAlign: 'center' },
})
