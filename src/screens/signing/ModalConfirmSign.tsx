import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogBody, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { texts } from '@/components/styles/texts'
import { AppColors, SIGNING_METHOD } from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import { verticalScale } from '@/core/scaling'
import { joined } from '@/core/text'

const METHODS: Record<number, string> = {
  [SIGNING_METHOD.HSM]: 'listSigningMethod.hsm',
  [SIGNING_METHOD.SIM_CA]: 'listSigningMethod.simCA',
  [SIGNING_METHOD.CLOUD_CA]: 'listSigningMethod.cloudCA',
  [SIGNING_METHOD.EASY_CA]: 'listSigningMethod.easyCA',
}

type Props = { onClose: () => void; onConfirm: () => void }

/** Names the contract and the certificate before signatures are confirmed. It is there while its owner draws it. */
export const ModalConfirmSign = observer(({ onClose, onConfirm }: Props) => {
  const { text } = useEdition()
  const { detail, stepOne } = useStores()
  const { code, name } = detail.contract
  const { typeCertificate = -1, issuedTo, serialNumber, taxCode } = stepOne.dataSign
  const facts = [
    ['detailContract.nameObject', issuedTo],
    ['detailContract.serial', serialNumber],
    ['detailContract.taxcode', taxCode],
  ]
  return (
    <Dialog isVisible onBackdropPress={onClose} onBackButtonPress={onClose} testID="confirm-signing">
      <DialogHeader title={text('listContract.confirm')} onClose={onClose} />
      <DialogBody style={styles.body}>
        <Text style={texts.message}>
          {text('detailContract.titleConfirm1')}
          <Text text={joined(code, name)} style={texts.strong} />
          {text('detailContract.titleConfirm2')}
          <Text text={METHODS[typeCertificate] && text(METHODS[typeCertificate])} style={texts.strong} />
          {text('detailContract.titleConfirm3')}
        </Text>
        {facts.map(([label, value]) => (
          <Text key={label} style={[texts.message, styles.fact]}>
            {`- ${text(label!)} `}
            <Text text={value ?? ''} style={styles.value} />
          </Text>
        ))}
      </DialogBody>
      <DialogFooter>
        <OutlinedButton label={text('shortenFunc.cancel')} onPressed={onClose} />
        <FilledButton label={text('alert.OK')} onPressed={onConfirm} testID="confirm" />
      </DialogFooter>
    </Dialog>
  )
})

const styles = StyleSheet.create({
  body: { marginTop: verticalScale(12) },
  fact: { marginTop: verticalScale(8) },
  value: { color: AppColors.textBlue },
})
