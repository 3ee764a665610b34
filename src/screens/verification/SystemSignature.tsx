import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { useEdition, useStores } from '@/core/edition'
import { DRAWN_BOX } from '@/core/pageGeometry'

/** The signature that the service makes of the certificate, as wide as told: its box on the page has a small copy. */
export const SystemSignature = observer(({ width }: { width: number }) => {
  const { text } = useEdition()
  const { chooseMethod } = useStores()
  const letters = { fontSize: (width * 14) / DRAWN_BOX.width, lineHeight: (width * 20) / DRAWN_BOX.width }
  return (
    <View style={[styles.box, { padding: (width * 12) / DRAWN_BOX.width }]}>
      <Text text={text('stepTwo.signedBy') + chooseMethod.certificateName} style={[styles.line, letters]} />
      <Text text={text('stepTwo.signedDate') + formatDate(new Date())} style={[styles.line, letters]} />
    </View>
  )
})

const styles = StyleSheet.create({
  box: { flex: 1, justifyContent: 'center' },
  line: { fontFamily: FontText.ROBOTO_REGULAR, color: AppColors.text },
})
