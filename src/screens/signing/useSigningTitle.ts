import { useEdition, useStores } from '@/core/edition'
import { capitalizeFirst } from '@/core/text'

/** What a step of a signature is headed with. */
export const useSigningTitle = (isApproval = false) => {
  const { text } = useEdition()
  const { detail } = useStores()
  const signing = isApproval ? 'stepOne.approveContract' : 'stepTwo.contract'
  return capitalizeFirst(text(detail.isDigitised ? 'stepTwo.contractDigital' : signing))
}
