/*
 * Lets the user review what a renewal changes in a method, then saves it. The route brings the
 * method and its owner, from which the screen builds a form store and has it fetch the details.
 * The store feeds the comparison, the managers, the picture and the acceptance of the terms.
 * Accepting the terms enables the confirm button, and a successful update closes the screen.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { RequiredMark } from '@/components/basics/RequiredMark'
import { Text } from '@/components/basics/Text'
import { PickedPicture } from '@/components/forms/PickedPicture'
import { texts } from '@/components/styles/texts'
import { AppColors, RouterName, type RouteOf } from '@/core/constants'
import { translate } from '@/core/i18n'
import { observableStore } from '@/core/observableStore'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { MethodInformation } from '@/screens/internal/signingMethods/MethodInformation'
import { FormPage } from '@/screens/signingMethods/FormPage'
import { SignManagerInput } from '@/screens/signingMethods/SignManagerInput'
import { Terms } from '@/screens/signingMethods/Terms'
import { useClosing } from '@/screens/signingMethods/useClosing'
import { SyncSigningMethodStore } from '@/stores/internal/signingMethods/SyncSigningMethodStore'

/** Brings a method up to date with the certificate that its provider has now. */
export const SyncSigningMethod = observer(() => {
  const root = useStore()
  const { goBack } = useNavigation()
  const close = useClosing()
  const { method, own } = useRoute<RouteOf<typeof RouterName.SYNC_SIGNING_METHOD>>().params
  // One form per mount, so what the user has entered survives redraws. It starts from the route's
  // `method`, which gives the page something to show before the details arrive.
  const [form] = useState(() => observableStore(new SyncSigningMethodStore(root, method, own)))
  // `void` makes the effect return nothing. React would otherwise take the returned promise for a
  // cleanup function.
  useEffect(() => void form.getDetailMethod(), [form])

  // The screen closes only on a truthy result, so after an update that reports failure the user is
  // still on the form with the entries in place.
  const update = async () => {
    if (await form.handleUpdate()) close()
  }

  // Confirming and leaving take different ways out: `onLeave` is a plain step back, while a saved
  // update goes through `close`. The managers appear only where the store says that the method has
  // them, and the picture is read and cleared through the same form.
  return (
    <FormPage
      title={translate('listSigningMethod.syncSigningMethod')}
      confirmText={translate('common.update')}
      isEnabled={form.isConfirm}
      onConfirm={update}
      onLeave={goBack}
    >
      <View style={styles.section}>
        <Text style={texts.heading}>
          {translate('addSignature.signing_type')}
          <RequiredMark />
        </Text>
        <Text text={form.method.providerName} style={styles.provider} />
      </View>
      <MethodInformation method={form.method} />
      {form.hasManagers && (
        <SignManagerInput editor={form} label={translate('detailSigningMethod.signingMethodProposeManager')} />
      )}
      <View style={styles.section}>
        <Text tx="addSignature.signature" style={texts.heading} />
        <PickedPicture source={form} picture={form.picture} onClear={form.clearPicture} />
      </View>
      <Terms isAccepted={form.isConfirm} onChange={form.setIsConfirm} />
      <Text tx="listSigningMethod.warning" style={styles.warning} />
    </FormPage>
  )
})

const styles = StyleSheet.create({
  section: { gap: verticalScale(8) },
  provider: {
    ...texts.field,
    padding: horizontalScale(12),
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: AppColors.color_FFFFFF,
  },
  warning: { ...texts.body, color: AppColors.textRed },
})
