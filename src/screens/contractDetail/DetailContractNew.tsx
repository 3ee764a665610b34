/*
 * Fills the common detail frame for this kind of contract: title, action bar, information tab and
 * planned signatures. The frame does the loading and leaving.
 */
import { observer } from 'mobx-react-lite'
import { useStore } from '@/core/storeContext'
import { bottomBar } from '@/screens/contractDetail/bottomBar'
import { ContractInfo } from '@/screens/contractDetail/ContractInfo'
import { detailActions } from '@/screens/contractDetail/detailActions'
import { DetailFrame } from '@/screens/contractDetail/DetailFrame'
import { signaturesOver } from '@/screens/contractDetail/plannedSignatures'

/** A contract of the contract editions, be it an ordinary or a digitised one. */
export const DetailContractNew = observer(() => {
  const store = useStore()
  const { isDigitised, listType } = store.detailContractStore
  // The frame calls `barOf` while it renders and supplies `leave`, which the actions get to return
  // to the list.
  return (
    <DetailFrame
      titleTx={`detailContract.${isDigitised ? 'detailDigitizationContract' : 'detailContract'}`}
      barOf={(navigation, leave) => bottomBar(detailActions(store, navigation, leave), listType, isDigitised)}
      Information={ContractInfo}
      signaturesOver={signaturesOver}
    />
  )
})
