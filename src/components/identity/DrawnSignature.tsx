/*
 * Wraps the drawing pad for a signature whose picture the owner holds. Strokes reach the owner
 * straight through onChange, and the button replaces the pad with an empty one. The earlier
 * picture is offered only to the first pad.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { DrawingPad } from '@/components/identity/DrawingPad'
import { AppColors } from '@/core/constants'
import { useEdition } from '@/core/edition'
import { DRAWN_BOX } from '@/core/pageGeometry'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize } from '@/core/scaling'

type Props = {
  /** In Base64, "" for none. */
  picture: string
  onChange: (picture: string) => void
}

/** A pad in the proportions of a signature, with a button that empties it. */
export const DrawnSignature = ({ picture, onChange }: Props) => {
  const { text, ink } = useEdition()
  // Counts the pads used so far and serves as the key. At 0 the pad starts from the picture; from
  // 1 on it starts empty.
  const [sheet, setSheet] = useState(0)
  // The new key discards the old pad with its strokes and any capture still pending. The owner has
  // to be told here, since a fresh pad reports nothing before its first stroke.
  const clear = () => {
    setSheet(sheet + 1)
    onChange('')
  }
  return (
    <DrawingPad
      key={sheet}
      pen={{ color: ink, width: 3 }}
      start={sheet ? undefined : picture}
      onDraw={onChange}
      style={styles.pad}
    >
      <IconButton
        icon={Icons.TRASH}
        label={text('stepTwo.delete')}
        iconStyle={perfectSize(20, 20)}
        style={styles.clear}
        onPress={clear}
        testID="clear-drawing"
      />
    </DrawingPad>
  )
}

const styles = StyleSheet.create({
  pad: {
    aspectRatio: DRAWN_BOX.width / DRAWN_BOX.height,
    borderWidth: 1,
    borderRadius: horizontalScale(12),
    borderColor: AppColors.color_C2C2C2,
    backgroundColor: AppColors.color_FFFFFF,
  },
  clear: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
