import { ask } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { storage, StorageKeys } from '@/core/storage'
import { wait } from '@/core/wait'
import { logError } from '@/platform/monitoring'
import { isInternalSession } from '@/stores/signIn/attempt'
import type { LoginStore } from '@/stores/signIn/LoginStore'
import type { SignInAnswer } from '@/stores/signIn/types'

const PATIENCE = 10_000

type Account = Partial<
  Pick<SignInAnswer, 'entType' | 'permissions' | 'userType' | 'isParent' | 'isLocked' | 'userService'>
>

/**
 * Makes the user's account in a contract edition the present one; nothing when the user has none there. The service
 * keeps the account that it was asked for last, so a request waits until the one before it has ended, however it does.
 */
export const selectAccount = async (login: LoginStore, scopeType: number | undefined, wanted: () => boolean) => {
  const account = login.userServices.userServices?.find((it) => Number(it.scopeType) === scopeType)
  if (!account) return undefined
  const body = { id: account.id, userId: account.userId, isDefault: null }
  const before = Promise.resolve(login.accountAsked).catch(() => undefined)
  const asked = before.then(() => (wanted() ? ask<Account>(AuthApis.changeMode, { body }) : undefined))
  login.set({ accountAsked: asked })
  try {
    return await asked
  } finally {
    if (login.accountAsked === asked) login.set({ accountAsked: undefined })
  }
}

/** Takes what the service tells about the account, and keeps the rest. */
export const takeAccount = async (login: LoginStore, account: Account) => {
  const permissions = account.permissions ?? login.permissions
  const userType = account.userType ?? login.userType
  const isParent = account.isParent ?? login.isParent
  const isLocked = account.isLocked ?? login.isLocked
  login.set({ permissions, userType, isParent, isLocked, userServices: account.userService ?? login.userServices })
  await Promise.all([
    storage.save(StorageKeys.IS_PARENT, isParent),
    storage.save(StorageKeys.PERMISSIONS, permissions),
    storage.save(StorageKeys.USER_TYPE, userType),
  ])
}

/** Right after a sign-in into a contract edition: the permissions are those of the account there. */
export const syncAccount = async (login: LoginStore, wanted: () => boolean) => {
  if (isInternalSession(login)) return
  try {
    const reply = await selectAccount(login, login.currentScopeType, wanted)
    if (reply?.success && reply.data && wanted()) await takeAccount(login, reply.data)
  } catch (error) {
    logError(error, 'Account of the edition')
  }
}

/** The same before the first screens read what belongs to the account. A slow service doesn't keep them waiting. */
export const awaitAccount = async (login: LoginStore, wanted: () => boolean) => {
  const account = syncAccount(login, wanted)
  const isLate = await Promise.race([account.then(() => false), wait(PATIENCE).then(() => true)])
  if (!isLate) return
  // By then a list may have been read for the account of another edition.
  void account.then(() => {
    if (wanted()) void login.store.listContractStore.compRefreshWaitSign()
  })
}
