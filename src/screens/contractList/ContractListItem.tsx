import { observer } from 'mobx-react-lite'
import { Image, Pressable, StyleSheet, View, type ImageSourcePropType } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { ItemToolTip } from '@/components/basics/ItemToolTip'
import { StatusBadge } from '@/components/basics/StatusBadge'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import {
  AccountType,
  AppColors,
  ContractIdentifyStatus,
  ContractStatus,
  FontText,
  ListContractType,
} from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons, Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, verticalScale } from '@/core/scaling'
import { convertMessageBCT, returnColorByStatusBCT } from '@/core/statusWords'
import { rowStatus, rowSubtitle, rowTime, rowTitle } from '@/screens/contractList/rowTexts'
import { isDigitalList } from '@/stores/contract/contractList/listRequests'
import type { Contract } from '@/stores/contract/contractList/types'

type Props = {
  item: Contract
  listType: number
  enterpriseType: number | ''
  hasMenu: boolean
  /** The list holds contracts of every status, so each row tells its own. */
  isAllStatusTab?: boolean
  onPressItem: (contract: Contract) => void
  onPressMenu: (contract: Contract) => void
}

/** A contract of a list. */
export const ContractListItem = observer(
  ({ item, listType, enterpriseType, hasMenu, isAllStatusTab = true, onPressItem, onPressMenu }: Props) => {
    const isLocked = isDigitalList(listType) && item.status === ContractStatus.RETRY
    const isOwn = isAllStatusTab && listType === ListContractType.MY_CREATED_CONTRACT
    const status = isAllStatusTab && listType !== ListContractType.MY_RECEIVED_CONTRACT ? rowStatus(item, listType) : ''
    const identity = isOwn && IDENTITY[item.identifyStatus ?? 0]
    const isAtMinistry =
      isOwn &&
      enterpriseType !== AccountType.NOT_ATTESTED &&
      !!item.isConfirmBCT &&
      !!item.bctConfirmStatus &&
      item.bctConfirmStatus !== 1
    const hasHeader = !!status || !!identity || isAtMinistry
    const subtitle = rowSubtitle(item, listType)
    const menuButton = hasMenu && (
      <IconButton
        icon={Icons.MORE_VERTICAL}
        iconStyle={styles.menu}
        label={translate('listContract.selectFunction')}
        onPress={() => onPressMenu(item)}
        testID={`menu-${item.id}`}
      />
    )
    return (
      <Pressable
        onPress={isLocked ? undefined : () => onPressItem(item)}
        style={({ pressed }) => [styles.card, isLocked ? styles.locked : pressed && styles.pressed]}
        testID={`contract-${item.id}`}
      >
        {hasHeader && (
          <View style={styles.header}>
            <StatusBadge statusText={status} style={styles.badge} />
            {identity && (
              <ItemToolTip title={translate(identity.tx)}>
                <Image source={identity.picture} style={styles.mark} />
              </ItemToolTip>
            )}
            {isAtMinistry && (
              <ItemToolTip title={convertMessageBCT(item.bctConfirmStatus)} size={30}>
                <Image
                  source={Pictures.ministry}
                  tintColor={returnColorByStatusBCT(item.bctConfirmStatus)}
                  style={styles.mark}
                />
              </ItemToolTip>
            )}
            <View style={styles.fill} />
            {menuButton}
          </View>
        )}
        <View style={styles.row}>
          <Text text={rowTitle(item)} numberOfLines={2} style={styles.title} />
          {isLocked && <Image source={Icons.IC_INTERNAL} style={styles.lock} />}
          {!hasHeader && menuButton}
        </View>
        {!!subtitle && <Text text={subtitle} numberOfLines={2} style={styles.subtitle} />}
        <View style={styles.row}>
          <Text text={rowTime(item, listType)} style={styles.time} />
          <Text tx="common.detail" style={styles.detail} />
          <Image source={Icons.ARROW_RIGHT_RED} style={styles.arrow} />
        </View>
      </Pressable>
    )
  },
)

const IDENTITY: Record<number, { tx: string; picture: ImageSourcePropType } | undefined> = {
  [ContractIdentifyStatus.REFUSED]: { tx: 'detailContract.refusedIdentifiedOTP', picture: Pictures.identity_refused },
  [ContractIdentifyStatus.UN_IDENTIFIED]: { tx: 'detailContract.identifying', picture: Pictures.identity_pending },
  [ContractIdentifyStatus.IDENTIFIED]: { tx: 'detailContract.identified', picture: Pictures.identity_known },
}

/** The outline that a row and its placeholder share. */
export const rowCard = {
  marginBottom: verticalScale(12),
  padding: horizontalScale(12),
  borderWidth: 1,
  borderRadius: horizontalScale(12),
  borderColor: AppColors.color_F0F1F2,
  backgroundColor: AppColors.color_FFFFFF,
} as const

const styles = StyleSheet.create({
  card: { ...rowCard, gap: verticalScale(8) },
  pressed: { backgroundColor: AppColors.color_F0F1F2 },
  locked: { opacity: 0.82 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    paddingBottom: verticalScale(8),
    borderBottomWidth: 1,
    borderBottomColor: AppColors.color_F0F1F2,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  badge: { alignSelf: 'center' },
  fill: { flex: 1 },
  title: { ...texts.heading, flex: 1 },
  subtitle: {
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textSoft,
  },
  time: { ...texts.detail, flex: 1 },
  detail: {
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(16),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.textRed,
  },
  menu: perfectSize(20, 20),
  mark: perfectSize(16, 16),
  lock: perfectSize(18, 18),
  arrow: { ...perfectSize(14, 14), marginLeft: horizontalScale(-4) },
})
