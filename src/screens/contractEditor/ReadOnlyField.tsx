import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { fieldBox, FieldFrame } from '@/components/forms/FieldFrame'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { verticalScale } from '@/core/scaling'

type Props = Omit<ComponentProps<typeof FieldFrame>, 'children'> & { value?: string; note?: string }

/** What nobody can change here. It is read in full, however long it is. */
export const ReadOnlyField = ({ value, note, ...frame }: Props) => (
  <FieldFrame {...frame}>
    <View style={[fieldBox.box, styles.box]}>
      <Text text={value ?? ''} style={styles.text} />
    </View>
    {!!note && <Text text={note} style={styles.note} />}
  </FieldFrame>
)

const styles = StyleSheet.create({
  box: {
    height: 'auto',
    minHeight: verticalScale(42),
    paddingVertical: verticalScale(8),
    backgroundColor: AppColors.color_F0F1F2,
  },
  text: { ...texts.body, flex: 1 },
  note: { ...texts.detail, marginTop: verticalScale(4) },
})
