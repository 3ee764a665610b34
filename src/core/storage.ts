import { CONFIGS } from '@/core/config'
import { keyValue } from '@/platform/keyValue'
import { secureStore } from '@/platform/secureStore'

const REMOTE_SIGNING_SESSION = 'velunaAuthedInfo_'

/** Keys that more than one feature uses. */
export const StorageKeys = {
  FIREBASE_TOKEN: 'fbToken',
  TENANT_ID: 'tenantId',
  USER_NAME: 'username',
  FULL_NAME: 'fullName',
  IS_PARENT: 'isParent',
  PERMISSIONS: 'permissions',
  ENTERPRISE_ID: 'enterpriseId',
  USER_ID: 'userId',
  USER_TYPE: 'userType',
  IS_VERIFY: 'isVerify',
  UPDATE_INFO: 'updateInfo',
  USER_NAME_BIO: 'usernameBiometrics',
  IS_ENABLE_BIO: 'isEnableBiometric',
  /** The opened push message whose contract is still to be shown. */
  NOTIFICATION_DATA: 'notificationData',
  INSTANCE_ID: 'instanceId',
  /** The session of a remote-signing user. */
  VELUNA_AUTHED_INFO: (userId: string) => REMOTE_SIGNING_SESSION + userId,
  /** Plain text: read and write it with `keyValue`, not with `storage`. */
  DEFAULT_LANGUAGE: 'defaultLanguage',
  /** Seconds that a sign-in request may take. */
  APP_TIMEOUT_LOGIN: 'appTimeoutLogin',
  USER_SSO_BIO: 'userSSOBiometrics',
  ENT_TYPE: 'entType',
  STAFF_CODE: 'staffCode',
  IS_LOGIN_SSO: 'isLoginSSo',
  /** 1: user name and password; 2: staff code. */
  LOGIN_OPTION: 'loginOptions',
  IS_REPEAT_SET_DEFAULT_CERTIFICATE: 'isRepeatSetDefaultCertificate',
}

/** Credentials live in protected storage, everything else beside it. */
const homeOf = (key: string) =>
  key === CONFIGS.QUILLON_TOKEN_KEY || key.startsWith(REMOTE_SIGNING_SESSION) ? secureStore : keyValue

const load = async <T>(key: string): Promise<T | null> => {
  try {
    return JSON.parse((await homeOf(key).getItem(key)) ?? 'null')
  } catch {
    return null
  }
}

/** Values that survive a restart, kept as JSON. No operation throws: what can't be read counts as missing. */
export const storage = {
  /** Tells whether the value was kept. An undefined one takes the place of the last one too. */
  async save(key: string, value: unknown): Promise<boolean> {
    try {
      await homeOf(key).setItem(key, JSON.stringify(value ?? null))
      return true
    } catch {
      return false
    }
  },

  load,

  loadString: load<string>,

  async remove(key: string): Promise<void> {
    try {
      await homeOf(key).removeItem(key)
    } catch {
      // Nothing to remove, or nothing that a caller could do about it.
    }
  },
}
