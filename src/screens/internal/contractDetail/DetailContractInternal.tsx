import { useStore } from '@/core/storeContext'
import { DetailFrame } from '@/screens/contractDetail/DetailFrame'
import { detailBarInternal } from '@/screens/internal/contractDetail/detailActionsInternal'
import { InformationTab } from '@/screens/internal/contractDetail/InformationTab'

/** A document of the internal edition. */
export const DetailContractInternal = () => {
  const store = useStore()
  return (
    <DetailFrame
      titleTx="detailContract.detailContract"
      barOf={(navigation, leave) => detailBarInternal(store, navigation, leave)}
      Information={InformationTab}
    />
  )
}
