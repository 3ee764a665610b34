import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PageField } from '@/components/documents/PageField'
import { PdfPages } from '@/components/documents/PdfPages'
import { ZoomablePicture } from '@/components/documents/ZoomablePicture'

type Props = {
  /** A path on the phone, or the file itself as a data address. */
  uri: string
  isPicture: boolean
  /** The file can't be shown. */
  onBroken: () => void
}

/** A file as a picture, or page by page with a field that leads to a page. */
export const SingleFile = (props: Props) => <File key={props.uri} {...props} />

const File = ({ uri, isPicture, onBroken }: Props) => {
  const [page, setPage] = useState(1)
  const [pageCount, setPageCount] = useState(0)
  if (isPicture) return <ZoomablePicture path={uri} onError={onBroken} />
  return (
    <View style={styles.fill}>
      <PdfPages
        uri={uri}
        horizontal
        maxZoom={6}
        page={page}
        onPage={setPage}
        onLoad={setPageCount}
        onError={onBroken}
      />
      <PageField page={page} pageCount={pageCount} onPage={setPage} />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
