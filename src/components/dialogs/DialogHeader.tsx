/*
 * Draws the top of a dialog: a title and a cross that reports its press. `CloseButton` also stands
 * alone in dialogs that lay out their own title, while `DialogHeader` combines it with one.
 * Neither hides anything itself; that is left to the `onClose` or `onPress` handed in.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize } from '@/core/scaling'

type Props = {
  title?: string
  onClose?: () => void
  flexDirection?: 'row' | 'row-reverse' | 'column' | 'column-reverse'
  containerStyle?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  isShowClose?: boolean
}

/**
 * The caller's `style` comes after the button's own, so it can override size or alignment, as the
 * column layout does with `alignSelf`.
 */
export const CloseButton = ({ onPress, style }: { onPress?: () => void; style?: StyleProp<ViewStyle> }) => (
  <IconButton
    icon={Icons.ICON_X}
    tintColor={AppColors.color_727272}
    iconStyle={styles.cross}
    label={translate('common.close')}
    style={[styles.close, style]}
    onPress={onPress}
  />
)

/** A dialog's title with its close button; in a row the title stays in the middle. */
export const DialogHeader = ({
  title,
  onClose,
  flexDirection = 'row',
  containerStyle,
  titleStyle,
  isShowClose = true,
}: Props) => {
  // True for `row` and `row-reverse`. An empty box as wide as the cross then stands on the other
  // side, so the title that fills the rest is centred in the whole header. In a column there is no
  // such box, and the cross is pushed to the end instead.
  const inRow = flexDirection.startsWith('row')
  return (
    <View style={[{ flexDirection }, styles.header, containerStyle]}>
      {inRow && isShowClose && <View style={styles.close} />}
      <Text text={title} style={[styles.title, inRow && styles.fill, titleStyle]} accessibilityRole="header" />
      {isShowClose && <CloseButton onPress={onClose} style={!inRow && styles.end} />}
    </View>
  )
}

const styles = StyleSheet.create({
  // What follows would cover the button's hit area.
  header: { zIndex: 1, alignItems: 'center' },
  fill: { flex: 1 },
  title: { ...texts.title, textAlign: 'center', paddingHorizontal: horizontalScale(4) },
  close: { ...perfectSize(24, 24), zIndex: 1, alignItems: 'center', justifyContent: 'center' },
  end: { alignSelf: 'flex-end' },
  cross: perfectSize(12, 12),
})
