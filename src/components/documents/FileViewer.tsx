import { observer } from 'mobx-react-lite'
import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { RetryView } from '@/components/basics/componentKit'
import { CircularProgress } from '@/components/documents/CircularProgress'
import { PageCounter } from '@/components/documents/PageCounter'
import { PageField } from '@/components/documents/PageField'
import { PdfPages } from '@/components/documents/PdfPages'
import { ZoomablePicture } from '@/components/documents/ZoomablePicture'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import type { Sheet } from '@/core/pageGeometry'
import { verticalScale } from '@/core/scaling'
import { device } from '@/platform/device'

type PagesProps = {
  /** The page of a PDF file, counted from 1. */
  page: number
  onPage: (page: number, pageCount: number) => void
  maxZoom?: number
  overlay?: (sheet: Sheet) => ReactNode
  /** On a phone, the share of the height that stays free under pages turned sideways and under a single page. */
  freeBelow?: `${number}%`
  /** A page can be typed. */
  hasPageField?: boolean
}

type Props = PagesProps & {
  /** Where the phone keeps the file, once it may be shown. */
  pdfSource: string | null
  isPicture?: boolean
  /** Of the transfer, in percent. */
  downloadProgress: number
  /** The file did not come, or came and cannot be shown. */
  hasFailed: boolean
  /** A transfer that fails leaves its ring on the screen, with the retry under it. */
  keepsRing?: boolean
  onRetry: () => void
  /** The file cannot be shown: its owner marks it as failed. */
  onBroken: () => void
}

/** The phone's view now and then opens a file without finding its pages, and finds them when it opens it again. */
const MOST_LOADS = 4

type FileProps = PagesProps & { uri: string; onBroken: () => void }

const Pages = observer(({ uri, onBroken, freeBelow, hasPageField, ...pages }: FileProps) => {
  const Counter = hasPageField ? PageField : PageCounter
  const { isViewPdfVertical } = useStores().detail
  const [pageCount, setPageCount] = useState(0)
  const [loads, setLoads] = useState(1)
  const take = (count: number) => {
    if (count > 0) setPageCount(count)
    else if (loads < MOST_LOADS) setLoads(loads + 1)
    else onBroken()
  }
  const hasFreePlace = !device.isTablet && (!isViewPdfVertical || pageCount === 1)
  return (
    <View style={styles.pages}>
      <PdfPages key={loads} {...pages} uri={uri} horizontal={!isViewPdfVertical} onLoad={take} onError={onBroken} />
      <View style={[styles.foot, hasFreePlace && { height: freeBelow }]}>
        <Counter page={pages.page} pageCount={pageCount} onPage={(page) => pages.onPage(page, pageCount)} />
      </View>
    </View>
  )
})

/** A file of a contract: its way to the phone, then its pages or its picture, or what went wrong and a retry. */
export const FileViewer = ({
  pdfSource,
  isPicture,
  downloadProgress,
  hasFailed,
  keepsRing,
  onRetry,
  onBroken,
  ...pages
}: Props) => {
  const cameWhole = downloadProgress === 100
  if (hasFailed && (cameWhole || !keepsRing)) {
    return <RetryView message={translate('viewFile.errorFile').replace('.', '')} onRetry={onRetry} />
  }
  if (!pdfSource) return <CircularProgress progress={downloadProgress} onRetry={hasFailed ? onRetry : undefined} />
  if (isPicture) return <ZoomablePicture key={pdfSource} path={pdfSource} onError={onBroken} />
  return <Pages key={pdfSource} uri={pdfSource} onBroken={onBroken} {...pages} />
}

const styles = StyleSheet.create({
  pages: { flex: 1, backgroundColor: AppColors.color_F2F4F7 },
  foot: { minHeight: verticalScale(36), alignItems: 'center', justifyContent: 'flex-end' },
})
