import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { RevealingScroll } from '@/components/layout/RevealingScroll'
import { useStore } from '@/core/storeContext'
import { horizontalScale, verticalScale } from '@/core/scaling'

type Props = {
  /** The action bar covers the lower edge: keep its height free. */
  isShowBottomSpacer: boolean
}

/** What is known of the open document, its flow and its relations. */
export const InformationTab = observer(({ isShowBottomSpacer }: Props) => {
  const { detailContractStoreInternal: detail } = useStore()
  return (
    <View style={[styles.tab, isShowBottomSpacer && { marginBottom: detail.bottomBarHeight }]}>
      <RevealingScroll contentContainerStyle={styles.content} testID="contract-info">
        {null}
      </RevealingScroll>
    </View>
  )
})

const styles = StyleSheet.create({
  tab: { flex: 1 },
  content: { gap: verticalScale(12), paddingHorizontal: horizontalScale(16), paddingVertical: verticalScale(8) },
})
