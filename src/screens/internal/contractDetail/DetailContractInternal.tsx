/*
 * Puts the internal document's frame, its quick signing and the sheet of linked files on one
 * screen. The bar's main action may call quickSign.press, and useQuickSign can fall back on
 * openSigning, which navigates to a signing screen. The sheet stands beside the frame and opens by
 * store state, not by props.
 */
import { useNavigation } from '@react-navigation/native'
import { useStore } from '@/core/storeContext'
import { DetailFrame } from '@/screens/contractDetail/DetailFrame'
import { detailBarInternal, openSigning } from '@/screens/internal/contractDetail/detailActionsInternal'
import { InformationTab } from '@/screens/internal/contractDetail/InformationTab'
import { LinkedFilesSheet } from '@/screens/internal/contractDetail/LinkedFilesSheet'
import { useQuickSign } from '@/screens/internal/contractDetail/useQuickSign'

/** A document of the internal edition. */
export const DetailContractInternal = () => {
  const store = useStore()
  const navigation = useNavigation()
  const quickSign = useQuickSign((hasDefault) => openSigning(store, navigation, hasDefault))
  return (
    <>
      <DetailFrame
        titleTx="detailContract.detailContract"
        barOf={(_, leave) => detailBarInternal(store, navigation, leave, quickSign.press)}
        Information={InformationTab}
      />
      {quickSign.parts}
      <LinkedFilesSheet />
    </>
  )
}
