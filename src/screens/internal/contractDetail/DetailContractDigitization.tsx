/*
 * Shows the detail of a digitised document by giving DetailFrame a title, a bar and an information
 * tab. The tab and the bar both read contractInfo from detailContractStoreInternal, so they speak
 * of the same document, which must be in that store beforehand. Deleting goes through a modal of
 * the action store, and its success calls the leave function that DetailFrame hands over.
 * Downloading goes straight to the list store.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import type { BarContent } from '@/components/layout/ActionBar'
import { InfoRow } from '@/components/layout/InfoRow'
import { useEdition } from '@/core/edition'
import { convertNumber } from '@/core/format'
import { Icons, Pictures } from '@/core/pictures'
import { verticalScale } from '@/core/scaling'
import type { Store } from '@/core/store'
import { useStore } from '@/core/storeContext'
import { joined } from '@/core/text'
import { DetailFrame } from '@/screens/contractDetail/DetailFrame'
import { InfoSection, InfoTab } from '@/screens/contractDetail/InfoTab'
import { MainContractSection } from '@/screens/contractDetail/sections/FileSections'
import { capacityText, contractTitle, effectivePeriod } from '@/screens/contractDetail/sections/informationTexts'

const DigitisedInformation = observer(({ isShowBottomSpacer }: { isShowBottomSpacer: boolean }) => {
  const { text } = useEdition()
  const { contractInfo, mainContractAttachments } = useStore().detailContractStoreInternal
  const { parentCode, parentName } = contractInfo
  // Each key serves twice, as the React key and as the end of the text key: 'capacity' becomes
  // detailContract.capacity. Keys must therefore stay unique and have a text of their own.
  const facts = [
    ['codeNameContract', contractTitle(contractInfo)],
    ['typeContract', contractInfo.contractType],
    ['parentContract', parentCode && parentName && joined(parentCode, parentName)],
    ['capacity', capacityText(contractInfo.capacity)],
    ['description', contractInfo.description],
    ['timeEffect', effectivePeriod(contractInfo)],
  ]
  // The attachments section stands even for an empty list, with the count of 0 passed through
  // convertNumber.
  return (
    <InfoTab isShowBottomSpacer={isShowBottomSpacer}>
      <InfoSection tx="detailContract.information" openAtStart>
        <View style={styles.facts}>
          {facts.map(([key, value]) => (
            <InfoRow key={key} label={text(`detailContract.${key}`)} value={value} />
          ))}
        </View>
      </InfoSection>
      <InfoSection
        tx="detailContract.attachmentsContract"
        count={convertNumber(mainContractAttachments.length)}
        openAtStart
      >
        <MainContractSection />
      </InfoSection>
    </InfoTab>
  )
})

/** Whoever may open a digitised document may also take it along or delete it. */
const digitisedBar = (store: Store, leave: () => void): BarContent => {
  const { listContractStoreInternal: list, contractActionStoreInternal: actions, detailContractStoreInternal } = store
  const { contractInfo: contract } = detailContractStoreInternal
  // The contract is taken when the bar is built, not when the button is pressed, so a bar must be
  // built anew once another document is open.
  const remove = () => actions.openDeleteDigitalContractModal({ contract, onSuccess: leave })
  return {
    buttons: [
      { tx: 'detailContract.delete', icon: Pictures.deleteContract, onPress: remove },
      {
        tx: 'detailContract.download',
        icon: Icons.DOWNLOAD,
        isMain: true,
        onPress: () => list.downloadFileContract(contract),
      },
    ],
    menu: [],
  }
}

/** A paper document that was scanned. Nobody signs it. */
export const DetailContractDigitization = () => {
  // The first argument of barOf is not needed here, as the bar depends on the store alone.
  const store = useStore()
  return (
    <DetailFrame
      titleTx="detailContract.detailDigitizationContract"
      barOf={(_, leave) => digitisedBar(store, leave)}
      Information={DigitisedInformation}
    />
  )
}

const styles = StyleSheet.create({
  facts: { paddingHorizontal: 12, paddingBottom: verticalScale(10) },
})
