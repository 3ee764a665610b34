/*
 * Turns a string of HTML into native text. `readHtml` yields paragraphs of runs; a paragraph
 * becomes an outer text, and its runs become texts nested in it. A run with an `href` opens that
 * address when pressed.
 */
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { readHtml, type Run } from '@/core/html'
import { openUrl } from '@/platform/links'

/**
 * Sets a key just where the run asks for it, so a plain run yields `{}` and inherits font and
 * colour from its paragraph.
 */
const lookOf = ({ bold, italic, underline, color }: Run): TextStyle => ({
  ...(bold && { fontFamily: FontText.ROBOTO_BOLD }),
  ...(italic && { fontStyle: 'italic' }),
  ...(underline && { textDecorationLine: 'underline' }),
  ...(color && { color }),
})

/** The simple HTML that the service writes its notices in. */
export const HtmlText = ({ html, style }: { html: string; style?: StyleProp<TextStyle> }) => (
  <View style={styles.paragraphs}>
    {readHtml(html).map((runs, paragraph) => (
      <Text key={paragraph} style={[styles.text, style]}>
        {runs.map(({ href, ...run }, at) => (
          <Text key={at} text={run.text} style={lookOf(run)} onPress={href ? () => void openUrl(href) : undefined} />
        ))}
      </Text>
    ))}
  </View>
)

const styles = StyleSheet.create({
  paragraphs: { gap: 8 },
  text: { fontSize: 14, lineHeight: 20, fontFamily: FontText.ROBOTO_REGULAR, color: AppColors.text },
})
