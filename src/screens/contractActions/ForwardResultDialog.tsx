/*
 * Lays out a forwarding result: a header, two lines with counts, whatever the caller passes as
 * children, and a close button. It computes nothing and keeps no state, so the caller must see to
 * it that the counts agree with the names.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { texts } from '@/components/styles/texts'
import { useEdition } from '@/core/edition'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'

/**
 * The children may be false, as ForwardResult passes when nobody was missed; React draws nothing
 * for it.
 */
type Props = { reached: number; missed: number; onClose: () => void; /** Names them. */ children: ReactNode }

/** Tells how many got what was forwarded. */
export const ForwardResultDialog = ({ reached, missed, onClose, children }: Props) => {
  // The title and the counts take their words from the edition, while the close button uses
  // translate directly.
  const { text } = useEdition()
  return (
    <Dialog isVisible testID="forward-result">
      <DialogHeader title={text('forwardContract.result')} onClose={onClose} flexDirection="column-reverse" />
      <View style={styles.counts}>
        <Text text={`•  ${text('forwardContract.numOfContractSuccess')}: ${reached}`} style={texts.message} />
        <Text text={`•  ${text('forwardContract.numOfContractNotSuccess')}: ${missed}`} style={texts.message} />
      </View>
      {children}
      <DialogFooter>
        <FilledButton label={translate('forwardContract.close')} onPressed={onClose} />
      </DialogFooter>
    </Dialog>
  )
}

/**
 * The margin parts the counts from the header above and from the table or button below.
 */
const styles = StyleSheet.create({
  counts: { marginVertical: verticalScale(12), gap: verticalScale(4) },
})
