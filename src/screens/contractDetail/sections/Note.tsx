/*
 * Shows one translated line in small, quiet italics; callers pass the key of the text, not the
 * text itself, and decide themselves whether the note applies.
 */
import { StyleSheet } from 'react-native'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { responsiveFontSize, verticalScale } from '@/core/scaling'

/** Something to know about a person's part in the flow. */
export const Note = ({ tx }: { tx: string }) => <Text tx={tx} style={styles.note} />

const styles = StyleSheet.create({
  note: {
    paddingVertical: verticalScale(4),
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_REGULAR_ITALIC,
    color: AppColors.textQuiet,
  },
})
