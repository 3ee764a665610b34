/*
 * Shows one picture or PDF from the route, with a close button, a page counter and, if the caller
 * passed a function for it, a download bar. The viewer reports pages and failures into local
 * state. A failure replaces the viewer with a retry notice, and retrying mounts the viewer afresh,
 * which loads the file again.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { useState } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { RetryView, Text } from '@/components/basics/componentKit'
import { IconButton } from '@/components/basics/IconButton'
import { PageCounter } from '@/components/documents/PageCounter'
import { PdfPages } from '@/components/documents/PdfPages'
import { ZoomablePicture } from '@/components/documents/ZoomablePicture'
import { AppColors, FontText, type RouteOf } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { responsiveFontSize } from '@/core/scaling'

/** One file over the whole screen. */
export const ViewFullDocumentScreen = () => {
  const navigation = useNavigation()
  // Despite its name, base64Data is handed on as the picture's path or the PDF's uri. The download
  // function is the caller's own and runs as it is.
  const { base64Data, isImage, downloadFunction } = useRoute<RouteOf<'/view-full-document'>>().params
  const [page, setPage] = useState(0)
  // A picture has no pages to count and stays at 0. A PDF starts at 1 until onLoad brings the real
  // number.
  const [pageCount, setPageCount] = useState(isImage ? 0 : 1)
  const [isBroken, setBroken] = useState(false)
  // The count goes to 0 with the failure, so the counter does not keep the pages of a file no
  // longer on screen; a PDF that loads after a retry sets it again.
  const fail = () => {
    setBroken(true)
    setPageCount(0)
  }
  // The counter sits 90 from the bottom when the download bar is there, which clears its height of
  // 80 by 10, and 20 otherwise. The buttons come after the viewer so that they are drawn over it.
  return (
    <View style={styles.screen}>
      {isBroken ? (
        <RetryView messageTx="viewFile.errorFile" onRetry={() => setBroken(false)} />
      ) : isImage ? (
        <ZoomablePicture path={base64Data} onError={fail} />
      ) : (
        <PdfPages uri={base64Data} horizontal maxZoom={6} onLoad={setPageCount} onPage={setPage} onError={fail} />
      )}
      <PageCounter page={page} pageCount={pageCount} style={[styles.counter, { bottom: downloadFunction ? 90 : 20 }]} />
      <IconButton
        icon={Icons.ICON_X}
        tintColor={AppColors.color_FFFFFF}
        iconStyle={styles.cross}
        label={translate('common.close')}
        style={styles.close}
        onPress={navigation.goBack}
        testID="close"
      />
      {downloadFunction && (
        <TouchableOpacity style={styles.download} onPress={downloadFunction} accessibilityRole="button">
          <Image source={Icons.DOWNLOAD} style={styles.icon} />
          <Text tx="shortenFunc.download" style={styles.text} />
        </TouchableOpacity>
      )}
    </View>
  )
}

/**
 * The height of the download bar and the counter's offset of 90 belong together: change one and
 * the other must follow. The close button is a circle because its radius of 15 is half its side of
 * 30.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F2F4F7 },
  counter: { position: 'absolute' },
  close: {
    position: 'absolute',
    top: 50,
    right: 16,
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  cross: { width: 14, height: 14 },
  download: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 80,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: AppColors.color_FFFFFF,
    boxShadow: '0 -4px 16px rgba(16, 24, 40, 0.08)',
  },
  icon: { width: 24, height: 24 },
  text: { fontSize: responsiveFontSize(14), fontFamily: FontText.ROBOTO_MEDIUM, color: AppColors.text },
})
