/*
 * Draws one row with an avatar, a name, an optional detail and whatever the caller adds below. It
 * keeps no state: removal is only reported through `onRemove`.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { RemoveButton } from '@/components/basics/RemoveButton'
import { Text } from '@/components/basics/Text'
import { Avatar } from '@/components/identity/Avatar'
import { texts } from '@/components/styles/texts'
import { horizontalScale, verticalScale } from '@/core/scaling'

/**
 * Without `onRemove` the row has no button, and an empty `detail` leaves no gap.
 */
type Props = { name?: string; detail?: string; onRemove?: () => void; children?: ReactNode }

/** Somebody in a list that the user puts together. */
export const ChosenPerson = ({ name, detail, onRemove, children }: Props) => (
  <View style={styles.row} testID="chosen-person">
    <Avatar />
    <View style={styles.texts}>
      <Text text={name?.trim()} numberOfLines={2} style={texts.heading} />
      {!!detail && <Text text={detail} numberOfLines={2} style={texts.detail} />}
      {children}
    </View>
    {onRemove && <RemoveButton onPress={onRemove} />}
  </View>
)

/**
 * The texts take all the width left over, which keeps the remove button at the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10) },
  texts: { flex: 1, gap: verticalScale(4) },
})
