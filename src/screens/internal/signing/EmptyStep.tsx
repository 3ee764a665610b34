import { StyleSheet, View } from 'react-native'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { AppColors } from '@/core/constants'

/** Stands below the busy overlay until it is known which step comes first. */
export const EmptyStep = ({ title }: { title: string }) => (
  <View style={styles.screen}>
    <CommonAppbar title={title} />
  </View>
)

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.BACKGROUND } })
