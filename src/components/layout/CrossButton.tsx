import { IconButton } from '@/components/basics/IconButton'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { perfectSize } from '@/core/scaling'

/** Closes a screen from the end of its bar, wherever the user has got to in it. */
export const CrossButton = ({ onPress }: { onPress: () => void }) => (
  <IconButton
    icon={Icons.ICON_X}
    tintColor={AppColors.color_FFFFFF}
    iconStyle={perfectSize(15, 15)}
    label={translate('common.close')}
    onPress={onPress}
    testID="close"
  />
)
