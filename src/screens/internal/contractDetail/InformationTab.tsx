/*
 * Lays out the information tab of an internal document as a column of sections. The general
 * information and the progress are always there, while the others depend on what the detail store
 * holds. Some sections get their list as a prop and others read the store themselves, so a
 * condition here must look at the same data as the section below it. Being an observer, the tab
 * follows changes of the lists it reads.
 */
import { observer } from 'mobx-react-lite'
import { ContractStatus } from '@/core/constants'
import { withNames } from '@/core/contractFiles'
import { useStore } from '@/core/storeContext'
import { InfoSection, InfoTab } from '@/screens/contractDetail/InfoTab'
import { AttachmentsSection, MainContractSection } from '@/screens/contractDetail/sections/FileSections'
import { Forwardings } from '@/screens/internal/contractDetail/sections/Forwardings'
import { InformationInternal } from '@/screens/internal/contractDetail/sections/InformationInternal'
import { LinkedDocuments } from '@/screens/internal/contractDetail/sections/LinkedDocuments'
import { FlowSetup, InitialsInternal, NumberProviders } from '@/screens/internal/contractDetail/sections/People'
import { ProgressInternal } from '@/screens/internal/contractDetail/sections/ProgressInternal'
import { Stampers } from '@/screens/internal/contractDetail/sections/Stampers'

/** What is known of the open document, its flow and its relations. */
export const InformationTab = observer(({ isShowBottomSpacer }: { isShowBottomSpacer: boolean }) => {
  const { detailContractStoreInternal: detail, loginStore } = useStore()
  // Related and cancelled documents share one component but open through different store methods,
  // openRelated and openCancelled.
  const { contract, mainContractAttachments, relateDocuments, cancelDocuments, listFileAttach } = detail
  // These files hang on the contract itself and get a section of their own, apart from
  // listFileAttach.
  const attachedInSigning = withNames(contract.signContractAttachments)
  // Automatic forwardings are shown to the author alone, even when contractShares has entries for
  // another reader.
  const isMine = contract.createdBy === loginStore.userId
  // Lengths are turned into booleans with !! because a bare 0 would be rendered as text outside a
  // Text element, which React Native refuses. With two related documents the section appears with
  // the count 2, and with none it is left out. Its heading depends on parentId: a document that
  // has a parent lists originals, another one lists related documents. The flow setup needs both
  // the draft status and a person in userAuthorizeSetup.
  return (
    <InfoTab isShowBottomSpacer={isShowBottomSpacer}>
      <InfoSection tx="detailContract.information">
        <InformationInternal />
      </InfoSection>
      {!!mainContractAttachments.length && (
        <InfoSection tx="detailContract.mainContractDocuments" count={mainContractAttachments.length}>
          <MainContractSection />
        </InfoSection>
      )}
      {!!relateDocuments.length && (
        <InfoSection
          tx={contract.parentId ? 'detailContract.listOfOriginalDocument' : 'detailContract.listOfRelateDocument'}
          count={relateDocuments.length}
        >
          <LinkedDocuments documents={relateDocuments} onOpen={(it) => void detail.openRelated(it)} />
        </InfoSection>
      )}
      {!!cancelDocuments.length && (
        <InfoSection tx="detailContract.listOfCancelDocument" count={cancelDocuments.length}>
          <LinkedDocuments documents={cancelDocuments} onOpen={(it) => void detail.openCancelled(it)} />
        </InfoSection>
      )}
      {!!listFileAttach.length && (
        <InfoSection tx="detailContract.attachments" count={listFileAttach.length}>
          <AttachmentsSection files={listFileAttach} />
        </InfoSection>
      )}
      {!!attachedInSigning.length && (
        <InfoSection tx="detailContract.additionalAttachments" count={attachedInSigning.length}>
          <AttachmentsSection files={attachedInSigning} />
        </InfoSection>
      )}
      <InfoSection tx="detailContract.processing">
        <ProgressInternal />
      </InfoSection>
      {!!detail.listProviderNumbers.length && (
        <InfoSection tx="detailContract.numberIssuerInformation">
          <NumberProviders />
        </InfoSection>
      )}
      {isMine && !!contract.contractShares?.length && (
        <InfoSection tx="detailContract.listOfAutomaticDocumentForwarding">
          <Forwardings />
        </InfoSection>
      )}
      {!!detail.listUserFlashSign.length && (
        <InfoSection tx="detailContract.initialList">
          <InitialsInternal />
        </InfoSection>
      )}
      {!!detail.listMarkers.length && (
        <InfoSection tx="detailContract.listMarker">
          <Stampers />
        </InfoSection>
      )}
      {contract.status === ContractStatus.DRAFT && detail.userAuthorizeSetup && (
        <InfoSection tx="detailContract.infoSettingFollowSign">
          <FlowSetup person={detail.userAuthorizeSetup} />
        </InfoSection>
      )}
    </InfoTab>
  )
})
