import { Switch } from 'react-native'
import { AppColors } from '@/core/constants'

type Props = { isOn: boolean; onPress: () => void; label: string; testID?: string }

/** The browser colours the thumb by a property of its own. */
const whiteThumb = { thumbColor: AppColors.color_FFFFFF, activeThumbColor: AppColors.color_FFFFFF }

/** Shows what holds; a tap only asks for the change. */
export const StateSwitch = ({ isOn, onPress, label, testID }: Props) => (
  <Switch
    value={isOn}
    onValueChange={onPress}
    trackColor={{ false: AppColors.color_D1D3D8, true: AppColors.primaryColor }}
    {...whiteThumb}
    accessibilityLabel={label}
    testID={testID}
  />
)
