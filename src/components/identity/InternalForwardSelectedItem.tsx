import { observer } from 'mobx-react-lite'
import { Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, ContractStatus } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import type { ContractShare } from '@/stores/contract/contractList/types'

const RESULTS: Record<string, string> = {
  PROCESSING: 'progressContract.processing',
  SUCCESS: 'progressContract.transferSuccess',
  FAILED: 'progressContract.transferFailed',
}

const detailsOf = (item: ContractShare) => {
  if (item.type === 'USER') return [item.email]
  if (item.representativeIsActive) return [item.name, item.email]
  return item.type === 'DEPARTMENT' ? [translate('forwardContract.noRepresentativeContract')] : []
}

/** A colleague or department that a contract goes to within the enterprise, and whether it has arrived. */
export const InternalForwardSelectedItem = observer(({ item }: { item: ContractShare }) => {
  const { contract } = useStore().detailContractStore
  const isUser = item.type === 'USER'
  const result = contract.status === ContractStatus.FINISHED && RESULTS[item.status ?? '']
  const lines = [...detailsOf(item), item.userPosition, result && `${translate('common.result')}: ${translate(result)}`]
  return (
    <View style={styles.row} testID="forward">
      <View style={styles.badge}>
        <Image
          source={isUser ? Icons.USEER : Icons.DEPARTMENT}
          tintColor={AppColors.color_6B7280}
          style={perfectSize(20, 20)}
        />
      </View>
      <View style={styles.texts}>
        <Text text={isUser ? item.fullName : `${item.departmentCode} - ${item.departmentName}`} style={styles.name} />
        {lines.filter(Boolean).map((line, i) => (
          <Text key={i} text={line || ''} style={styles.detail} />
        ))}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10), paddingVertical: verticalScale(8) },
  badge: {
    ...perfectSize(36, 36),
    borderRadius: horizontalScale(18),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.color_EFEFEF,
  },
  texts: { flex: 1 },
  name: texts.heading,
  detail: texts.detail,
})
