/*
 * Draws one of a fixed set of glyph pictures as a square in a chosen colour, styled much as a font
 * icon would be.
 */
import { Image, StyleSheet, type ColorValue, type ImageStyle, type StyleProp } from 'react-native'

/**
 * The bundler needs literal paths in `require`, so a new glyph needs its own line here.
 */
const glyphs = {
  check: require('../../asset/glyphs/check.png'),
  close: require('../../asset/glyphs/close.png'),
  search: require('../../asset/glyphs/search.png'),
  visibility: require('../../asset/glyphs/visibility.png'),
  'visibility-off': require('../../asset/glyphs/visibility-off.png'),
  'check-circle': require('../../asset/glyphs/check-circle.png'),
  'radio-button-unchecked': require('../../asset/glyphs/radio-button-unchecked.png'),
}

type MaterialIconsProps = {
  name: keyof typeof glyphs
  size?: number
  color?: ColorValue
  /** Its colour wins over `color`. */
  style?: StyleProp<ImageStyle & { color?: ColorValue }>
}

export const MaterialIcons = ({ name, size = 24, color = 'black', style }: MaterialIconsProps) => {
  // An image is coloured by its tint, so the colour is taken out of the style. The rest comes
  // after `size`, and a width given there wins.
  const { color: tintColor = color, ...rest } = StyleSheet.flatten(style) ?? {}
  return <Image source={glyphs[name]} tintColor={tintColor} style={[{ width: size, height: size }, rest]} />
}
