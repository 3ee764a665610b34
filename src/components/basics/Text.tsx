import { observer } from 'mobx-react-lite'
import { Text as NativeText, type TextProps as NativeTextProps } from 'react-native'
import { useEdition } from '@/core/edition'

export type TextProps = NativeTextProps & {
  /** Key of the text, in the wording of the edition; wins over `text` and `children`. */
  tx?: string
  txOptions?: object
  text?: string
}

/** Puts the key on the page as `data-tx`, so that a text can be found in any language. */
const marked = (tx?: string) => (tx ? { dataSet: { tx } } : undefined)

export const Text = observer(({ tx, txOptions, text, children, ...rest }: TextProps) => {
  const edition = useEdition()
  return (
    <NativeText allowFontScaling={false} maxFontSizeMultiplier={1} {...marked(tx)} {...rest}>
      {(tx && edition.text(tx, txOptions)) || text || children}
    </NativeText>
  )
})
