import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { ItemToolTip } from '@/components/basics/ItemToolTip'
import { StatusBadge } from '@/components/basics/StatusBadge'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AccountType, AppColors, ContractStatus, FontText } from '@/core/constants'
import { formatPrice } from '@/core/format'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, verticalScale } from '@/core/scaling'
import { convertStatusContract, convertStatusContractBCT } from '@/core/statusWords'
import { useStore } from '@/core/storeContext'
import { capacityText, contractTitle, effectivePeriod } from '@/screens/contractDetail/sections/informationTexts'

const { DRAFT, PROCESSING, CANCELLED } = ContractStatus

/** The ministry has not been asked yet with the first two. */
const MINISTRY = { NONE: 0, NOT_SENT: 1, REFUSED: 3 }

/** What is known of the contract as a whole. */
export const InformationSection = observer(() => {
  const { detailContractStore: detail } = useStore()
  const { contract, isDigitised } = detail
  const { status } = contract
  return (
    <View style={styles.section}>
      <Row tx="detailContract.codeNameContract" isFirst>
        <Value>{contractTitle(contract)}</Value>
      </Row>
      <EssentialKind />
      <Row tx="detailContract.status">
        <StatusBadge statusText={convertStatusContract(status, contract)} />
      </Row>
      {isDigitised ? <DigitisedRows /> : <MinistryRows />}
      <TextRow
        tx="detailContract.finishDate"
        value={(status === DRAFT || status === PROCESSING) && detail.finishDate}
      />
      <TextRow tx="detailContract.expiredDate" value={detail.showExDate && !isDigitised && detail.expiredDate11} />
      <TextRow tx="detailContract.summary" value={contract.summary} />
      <VerificationFee />
      {status === CANCELLED && (
        <>
          <TextRow tx="detailContract.canceller" value={contract.cancelUserFullName} />
          <TextRow tx="detailContract.timeCancel" value={detail.contractCancelTime} />
          <TextRow tx="detailContract.reasonForCancellation" value={contract.cancelReason} />
        </>
      )}
    </View>
  )
})

const EssentialKind = observer(() => {
  const { isEssentialContract } = useStore().detailContractStore
  if (!isEssentialContract) return null
  return (
    <Row tx="detailContract.contractType">
      <Value>{isEssentialContract}</Value>
      <ItemToolTip title={translate('detailContract.essentialContract')}>
        <Image source={Icons.INFO_TOOLTIP} style={perfectSize(20, 20)} />
      </ItemToolTip>
    </Row>
  )
})

const useIsAttested = () => useStore().loginStore.enterpriseType !== AccountType.NOT_ATTESTED

const MinistryRows = observer(() => {
  const { contract, isConfirmBCT, expiredMoit } = useStore().detailContractStore
  const status = contract.bctConfirmStatus ?? MINISTRY.NONE
  if (!useIsAttested()) return null
  return (
    <>
      <TextRow
        tx="detailContract.contractValidation"
        value={translate(isConfirmBCT ? 'detailContract.sendToBCT' : 'detailContract.notSendToBCT')}
      />
      {isConfirmBCT && status !== MINISTRY.NONE && status !== MINISTRY.NOT_SENT && (
        <Row tx="detailContract.statusBCT">
          <StatusBadge statusText={convertStatusContractBCT(status)} showDot={false} />
          {status === MINISTRY.REFUSED && expiredMoit && (
            <Value>{`(${translate('detailContract.authenticationRequestIsOverdue')})`}</Value>
          )}
        </Row>
      )}
    </>
  )
})

const DigitisedRows = observer(() => {
  const { contract, contractInfo } = useStore().detailContractStore
  return (
    <>
      <TextRow tx="detailContract.typeContract" value={contractInfo.contractType} />
      <TextRow tx="detailContract.capacity" value={capacityText(contractInfo.capacity)} />
      <TextRow tx="detailContract.description" value={contract.description} />
      <TextRow tx="detailContract.timeEffect" value={effectivePeriod(contractInfo)} />
    </>
  )
})

/** What the certification costs whoever made the contract. */
const VerificationFee = observer(() => {
  const { contract, isShowRetry: isMine } = useStore().detailContractStore
  const navigation = useNavigation()
  const isAttested = useIsAttested()
  if (!isAttested || !isMine || !((contract.verifyPrice ?? 0) > 0)) return null
  return (
    <Row tx="detailContract.totalAmountMoney">
      <Value>
        {`${formatPrice(contract.verifyPrice)} VNĐ ( `}
        <Text tx="detailContract.viewDetail" style={styles.link} onPress={() => navigation.navigate('DetailVerify')} />
        {' )'}
      </Value>
    </Row>
  )
})

type RowProps = { tx: string; isFirst?: boolean; children: ReactNode }

const Row = ({ tx, isFirst, children }: RowProps) => (
  <View style={[styles.row, !isFirst && styles.divided]}>
    <Text tx={tx} style={styles.label} />
    <View style={styles.values}>{children}</View>
  </View>
)

const Value = ({ children }: { children: ReactNode }) => <Text style={styles.value}>{children}</Text>

const TextRow = ({ tx, value }: { tx: string; value?: string | false | null }) =>
  value ? (
    <Row tx={tx}>
      <Value>{value}</Value>
    </Row>
  ) : null

const styles = StyleSheet.create({
  section: { paddingHorizontal: horizontalScale(12) },
  row: { gap: verticalScale(4), paddingVertical: verticalScale(10) },
  divided: { borderTopWidth: 1, borderTopColor: AppColors.color_F0F1F2 },
  label: {
    fontSize: responsiveFontSize(12),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
  values: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: horizontalScale(6) },
  value: { ...texts.heading, flexShrink: 1 },
  link: { textDecorationLine: 'underline', color: AppColors.textRed },
})
