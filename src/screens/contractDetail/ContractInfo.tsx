/*
 * Builds the information tab of a contract as a stack of collapsible sections. `shownSections`
 * decides from the store which of them appear, except for the negotiation chat, which depends on
 * the contract alone and comes first. Some section bodies take no props, while others get their
 * list from here, partly through `Rows` with a key for each item. A contract under negotiation
 * starts with several sections folded, so that the chat is not buried.
 */
import { observer } from 'mobx-react-lite'
import { ItemContractLinked } from '@/components/documents/ItemContractLinked'
import { TerminationItem } from '@/components/documents/TerminationItem'
import { ExternalShareSelectedItem } from '@/components/identity/ExternalShareSelectedItem'
import { InternalForwardSelectedItem } from '@/components/identity/InternalForwardSelectedItem'
import { DocumentForm } from '@/core/constants'
import { convertNumber } from '@/core/format'
import { useStore } from '@/core/storeContext'
import { ContractChat } from '@/screens/contractDetail/chat/ContractChat'
import { mayWriteComments, shownSections } from '@/screens/contractDetail/infoSections'
import { InfoSection, InfoTab } from '@/screens/contractDetail/InfoTab'
import { ConfirmationSection } from '@/screens/contractDetail/sections/ConfirmationSection'
import { CustomerSection, SignInfoSection } from '@/screens/contractDetail/sections/DigitisedParties'
import { AttachmentsSection, MainContractSection } from '@/screens/contractDetail/sections/FileSections'
import { InformationSection } from '@/screens/contractDetail/sections/InformationSection'
import { InitialsSection } from '@/screens/contractDetail/sections/InitialsSection'
import { ProgressSection } from '@/screens/contractDetail/sections/ProgressSection'
import { Rows } from '@/screens/contractDetail/sections/Rows'

type Props = {
  /** The action bar covers the lower edge: keep its height free. */
  isShowBottomSpacer: boolean
}

/** What is known of the contract, its parties and its relations. */
export const ContractInfo = observer(({ isShowBottomSpacer }: Props) => {
  // The whole store is kept as well as its detail part, because `shownSections` and
  // `mayWriteComments` take the whole.
  const store = useStore()
  const { detailContractStore: detail } = store
  // Read during the render of an observer, so that the tab is drawn again when the store replaces
  // one of these.
  const { contract, contractTerminations, mainContractAttachments, listFileAttach, enterpriseSign } = detail
  // These flags only say whether a section appears. The lists are read separately and may be
  // undefined, hence the empty lists as fallback further down.
  const shown = shownSections(store)
  // Whoever negotiates comes for the comments.
  const openAtStart = !contract.negotiate
  // Takes any list, as only its length matters. Three files give the plain number 3 for an
  // ordinary contract and the result of `convertNumber(3)` for a digitised one. The count of
  // signers under processing does not go through here and is always the plain length.
  const fileCount = ({ length }: unknown[]) => (detail.isDigitised ? convertNumber(length) : length)
  // Picks the title for the related documents: when the open contract is itself a liquidation
  // minutes, the section is headed as the liquidated contract, otherwise as the minutes.
  const isTermination = contract.formType === DocumentForm.LIQUIDATION_MINUTES.value

  // With `negotiate` set, the sections from the information down to the confirmation start folded.
  // Those from the terminations on start open in either case. Keys differ by list: a linked
  // contract falls back to `receiveId` when it has no `id`, and an external share is known by its
  // `key`.
  return (
    <InfoTab isShowBottomSpacer={isShowBottomSpacer}>
      {contract.negotiate && (
        <InfoSection tx="detailContract.contractNegotiate" openAtStart>
          <ContractChat isShowInput={mayWriteComments(store)} />
        </InfoSection>
      )}
      <InfoSection tx="detailContract.information" openAtStart={openAtStart}>
        <InformationSection />
      </InfoSection>
      {shown.mainContract && (
        <InfoSection
          tx="detailContract.mainContract"
          count={fileCount(mainContractAttachments)}
          openAtStart={openAtStart}
        >
          <MainContractSection />
        </InfoSection>
      )}
      {shown.attachments && (
        <InfoSection tx="detailContract.attachments" count={fileCount(listFileAttach)} openAtStart={openAtStart}>
          <AttachmentsSection files={listFileAttach} />
        </InfoSection>
      )}
      {shown.processing && (
        <InfoSection tx="detailContract.processing" count={enterpriseSign.length} openAtStart={openAtStart}>
          <ProgressSection />
        </InfoSection>
      )}
      {shown.initials && (
        <InfoSection tx="detailContract.initialsInformation" openAtStart={openAtStart}>
          <InitialsSection />
        </InfoSection>
      )}
      {shown.confirmation && (
        <InfoSection tx="detailContract.signingInformation" openAtStart={openAtStart}>
          <ConfirmationSection />
        </InfoSection>
      )}
      {shown.terminations && (
        <InfoSection
          tx={isTermination ? 'listSigningMethod.liquidationContract' : 'listSigningMethod.liquidationMinutes'}
          openAtStart
        >
          <Rows items={contractTerminations} keyOf={({ id }) => id}>
            {(item) => <TerminationItem item={item} />}
          </Rows>
        </InfoSection>
      )}
      {shown.linked && (
        <InfoSection tx="editContract.collapseContractLinked" openAtStart>
          <Rows items={contract.parents ?? []} keyOf={({ id, receiveId }) => id ?? receiveId}>
            {(item) => <ItemContractLinked item={item} />}
          </Rows>
        </InfoSection>
      )}
      {shown.forwards && (
        <InfoSection tx="editContract.internalContractForward" openAtStart>
          <Rows items={contract.contractShares ?? []} keyOf={({ id }) => id}>
            {(item) => <InternalForwardSelectedItem item={item} />}
          </Rows>
        </InfoSection>
      )}
      {shown.shares && (
        <InfoSection tx="editContract.collapseContractShare" openAtStart>
          <Rows items={contract.contractSharePartners ?? []} keyOf={({ key }) => key}>
            {(item) => <ExternalShareSelectedItem item={item} />}
          </Rows>
        </InfoSection>
      )}
      {shown.customers && (
        <InfoSection tx="detailContract.customerSign" openAtStart>
          <CustomerSection />
        </InfoSection>
      )}
      {shown.signInfo && (
        <InfoSection tx="detailContract.infoSign" openAtStart>
          <SignInfoSection />
        </InfoSection>
      )}
    </InfoTab>
  )
})
