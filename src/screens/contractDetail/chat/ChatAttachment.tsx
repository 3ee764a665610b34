/*
 * Shows a file of a comment as a card, and decides what a press on it does. Pictures and PDF files
 * are fetched as soon as the card is mounted, and the path that comes back feeds both the small
 * preview and the full screen view. Other files show an icon and are fetched when pressed. A
 * failed preview falls back to the icon, and a press then tries again.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { ActivityIndicator, Image, Pressable, StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText, RouterName } from '@/core/constants'
import { decodeFileName } from '@/core/contractFiles'
import { getFileExtention, getFileImage, isImageFileType } from '@/core/fileTypes'
import { formatData } from '@/core/format'
import { translate } from '@/core/i18n'
import {
  horizontalScale,
  perfectSize,
  responsiveFontSize,
  screenHeight,
  screenWidth,
  verticalScale,
} from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { showToastError } from '@/core/toasts'
import { files } from '@/platform/files'
import { PdfDocument } from '@/platform/PdfDocument'
import { useEffectEvent } from '@/platform/useEffectEvent'
import type { ChatFile } from '@/stores/contractDetail/types'

type Props = { file: ChatFile; isOwn: boolean; onLongPress?: () => void }

/**
 * Size and ending of the file, with the separator just between two parts that exist: without a
 * size the ending stands alone, and a name without a dot gives the size alone.
 */
const detailOf = ({ fileName, fileSize }: ChatFile) =>
  [fileSize ? formatData(fileSize) : '', fileName.includes('.') ? getFileExtention(fileName) : '']
    .filter(Boolean)
    .join('  ·  ')

/** A file that came with a comment. PDF files and pictures show themselves and open; others are saved. */
export const ChatAttachment = ({ file, isOwn, onLongPress }: Props) => {
  const { detailContractStore: detail } = useStore()
  const navigation = useNavigation()
  const isImage = isImageFileType(file.fileName)
  // Lower case, so that a name ending in ".PDF" gets a preview too.
  const hasPreview = isImage || getFileExtention(file.fileName).toLowerCase() === 'pdf'
  // Three states come out of this: no path and no failure is loading, when the card shows a
  // spinner and can't be pressed; a path is ready; a failure shows the icon and the text to try
  // again.
  const { path, hasFailed, load } = usePreview(file, hasPreview)

  // Called without the second argument, unlike the fetch for a preview, which passes false.
  const save = () => void detail.downloadFileNegotiate(file)
  // The order of the checks matters. A file without a size is refused first, whatever its kind.
  // One without a preview is saved, and so never reaches the check of the path, which it doesn't
  // have. A previewed file without a path can be pressed just after a failure, so the press loads
  // again.
  const open = () => {
    if (!file.fileSize) return showToastError(translate('detailContract.fileEmpty'))
    if (!hasPreview) return save()
    if (!path) return void load()
    // Despite its key, base64Data carries the path of the fetched file here. The full view gets
    // the saving function along, so the file can still be saved from there.
    navigation.navigate(RouterName.VIEW_FULL_DOCUMENT, { base64Data: path, isImage, downloadFunction: save })
  }
  return (
    <Pressable
      style={[styles.card, !hasPreview && styles.row]}
      onPress={open}
      onLongPress={onLongPress}
      disabled={hasPreview && !path && !hasFailed}
      accessibilityRole="button"
      testID="chat-file"
    >
      {hasPreview && !hasFailed ? (
        <View style={styles.preview} pointerEvents="none">
          {path ? <Preview path={path} isImage={isImage} /> : <ActivityIndicator color={AppColors.color_9CA1AA} />}
        </View>
      ) : (
        <Image source={getFileImage(file.fileName)} resizeMode="contain" style={perfectSize(24, 29)} />
      )}
      <View style={styles.texts}>
        <Text text={decodeFileName(file.fileName)} numberOfLines={2} style={[styles.name, isOwn && styles.ownInk]} />
        <Text text={detailOf(file)} style={[styles.detail, isOwn && styles.ownInk]} />
        {hasFailed && <Text tx="viewFile.downloadAgain" style={[styles.name, isOwn && styles.ownInk]} />}
      </View>
    </Pressable>
  )
}

/** Fetches the file once it is shown. */
const usePreview = (file: ChatFile, isWanted: boolean) => {
  const { detailContractStore: detail } = useStore()
  const [path, setPath] = useState<string>()
  const [hasFailed, setFailed] = useState(false)
  // Clears the failure first, which brings the spinner back and disables the card during a second
  // try. A result without a path counts as a failure.
  const load = async () => {
    setFailed(false)
    const found = await detail.downloadFileNegotiate(file, false)
    setPath(found)
    setFailed(!found)
  }
  // Files without a preview skip the fetch, so opening a chat doesn't download them.
  const start = useEffectEvent(() => void (isWanted && load()))
  // Runs once for each mount. The cards are keyed by filePath, so another file gets a card and a
  // load of its own.
  useEffect(() => start(), [])
  return { path, hasFailed, load }
}

const Preview = ({ path, isImage }: { path: string; isImage: boolean }) => {
  const [uri, setUri] = useState<string>()
  // A picture needs a URI made from its path first, and nothing is drawn until that arrives. A PDF
  // takes the path as it is.
  useEffect(() => {
    if (isImage) void files.viewUri(path).then(setUri)
  }, [path, isImage])
  if (!isImage) return <PdfDocument uri={path} style={styles.fill} />
  return uri ? <Image source={{ uri }} style={styles.fill} /> : null
}

const styles = StyleSheet.create({
  card: { gap: verticalScale(6), padding: horizontalScale(6), borderRadius: 8, backgroundColor: 'rgba(0, 0, 0, 0.06)' },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  preview: {
    width: screenWidth * 0.3,
    height: screenHeight * 0.2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: AppColors.color_FFFFFF,
  },
  fill: { width: '100%', height: '100%' },
  texts: { flexShrink: 1 },
  name: {
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.text,
  },
  detail: { ...texts.detail, color: AppColors.textSoft },
  ownInk: { color: AppColors.color_FFFFFF },
})
