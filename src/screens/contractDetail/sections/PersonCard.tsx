/*
 * Frames one person inside a party's card, with a PersonHeader on top and the given rows beneath.
 * Everything except children is handed on to the header, and the props type is taken from
 * PersonHeader, so the two stay in step.
 */
import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { PersonHeader } from '@/components/layout/PersonHeader'
import { AppColors } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'

/** A person within a party's card. */
export const PersonCard = ({ children, ...header }: ComponentProps<typeof PersonHeader> & { children: ReactNode }) => (
  <View style={styles.card} testID="person">
    <PersonHeader {...header} />
    <View style={styles.rows}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  card: {
    marginVertical: verticalScale(4),
    padding: horizontalScale(12),
    borderRadius: 10,
    borderWidth: 1,
    borderColor: AppColors.color_F0F1F2,
  },
  rows: { marginTop: verticalScale(8) },
})
