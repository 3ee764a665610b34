/*
 * Shows one receiver of a forwarded contract, with a name and a varying number of detail lines
 * below it. The receiver's type decides the icon, the name and the first details. The result of
 * the transfer depends on the contract in the detail store too, which is why the row is an
 * observer. A remove button appears only if the owner passes onRemove.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { RemoveButton } from '@/components/basics/RemoveButton'
import { Text } from '@/components/basics/Text'
import { Avatar } from '@/components/identity/Avatar'
import { texts } from '@/components/styles/texts'
import { ContractStatus } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { joined } from '@/core/text'
import type { ContractShare } from '@/stores/contractList/types'

/**
 * Translation keys by the status of a share. Another status finds nothing here, and its result
 * line is left out.
 */
const RESULTS: Record<string, string> = {
  PROCESSING: 'progressContract.processing',
  SUCCESS: 'progressContract.transferSuccess',
  FAILED: 'progressContract.transferFailed',
}

const detailsOf = (item: ContractShare) => {
  if (item.type === 'USER') return [item.email]
  // Whatever isn't a user is shown through its representative while that one is active. Otherwise
  // a department gets a notice and any other type no line.
  if (item.representativeIsActive) return [item.name, item.email]
  return item.type === 'DEPARTMENT' ? [translate('forwardContract.noRepresentativeContract')] : []
}

type Props = {
  item: ContractShare
  /** Without it the row is only read. */
  onRemove?: () => void
}

/** A colleague or department that a contract goes to within the enterprise, and whether it has arrived. */
export const InternalForwardSelectedItem = observer(({ item, onRemove }: Props) => {
  const { contract } = useStores().detail
  const isUser = item.type === 'USER'
  // Stays false until the contract is finished, whatever status the share has.
  const result = contract.status === ContractStatus.FINISHED && RESULTS[item.status ?? '']
  // May hold null, undefined or false, which are filtered out before drawing. A department without
  // an active representative or a position, with status SUCCESS on a finished contract, keeps two
  // lines: the notice and the result.
  const lines = [...detailsOf(item), item.userPosition, result && `${translate('common.result')}: ${translate(result)}`]
  return (
    <View style={styles.row} testID="forward">
      <Avatar icon={isUser ? Icons.USEER : Icons.DEPARTMENT} />
      <View style={styles.texts}>
        <Text text={isUser ? item.fullName : joined(item.departmentCode, item.departmentName)} style={styles.name} />
        {lines.filter(Boolean).map((line, i) => (
          <Text key={i} text={line || ''} style={styles.detail} />
        ))}
      </View>
      {onRemove && <RemoveButton onPress={onRemove} />}
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10), paddingVertical: verticalScale(8) },
  texts: { flex: 1 },
  name: texts.heading,
  detail: texts.detail,
})
