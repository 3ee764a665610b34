import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { ProgressBar } from '@/components/basics/ProgressBar'
import { StatusBadge } from '@/components/basics/StatusBadge'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { useQuestion } from '@/components/dialogs/useQuestion'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { horizontalScale, screenHeight, verticalScale } from '@/core/scaling'
import { permissions } from '@/platform/permissions'
import { resultLines } from '@/screens/signing/resultLines'
import type { ResultRow } from '@/stores/signing/types'

type Props = {
  isVisible: boolean
  /** The signing has failed, and the user has read why. */
  onClose: () => void
}

/** Accompanies a signing, file by file. Success closes it; a failure stays until it has been read. */
export const ModalContractResult = observer(({ isVisible, onClose }: Props) => {
  const { viewFile } = useStores()
  const hasEnded = viewFile.isCancel
  const lines = resultLines(viewFile.mainContractAttachmentsStamp)
  const failed = viewFile.isResultUnknown ? 'contractResult.unknown' : 'contractResult.signFail'
  const unsigned = hasEnded ? failed : 'contractResult.signing'
  const close = () => {
    if (viewFile.isOpenAppSetting) void permissions.openSettings()
    onClose()
  }
  return (
    <Dialog isVisible={isVisible} testID="signing-result">
      <DialogHeader title={translate('contractResult.contractResult')} onClose={close} isShowClose={hasEnded} />
      <View style={styles.state}>
        {hasEnded ? (
          <Text text={viewFile.messageSign || translate('common.noInternetConnection')} style={styles.message} />
        ) : (
          <ProgressBar />
        )}
      </View>
      <Text style={styles.count}>
        {`${translate('contractResult.sign')} `}
        <Text text={`${lines.filter(({ isDone }) => isDone).length}/${lines.length}`} style={texts.strong} />
        {` ${translate('contractResult.files')}`}
      </Text>
      <ScrollView style={styles.list}>
        {lines.map((line, i) => (
          <Line key={i} line={line} unsigned={unsigned} />
        ))}
      </ScrollView>
      <DialogFooter>
        {hasEnded ? (
          <FilledButton label={translate('contractResult.close')} onPressed={close} testID="close-result" />
        ) : (
          <StopButton />
        )}
      </DialogFooter>
    </Dialog>
  )
})

/** Asks before it stops the signing. It is there while that goes on, so no question outlives it. */
const StopButton = () => {
  const { viewFile } = useStores()
  const { ask, question } = useQuestion()
  const askFirst = () =>
    ask({
      title: translate('certificate_default.confirm'),
      message: translate('contractResult.mesageConfirmCancel'),
      cancelText: translate('contractResult.goOn'),
      confirmText: translate('contractResult.stop'),
      onConfirm: () => void viewFile.setIsCancel(true),
    })
  return (
    <>
      <OutlinedButton label={translate('contractResult.stop')} onPressed={askFirst} testID="stop-signing" />
      {question}
    </>
  )
}

const Line = ({ line, unsigned }: { line: ResultRow; unsigned: string }) => (
  <View style={styles.line} testID="signing-result-row">
    <Fact labelTx="contractResult.fileNameLabel" value={line.originName} />
    {line.objectSign && <Fact labelTx="contractResult.objectSign" value={line.objectSign} />}
    <View style={styles.fact}>
      <Text tx="contractResult.status" style={styles.label} />
      <StatusBadge statusText={line.isDone ? 'contractResult.signSuccess' : unsigned} />
    </View>
  </View>
)

const Fact = ({ labelTx, value }: { labelTx: string; value?: string }) => (
  <View style={styles.fact}>
    <Text tx={labelTx} style={styles.label} />
    <Text text={value} numberOfLines={2} style={styles.value} />
  </View>
)

const styles = StyleSheet.create({
  state: { marginVertical: verticalScale(16) },
  message: { ...texts.message, textAlign: 'center' },
  count: { ...texts.body, textAlign: 'right' },
  list: { flexGrow: 0, maxHeight: screenHeight / 2 },
  line: {
    gap: verticalScale(8),
    marginTop: verticalScale(8),
    padding: horizontalScale(12),
    borderRadius: horizontalScale(12),
    backgroundColor: AppColors.color_F7F8FA,
  },
  fact: { flexDirection: 'row', gap: horizontalScale(8), minHeight: verticalScale(22) },
  label: { ...texts.message, minWidth: horizontalScale(72) },
  value: { ...texts.heading, flex: 1 },
})
