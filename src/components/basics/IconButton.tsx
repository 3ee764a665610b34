import {
  Image,
  TouchableOpacity,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TouchableOpacityProps,
} from 'react-native'
import { HitArea } from '@/components/basics/HitArea'

type Props = Omit<TouchableOpacityProps, 'children'> & {
  icon: ImageSourcePropType
  tintColor?: string
  iconStyle?: StyleProp<ImageStyle>
  /** What the picture means, for those who cannot see it. */
  label: string
}

/** A button that is a picture alone. However small, it is hit with ease. */
export const IconButton = ({ icon, tintColor, iconStyle, label, ...button }: Props) => (
  <TouchableOpacity accessibilityRole="button" accessibilityLabel={label} {...button}>
    <HitArea />
    <Image source={icon} resizeMode="contain" tintColor={tintColor} style={iconStyle} />
  </TouchableOpacity>
)
