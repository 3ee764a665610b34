/*
 * Draws one row of a list of questions, and a grey row of the same build to stand in for it.
 * QuestionItem keeps no state: its caller says whether it is expanded, a press hands the id back
 * through onToggleExpanded, and the answer appears with the next render. Both rows share the item,
 * line and chevron styles, so a change to those moves the two together.
 */
import { Animated, Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { useShimmerAnimation } from '@/components/basics/useShimmerAnimation'
import { AppColors, FontText } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'
import type { Question } from '@/stores/signIn/QuestionStore'

type Props = {
  item: Question
  isExpanded: boolean
  onToggleExpanded: (id: Question['id']) => void
  /**
   * The last row goes without a divider, as no row follows it.
   */
  isLast: boolean
}

export const QuestionItem = ({ item, isExpanded, onToggleExpanded, isLast }: Props) => (
  <View style={[styles.item, !isLast && styles.divider]}>
    <TouchableOpacity
      style={styles.line}
      onPress={() => onToggleExpanded(item.id)}
      accessibilityRole="button"
      aria-expanded={isExpanded}
      testID="question"
    >
      <Text text={item.question} style={styles.question} />
      <Image
        source={Icons.CHEVRON_RIGHT}
        tintColor={AppColors.color_6B7280}
        style={[styles.chevron, isExpanded && styles.open]}
      />
    </TouchableOpacity>
    {isExpanded && <Text text={item.answer} style={styles.answer} />}
  </View>
)

/** Stands for a question while the list loads. */
export const SkeletonItem = () => {
  // One animation per row drives all three blocks, so they shimmer in step.
  const { shimmerStyle } = useShimmerAnimation({ duration: 1000, outputRange: [0.3, 0.7] })
  return (
    <View style={[styles.item, styles.divider]}>
      <View style={styles.line}>
        <Animated.View style={[styles.block, styles.questionBlock, shimmerStyle]} />
        <Animated.View style={[styles.block, styles.chevron, shimmerStyle]} />
      </View>
      <Animated.View style={[styles.block, styles.answerBlock, shimmerStyle]} />
    </View>
  )
}

/**
 * The line keeps a lower padding of 14 even when it is open, so the answer takes part of it back
 * with a margin of -6: before scaling, 14 - 6 leaves a gap of 8. The placeholder does the same
 * with -4 and keeps 10.
 */
const styles = StyleSheet.create({
  item: { marginHorizontal: horizontalScale(16) },
  divider: { borderBottomWidth: 1, borderBottomColor: AppColors.color_EEEEEE },
  line: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12), paddingVertical: verticalScale(14) },
  question: {
    flex: 1,
    fontSize: responsiveFontSize(15),
    lineHeight: verticalScale(22),
    fontFamily: FontText.FS_PF_BeauSans_Pro_SemiBold,
    color: AppColors.text,
  },
  chevron: { width: 20, height: 20 },
  open: { transform: [{ rotate: '90deg' }] },
  answer: {
    marginTop: verticalScale(-6),
    marginBottom: verticalScale(14),
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(20),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
  block: { borderRadius: 4, backgroundColor: AppColors.color_D1D3D8 },
  questionBlock: { flex: 1, height: 16 },
  answerBlock: { width: '70%', height: 12, marginTop: verticalScale(-4), marginBottom: verticalScale(14) },
})
