import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { Table } from '@/components/layout/Table'
import { texts } from '@/components/styles/texts'
import { translate } from '@/core/i18n'
import { screenHeight, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'

/** Tells how many got the contract, and names those who didn't. */
export const ForwardResult = observer(() => {
  const { contractActionStore: actions } = useStore()
  const { successCount, forwardError } = actions.forwardResult ?? {}
  const failed = forwardError ?? []
  const close = actions.closeForwardContractResultModal
  return (
    <Dialog isVisible testID="forward-result">
      <DialogHeader title={translate('forwardContract.result')} onClose={close} flexDirection="column-reverse" />
      <View style={styles.counts}>
        <Text
          text={`•  ${translate('forwardContract.numOfContractSuccess')}: ${successCount ?? 0}`}
          style={texts.message}
        />
        <Text
          text={`•  ${translate('forwardContract.numOfContractNotSuccess')}: ${failed.length}`}
          style={texts.message}
        />
      </View>
      {!!failed.length && (
        <Table
          columns={[
            { title: translate('forwardContract.forwarderName'), ratio: 1 },
            { title: translate('forwardContract.error'), ratio: 1 },
          ]}
          rows={failed.map(({ fullName }) => [fullName, translate('forwardContract.forwardErrorMss')])}
          maxHeight={screenHeight * 0.4}
        />
      )}
      <DialogFooter>
        <FilledButton label={translate('forwardContract.close')} onPressed={close} />
      </DialogFooter>
    </Dialog>
  )
})

const styles = StyleSheet.create({
  counts: { marginVertical: verticalScale(12), gap: verticalScale(4) },
})
