import { AccountType, ContractStatus, ContractStatusNew, ListContractType } from '@/core/constants/codes'
import { i18n } from '@/core/i18n'

export type StatusChip = { status: number; label: string }

const chip = (status: number, text: string): StatusChip => ({ status, label: i18n.t(`listContract.${text}`) })

const all = () => chip(0, 'all')

/** Chips of a waiting list: how far the user's own step has come. */
const ownStep = (waiting: string, done: string) => [
  all(),
  chip(ContractStatusNew.WAITING, waiting),
  chip(ContractStatusNew.SIGNED, done),
  chip(ContractStatusNew.REJECTED, 'denied'),
  chip(ContractStatusNew.STOP_PROCESSING, 'stopProcessing'),
]

/** Chips of the other lists: what has become of the contract. */
const progress = (enterpriseType: number | undefined, own: boolean) => {
  const confirms = enterpriseType === AccountType.NOT_ATTESTED
  return [
    all(),
    ...(own ? [chip(ContractStatus.DRAFT, 'draft')] : []),
    chip(ContractStatus.PROCESSING, 'processing'),
    ...(confirms ? [chip(ContractStatus.WAITVERIFY, 'connectVerify')] : []),
    chip(ContractStatus.REJECTED, 'denied'),
    chip(ContractStatus.FINISHED, 'completed'),
    ...(own ? [chip(ContractStatus.CANCELLED, 'cancelled')] : []),
    ...(confirms ? [] : [chip(ContractStatus.CONNECTING, 'connecting')]),
  ]
}

/** The statuses that a contract list can be narrowed to, in their order. Status 0 stands for all. */
export const listFilter = (listType: number, enterpriseType?: number): StatusChip[] => {
  switch (listType) {
    case ListContractType.PENDING_CONTRACT:
      return [
        ...ownStep('waitingSignature', 'completedSignature'),
        { status: ContractStatusNew.DAEMON_PROCESSING, label: i18n.t('progressUser.daemonProcessing') },
      ]
    case ListContractType.APPROVAL_WAITING_CONTRACT:
      return ownStep('waitingApproval', 'completedApproval')
    case ListContractType.KY_NHAY_CONTRACT:
      return ownStep('waitingInitial', 'completedInitial')
    case ListContractType.MY_CREATED_CONTRACT:
    case ListContractType.CREATED_BY_BUSINESS_CONTRACT:
      return [
        ...progress(enterpriseType, true),
        chip(ContractStatus.IN_LIQUIDATION, 'inLiquidation'),
        chip(ContractStatus.LIQUIDATED, 'liquidated'),
      ]
    case ListContractType.NEGOTIATE_CONTRACT:
      return progress(enterpriseType, true)
    case ListContractType.RECEIVED_FROM_PARTNER_CONTRACT:
      return progress(enterpriseType, false)
    case ListContractType.DIGITAL_CONTRACT:
    case ListContractType.MY_DIGITAL_CONTRACT:
      return [all(), chip(ContractStatus.DRAFT, 'draft'), chip(ContractStatus.RELEASE, 'released')]
    case ListContractType.NEED_CONFIRMATIOM_CONTRACT:
      return [chip(0, 'connectVerify')]
    default:
      return []
  }
}

/** Further choices of the filter dialog. A label is a key; the value null means no restriction. */
export const DocumentForm = {
  ALL: { value: null, label: 'listSigningMethod.all' },
  CONTRACT: { value: 'CONTRACT', label: 'notificationContent.notifi_82_1' },
  LIQUIDATION_MINUTES: { value: 'CONTRACT_TERMINATION', label: 'listSigningMethod.liquidationMinutes' },
} as const

/** How a contract was created. */
export const ContractMethodType = {
  ALL: { value: null, label: 'listSigningMethod.all' },
  UPLOAD: { value: 1, label: 'addCustomer.uploadFile' },
  TEMPLATE: { value: 0, label: 'editContract.formContract' },
} as const

/** Whether a contract was negotiated. */
export const NegotiateType = {
  ALL: { value: null, label: 'listSigningMethod.all' },
  UPLOAD: { value: 1, label: 'common.yes' },
  TEMPLATE: { value: 0, label: 'common.no' },
} as const
