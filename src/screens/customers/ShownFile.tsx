/*
 * Shows the file held by the `customerFiles` store, either within a screen or in a sheet, with a
 * button to download it. The store does the loading, and its state picks the view: failure first,
 * then the local copy, otherwise a spinner.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { RetryView } from '@/components/basics/RetryView'
import { Sheet } from '@/components/dialogs/Sheet'
import { SingleFile } from '@/components/documents/SingleFile'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { isImageFileType } from '@/core/fileTypes'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'

/** The file that the viewer of customers and profiles holds, and the way to keep it. */
export const ShownFile = observer(() => {
  const { customerFiles: viewer } = useStores()
  // `hasFailed` is looked at before `localPath`, so a file that was fetched but can't be drawn,
  // which `onBroken` reports, also ends at the retry view. The download button needs only `file`,
  // so it can stand beside the spinner or the failure.
  const { file, localPath, hasFailed } = viewer
  // Returns `close` as the cleanup without calling it: nothing happens on mounting, and the store
  // is closed on unmounting.
  useEffect(() => viewer.close, [viewer])
  return (
    <>
      <View style={styles.fill}>
        {hasFailed ? (
          <RetryView messageTx="viewFile.errorFile" onRetry={viewer.load} />
        ) : localPath ? (
          <SingleFile uri={localPath} isPicture={isImageFileType(file?.fileName)} onBroken={viewer.fail} />
        ) : (
          <ActivityIndicator size="large" color={AppColors.primaryColor} style={styles.fill} />
        )}
      </View>
      {file && (
        <ButtonBar>
          <FilledButton
            label={translate('listCustomerMenu.download')}
            icon={Icons.DOWNLOAD}
            onPressed={() => void viewer.downloadFileCustomer(file)}
            testID="download"
          />
        </ButtonBar>
      )}
    </>
  )
})

/** The same over what lists the file: open it in the viewer first. */
export const FileSheet = observer(({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) => {
  // `||` rather than `??`, so that an empty file name also gives way to the owner's name.
  const { viewing, file } = useStores().customerFiles
  return (
    <Sheet isVisible={isVisible} title={file?.fileName || viewing.ownerName} onClose={onClose} testID="file-sheet">
      <ShownFile />
    </Sheet>
  )
})

const styles = StyleSheet.create({ fill: { flex: 1 } })
