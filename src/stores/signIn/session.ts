import { ask } from '@/core/api/answers'
import { CONFIGS } from '@/core/config'
import { ListContractType } from '@/core/constants'
import { globalLoading } from '@/core/dialogs'
import { restoreFirstValues } from '@/core/observableStore'
import { storage, StorageKeys } from '@/core/storage'
import { logError } from '@/platform/monitoring'
import type { PushData } from '@/platform/push.types'
import { LocalNotificationService } from '@/stores/shared/localNotifications'
import { FCMService } from '@/stores/shared/pushMessages'
import { DEFAULT_SECONDS, isInternalSession, sessionApis } from '@/stores/signIn/attempt'
import { awaitAccount } from '@/stores/signIn/editionAccount'
import type { LoginStore } from '@/stores/signIn/LoginStore'
import type { SignInAnswer } from '@/stores/signIn/types'

/** How long a certificate's approval is waited for when the service doesn't say. */
const APPROVAL_SECONDS = 60

/** All that the next user finds of a session: the edition, whose host is asked first, and what the start has read. */
const SURVIVORS: (keyof LoginStore)[] = [
  'currentScreen',
  'currentScopeType',
  'scopeTypes',
  'defaultScopeType',
  'versionApp',
  'migrationInfo',
  'dataParamKeyGG',
  'mobileCacheNumberOfContract',
  // These belong to the login screen, which has just opened.
  'navigation',
  'attempts',
  'failCountAsked',
]

/** The login screen opens: nobody is signed in, and the form greets the last user. */
export const signOut = async (login: LoginStore, untouched: () => boolean) => {
  login.stopTwoStepCheck()
  restoreFirstValues(login, { except: SURVIVORS })
  forgetSession(login)
  void storage.remove(CONFIGS.QUILLON_TOKEN_KEY)
  void storage.remove(StorageKeys.USER_ID)
  globalLoading.clear()

  const [userName, fullName, staffCode, option] = await Promise.all([
    storage.load<string>(StorageKeys.USER_NAME),
    storage.load<string>(StorageKeys.FULL_NAME),
    storage.load<string>(StorageKeys.STAFF_CODE),
    storage.load<number>(StorageKeys.LOGIN_OPTION),
  ])
  if (!untouched()) return
  login.set({ isLoginSSo: option ?? 1 })
  // Who types at once keeps what they typed.
  if (!login.staffCode) login.set({ staffCode: staffCode ?? '' })
  if (!login.userName && userName) login.set({ userName, fullName: fullName ?? '', showSavedAccountLogin: true })
}

/** The login screen comes to the front again: the greeted user's name stands in the form. */
export const greetSavedUser = async (login: LoginStore) => {
  if (!login.showSavedAccountLogin) return
  const userName = await storage.load<string>(StorageKeys.USER_NAME)
  const fullName = await storage.load<string>(StorageKeys.FULL_NAME)
  if (!userName) return login.set({ showSavedAccountLogin: false })
  login.set({ userName, fullName: fullName ?? login.fullName, errorUserName: false, errorPass: false })
}

/** The contract list opens on the documents that wait for the user's signature. */
export const resetContractList = ({ store: { listContractStore } }: LoginStore) => {
  listContractStore.setListType(ListContractType.PENDING_CONTRACT)
  listContractStore.setClearInputSearch()
  listContractStore.resetFilter()
}

/** Nothing that was seen in one session may show in the next. */
const forgetSession = (login: LoginStore) => {
  // First of all: it ends the transfers that the store still knows.
  void login.store.detailContractStore.resetCache()
  login.store.forgetUser()
  resetContractList(login)
}

/** A switch of editions can lead to another user. */
const forgetAnotherUser = (login: LoginStore, { enterpriseId, userId, username }: SignInAnswer) => {
  const user = [enterpriseId, userId, username].join()
  if (login.lastUser && login.lastUser !== user) forgetSession(login)
  login.set({ lastUser: user })
}

