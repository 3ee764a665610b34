import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { MaterialIcons } from '@/components/basics/MaterialIcons'
import { AppColors } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { CertificateDetails, UsageBadge } from '@/screens/signingMethods/CertificateDetails'
import { mayBePicked } from '@/stores/signingMethods/foundCertificates'
import type { CertificateRow } from '@/stores/signingMethods/types'

type Props = {
  item: CertificateRow
  /** The id of the picked row. */
  index: number | ''
  handleOnclickItem: () => void
  /** Where the certificates for remote signing were looked up. */
  providerName?: string
  /** Who isn't signed in yet isn't told what is registered. */
  isUsageShown: boolean
}

/** A certificate found, to be picked. Of the used ones only those that were renewed can be, and only by their mark. */
export const ItemSignature = ({ item, index, handleOnclickItem, providerName, isUsageShown }: Props) => {
  const isPicked = index === item.id
  return (
    <View style={[styles.row, item.isUsed && styles.used]} testID={`certificate-${item.id}`}>
      <TouchableOpacity
        onPress={handleOnclickItem}
        disabled={!mayBePicked(item)}
        accessibilityRole="radio"
        accessibilityLabel={item.certificateName}
        aria-checked={isPicked}
      >
        <HitArea />
        <MaterialIcons
          name={isPicked ? 'check-circle' : 'radio-button-unchecked'}
          size={horizontalScale(22)}
          color={isPicked ? AppColors.primaryColor : AppColors.color_6B7280}
        />
      </TouchableOpacity>
      <TouchableOpacity style={styles.details} onPress={handleOnclickItem} disabled={item.isUsed} accessible={false}>
        <CertificateDetails certificate={item} />
        {isUsageShown && (
          <UsageBadge
            isUsed={item.isUsed}
            usedTx="addSignature.isUsed"
            freeTx="addSignature.notUsed"
            renewedAt={item.isExtend ? providerName : undefined}
          />
        )}
      </TouchableOpacity>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: horizontalScale(12),
    padding: horizontalScale(12),
    paddingVertical: verticalScale(12),
    borderRadius: 12,
    backgroundColor: AppColors.color_FFFFFF,
  },
  used: { opacity: 0.5 },
  details: { flex: 1, minWidth: 0 },
})
