import { observer } from 'mobx-react-lite'
import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { ItemContractLinked } from '@/components/documents/ItemContractLinked'
import { TerminationItem } from '@/components/documents/TerminationItem'
import { ExternalShareSelectedItem } from '@/components/identity/ExternalShareSelectedItem'
import { InternalForwardSelectedItem } from '@/components/identity/InternalForwardSelectedItem'
import { CollapsibleSection } from '@/components/layout/CollapsibleSection'
import { RevealingScroll } from '@/components/layout/RevealingScroll'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { AppColors, DocumentForm } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { ContractChat } from '@/screens/contractDetail/chat/ContractChat'
import { mayWriteComments, shownSections } from '@/screens/contractDetail/infoSections'
import { ConfirmationSection } from '@/screens/contractDetail/sections/ConfirmationSection'
import { CustomerSection, SignInfoSection } from '@/screens/contractDetail/sections/DigitisedParties'
import { AttachmentsSection, MainContractSection } from '@/screens/contractDetail/sections/FileSections'
import { InformationSection } from '@/screens/contractDetail/sections/InformationSection'
import { InitialsSection } from '@/screens/contractDetail/sections/InitialsSection'
import { MissingSigners } from '@/screens/contractDetail/sections/MissingSigners'
import { ProgressSection } from '@/screens/contractDetail/sections/ProgressSection'
import { Rows } from '@/screens/contractDetail/sections/Rows'

type Props = {
  /** The action bar covers the lower edge: keep its height free. */
  isShowBottomSpacer: boolean
}

/** What is known of the contract, its parties and its relations. */
export const ContractInfo = observer(({ isShowBottomSpacer }: Props) => {
  const store = useStore()
  const { detailContractStore: detail } = store
  const { contract, contractTerminations, mainContractAttachments, listFileAttach, enterpriseSign } = detail
  const keyboard = useKeyboard()
  const shown = shownSections(store)
  // Whoever negotiates comes for the comments.
  const openAtStart = !contract.negotiate
  const isTermination = contract.formType === DocumentForm.LIQUIDATION_MINUTES.value

  return (
    <View style={[styles.tab, { marginBottom: Math.max(keyboard, isShowBottomSpacer ? detail.bottomBarHeight : 0) }]}>
      <RevealingScroll
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        bounces={false}
        testID="contract-info"
      >
        {contract.negotiate && (
          <Section tx="detailContract.contractNegotiate" openAtStart>
            <ContractChat isShowInput={mayWriteComments(store)} />
          </Section>
        )}
        <Section tx="detailContract.information" openAtStart={openAtStart}>
          <InformationSection />
        </Section>
        {shown.mainContract && (
          <Section tx="detailContract.mainContract" count={mainContractAttachments.length} openAtStart={openAtStart}>
            <MainContractSection />
          </Section>
        )}
        {shown.attachments && (
          <Section tx="detailContract.attachments" count={listFileAttach.length} openAtStart={openAtStart}>
            <AttachmentsSection />
          </Section>
        )}
        {shown.processing && (
          <Section tx="detailContract.processing" count={enterpriseSign.length} openAtStart={openAtStart}>
            <ProgressSection />
          </Section>
        )}
        {shown.missingSigners && (
          <Section tx="detailContract.processing" openAtStart>
            <MissingSigners />
          </Section>
        )}
        {shown.initials && (
          <Section tx="detailContract.initialsInformation" openAtStart={openAtStart}>
            <InitialsSection />
          </Section>
        )}
        {shown.confirmation && (
          <Section tx="detailContract.signingInformation" openAtStart={openAtStart}>
            <ConfirmationSection />
          </Section>
        )}
        {shown.terminations && (
          <Section
            tx={isTermination ? 'listSigningMethod.liquidationContract' : 'listSigningMethod.liquidationMinutes'}
            openAtStart
          >
            <Rows items={contractTerminations} keyOf={({ id }) => id}>
              {(item) => <TerminationItem item={item} />}
            </Rows>
          </Section>
        )}
        {shown.linked && (
          <Section tx="editContract.collapseContractLinked" openAtStart>
            <Rows items={contract.parents ?? []} keyOf={({ id, receiveId }) => id ?? receiveId}>
              {(item) => <ItemContractLinked item={item} />}
            </Rows>
          </Section>
        )}
        {shown.forwards && (
          <Section tx="editContract.internalContractForward" openAtStart>
            <Rows items={contract.contractShares ?? []} keyOf={({ id }) => id}>
              {(item) => <InternalForwardSelectedItem item={item} />}
            </Rows>
          </Section>
        )}
        {shown.shares && (
          <Section tx="editContract.collapseContractShare" openAtStart>
            <Rows items={contract.contractSharePartners ?? []} keyOf={({ key }) => key}>
              {(item) => <ExternalShareSelectedItem item={item} />}
            </Rows>
          </Section>
        )}
        {shown.customers && (
          <Section tx="detailContract.customerSign" openAtStart>
            <CustomerSection />
          </Section>
        )}
        {shown.signInfo && (
          <Section tx="detailContract.infoSign" openAtStart>
            <SignInfoSection />
          </Section>
        )}
      </RevealingScroll>
    </View>
  )
})

const Section = ({ tx, ...props }: { tx: string } & Omit<ComponentProps<typeof CollapsibleSection>, 'title'>) => (
  <CollapsibleSection title={translate(tx)} style={styles.section} testID={tx} {...props} />
)

const styles = StyleSheet.create({
  tab: { flex: 1 },
  content: {
    gap: verticalScale(12),
    paddingHorizontal: horizontalScale(16),
    paddingTop: verticalScale(8),
    paddingBottom: verticalScale(16),
  },
  section: {
    borderRadius: 12,
    borderWidth: 1,
    borderColor: AppColors.color_F0F1F2,
    backgroundColor: AppColors.color_FFFFFF,
  },
})
