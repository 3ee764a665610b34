/*
 * Shows a checkbox with the sentence that accepts the terms, ending in a link that opens them on
 * the first portal. It keeps no state: the tick follows isAccepted and changes when the owner
 * passes a new value. The row isn't one accessible element, so a screen reader reaches the
 * checkbox and the link separately.
 */
import { StyleSheet, TouchableOpacity } from 'react-native'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { PORTALS } from '@/core/config'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale } from '@/core/scaling'
import { openUrl } from '@/platform/links'

type Props = { isAccepted: boolean; onChange: (isAccepted: boolean) => void }

/** The terms of signing, to be read and accepted. */
export const Terms = ({ isAccepted, onChange }: Props) => {
  // Shared by the row and the checkbox, so a tap on the sentence counts too. The link has its own
  // press handler, so reading the terms doesn't tick the box.
  const toggle = () => onChange(!isAccepted)
  // The space at the end parts the sentence from the link, and also from the rules in the name
  // given to the checkbox.
  const agreement = `${translate('addSignature.confirmMess')} `
  return (
    <TouchableOpacity style={styles.row} activeOpacity={1} onPress={toggle} accessible={false}>
      <CommonCheckBox name={agreement + translate('addSignature.rules')} isChecked={isAccepted} onPress={toggle} />
      <Text style={styles.text}>
        {agreement}
        <Text
          tx="addSignature.rules"
          style={styles.link}
          onPress={() => void openUrl(`${PORTALS[0]}/registration-terms-information-sign`)}
          accessibilityRole="link"
        />
      </Text>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  text: { ...texts.body, flex: 1 },
  link: { color: AppColors.textBlue, textDecorationLine: 'underline' },
})
