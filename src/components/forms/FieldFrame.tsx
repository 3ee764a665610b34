/*
 * Stacks the common parts of a form field: label row, the field itself as `children`, and the
 * error line. It keeps no state and judges nothing; the owner decides whether there is an error
 * and what it says. The label's view is shared with the tooltip through a ref, so that the tooltip
 * can be placed by it. `fieldBox` is exported apart from the frame for the inputs to style their
 * own box, as the frame doesn't draw one.
 */
import { useRef, type ReactNode } from 'react'
import { Image, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native'
import { RequiredMark } from '@/components/basics/RequiredMark'
import { Text } from '@/components/basics/Text'
import { Tooltip } from '@/components/forms/Tooltip'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { responsiveFontSize, verticalScale } from '@/core/scaling'

/**
 * All but `children` are optional; with nothing else set, the frame is just a plain view around
 * the field.
 */
export type FrameProps = {
  /** Without it there is neither a required mark nor a tooltip. */
  label?: string
  /**
   * Only draws the mark after the label; it doesn't check that the field is filled.
   */
  asterisk?: boolean
  /**
   * `showTooltip` and `tooltipContent` aren't named in the component's parameters: they arrive
   * together in its rest object `tooltip`.
   */
  showTooltip?: boolean
  tooltipContent?: ReactNode
  /**
   * The error line needs both this flag and a message that isn't empty. The flag alone draws
   * nothing here, and neither does a message without it.
   */
  error?: boolean
  errorMessage?: string
  /**
   * Applied after the default label style, so it wins where both set the same property.
   */
  labelStyle?: StyleProp<TextStyle>
  children: ReactNode
}

/** A field of a form between its label and what is wrong with it. */
export const FieldFrame = ({ label, asterisk, error, errorMessage, labelStyle, children, ...tooltip }: FrameProps) => {
  // Handed to `Tooltip` as its anchor. The view it points to has `collapsable={false}`, since
  // Android may otherwise leave a view that only does layout out of the native tree, with nothing
  // there to measure.
  const labelBox = useRef<View>(null)
  return (
    <View>
      {!!label && (
        <View style={styles.labelRow}>
          <View ref={labelBox} collapsable={false} style={styles.labelBox}>
            <Text style={[styles.label, labelStyle]}>
              {label}
              {asterisk && <RequiredMark />}
            </Text>
          </View>
          {tooltip.showTooltip && <Tooltip alignTo={labelBox}>{tooltip.tooltipContent}</Tooltip>}
        </View>
      )}
      {children}
      {error && !!errorMessage && (
        <View style={styles.errorRow} accessibilityRole="alert">
          <Image source={Icons.EXCLAMATION} tintColor={AppColors.color_EE0033} style={styles.errorMark} />
          <Text text={errorMessage} style={styles.errorText} />
        </View>
      )}
    </View>
  )
}

/** The box that holds what was typed or chosen. */
export const fieldBox = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: verticalScale(42),
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: AppColors.color_C2C2C2,
    backgroundColor: AppColors.color_FFFFFF,
  },
  locked: { borderColor: AppColors.color_E5E7EB, backgroundColor: AppColors.color_F2F4F7 },
  wrong: { borderColor: AppColors.color_EE0033 },
})

/**
 * `labelBox` may shrink, so a long label wraps and leaves the information button its room in the
 * row. `errorText` takes the width left beside its mark for the same reason.
 */
const styles = StyleSheet.create({
  // Above the field, on whose edge the information button can be hit too.
  labelRow: { zIndex: 1, flexDirection: 'row', alignItems: 'center', marginBottom: verticalScale(6) },
  labelBox: { flexShrink: 1 },
  label: {
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.text,
  },
  errorRow: { flexDirection: 'row', alignItems: 'center', marginTop: verticalScale(4), gap: 4 },
  errorMark: { width: 12, height: 12 },
  errorText: { ...texts.detail, flex: 1, color: AppColors.textRed },
})
