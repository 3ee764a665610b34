/*
 * Decides what the menu of a document's row offers and what each entry starts. The list type
 * leads: scans have entries of their own, received documents can at most be forwarded, and only
 * MY_CREATED_CONTRACT goes on to the choice by status. Building the entries changes nothing. Only
 * when one is tapped does its run get the stores and the request, and then it navigates or calls a
 * store.
 */
import { ContractStatus, ENT_TYPE, EnumAuthorizeSetupStatus, ListContractType, SIGN_PLATFORM } from '@/core/constants'
import { RouterName } from '@/core/constants/routes'
import { navigationRef } from '@/core/navigationRef'
import { Icons, Pictures } from '@/core/pictures'
import type { MenuEntry } from '@/screens/contractList/rowMenu'
import type { Contract } from '@/stores/contractList/types'
import { isLockedByPlatform } from '@/stores/internal/contractDetail/permissions'
import type { LoginStore } from '@/stores/signIn/LoginStore'

/**
 * Names just the user's fields that the rules need, so a plain object can stand in for the whole
 * login store.
 */
type Situation = {
  listType: number
  isMyAuthorizationDocument: boolean
  user: Pick<LoginStore, 'userId' | 'userType' | 'enterpriseId' | 'enterpriseType' | 'staffCode' | 'isLocked'>
}

const { DRAFT, PROCESSING, FINISHED, RETRY: LOCKED } = ContractStatus
const { MY_CREATED_CONTRACT, MY_RECEIVED_CONTRACT, DIGITAL_CONTRACT } = ListContractType

const forward: MenuEntry = {
  labelTx: 'shortenFunc.contractForwardingInternal',
  icon: Icons.FORWARD,
  // An entry gets the stores but no navigation object, hence the global navigationRef.
  run: (_, { contract }) => navigationRef.navigate(RouterName.FORWARD_CONTRACT, { contractID: contract.id }),
}
const cancel: MenuEntry = {
  labelTx: 'shortenFunc.cancelFlow2',
  icon: Icons.CLOSE_X_CIRCLE,
  run: ({ contractActionStoreInternal: actions }, request) => actions.openCancelFlowModal(request),
}
const transferStamp: MenuEntry = {
  labelTx: 'shortenFunc.transferStamp',
  icon: Icons.STAMP,
  run: ({ contractActionStoreInternal: actions }, request) => actions.open('transferStamp', request),
}
/** Both entries do the same: what that is follows from the document. */
const startFlow = (labelTx: string, isForOthers: boolean): MenuEntry => ({
  labelTx,
  icon: Icons.PEN_SIGN,
  run: ({ contractActionStoreInternal: actions }, request) =>
    isForOthers ? actions.openForwardSetupAction(request) : actions.openDoSigningFlowAction(request),
})

/**
 * Unlocking and downloading take each other's place: a locked scan offers no download. Deleting is
 * offered either way.
 */
const digitised = ({ status }: Contract): MenuEntry[] => [
  status === LOCKED
    ? {
        labelTx: 'shortenFunc.unlockContractInternal',
        icon: Pictures.unlock,
        run: ({ listContractStoreInternal: list }, { contract }) => list.activeDigitalContractById(contract.id),
      }
    : {
        labelTx: 'shortenFunc.download',
        icon: Icons.DOWNLOAD,
        run: ({ listContractStoreInternal: list }, { contract }) => list.downloadFileContract(contract),
      },
  {
    labelTx: 'shortenFunc.deleteContract',
    icon: Pictures.deleteContract,
    textColor: 'red',
    run: ({ contractActionStoreInternal: actions }, request) => actions.openDeleteDigitalContractModal(request),
  },
]

/**
 * Expects its caller to have ruled out other lists, locked accounts and documents that their
 * platform locks; none of this is checked again here.
 */
const own = (contract: Contract, { isMyAuthorizationDocument, user }: Situation): MenuEntry[] => {
  const { status, signPlatform, isAuthorizeSetup, authorizeSetupStatus } = contract
  const isInternal = user.enterpriseType === ENT_TYPE.INTERNAL
  if (status === PROCESSING)
    return !isMyAuthorizationDocument && signPlatform !== SIGN_PLATFORM.PARVELA_CORVANE ? [cancel] : []
  if (status === FINISHED) return isInternal ? [transferStamp, forward] : []
  if (status !== DRAFT) return []
  // All three must hold. The same status in the user's ordinary list, or for an internal user,
  // leaves this false.
  const isForOthers =
    user.enterpriseType === ENT_TYPE.OTHER &&
    authorizeSetupStatus === EnumAuthorizeSetupStatus.NO_PROCESS &&
    isMyAuthorizationDocument
  // A partner's draft with NO_PROCESS among those for others gets the first entry. If
  // isAuthorizeSetup is not set, the second joins it and then runs openForwardSetupAction too.
  // With isAuthorizeSetup set and isForOthers false the menu is empty.
  return [
    ...(isForOthers ? [startFlow('shortenFunc.oxDoSigningFlow', true)] : []),
    ...(isAuthorizeSetup ? [] : [startFlow('shortenFunc.doSigningFlow', isForOthers)]),
  ]
}

/** The menu of a document's row; without entries the row has none. */
export const rowMenuInternal = (contract: Contract, situation: Situation): MenuEntry[] => {
  const { listType, user } = situation
  if (listType === DIGITAL_CONTRACT) return digitised(contract)
  const isInternal = user.enterpriseType === ENT_TYPE.INTERNAL
  // Staff who signed in by password only read.
  if (isInternal && !user.staffCode) return []
  // Has to stand before the platform check below, so that a received document can be forwarded
  // even where its platform locks it.
  if (listType === MY_RECEIVED_CONTRACT) return isInternal ? [forward] : []
  if (listType !== MY_CREATED_CONTRACT || user.isLocked || isLockedByPlatform({ user, contract })) return []
  return own(contract, situation)
}