const takeFields = (login: LoginStore, answer: SignInAnswer) =>
  login.set({
    userId: answer.userId,
    // The phone may know the staff code of somebody who signed in before.
    staffCode: login.isLoginSSo === 2 ? login.staffCode : '',
    fullName: answer.fullName,
    userType: answer.userType,
    isParent: answer.isParent,
    isLocked: answer.isLocked,
    isAdminDefault: answer.isAdminDefault ?? false,
    isVerify: answer.isVerify,
    permissions: answer.permissions ?? [],
    permissionDTOS: answer.permissionDTOS ?? [],
    userServices: answer.userService ?? {},
    tenantId: answer.tenantId,
    enterpriseId: answer.enterpriseId,
    enterpriseName: answer.enterpriseName,
    enterpriseType: isInternalSession(login) ? answer.entType : login.currentScopeType,
    enterpriseIdType: answer.entType,
    isBuyContract: answer.isBuyContract,
    enableDocumentEnterprise: answer.enableDocumentEnterprise,
    mobileCacheNumberOfContract: answer.mobileCacheNumberOfContract,
    cloudCaMultiSignThreshold: answer.cloudCaMultiSignThreshold,
    releaseVersion: answer.versionApp ?? '',
    timeWaitSign: answer.timeWaitSign || APPROVAL_SECONDS,
    lastChangePassword: answer.lastChangePassword,
    passwordExpired: answer.passwordExpired === true,
    expiredDateLeft: answer.dayToExpire ?? Infinity,
    numberDayShowWarningPassword: answer.numberDayShowWarningPassword ?? 0,
    count: 0,
  })

/** Takes the service's answer as the session: in the store, and on the phone for the requests that follow. */
export const takeSession = async (login: LoginStore, answer: SignInAnswer) => {
  // What an edition still does when the user changes to another one would ask its host with the new token.
  login.store.endWork()
  forgetAnotherUser(login, answer)
  // Whoever sees the new user asks the service with the new token.
  if (answer.token) await storage.save(CONFIGS.QUILLON_TOKEN_KEY, answer.token.replace('"', '').trim())
  takeFields(login, answer)

  // The end of a session takes the id off the phone, and leaves the name for the greeting.
  const lastUserId = await storage.load(StorageKeys.USER_ID)
  const lastUserName = await storage.load(StorageKeys.USER_NAME)
  const isAnother = lastUserId ? lastUserId !== answer.userId : lastUserName && lastUserName !== answer.username
  if (isAnother) void LocalNotificationService.removeAllNotification()

  const isStaff = login.isLoginSSo === 2
  const entries = {
    [StorageKeys.APP_TIMEOUT_LOGIN]: answer.appTimeoutLogin ?? DEFAULT_SECONDS,
    [StorageKeys.TENANT_ID]: answer.tenantId,
    [StorageKeys.USER_NAME]: answer.username,
    [StorageKeys.FULL_NAME]: answer.fullName,
    [StorageKeys.IS_PARENT]: answer.isParent,
    [StorageKeys.PERMISSIONS]: answer.permissions,
    [StorageKeys.ENTERPRISE_ID]: answer.enterpriseId,
    [StorageKeys.USER_ID]: answer.userId,
    [StorageKeys.USER_TYPE]: answer.userType,
    [StorageKeys.IS_VERIFY]: answer.isVerify,
    [StorageKeys.ENT_TYPE]: login.enterpriseType,
    [StorageKeys.LOGIN_OPTION]: isStaff ? 2 : 1,
    ...(isStaff && { [StorageKeys.STAFF_CODE]: answer.username }),
    isApproveWithTsp: answer.isApproveWithTsp ?? false,
    isAdminDefault: answer.isAdminDefault ?? false,
  }
  await Promise.all(Object.entries(entries).map(([key, value]) => storage.save(key, value)))
  for (const registered of [StorageKeys.USER_NAME_BIO, StorageKeys.USER_SSO_BIO])
    if ((await storage.load(registered)) !== answer.username) await storage.remove(registered)
}

/** The user is in: their messages come to this phone, and the one that they opened before the sign-in is taken up. */
export const receiveMessages = async (login: LoginStore) => {
  const token = await storage.load<string>(StorageKeys.FIREBASE_TOKEN)
  ask(sessionApis(login).saveFirebaseToken, { body: { token, os: 'android' } }).catch((error) =>
    logError(error, 'Push token'),
  )
  const opened = await storage.load<PushData>(StorageKeys.NOTIFICATION_DATA)
  if (opened) void FCMService.handleOpenNotify(opened, true)
}

/** The end of every sign-in: the account of its edition is the present one, then the login screen lets the user in. */
export const letIn = async (login: LoginStore, wanted: () => boolean) => {
  login.setClearInfo()
  void receiveMessages(login)
  await awaitAccount(login, wanted)
  if (wanted()) login.set({ isLoginSuccess: true })
}
