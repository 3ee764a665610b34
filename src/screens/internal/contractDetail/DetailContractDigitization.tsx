import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FileRow } from '@/components/documents/FileRow'
import type { BarContent } from '@/components/layout/ActionBar'
import { CollapsibleSection } from '@/components/layout/CollapsibleSection'
import { InfoRow } from '@/components/layout/InfoRow'
import { RevealingScroll } from '@/components/layout/RevealingScroll'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons, Pictures } from '@/core/pictures'
import { horizontalScale, verticalScale } from '@/core/scaling'
import type { Store } from '@/core/store'
import { useStore } from '@/core/storeContext'
import { joined } from '@/core/text'
import { DetailFrame } from '@/screens/contractDetail/DetailFrame'
import { capacityText, contractTitle, effectivePeriod } from '@/screens/contractDetail/sections/informationTexts'
import { Rows } from '@/screens/contractDetail/sections/Rows'

const Section = ({ tx, count, children }: { tx: string; count?: number; children: ReactNode }) => (
  <CollapsibleSection title={translate(tx)} count={count} openAtStart style={styles.section} testID={tx}>
    {children}
  </CollapsibleSection>
)

const DigitisedInformation = observer(({ isShowBottomSpacer }: { isShowBottomSpacer: boolean }) => {
  const { detailContractStoreInternal: detail } = useStore()
  const { contractInfo, mainContractAttachments, bottomBarHeight } = detail
  const { parentCode, parentName } = contractInfo
  const facts = [
    ['codeNameContract', contractTitle(contractInfo)],
    ['typeContract', contractInfo.contractType],
    ['parentContract', parentCode && parentName && joined(parentCode, parentName)],
    ['capacity', capacityText(contractInfo.capacity)],
    ['description', contractInfo.description],
    ['timeEffect', effectivePeriod(contractInfo)],
  ]
  const show = (index: number) => {
    detail.setSelectedFileIndex(index)
    detail.setActiveTabIndex(0)
  }
  return (
    <View style={[styles.tab, isShowBottomSpacer && { marginBottom: bottomBarHeight }]}>
      <RevealingScroll contentContainerStyle={styles.content} testID="contract-info">
        <Section tx="detailContract.information">
          <View style={styles.facts}>
            {facts.map(([key, value]) => (
              <InfoRow key={key} label={translate(`detailContract.${key}`)} value={value} />
            ))}
          </View>
        </Section>
        <Section tx="detailContract.attachmentsContract" count={mainContractAttachments.length}>
          <Rows items={mainContractAttachments} keyOf={({ id }) => id}>
            {(file, index) => (
              <FileRow
                file={{ ...file, fileName: file.fileName || (contractInfo.name ?? '') }}
                onPress={() => show(index)}
              />
            )}
          </Rows>
        </Section>
      </RevealingScroll>
    </View>
  )
})

/** Whoever may open a digitised document may also take it along or delete it. */
const digitisedBar = (store: Store, leave: () => void): BarContent => {
  const { listContractStoreInternal: list, contractActionStoreInternal: actions, detailContractStoreInternal } = store
  const { contractInfo: contract } = detailContractStoreInternal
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
  tab: { flex: 1 },
  content: { gap: verticalScale(12), paddingHorizontal: horizontalScale(16), paddingVertical: verticalScale(8) },
  section: {
    borderRadius: 12,
    borderWidth: 1,
    borderColor: AppColors.color_F0F1F2,
    backgroundColor: AppColors.color_FFFFFF,
  },
  facts: { paddingHorizontal: 12, paddingBottom: verticalScale(10) },
})
