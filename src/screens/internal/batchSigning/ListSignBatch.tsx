/*
 * Shows a batch of documents in two phases on one screen: first the chosen documents with their
 * file count, then, once the store reports isWatching, the percentage and the state of each. The
 * route brings the documents, the batch store keeps them and everything about their progress, and
 * the screen clears that store when it goes. Signing itself happens on another screen, to which
 * goOn leads. The texts, the list and the buttons all switch on the same isWatching flag, so they
 * can't disagree.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { StatusBadge } from '@/components/basics/StatusBadge'
import { Text } from '@/components/basics/Text'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { useQuestion } from '@/components/dialogs/useQuestion'
import { ActionBar, type BarButton } from '@/components/layout/ActionBar'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { LongList } from '@/components/layout/LongList'
import { texts } from '@/components/styles/texts'
import { AppColors, RouterName, type RouteOf } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { showToastError } from '@/core/toasts'

/** The documents that the user signs together, and then what becomes of each. */
export const ListSignBatch = observer(() => {
  const { listContract } = useRoute<RouteOf<typeof RouterName.LIST_SIGN_BATCH>>().params
  const { listSignBatchStoreInternal: batch, listContractStoreInternal: list, loginStore } = useStore()
  const navigation = useNavigation()
  const { ask, question } = useQuestion()
  // Height that ActionBar reports about itself. It becomes the bottom margin of the content, so
  // that the end of the list isn't hidden behind the bar; it is 0 until the first report.
  const [barHeight, setBarHeight] = useState(0)
  const { isWatching, listContractSign, fileCount } = batch

  // The documents are put in the store before the progress is asked for. The cleanup runs when the
  // screen unmounts, and also before the effect starts over with another listContract, so one
  // batch leaves nothing behind for the next.
  useEffect(() => {
    batch.setListContractSign(listContract)
    void batch.getListSignProcessing()
    return () => batch.resetInfoSigning()
  }, [batch, listContract])

  // With too many files the user gets a message that names the threshold and stays here, with
  // nothing changed. Otherwise the first document is made the selected one before the navigation,
  // and signBatch tells the signing screen that it stands for the whole batch. Index 0 exists
  // because the button is enabled only when the list isn't empty.
  const goOn = () => {
    const { cloudCaMultiSignThreshold } = loginStore
    if (batch.hasTooManyFiles) {
      return showToastError(translate('signBatch.cloudCaMultiSignThreshold', { cloudCaMultiSignThreshold }))
    }
    list.setSelectedContract(listContractSign[0])
    navigation.navigate(RouterName.SIGN_DOCUMENT, {
      isApproveDocument: false,
      hasCheckDefaultCertificate: false,
      signBatch: true,
    })
  }
  // Only opens the question. The batch is stopped from onConfirm, so skipping it leaves the
  // signing as it was.
  const stop = () =>
    ask({
      title: translate('alert.alert'),
      message: translate('signBatch.messageCfStop'),
      cancelText: translate('common.skip'),
      confirmText: translate('common.confirm'),
      onConfirm: () => void batch.stopSignBatch(),
    })

  // In both phases the first button merely goes back and the main one acts on the batch. While
  // watching, the main button is disabled as soon as isStopSigning is set, which keeps a second
  // stop from being asked for.
  const buttons: BarButton[] = isWatching
    ? [
        { tx: 'common.close', icon: Icons.ICON_X, onPress: navigation.goBack },
        {
          tx: 'signBatch.stopSigning',
          icon: Icons.CLOSE_X_CIRCLE,
          onPress: stop,
          isMain: true,
          isEnabled: !batch.isStopSigning,
        },
      ]
    : [
        { tx: 'biometrics.cancel', icon: Icons.ICON_X, onPress: navigation.goBack },
        {
          tx: 'common.continue',
          icon: Icons.PEN_SIGN,
          onPress: goOn,
          isMain: true,
          isEnabled: listContractSign.length > 0,
        },
      ]
  // The two lists hold different items: batch.progress has contractName and a status,
  // listContractSign has name, a date and attachments. In both the sender falls back to senderName
  // only when createdUser is null or undefined, so an empty string would be shown as it is. A
  // document without attachments counts as "0 file".
  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate(isWatching ? 'signBatch.titleSigning' : 'signBatch.title')} />
      <View style={[styles.content, { marginBottom: barHeight }]}>
        {isWatching ? (
          <Text style={styles.guide}>
            {translate('signBatch.batchPercent')}
            <Text text={`${batch.batchPercent}%`} style={styles.number} />
          </Text>
        ) : (
          <Text style={styles.guide}>
            {`${translate('signBatch.numberSignBatch')} `}
            <Text text={String(listContractSign.length)} style={styles.number} />
            {` ${translate('signBatch.documentWith')} `}
            <Text text={String(fileCount)} style={styles.number} />
            {` ${translate('contractResult.files')}`}
          </Text>
        )}
        {isWatching ? (
          <LongList items={batch.progress} style={styles.list}>
            {({ id, contractName, createdUser, senderName, statusTx }) => (
              <Row key={id} name={contractName} sender={createdUser ?? senderName}>
                <StatusBadge statusText={statusTx} />
              </Row>
            )}
          </LongList>
        ) : (
          <LongList items={listContractSign} style={styles.list}>
            {({ id, name, createdUser, senderName, receivedTime, contractAttachments }) => (
              <Row key={id} name={name} sender={createdUser ?? senderName}>
                <Fact tx="signBatch.receivedDate" value={formatDate(receivedTime, 'DD/MM/YYYY')} />
                <Fact tx="signBatch.numberFile" value={`${contractAttachments?.length ?? 0} file`} />
              </Row>
            )}
          </LongList>
        )}
      </View>
      <ActionBar buttons={buttons} menu={[]} onHeight={setBarHeight} testID="batch-actions" />
      {question}
      <MessageDialog
        isVisible={batch.showResultSignBatch}
        title={translate('alert.alert')}
        message={batch.description}
        buttonText={translate('contractResult.close')}
        onClose={batch.closeResult}
        testID="batch-result"
      />
    </View>
  )
})

type RowProps = { name?: string; sender?: string; children: ReactNode }

/**
 * The part that both phases share. The children make the difference: a status badge while
 * watching, the received date and the number of files before that.
 */
const Row = ({ name, sender, children }: RowProps) => (
  <View style={styles.row} testID="batch-row">
    <Text text={name} numberOfLines={3} style={texts.heading} />
    <Fact tx="listContract.forwardBy" value={sender} />
    {children}
  </View>
)

/**
 * The value is nested inside the outer Text, so label and value wrap together as one paragraph. A
 * missing value leaves the label alone.
 */
const Fact = ({ tx, value }: { tx: string; value?: string }) => (
  <Text style={texts.detail}>
    {translate(tx)}
    <Text text={value} style={styles.value} />
  </Text>
)

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  content: { flex: 1 },
  guide: { ...texts.message, padding: horizontalScale(16) },
  number: { ...texts.strong, color: AppColors.textRed },
  list: { flex: 1, paddingHorizontal: horizontalScale(16) },
  row: {
    gap: verticalScale(8),
    marginBottom: verticalScale(16),
    padding: horizontalScale(12),
    borderRadius: horizontalScale(12),
    backgroundColor: AppColors.color_FFFFFF,
  },
  value: { ...texts.detail, ...texts.strong },
})
