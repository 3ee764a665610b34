/*
 * Draws a checklist of password rules, each with a mark and a text. A rule goes through stateOf,
 * which turns its isMet and the list's isRefused into one of three states, and that state picks
 * the picture and colour from MARKS. Nothing is kept between renders, so the marks follow the
 * rules that are passed in.
 */
import { Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { Pictures } from '@/core/pictures'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'
import type { PasswordRule } from '@/stores/signIn/passwordRules'

const MARKS = {
  open: { picture: Pictures.unchange, colour: AppColors.color_000000A6 },
  met: { picture: Pictures.success, colour: '#008000' },
  failed: { picture: Pictures.fail, colour: AppColors.textRed },
}

/**
 * isRefused matters only while isMet is undefined: such a rule is open at first and failed after a
 * refusal. A rule with isMet true stays met even then.
 */
const stateOf = ({ isMet }: PasswordRule, isRefused: boolean) => {
  if (isMet === undefined) return isRefused ? 'failed' : 'open'
  return isMet ? 'met' : 'failed'
}

type Props = {
  rules: PasswordRule[]
  /** A rule that could not be told yet counts as failed. */
  isRefused?: boolean
  /**
   * Lays the rules out two to a row and keeps their texts in the open colour, so that only the
   * mark shows the state. With an odd number the last rule grows over the whole row.
   */
  inPairs?: boolean
}

/** What a new password has to meet, marked while it is typed. */
export const PasswordRules = ({ rules, isRefused = false, inPairs = false }: Props) => (
  <View style={[styles.list, inPairs && styles.pairs]} testID="password-rules">
    {rules.map((rule) => {
      const state = stateOf(rule, isRefused)
      const { picture, colour } = MARKS[state]
      return (
        <View key={rule.tx} style={[styles.rule, inPairs && styles.half]} testID={`rule-${state}`}>
          <Image
            source={picture}
            resizeMode="contain"
            tintColor={inPairs && state === 'met' ? '#58B84F' : colour}
            style={styles.mark}
          />
          <Text tx={rule.tx} style={[styles.text, { color: inPairs ? MARKS.open.colour : colour }]} />
        </View>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  list: { width: '100%', rowGap: verticalScale(6) },
  pairs: { flexDirection: 'row', flexWrap: 'wrap' },
  rule: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(6) },
  half: { flexBasis: '50%', flexGrow: 1, paddingRight: horizontalScale(6) },
  mark: { width: 16, height: 16 },
  text: {
    flex: 1,
    fontSize: responsiveFontSize(12),
    lineHeight: verticalScale(17),
    fontFamily: FontText.ROBOTO_REGULAR,
  },
})
