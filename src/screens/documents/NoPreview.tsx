/*
 * Shows a message and one download button where a file has no preview. It holds no state and
 * starts no transfer itself: the press goes straight to the caller's onDownload.
 */
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'

/** Takes the place of a file that only other apps can show. */
export const NoPreview = ({ onDownload }: { onDownload: () => void }) => (
  <View style={styles.unsupported}>
    <Text tx="viewFile.attachmentTypeNotSupport" style={styles.message} />
    <View style={styles.download}>
      <FilledButton label={translate('detailContract.download')} onPressed={onDownload} testID="download" />
    </View>
  </View>
)

/**
 * The fixed width sits on the wrapper, so it bounds the button, while flex on the outer view
 * centres both parts in the space left over.
 */
const styles = StyleSheet.create({
  unsupported: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: horizontalScale(24) },
  message: { ...texts.message, textAlign: 'center' },
  download: { flexDirection: 'row', width: horizontalScale(160), marginTop: verticalScale(16) },
})
