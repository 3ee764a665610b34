/*
 * Renders a contract as a pressable card: an optional header line, the title row, an optional
 * subtitle and a last row with the time and the link to the details. The whole card and the title
 * inside it run the same `onPress`, and `isLocked` takes it from both. The optional parts come in
 * as ready nodes, and a falsy one leaves its place out. `rowCard` is exported so that other boxes
 * can have the same outline.
 */
import type { ReactNode } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { CardButton } from '@/components/basics/CardButton'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, verticalScale } from '@/core/scaling'

type Props = {
  title: string
  /**
   * Longer titles are cut off after this many lines, two if it is left out.
   */
  titleLines?: number
  /** Stands before the title. */
  check?: ReactNode
  /** Status and marks, in a line of their own above the title. */
  header?: ReactNode
  /**
   * Appears in one place: at the right end of the header line if there is a header, else at the
   * end of the title row. A locked card keeps it, so its menu can still be reached.
   */
  menuButton?: ReactNode
  /**
   * Is put inside a `Text` of at most two lines, so it should be text or nested text elements.
   */
  subtitle?: ReactNode
  time: string
  /** It can't be opened. */
  isLocked?: boolean
  /** It says that there is more to see. */
  hasLink?: boolean
  /**
   * The outer `Pressable` isn't accessible itself, because an accessible parent would merge its
   * children into one element for screen readers. They reach the title's `CardButton` and the menu
   * separately.
   */
  onPress: () => void
  testID: string
}

/** A contract in a list. */
export const ContractCard = ({
  title,
  titleLines = 2,
  time,
  isLocked,
  hasLink = true,
  onPress,
  testID,
  ...parts
}: Props) => (
  <Pressable
    onPress={isLocked ? undefined : onPress}
    accessible={false}
    style={({ pressed }) => [styles.card, isLocked ? styles.locked : pressed && styles.pressed]}
    testID={testID}
  >
    {parts.header && (
      <View style={styles.header}>
        {parts.header}
        <View style={styles.fill} />
        {parts.menuButton}
      </View>
    )}
    <View style={styles.row}>
      {parts.check}
      <CardButton onPress={isLocked ? undefined : onPress}>
        <Text text={title} numberOfLines={titleLines} style={texts.heading} />
      </CardButton>
      {isLocked && <Image source={Icons.IC_INTERNAL} style={styles.lock} />}
      {!parts.header && parts.menuButton}
    </View>
    {parts.subtitle && (
      <Text numberOfLines={2} style={styles.subtitle}>
        {parts.subtitle}
      </Text>
    )}
    <View style={styles.row}>
      <Text text={time} style={styles.time} />
      {hasLink && (
        <>
          <Text tx="common.detail" style={styles.detail} />
          <Image source={Icons.ARROW_RIGHT_RED} style={styles.arrow} />
        </>
      )}
    </View>
  </Pressable>
)

/** The outline that a row and its placeholder share. */
export const rowCard = {
  padding: horizontalScale(12),
  borderWidth: 1,
  borderRadius: horizontalScale(12),
  borderColor: AppColors.color_F0F1F2,
  backgroundColor: AppColors.color_FFFFFF,
} as const

/**
 * `locked` is chosen before `pressed`, so a locked card is dimmed and doesn't change colour under
 * a finger. `fill` and the `flex` of `time` take the spare width, which pushes the menu button and
 * the detail link to the right. The arrow's margin of -4 takes back half of the row's gap of 8.
 */
const styles = StyleSheet.create({
  card: { ...rowCard, gap: verticalScale(8) },
  pressed: { backgroundColor: AppColors.color_F0F1F2 },
  locked: { opacity: 0.82 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    paddingBottom: verticalScale(8),
    borderBottomWidth: 1,
    borderBottomColor: AppColors.color_F0F1F2,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  fill: { flex: 1 },
  subtitle: {
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textSoft,
  },
  time: { ...texts.detail, flex: 1 },
  detail: {
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(16),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.textRed,
  },
  lock: perfectSize(18, 18),
  arrow: { ...perfectSize(14, 14), marginLeft: horizontalScale(-4) },
})
