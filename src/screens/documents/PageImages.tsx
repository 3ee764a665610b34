/*
 * Shows a file as a row of page pictures, one screen width each, that the reader swipes or jumps
 * through. The page number belongs to the parent: swipes and the page field both report through
 * onPage, and the number that comes back decides which pictures are mounted. A mounted picture
 * downloads to a cache file of its own, and unmounting deletes it. Failures are marked in the
 * detail store, which swaps the page for a retry view.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { RetryView } from '@/components/basics/RetryView'
import { CircularProgress } from '@/components/documents/CircularProgress'
import { PageField } from '@/components/documents/PageField'
import { ZoomablePicture } from '@/components/documents/ZoomablePicture'
import { downloadFile } from '@/core/api/download'
import type { Id } from '@/core/api/endpoints'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'
import { files } from '@/platform/files'
import type { Size } from '@/platform/pdfGeometry'
import { newUuid } from '@/platform/uuid'

/** The picture on the phone, for as long as its page is near. */
const usePicture = (url: string, onError: () => void) => {
  const [path, setPath] = useState<string>()
  // The ref keeps the callback out of the effect's dependencies; the parent passes a new arrow on
  // each render, which would otherwise restart the download.
  const fail = useRef(onError)
  useEffect(() => {
    // A fresh name for each run means that the cleanup of one run cannot delete the file of the
    // next.
    const target = `${files.cacheDirectory}/${newUuid()}`
    const transfer = new AbortController()
    // Both outcomes check the signal, because a transfer that was aborted on purpose must neither
    // set a path nor mark its page as failed.
    downloadFile({ url }, { path: target, signal: transfer.signal }).then(
      () => !transfer.signal.aborted && setPath(target),
      () => !transfer.signal.aborted && fail.current(),
    )
    return () => {
      transfer.abort()
      void files.remove(target)
    }
  }, [url])
  return path
}

const Picture = ({ url, onError }: { url: string; onError: () => void }) => {
  const path = usePicture(url, onError)
  return path ? <ZoomablePicture path={path} onError={onError} /> : <CircularProgress />
}

type Props = { fileId: Id; page: number; onPage: (page: number) => void }

/** A scanned file, which the service sends as a picture of each page. */
export const PageImages = observer(({ fileId, page, onPage }: Props) => {
  const { listImage, handleImageError, handleLoadImage } = useStores().detail
  const pager = useRef<ScrollView>(null)
  const [{ width, height }, setView] = useState<Size>({ width: 0, height: 0 })

  // Pages count from 1 and offsets from 0: with a width of 400, page 3 lies at x = 800. The jump
  // is not animated, so the pages between are not scrolled through.
  const goTo = (wanted: number) => {
    onPage(wanted)
    pager.current?.scrollTo({ x: (wanted - 1) * width, animated: false })
  }
  // Rounding picks the page that fills more than half the view: with a width of 400, x = 790 gives
  // round(1.975) + 1 = 3. Scroll events that stay on the same page report nothing.
  const follow = (x: number) => {
    const shown = Math.round(x / width) + 1
    if (shown !== page) onPage(shown)
  }
  // Every page keeps its full-width slot so that the offsets hold, but only the current page and
  // its direct neighbours mount a picture: at page 5, those are 4, 5 and 6.
  return (
    <View style={styles.pages}>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
        onLayout={({ nativeEvent }) => setView(nativeEvent.layout)}
      >
        {listImage.map(({ link_image: url, image_error: hasFailed }, i) => (
          <View key={i} style={{ width, height }} testID={`page-image-${i + 1}`}>
            {hasFailed ? (
              <RetryView
                message={translate('viewFile.downloadAgain')}
                onRetry={() => void handleLoadImage(fileId, i)}
              />
            ) : (
              Math.abs(i + 1 - page) < 2 && <Picture url={url} onError={() => handleImageError(i)} />
            )}
          </View>
        ))}
      </ScrollView>
      <View style={styles.foot}>
        <PageField page={page} pageCount={listImage.length} onPage={goTo} />
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  pages: { flex: 1, backgroundColor: AppColors.color_F2F4F7 },
  foot: { minHeight: verticalScale(40), justifyContent: 'center' },
})
