import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { fieldBox, FieldFrame } from '@/components/forms/FieldFrame'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { verticalScale } from '@/core/scaling'

type Props = Omit<ComponentProps<typeof FieldFrame>, 'children'> & {
  value?: string
  note?: string
  /** In place of the value: a `ReadOnlyText` that changes without its frame. */
  children?: ReactNode
}

export const ReadOnlyText = ({ text = '' }: { text?: string }) => <Text text={text} style={styles.text} />

/** What nobody can change here. It is read in full, however long it is. */
export const ReadOnlyField = ({ value, note, children, ...frame }: Props) => (
  <FieldFrame {...frame}>
    <View style={[fieldBox.box, styles.box]}>{children ?? <ReadOnlyText text={value} />}</View>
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
