/*
 * Presets an icon button as a back arrow. The caller's props are spread last, so they replace any
 * preset, as when a bar passes another icon.
 */
import type { ComponentProps } from 'react'
import { IconButton } from '@/components/basics/IconButton'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { perfectSize } from '@/core/scaling'

/**
 * Everything is optional except the tint, which has no preset here.
 */
type Props = Partial<ComponentProps<typeof IconButton>> & { tintColor: string; onPress?: () => void }

/** The arrow that leads to the screen or form before. */
export const BackButton = (props: Props) => (
  <IconButton
    icon={Icons.ARROW_LEFT}
    iconStyle={perfectSize(24, 24)}
    label={translate('common.back')}
    testID="back"
    {...props}
  />
)
