/*
 * Turns a contract into the texts of its row. Apart from the title and momentOf, the functions let
 * the list type choose which fields are read. The status comes back as a key still to be
 * translated, the other texts ready to show. Missing data leads to an empty string or a
 * placeholder, so a row needs no checks of its own.
 */
import { ListContractType } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { translate } from '@/core/i18n'
import { convertStatusContract, convertStatusContractNew } from '@/core/statusWords'
import { joined } from '@/core/text'
import type { Contract } from '@/stores/contractList/types'

/**
 * The # is added only to a code that is there: "HĐ-1" and "Thuê kho" give "#HĐ-1 - Thuê kho", an
 * empty code the name alone.
 */
export const rowTitle = ({ code, name }: Contract) => joined(code && `#${code}`, name)

/** These lists show the user's own step, or a digitised contract's own statuses. */
const LISTS_WITH_OWN_WORDS: number[] = [
  ListContractType.PENDING_CONTRACT,
  ListContractType.APPROVAL_WAITING_CONTRACT,
  ListContractType.KY_NHAY_CONTRACT,
  ListContractType.DIGITAL_CONTRACT,
  ListContractType.NEED_CONFIRMATIOM_CONTRACT,
  ListContractType.MY_DIGITAL_CONTRACT,
]

/** The key of the status word. */
export const rowStatus = (contract: Contract, listType: number) => {
  const { status, cStatus } = contract
  // In the negotiation list cStatus stands in for status, so a contract with status 4 and cStatus
  // 1 reads as a draft there and as completed in the author's list.
  return LISTS_WITH_OWN_WORDS.includes(listType)
    ? convertStatusContractNew(listType, status, cStatus)
    : convertStatusContract(listType === ListContractType.NEGOTIATE_CONTRACT ? cStatus : status, contract)
}

/** Who sent the contract or has to sign it. */
export const rowSubtitle = ({ senderName, createdUser }: Contract, listType: number) => {
  // The label depends on the person, so it can't stand alone.
  const line = (labelTx: string, person?: string) => (person ? translate(labelTx) + person : '')
  switch (listType) {
    case ListContractType.CREATED_BY_BUSINESS_CONTRACT:
    case ListContractType.SHARED_FROM_PARTNER:
      return ''
    case ListContractType.RECEIVED_FROM_PARTNER_CONTRACT:
    case ListContractType.MY_RECEIVED_CONTRACT:
      // Received contracts prefer the sender and the default case the creator; each falls back on
      // the other when its first choice is empty.
      return line('listContract.forwardBy', senderName || createdUser)
    case ListContractType.NEED_CONFIRMATIOM_CONTRACT:
      return line('listContract.signator', createdUser)
    default:
      return line('listContract.forwardBy', createdUser || senderName)
  }
}

/** When the contract came or was made. */
export const momentOf = ({ receivedTime, createdTime, effectiveDate }: Contract) =>
  formatDate(receivedTime || createdTime || effectiveDate, 'HH:mm | DD/MM/YYYY') || '-- | --'

/** When the contract came, or until when a digitised one is valid. */
export const rowTime = (contract: Contract, listType: number) => {
  switch (listType) {
    case ListContractType.SHARED_FROM_PARTNER:
      return ''
    case ListContractType.DIGITAL_CONTRACT:
    case ListContractType.MY_DIGITAL_CONTRACT:
      return (
        translate('listContract.expiredDate') +
        (contract.expireDate ? formatDate(contract.expireDate) : translate('listContract.undefined'))
      )
    default:
      // Its placeholder covers a missing time as well as one that can't be read.
      return momentOf(contract)
  }
}
