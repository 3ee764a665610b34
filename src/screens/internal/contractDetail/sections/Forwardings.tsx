/*
 * Lists the receivers to whom a document was forwarded, each with its result, and offers another
 * try for failed ones. The shares come from the contract in the detail store. A press on the
 * button runs retry, which asks through useQuestion, and only the confirmation calls forwardAgain
 * with that store and the share. The question is rendered once, below the rows, and serves them
 * all.
 */
import { observer } from 'mobx-react-lite'
import { Image, StyleSheet, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { ItemToolTip } from '@/components/basics/ItemToolTip'
import { Text } from '@/components/basics/Text'
import { useQuestion } from '@/components/dialogs/useQuestion'
import { Avatar } from '@/components/identity/Avatar'
import { texts } from '@/components/styles/texts'
import { AppColors, ContractStatus } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { Rows } from '@/screens/contractDetail/sections/Rows'
import type { ContractShare } from '@/stores/contractList/types'
import { forwardAgain } from '@/stores/internal/contractDetail/forwardAgain'

/**
 * The undefined in the type makes a reader of the map handle a status that isn't listed.
 */
const RESULTS: Record<string, { tx: string; color: string } | undefined> = {
  SUCCESS: { tx: 'detailContract.forwardSuccess', color: AppColors.color_027A48 },
  FAILED: { tx: 'detailContract.forwardFailed', color: AppColors.textRed },
}

/** To whom the service has forwarded the document by itself. Its author tries again where that failed. */
export const Forwardings = observer(() => {
  const { detailContractStoreInternal: detail } = useStore()
  const { contract } = detail
  const { ask, question } = useQuestion()
  const retry = (share: ContractShare) => {
    // An empty name counts as missing, so the email takes its place. The same string goes into the
    // message and into highlightedText, which have to match for the highlight to be found.
    const receiver = share.receiveName || share.receiveEmail || ''
    ask({
      title: translate('common.confirm'),
      message: `${translate('detailContract.forwardMessage')} ${receiver}`,
      highlightedText: receiver,
      cancelText: translate('common.skip'),
      confirmText: translate('alert.OK'),
      // The promise isn't awaited, so the dialog doesn't wait for the forwarding.
      onConfirm: () => void forwardAgain(detail, share),
    })
  }
  // The key falls back on the receiver when a share has no id. A new try needs two things: the
  // share has FAILED and the document is FINISHED. While the document is in any other status, a
  // failed row shows its result without the button and the hint.
  return (
    <>
      <Rows items={contract.contractShares ?? []} keyOf={({ id, receiveId }) => id ?? receiveId}>
        {(share) => (
          <View style={styles.row} testID="forwarding">
            <Avatar />
            <View style={styles.texts}>
              <Text text={share.receiveName} style={texts.heading} />
              {!!share.receiveEmail && <Text text={share.receiveEmail} style={texts.detail} />}
              <Result status={share.status} />
            </View>
            {share.status === 'FAILED' && contract.status === ContractStatus.FINISHED && (
              <>
                <IconButton
                  icon={Icons.FORWARD_SHARED}
                  iconStyle={perfectSize(20, 20)}
                  label={translate('detailContract.forwardAgain')}
                  onPress={() => retry(share)}
                  testID="forward-again"
                />
                <ItemToolTip title={translate('detailContract.forwardFailedPleaseRetry')}>
                  <Image source={Icons.ALERT} style={perfectSize(20, 20)} />
                </ItemToolTip>
              </>
            )}
          </View>
        )}
      </Rows>
      {question}
    </>
  )
})

const Result = ({ status }: Pick<ContractShare, 'status'>) => {
  // A missing or unlisted status yields no entry and the line is left out, so a share still under
  // way isn't called a success or a failure.
  const result = RESULTS[status ?? '']
  if (!result) return null
  return (
    <Text style={texts.detail}>
      {`${translate('common.result')}: `}
      <Text tx={result.tx} style={{ color: result.color }} />
    </Text>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12), paddingVertical: verticalScale(10) },
  texts: { flex: 1 },
})
