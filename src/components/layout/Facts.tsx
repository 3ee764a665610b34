import { StyleSheet, View } from 'react-native'
import { CollapsibleSection } from '@/components/layout/CollapsibleSection'
import { InfoRow } from '@/components/layout/InfoRow'
import { AppColors } from '@/core/constants'
import { useEdition } from '@/core/edition'
import { verticalScale } from '@/core/scaling'

/** Facts that belong together: the key of their title, and the keys of their labels with their values. */
export type Section = { title: string; rows: [label: string, value: string | null | undefined][] }

/** A section of facts that can be folded away. What is not known has its row too. */
export const Facts = ({ title, rows, openAtStart }: Section & { openAtStart?: boolean }) => {
  const { text } = useEdition()
  return (
    <CollapsibleSection title={text(title)} openAtStart={openAtStart} style={styles.section} testID={title}>
      <View style={styles.rows}>
        {rows.map(([label, value]) => (
          <InfoRow key={label} label={text(label)} value={value} always />
        ))}
      </View>
    </CollapsibleSection>
  )
}

const styles = StyleSheet.create({
  section: { borderRadius: 12, backgroundColor: AppColors.color_FFFFFF },
  rows: { paddingHorizontal: 12, paddingBottom: verticalScale(10) },
})
