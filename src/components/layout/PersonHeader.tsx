/*
 * Draws one line with an optional avatar, a column of name and email, and a status badge at the
 * end. It keeps no state: what is shown follows from the props alone.
 */
import { StyleSheet, View } from 'react-native'
import { StatusBadge } from '@/components/basics/StatusBadge'
import { Text } from '@/components/basics/Text'
import { Avatar } from '@/components/identity/Avatar'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'
import type { StatusColors } from '@/core/statusWordsInternal'

type Props = {
  /**
   * Null, empty or all blanks leaves the line out, and the same goes for `email`. The trimming
   * only decides this: a name that is shown keeps its own blanks.
   */
  name?: string | null
  email?: string | null
  /** A key, or a text that is shown as it is. */
  statusText?: string
  statusColors?: StatusColors
  showAvatar?: boolean
}

/** Who it is about, and how far they have come. */
export const PersonHeader = ({ name, email, statusText, statusColors, showAvatar = true }: Props) => (
  <View style={styles.row}>
    {showAvatar && <Avatar />}
    <View style={styles.texts}>
      {!!name?.trim() && <Text text={name} style={styles.name} />}
      {!!email?.trim() && <Text text={email} style={styles.email} />}
    </View>
    <StatusBadge statusText={statusText} colors={statusColors} showDot={false} style={styles.badge} />
  </View>
)

/**
 * The texts take what the avatar and the badge leave. The badge stops at 45% of the row, so a long
 * status can't push the name out.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10) },
  texts: { flex: 1 },
  name: texts.heading,
  email: {
    fontSize: responsiveFontSize(12),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
  badge: { alignSelf: 'center', maxWidth: '45%' },
})
