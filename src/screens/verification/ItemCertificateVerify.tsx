/*
 * Draws one certificate as a row to tap, with a radio mark beside its details. It keeps no state:
 * the parent says whether the row is chosen and is told of each tap.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { MaterialIcons } from '@/components/basics/MaterialIcons'
import { InfoRow } from '@/components/layout/InfoRow'
import { AppColors } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { useEdition } from '@/core/edition'
import { horizontalScale, verticalScale } from '@/core/scaling'
import type { CertificateRow } from '@/stores/signingMethods/types'

type Props = {
  item: CertificateRow
  /**
   * Worked out by the list from the ids, so that one value in the store decides which row has the
   * mark. It sets the icon, its colour and `aria-checked` together, so the three cannot disagree.
   */
  isChosen: boolean
  /** Certificates of a remote-signing service belong to an account there. */
  hasAccount: boolean
  /**
   * Also called for a tap on the row that is already chosen; the row does not filter that out.
   */
  onPress: () => void
}

/** A certificate with which the user could prove who they are. */
export const ItemCertificateVerify = ({ item, isChosen, hasAccount, onPress }: Props) => {
  // The labels come from the edition's `text`, not from `translate`, so an edition can have its
  // own wording.
  const { text } = useEdition()
  return (
    <TouchableOpacity
      style={styles.row}
      onPress={onPress}
      activeOpacity={0.8}
      accessibilityRole="radio"
      aria-checked={isChosen}
      testID={`certificate-${item.id}`}
    >
      <MaterialIcons
        name={isChosen ? 'check-circle' : 'radio-button-unchecked'}
        size={horizontalScale(20)}
        color={isChosen ? AppColors.primaryColor : AppColors.color_6B7280}
      />
      <View style={styles.facts}>
        <InfoRow label={text('signingMethodVerify.subjectName')} value={item.certificateName} always />
        <InfoRow label={text('signingMethodVerify.serialNumber')} value={item.serialNumber} always />
        <InfoRow label={text('signingMethodVerify.legalPaperNumber')} value={item.taxCode} always />
        {hasAccount && <InfoRow label={text('detailSigningMethod.account')} value={item.cloudCaUserId} always />}
        <InfoRow label={text('signingMethodVerify.validFrom')} value={formatDate(item.activeDate)} always />
        <InfoRow label={text('signingMethodVerify.validTo')} value={formatDate(item.expireDate)} always />
      </View>
    </TouchableOpacity>
  )
}

/**
 * `flex: 1` with `minWidth: 0` keeps the details within the width beside the mark, however long a
 * name is.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: horizontalScale(10),
    paddingVertical: verticalScale(10),
    borderTopWidth: 1,
    borderTopColor: AppColors.color_EAECF0,
  },
  // The first line stands beside the mark.
  facts: { flex: 1, minWidth: 0, marginTop: -verticalScale(5) },
})
