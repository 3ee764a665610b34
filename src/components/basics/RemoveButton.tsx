import { IconButton } from '@/components/basics/IconButton'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { perfectSize } from '@/core/scaling'

/** The cross that takes something chosen away again. */
export const RemoveButton = ({ onPress }: { onPress: () => void }) => (
  <IconButton
    icon={Icons.ICON_X}
    tintColor={AppColors.color_6B7280}
    iconStyle={perfectSize(12, 12)}
    label={translate('editContract.delete')}
    onPress={onPress}
    testID="remove"
  />
)
