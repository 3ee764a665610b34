/*
 * Shows the general facts of the open contract: title, kind, status, dates, fee and, for a
 * cancelled one, who cancelled it and why. `InformationSection` sets the order of the rows, and
 * the smaller components read the stores themselves and return null when they have nothing to
 * show. Digitised contracts get their own group of rows in place of the ministry's. Most single
 * facts go through `TextFact`, which drops a row without a value.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { Image, StyleSheet } from 'react-native'
import { ItemToolTip } from '@/components/basics/ItemToolTip'
import { StatusBadge } from '@/components/basics/StatusBadge'
import { Text } from '@/components/basics/Text'
import { AccountType, AppColors, ContractStatus } from '@/core/constants'
import { formatPrice } from '@/core/format'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { perfectSize } from '@/core/scaling'
import { convertStatusContract, convertStatusContractBCT } from '@/core/statusWords'
import { useStore } from '@/core/storeContext'
import { FactRow, FactRows, FactValue, TextFact } from '@/screens/contractDetail/sections/FactRows'
import { capacityText, contractTitle, effectivePeriod } from '@/screens/contractDetail/sections/informationTexts'
import { MinistryStatus } from '@/screens/contractDetail/sections/MinistryStatus'

const { DRAFT, PROCESSING, CANCELLED } = ContractStatus

/** What is known of the contract as a whole. */
export const InformationSection = observer(() => {
  const { detailContractStore: detail } = useStore()
  const { isDigitised } = detail
  // As long as `contract` has no id, `contractInfo` stands in for it in this component's title,
  // status, summary and cancellation rows. The components below choose between the two by
  // themselves.
  const contract = detail.contract.id ? detail.contract : detail.contractInfo
  const { status } = contract
  return (
    <FactRows>
      <FactRow tx="detailContract.codeNameContract" isFirst>
        <FactValue>{contractTitle(contract)}</FactValue>
      </FactRow>
      <EssentialKind />
      <FactRow tx="detailContract.status">
        <StatusBadge statusText={convertStatusContract(status, contract)} />
      </FactRow>
      {isDigitised ? <DigitisedRows /> : <MinistryRows />}
      <TextFact
        tx="detailContract.finishDate"
        value={(status === DRAFT || status === PROCESSING) && detail.finishDate}
      />
      <TextFact tx="detailContract.expiredDate" value={detail.showExDate && !isDigitised && detail.expiredDate11} />
      <TextFact tx="detailContract.summary" value={contract.summary} />
      <VerificationFee />
      {status === CANCELLED && (
        <>
          <TextFact tx="detailContract.canceller" value={contract.cancelUserFullName} />
          <TextFact tx="detailContract.timeCancel" value={detail.contractCancelTime} />
          <TextFact tx="detailContract.reasonForCancellation" value={contract.cancelReason} />
        </>
      )}
    </FactRows>
  )
})

const EssentialKind = observer(() => {
  const { isEssentialContract } = useStore().detailContractStore
  // The field is both the condition and the text shown: an empty value removes the row, any other
  // is printed as the contract's kind.
  if (!isEssentialContract) return null
  return (
    <FactRow tx="detailContract.contractType">
      <FactValue>{isEssentialContract}</FactValue>
      <ItemToolTip title={translate('detailContract.essentialContract')}>
        <Image source={Icons.INFO_TOOLTIP} style={perfectSize(20, 20)} />
      </ItemToolTip>
    </FactRow>
  )
})

/**
 * Any type other than NOT_ATTESTED counts as attested, even one that is still undefined. It is a
 * hook, so it must run on every render, and the observer that calls it follows changes of the
 * type.
 */
const useIsAttested = () => useStore().loginStore.enterpriseType !== AccountType.NOT_ATTESTED

const MinistryRows = observer(() => {
  const { isConfirmBCT } = useStore().detailContractStore
  // An enterprise that isn't attested sees neither the validation row nor the ministry's status.
  if (!useIsAttested()) return null
  return (
    <>
      <TextFact
        tx="detailContract.contractValidation"
        value={translate(isConfirmBCT ? 'detailContract.sendToBCT' : 'detailContract.notSendToBCT')}
      />
      <MinistryStatus wordOf={convertStatusContractBCT} />
    </>
  )
})

/**
 * The description prefers `contract` and falls back to `contractInfo` on an empty string too,
 * since `||` is used. The other rows read `contractInfo` only.
 */
const DigitisedRows = observer(() => {
  const { contract, contractInfo } = useStore().detailContractStore
  return (
    <>
      <TextFact tx="detailContract.typeContract" value={contractInfo.contractType} />
      <TextFact tx="detailContract.capacity" value={capacityText(contractInfo.capacity)} />
      <TextFact tx="detailContract.description" value={contract.description || contractInfo.description} />
      <TextFact tx="detailContract.timeEffect" value={effectivePeriod(contractInfo)} />
    </>
  )
})

/** What the certification costs whoever made the contract. */
const VerificationFee = observer(() => {
  // `isShowRetry` is read here as the sign that the contract is the user's own.
  const { contract, isShowRetry: isMine } = useStore().detailContractStore
  const navigation = useNavigation()
  const isAttested = useIsAttested()
  // All three conditions must hold: an attested enterprise, the user's own contract and a price
  // above zero. A missing price counts as 0, so it hides the row just as a price of 0 does. The
  // return stands after the hooks because they have to run in the same order on every render.
  if (!isAttested || !isMine || !((contract.verifyPrice ?? 0) > 0)) return null
  return (
    <FactRow tx="detailContract.totalAmountMoney">
      <FactValue>
        {`${formatPrice(contract.verifyPrice)} VNĐ ( `}
        <Text tx="detailContract.viewDetail" style={styles.link} onPress={() => navigation.navigate('DetailVerify')} />
        {' )'}
      </FactValue>
    </FactRow>
  )
})

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline', color: AppColors.textRed },
})
