import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { ActionBar, type BarContent } from '@/components/layout/ActionBar'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { AppColors } from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import { capitalizeFirst } from '@/core/text'
import { DocumentTab, type SignaturesOver } from '@/screens/contractDetail/DocumentTab'

type Props = {
  /** What the user may do. `leave` follows an action after which there is nothing left to see. */
  barOf: (leave: () => void) => BarContent
  signaturesOver?: SignaturesOver
}

/** The contract's files over the whole screen, with what the user may do with it. */
export const FileView = observer(({ barOf, signaturesOver }: Props) => {
  const { text } = useEdition()
  const { detail, list } = useStores()
  const navigation = useNavigation()
  const isOpen = detail.whileOpen()

  /** The detail below has nothing to show either: it closes itself. */
  const leave = () => {
    void list.compRefreshWaitSign(list.listType)
    if (!isOpen()) return
    if (navigation.isFocused()) navigation.goBack()
    detail.setNavigateContractWaitSign(true)
  }
  const bar = barOf(leave)
  const hasBar = bar.buttons.length > 0
  return (
    <View style={styles.screen}>
      <CommonAppbar title={capitalizeFirst(text('detailContract.mainContract'))} />
      <DocumentTab isShowBottomSpacer={hasBar} isViewer signaturesOver={signaturesOver} />
      {hasBar && <ActionBar {...bar} onHeight={detail.setBottomBarHeight} testID="detail-actions" />}
    </View>
  )
})

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.BACKGROUND } })
