/*
 * Shows the price breakdown of the open contract: the number of main files on top, a scrolling
 * list of price lines, and the total fixed below it. Everything comes from the detail store and
 * nothing is requested here, so the contract has to be loaded before this screen opens.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { FlatList, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Text } from '@/components/basics/Text'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { useStores } from '@/core/edition'
import { formatPrice } from '@/core/format'
import { translate } from '@/core/i18n'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'
import type { VerifyPriceDetail } from '@/stores/contractList/types'

/** What the certification of the open contract costs, line by line. */
export const DetailVerify = observer(() => {
  // `verifyPriceDetails` may be missing and then gives an empty list; the total below is still
  // drawn.
  const { contract, mainContractAttachments } = useStores().detail
  const navigation = useNavigation()
  // The total bar lies at the lower edge of the screen, so the inset is added to its own padding.
  // An inset of 34 gives `verticalScale(16)` + 34; the inset is a real screen measure and is not
  // scaled.
  const { bottom } = useSafeAreaInsets()
  // The total is the contract's own `verifyPrice`, not a sum over the lines. The lines are keyed
  // by position, which suffices because they hold no state.
  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate('detailVerify.title')} onBackPress={navigation.goBack} />
      <View style={styles.head}>
        <Text style={styles.text}>
          {`${translate('detailVerify.totalFile')}: `}
          <Text text={String(mainContractAttachments.length)} style={styles.strong} />
        </Text>
        <Text style={styles.text}>
          <Text tx="detailVerify.note" style={styles.note} />
          {translate('detailVerify.warrning')}
        </Text>
      </View>
      <FlatList
        data={contract.verifyPriceDetails ?? []}
        keyExtractor={(_, i) => String(i)}
        renderItem={({ item }) => <ItemVerifyPrice item={item} />}
        contentContainerStyle={styles.list}
      />
      <View style={[styles.total, { paddingBottom: verticalScale(16) + bottom }]}>
        <Text tx="detailVerify.totalPrice" style={styles.text} />
        <Text
          text={`${formatPrice(contract.verifyPrice)}${translate('detailVerify.VND')}`}
          style={styles.totalPrice}
          testID="total-price"
        />
      </View>
    </View>
  )
})

/**
 * The amount at the lower right is the item's `money` as it came, not price times quantity worked
 * out here. A missing quantity shows as x0.
 */
const ItemVerifyPrice = ({ item }: { item: VerifyPriceDetail }) => (
  <View style={styles.line} testID="price-line">
    <View style={styles.row}>
      <Text text={item.customer} style={[styles.strong, styles.customer]} />
      <View style={styles.price}>
        <Text text={`${formatPrice(item.price)}đ`} style={styles.text} />
        <Text text={`x${item.quantity ?? 0}`} style={styles.text} />
      </View>
    </View>
    <View style={styles.row}>
      <Text text={item.signDate} style={styles.text} />
      <Text text={`${formatPrice(item.money)}đ`} style={styles.strong} />
    </View>
  </View>
)

/**
 * The customer's name gets two parts of the row's width and the price one, after the gap is taken
 * off. The shadow of the total bar is shifted up by 2, towards the list that ends above it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  head: { padding: horizontalScale(16), gap: verticalScale(8) },
  text: texts.message,
  strong: texts.heading,
  note: { fontFamily: FontText.ROBOTO_MEDIUM, color: AppColors.textRed },
  list: { paddingHorizontal: horizontalScale(16), backgroundColor: AppColors.color_FFFFFF },
  line: {
    gap: verticalScale(8),
    paddingVertical: verticalScale(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.color_D1D3D8,
  },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: horizontalScale(12) },
  customer: { flex: 2 },
  price: { flex: 1, alignItems: 'flex-end' },
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: verticalScale(16),
    paddingHorizontal: horizontalScale(16),
    backgroundColor: AppColors.color_FFFFFF,
    boxShadow: '0 -2px 12px rgba(16, 24, 40, 0.08)',
  },
  totalPrice: {
    fontSize: responsiveFontSize(18),
    fontFamily: FontText.ROBOTO_BOLD,
    color: AppColors.textRed,
  },
})
