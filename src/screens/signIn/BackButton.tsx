import { Image, TouchableOpacity } from 'react-native'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { perfectSize } from '@/core/scaling'

/** The arrow of the screens and forms before the sign-in. */
export const BackButton = ({ onPressed }: { onPressed: () => void }) => (
  <TouchableOpacity
    onPress={onPressed}
    hitSlop={12}
    accessibilityRole="button"
    accessibilityLabel={translate('common.back')}
    testID="back"
  >
    <Image source={Icons.BACK} resizeMode="contain" tintColor={AppColors.color_2D3036} style={perfectSize(24, 24)} />
  </TouchableOpacity>
)
