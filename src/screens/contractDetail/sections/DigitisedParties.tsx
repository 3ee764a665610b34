/*
 * Shows the parties of a digitised contract as expandable cards, in one section for its customers
 * and one for its signers. Both sections read their list from the detail store and map each record
 * to `SignedCard`, which decides by the record's status which rows to show. The customer section
 * adds its own rows as children, and these stand above the common ones.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { ExpandableCard } from '@/components/layout/ExpandableCard'
import { InfoRow } from '@/components/layout/InfoRow'
import { PersonHeader } from '@/components/layout/PersonHeader'
import { ContractStatus } from '@/core/constants'
import { formatDateTimeFull } from '@/core/dates'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { partyWord, STEP } from '@/screens/contractDetail/sections/progress'
import { Rows } from '@/screens/contractDetail/sections/Rows'
import { convertSignType } from '@/screens/contractDetail/sections/signMetadata'
import { SignMetadataView } from '@/screens/contractDetail/sections/SignMetadataView'
import type { FlowUser, Party } from '@/stores/contractDetail/types'

/**
 * A record's `status` is compared with values from both STEP and ContractStatus, so a change to
 * either set affects the cards.
 */
const { REFUSED, DONE } = STEP
const { RELEASE } = ContractStatus

/** The customers of a digitised contract. */
export const CustomerSection = observer(() => (
  <Rows items={useStore().detailContractStore.contractInfo.contractEnterprise ?? []} keyOf={(it) => it.enterpriseId}>
    {(customer) => (
      <SignedCard
        record={customer}
        name={customer.enterpriseName}
        email={customer.enterpriseEmail}
        phone={customer.enterprisePhone}
      >
        <InfoRow label={translate('listCustomerMenu.customerID')} value={customer.customerCode} />
        <InfoRow label={translate('detailContract.taxcode/idcard')} value={customer.enterpriseCertificateNo} />
      </SignedCard>
    )}
  </Rows>
))

/** Who signed a published digitised contract. */
export const SignInfoSection = observer(() => (
  <Rows items={useStore().detailContractStore.listUserSign} keyOf={(it) => it.userId}>
    {(signer) => (
      <SignedCard
        record={signer}
        name={signer.userName ?? signer.enterpriseName}
        email={signer.userEmail ?? signer.enterpriseEmail}
        phone={signer.userPhone ?? signer.enterprisePhone}
        showsTime
      />
    )}
  </Rows>
))

type CardProps = {
  /**
   * The whole record is passed for its status, comment, time and signing data. Name, email and
   * phone come separately because the sections read them from different fields: a signer's
   * `userName` comes first, with `enterpriseName` in its place when it is null or undefined.
   */
  record: Party | FlowUser
  name?: string
  email?: string
  phone?: string
  /**
   * Only the signers' section sets this, so customers' cards have no processing time.
   */
  showsTime?: boolean
  children?: ReactNode
}

const SignedCard = observer(({ record, name, email, phone, showsTime, children }: CardProps) => {
  const detail = useStore().detailContractStore
  // The default replaces undefined only; a null status stays null and matches none of the steps
  // below.
  const { status = 0, signMetadata, signMethod } = record
  // DONE and RELEASE both count as signed, which governs the processing time and the signing
  // method. The comment row is narrower: it appears for REFUSED and DONE, not for RELEASE. Until
  // the record counts as signed, the method is passed on as null, and `isMethodSure` also requires
  // that `convertSignType` gives a result for it.
  const hasSigned = status === DONE || status === RELEASE
  return (
    <ExpandableCard
      header={
        <PersonHeader
          name={name}
          showAvatar={false}
          statusText={translate(partyWord(detail.contract.status, record, detail))}
        />
      }
    >
      {children}
      {(status === REFUSED || status === DONE) && (
        <InfoRow label={translate('detailContract.content')} value={record.comment} />
      )}
      {showsTime && (hasSigned || status === REFUSED) && (
        <InfoRow label={translate('detailContract.processingTime')} value={formatDateTimeFull(record.processedAt)} />
      )}
      <InfoRow label={translate('detailContract.email')} value={email} />
      <InfoRow label={translate('detailContract.contact')} value={phone} />
      <SignMetadataView
        signMetadata={signMetadata}
        signMethod={hasSigned ? signMethod : null}
        isMethodSure={hasSigned && !!convertSignType(signMethod)}
      />
    </ExpandableCard>
  )
})
