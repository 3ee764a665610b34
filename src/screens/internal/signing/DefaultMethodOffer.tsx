/*
 * Offers to make the certificate just used the default one. The outer component watches the store
 * for a method to offer and mounts the dialog while this screen is in focus; the inner one holds
 * the checkbox and carries out the answer. Both answers end in the store's closeOffer, which also
 * learns whether the offer may come again.
 */
import { useIsFocused } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogBody, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { useSubmission } from '@/components/dialogs/useSubmission'
import { texts } from '@/components/styles/texts'
import { SIGNING_METHOD } from '@/core/constants'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { joined } from '@/core/text'
import { showToastSuccess } from '@/core/toasts'
import type { SigningMethodItem } from '@/stores/signing/types'

/** After a signature: its certificate could sign the next ones without a choice. */
export const DefaultMethodOffer = observer(() => {
  // The dialog waits while another screen lies in front, and appears once this one has the focus
  // again. Since it is unmounted meanwhile, the checkbox starts unticked each time.
  const { methodToOffer: method } = useStore().viewFileStoreInternal
  const isInFront = useIsFocused()
  return method && isInFront && <Offer method={method} />
})

const Offer = ({ method }: { method: SigningMethodItem }) => {
  const { viewFileStoreInternal: viewFile } = useStore()
  const [isLast, setLast] = useState(false)
  const { submit, overlays } = useSubmission()
  // Two names are known here: any method that isn't Cloud CA is called Sim CA.
  const kind = method.typeCertificate === SIGNING_METHOD.CLOUD_CA ? 'Cloud CA' : 'Sim CA'
  const certificateName = joined(kind, method.issuedTo)
  // The store is told whether to offer again, the opposite of the checkbox: ticked gives false,
  // unticked gives true. The tick counts for yes, for no and for the header's close button alike.
  const close = () => viewFile.closeOffer(!isLast)
  // The order matters: the offer closes and the toast appears after the store has made the method
  // the default. If that throws, neither happens and the dialog stays open for another try.
  const accept = () =>
    submit(async () => {
      await viewFile.makeDefault(method)
      close()
      showToastSuccess(translate('setCertificateDefault.setDefaultCertificateSuccess', { certificateName }), false)
    })
  return (
    <Dialog isVisible testID="default-method">
      <DialogHeader title={translate('setCertificateDefault.setDefaultSigningMethod')} onClose={close} />
      <DialogBody style={styles.body}>
        <Text style={texts.message}>
          {translate('setCertificateDefault.confirmSetDefaultMss1')}
          <Text text={certificateName} style={texts.strong} />
          {translate('setCertificateDefault.confirmSetDefaultMss2')}
        </Text>
        <CommonCheckBox
          label={translate('setCertificateDefault.doNotDisplayNextTime')}
          isChecked={isLast}
          onPress={() => setLast(!isLast)}
          containerStyle={styles.last}
          labelStyle={texts.body}
        />
      </DialogBody>
      <DialogFooter>
        <OutlinedButton label={translate('common.no')} onPressed={close} testID="no" />
        <FilledButton label={translate('common.yes')} onPressed={accept} testID="yes" />
      </DialogFooter>
      {overlays}
    </Dialog>
  )
}

const styles = StyleSheet.create({
  body: { marginTop: verticalScale(12) },
  last: { marginTop: verticalScale(16) },
})
