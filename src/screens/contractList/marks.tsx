/*
 * The small signs and the menu button of a contract's row. Each mark comes with a predicate that
 * applies the same test as the component, so a caller can know beforehand whether anything will be
 * drawn. Both marks wrap their picture in a tooltip that puts the status into words.
 */
import { Image, StyleSheet, type ImageSourcePropType } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { ItemToolTip } from '@/components/basics/ItemToolTip'
import { ContractIdentifyStatus } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons, Pictures } from '@/core/pictures'
import { perfectSize } from '@/core/scaling'
import { convertMessageBCT, returnColorByStatusBCT } from '@/core/statusWords'
import type { Contract } from '@/stores/contractList/types'

/**
 * A status without an entry has no mark. The type admits undefined, so a lookup has to be checked
 * before its text or picture is used.
 */
const IDENTITY: Record<number, { tx: string; picture: ImageSourcePropType } | undefined> = {
  [ContractIdentifyStatus.REFUSED]: { tx: 'detailContract.refusedIdentifiedOTP', picture: Pictures.identity_refused },
  [ContractIdentifyStatus.UN_IDENTIFIED]: { tx: 'detailContract.identifying', picture: Pictures.identity_pending },
  [ContractIdentifyStatus.IDENTIFIED]: { tx: 'detailContract.identified', picture: Pictures.identity_known },
}

/**
 * A missing status is looked up as 0, here and in IdentityMark. The two must share that fallback,
 * or the predicate could promise a mark that isn't drawn.
 */
export const hasIdentityMark = ({ identifyStatus }: Contract) => !!IDENTITY[identifyStatus ?? 0]

/** Whether those who signed have shown who they are. */
export const IdentityMark = ({ contract }: { contract: Contract }) => {
  const mark = IDENTITY[contract.identifyStatus ?? 0]
  return mark ? (
    <ItemToolTip title={translate(mark.tx)}>
      <Image source={mark.picture} style={styles.mark} />
    </ItemToolTip>
  ) : null
}

/**
 * The confirmation must be asked for and its status must be something other than missing, 0 or 1:
 * with isConfirmBCT set, 2 has a mark and 1 has none.
 */
export const hasMinistryMark = ({ isConfirmBCT, bctConfirmStatus }: Contract) =>
  !!isConfirmBCT && !!bctConfirmStatus && bctConfirmStatus !== 1

/** How far the ministry's confirmation has come. */
export const MinistryMark = ({ contract }: { contract: Contract }) =>
  hasMinistryMark(contract) ? (
    <ItemToolTip title={convertMessageBCT(contract.bctConfirmStatus)} size={30}>
      <Image
        source={Pictures.ministry}
        tintColor={returnColorByStatusBCT(contract.bctConfirmStatus)}
        style={styles.mark}
      />
    </ItemToolTip>
  ) : null

/**
 * The press hands back the contract itself, so one handler can serve many rows; the test id of
 * contract 7 is "menu-7".
 */
export const RowMenuButton = ({ contract, onPress }: { contract: Contract; onPress: (contract: Contract) => void }) => (
  <IconButton
    icon={Icons.MORE_VERTICAL}
    iconStyle={styles.menu}
    label={translate('listContract.selectFunction')}
    onPress={() => onPress(contract)}
    testID={`menu-${contract.id}`}
  />
)

const styles = StyleSheet.create({ menu: perfectSize(20, 20), mark: perfectSize(16, 16) })
