/*
 * Shows the general facts of the open internal document as rows: title, number, status and, where
 * it applies, who cancelled it and why. Everything is read from the detail store, and being an
 * observer the component follows its changes.
 */
import { observer } from 'mobx-react-lite'
import { StatusBadge } from '@/components/basics/StatusBadge'
import { ContractStatus, TypeDocument } from '@/core/constants'
import { DATE_PATTERNS, formatDate } from '@/core/dates'
import { translate } from '@/core/i18n'
import { convertInternalStatusText, convertStatusContractBCT, getInternalStatusColor } from '@/core/statusWordsInternal'
import { useStore } from '@/core/storeContext'
import { FactRow, FactRows, FactValue, TextFact } from '@/screens/contractDetail/sections/FactRows'
import { contractTitle } from '@/screens/contractDetail/sections/informationTexts'
import { MinistryStatus } from '@/screens/contractDetail/sections/MinistryStatus'

/** What is known of the document as a whole. */
export const InformationInternal = observer(() => {
  const { detailContractStoreInternal: detail } = useStore()
  const { contract, relateDocuments } = detail
  const { status, cStatus, isSetSignFlow, agreeCancelReason } = contract
  // The status word depends on cStatus and isSetSignFlow as well as on the status. The badge takes
  // its colour from this word, so a changed word has to be known to getInternalStatusColor too.
  const word = convertInternalStatusText(status, { cStatus, isSetSignFlow })
  const cancelTime = formatDate(contract.cancelTime, DATE_PATTERNS.DD_MM_YYYY_HH_MM)
  // Guards both the canceller and the reason, so leftover cancel data of a document in another
  // status isn't shown.
  const isCancelled = status === ContractStatus.CANCELLED
  // The number falls back on that of the first related document and then on '--'. The canceller
  // row needs a name and a time together, as its sentence uses both. For a cancelled document
  // agreeCancelReason stands in when cancelReason is empty.
  return (
    <FactRows>
      <FactRow tx="detailContract.codeNameContract" isFirst>
        <FactValue>{contractTitle(contract)}</FactValue>
      </FactRow>
      <TextFact
        tx="detailContract.reasonCancelDocument"
        value={contract.documentType === TypeDocument.AGREE_CANCEL && agreeCancelReason}
      />
      <FactRow tx="detailContract.totalContract">
        <FactValue>{contract.contractNumber || relateDocuments[0]?.contractNumber || '--'}</FactValue>
      </FactRow>
      <FactRow tx="detailContract.status">
        <StatusBadge statusText={word} colors={getInternalStatusColor(word)} />
      </FactRow>
      <TextFact
        tx="detailContract.documentCanceller"
        value={
          isCancelled &&
          contract.cancelUserFullName &&
          cancelTime &&
          translate('detailContract.cancelledAt', { name: contract.cancelUserFullName, time: cancelTime })
        }
      />
      <TextFact tx="detailContract.cancelReason" value={isCancelled && (contract.cancelReason || agreeCancelReason)} />
      <MinistryStatus wordOf={convertStatusContractBCT} />
    </FactRows>
  )
})
