/*
 * Shows the certificate picked for a new method, with its usage and the ways to change it. The
 * certificate comes in as a prop, while the kind, the provider and the synchronised state are read
 * from the form store. A synchronised method gets the details alone: badge, synchronise link and
 * edit button are all left out. Otherwise the edit button calls back to the owner, and the link
 * goes straight to the store.
 */
import { observer } from 'mobx-react-lite'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { InfoRow } from '@/components/layout/InfoRow'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize } from '@/core/scaling'
import { CertificateDetails, UsageBadge } from '@/screens/signingMethods/CertificateDetails'
import type { AddNewSignatureStore } from '@/stores/signingMethods/AddNewSignatureStore'
import type { PickedCertificate } from '@/stores/signingMethods/types'

type Props = { form: AddNewSignatureStore; certificate: PickedCertificate; onChange: () => void }

/** The certificate that the new method will have, with the way to another one. */
export const PickedCertificateCard = observer(({ form, certificate, onChange }: Props) => {
  const { itemTypeCertificate: kind, itemProvider, isSynchronized } = form
  // The certificate's own provider comes first and the form's fills in for it. The supplier row
  // shows only when the two differ: without a provider of its own both are the same and the row is
  // left out, but a certificate from B under a form set to A shows B. Objects are compared, not
  // names.
  const provider = certificate.provider ?? itemProvider
  // Applies to CloudCA alone, whatever isExtend says for other kinds. It gives the badge the
  // provider's name and is also the first condition for the synchronise link, which needs
  // form.isOutdated as well.
  const isRenewed = kind === 'CloudCA' && certificate.isExtend
  return (
    <View style={styles.card} testID="picked-certificate">
      <CertificateDetails certificate={certificate} />
      {provider !== itemProvider && <InfoRow label={translate('addSignature.supplier')} value={provider?.name} />}
      {!isSynchronized && (
        <>
          <View style={styles.state}>
            <UsageBadge
              isUsed={certificate.isUsed}
              usedTx="addSignature.isUsed"
              freeTx="addSignature.notUsed"
              renewedAt={isRenewed ? provider?.name : undefined}
            />
            {isRenewed && form.isOutdated && (
              <TouchableOpacity
                style={styles.synchronise}
                onPress={form.synchronise}
                accessibilityRole="button"
                testID="synchronise"
              >
                <HitArea />
                <Image source={Icons.REFRESH} tintColor={AppColors.color_EE0033} style={perfectSize(14, 14)} />
                <Text tx="listSigningMethod.synchronized" style={styles.link} />
              </TouchableOpacity>
            )}
          </View>
          <IconButton
            icon={Icons.EDIT}
            iconStyle={perfectSize(20, 20)}
            label={translate('alert.update')}
            style={styles.change}
            onPress={onChange}
            testID="change-certificate"
          />
        </>
      )}
    </View>
  )
})

/**
 * The edit button is taken out of the flow and pinned to the corner by the same 12 as the card's
 * padding, so it lines up with the content and takes no row of its own.
 */
const styles = StyleSheet.create({
  card: { padding: horizontalScale(12), borderRadius: 12, backgroundColor: AppColors.color_FFFFFF },
  state: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  synchronise: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(4) },
  link: { ...texts.body, color: AppColors.textRed, textDecorationLine: 'underline' },
  change: { position: 'absolute', top: horizontalScale(12), right: horizontalScale(12) },
})
