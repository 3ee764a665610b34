import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { InfoRow } from '@/components/layout/InfoRow'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'
import { convertSignType, readSignMetadata } from '@/screens/contractDetail/sections/signMetadata'

type Props = {
  /** JSON text. */
  signMetadata?: string | null
  /** Null for somebody who has not signed; absent when the service doesn't tell. */
  signMethod?: number | null
  /** The method is told also when its certificate can't be. */
  isMethodSure?: boolean
  /** Other names of the methods. */
  methods?: Record<number, string>
}

/** How somebody signed, and with which certificate or paper. */
export const SignMetadataView = ({ signMetadata, signMethod, isMethodSure, methods }: Props) => {
  const details = readSignMetadata(signMetadata) ?? (isMethodSure ? [] : undefined)
  if (!details || (signMethod === undefined && !details.length)) return null
  return (
    <View style={styles.block} testID="sign-details">
      <Text text={translate('detailContract.signInfo').replace(':', '')} style={styles.title} />
      <InfoRow label={translate('detailContract.signType')} value={convertSignType(signMethod, methods)} />
      {details.map(({ labelTx, value }) => (
        <InfoRow key={labelTx} label={translate(labelTx).replace('-', '')} value={value} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  block: {
    marginTop: verticalScale(6),
    paddingTop: verticalScale(6),
    borderTopWidth: 1,
    borderTopColor: AppColors.color_F0F1F2,
  },
  title: { ...texts.heading, paddingVertical: verticalScale(4) },
})
