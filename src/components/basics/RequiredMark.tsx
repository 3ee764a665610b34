import { Text } from '@/components/basics/Text'
import { AppColors } from '@/core/constants'

/** Ends the label of what has to be filled in. */
export const RequiredMark = () => <Text text=" *" style={{ color: AppColors.textRed }} />
