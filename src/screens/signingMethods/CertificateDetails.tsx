/*
 * Draws what a person needs to recognise a certificate and whether it can still be used.
 * CertificateDetails lists the identifying fields and the validity dates, and UsageBadge draws a
 * small coloured label below them. Both work from their props alone and hold no state, so whoever
 * draws them decides which texts and which provider name appear.
 */
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { InfoRow } from '@/components/layout/InfoRow'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import type { FoundCertificate, PickedCertificate } from '@/stores/signingMethods/types'

/** What tells a certificate from others. One that was renewed shows its new dates. */
export const CertificateDetails = ({ certificate: it }: { certificate: FoundCertificate | PickedCertificate }) => {
  // Whether a date row appears depends on activeDate or expireDate, while a renewed certificate
  // prints activeDateNew or expireDateNew in it. Without isExtend this value is falsy and the
  // dates keep their normal look.
  const dateStyle = it.isExtend && styles.renewed
  return (
    <View>
      <Text text={it.certificateName} style={styles.name} />
      <InfoRow label={translate('signingMethodVerify.account')} value={it.cloudCaUserId} />
      <InfoRow label={translate('stepOne.mobileNumber')} value={it.phoneNumber} />
      <InfoRow label={translate('signingMethodVerify.serialNumber')} value={it.serialNumber} />
      <InfoRow label={translate('signingMethodVerify.legalPaperNumberAdd')} value={it.taxCode} />
      {!!it.activeDate && (
        <InfoRow
          label={translate('signingMethodVerify.validFrom')}
          value={formatDate(it.isExtend ? it.activeDateNew : it.activeDate)}
          style={dateStyle}
        />
      )}
      {!!it.expireDate && (
        <InfoRow
          label={translate('signingMethodVerify.validTo')}
          value={formatDate(it.isExtend ? it.expireDateNew : it.expireDate)}
          style={dateStyle}
        />
      )}
    </View>
  )
}

/**
 * usedTx and freeTx are translation keys, while renewedAt is printed as it is.
 */
type BadgeProps = { isUsed?: boolean; usedTx: string; freeTx: string; renewedAt?: string }

/** Tells whether a certificate is taken, or with which provider it was renewed. */
export const UsageBadge = ({ isUsed, usedTx, freeTx, renewedAt }: BadgeProps) => {
  // The order decides: a renewal wins over use, so isUsed true with renewedAt set still gives the
  // renewed look. An undefined or empty renewedAt falls through to isUsed, and a missing isUsed
  // counts as free.
  const [look, text] = renewedAt
    ? [looks.renewed, `${translate('addSignature.extendedAbove')} ${renewedAt}`]
    : isUsed
      ? [looks.used, translate(usedTx)]
      : [looks.free, translate(freeTx)]
  // look stands last so that its colour wins over one that the badge style may bring along.
  return <Text text={text} style={[styles.badge, look]} testID="usage" />
}

const looks = StyleSheet.create({
  renewed: { color: AppColors.color_D11313, backgroundColor: '#D113131A' },
  used: { color: '#045A50', backgroundColor: '#EDF9F0' },
  free: { color: '#B36200', backgroundColor: '#FFEACD' },
})

const styles = StyleSheet.create({
  name: { ...texts.heading, marginBottom: verticalScale(4) },
  renewed: { color: AppColors.color_D11313 },
  badge: {
    ...texts.detail,
    alignSelf: 'flex-start',
    marginTop: verticalScale(6),
    paddingHorizontal: horizontalScale(10),
    paddingVertical: verticalScale(4),
    borderRadius: 12,
    overflow: 'hidden',
  },
})
