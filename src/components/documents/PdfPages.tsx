import { useState, type ReactNode } from 'react'
import { View } from 'react-native'
import { PasswordDialog } from '@/components/documents/PasswordDialog'
import { usePagesAtRest } from '@/components/documents/usePagesAtRest'
import { type Sheet, sheetIn } from '@/core/pageGeometry'
import { PdfDocument } from '@/platform/PdfDocument'
import type { PdfDocumentProps, PdfError } from '@/platform/PdfDocument.types'
import type { Size } from '@/platform/pdfGeometry'

type Props = Omit<PdfDocumentProps, 'password'> & {
  /** Lies over the shown page, and hides while the pages move. */
  overlay?: (sheet: Sheet) => ReactNode
}

/** The pages of a PDF file, one at a time and each fitted whole. Asks for the password of a protected file. */
export const PdfPages = (props: Props) => <Pages key={props.uri} {...props} />

const Pages = ({ overlay, style, onPage, onError, ...document }: Props) => {
  const [view, setView] = useState<Size>()
  const [pageSize, setPageSize] = useState<Size>()
  const [password, setPassword] = useState<string>()
  const [refusal, setRefusal] = useState<PdfError>()
  const { isAtRest, touches, turned } = usePagesAtRest(document.horizontal)

  const giveUp = () => {
    setRefusal(undefined)
    onError?.('passwordNeeded')
  }
  return (
    <View style={[{ flex: 1 }, style]} onLayout={({ nativeEvent: { layout } }) => setView(layout)}>
      {/* A finger on something that lies over the page doesn't move the pages. */}
      <View style={{ flex: 1 }} {...(overlay && touches)}>
        <PdfDocument
          {...document}
          password={password}
          onPage={(page, pageCount, size) => {
            turned()
            setPageSize(size)
            onPage?.(page, pageCount, size)
          }}
          onError={(error) => (error === 'broken' ? onError?.(error) : setRefusal(error))}
        />
      </View>
      {view && pageSize && isAtRest && overlay?.(sheetIn(view, pageSize))}
      {refusal && (
        <PasswordDialog
          isWarningPassword={refusal === 'passwordWrong'}
          onClose={giveUp}
          onConfirm={(typed) => {
            setRefusal(undefined)
            setPassword(typed)
          }}
        />
      )}
    </View>
  )
}
