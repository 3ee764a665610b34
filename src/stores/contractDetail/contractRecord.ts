import { formatDate, formatDateTimeFull } from '@/core/dates'
import type { ApprovalPosition } from '@/stores/contractDetail/types'
import type { Contract } from '@/stores/contractList/types'

/** Until the service has answered, or when it refuses. */
export const blankContract: Contract = { id: '', status: 0, createdBy: '', expiredDate: '', cancelTime: '' }

/** The service names a position's place and size in either of two ways. */
const PLACE = [
  'fileId',
  'pageNumber',
  'zoom',
  ...(['positionX', 'positionY', 'widthRectangle', 'heightRectangle'] as const),
  ...(['x', 'y', 'width', 'height'] as const),
] as const

const isSamePlace = (one: ApprovalPosition, other: ApprovalPosition) =>
  PLACE.every((field) => (one[field] ?? null) === (other[field] ?? null))

/**
 * A signature that comes as a picture and as a certificate has two positions at one place. They become one, the picture
 * if there is one, after the positions that stand alone.
 */
export const mergeApprovals = (positions: ApprovalPosition[]) => {
  const merged: ApprovalPosition[] = []
  let left = positions
  for (let i = 0; i < left.length; ) {
    const position = left[i]
    const partner = left.find((it) => it.signType !== position.signType && isSamePlace(it, position))
    if (partner) {
      merged.push(partner.signType === 'image' ? partner : position)
      left = left.filter((it) => it !== position && it !== partner)
    } else {
      i++
    }
  }
  return [...left, ...merged]
}

/** The contract with its receivers under the names that people have everywhere else. */
export const withReceivers = (contract: Contract): Contract => ({
  ...contract,
  contractShares: contract.contractShares?.map((it) => ({
    ...it,
    fullName: it.receiveName,
    email: it.receiveEmail,
    id: it.receiveId,
  })),
  contractSharePartners: contract.contractSharePartners?.map((it) => {
    const id = it.customerId ?? it.enterpriseId
    return { ...it, name: it.receiveName, email: it.receiveEmail, phone: it.receivePhone, id, key: `external-${id}` }
  }),
})

/** The contract's dates as the detail shows them. Where the term is open, the record names it without a date. */
export const datesOf = (contract: Contract) => ({
  finishDate: contract.finishDate ? formatDate(contract.finishDate, 'HH:mm DD/MM/YYYY') : undefined,
  contractCancelTime: formatDateTimeFull(contract.cancelTime),
  showExDate: 'expiredDate' in contract,
  expiredDate11: formatDate(contract.expiredDate),
})
