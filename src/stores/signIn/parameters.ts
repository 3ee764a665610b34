/*
 * Reads settings from the service and, apart from `readSeconds`, which returns its number, puts
 * them in the login store. A missing parameter mostly leaves the store's value standing, but
 * switches Google sign-in off.
 */
import { readParameter } from '@/core/api/parameters'
import { isInternalApp } from '@/core/build'
import { CodeParams } from '@/core/constants'
import type { LoginStore } from '@/stores/signIn/LoginStore'

/** A length of time that the service sets, or the app's own. */
export const readSeconds = async (code: string, otherwise: number) => {
  const seconds = parseFloat(String((await readParameter(code))?.value))
  // A missing or unreadable value parses to NaN, which fails the comparison as a negative one
  // does: "30" gives 30, "0" stays 0, "-5" gives `otherwise`.
  return seconds >= 0 ? seconds : otherwise
}

export const readGoogleEnabled = async (login: LoginStore) => {
  const value = (await readParameter('google.enable'))?.value
  // Strict on purpose of type and spelling: 1 or "TRUE" counts as off.
  login.set({ isEnableLoginWithGoogle: value === true || value === 'true' })
}

export const readGoogleClient = async (login: LoginStore) => {
  const parameter = await readParameter('google.client_id.android')
  if (parameter) login.set({ dataParamKeyGG: parameter as { value?: string } })
}

export const readContractsToCache = async (login: LoginStore) => {
  const parameter = await readParameter('mobile_cache_contract')
  const wanted = Number(parameter?.value)
  // "abc" becomes NaN and is ignored, while an empty text becomes 0 and is stored.
  if (parameter && !Number.isNaN(wanted)) login.set({ mobileCacheNumberOfContract: wanted })
}

export const readRelease = async (login: LoginStore) => {
  const code = isInternalApp() ? CodeParams.MERGE_APP_VERSION : CodeParams.MOBILE_APP_VERSION
  const parameter = await readParameter(code)
  if (parameter) login.set({ versionApp: String(parameter.value ?? '') })
}

export const readMigration = async (login: LoginStore) => {
  if (!isInternalApp()) return
  const value = (await readParameter(CodeParams.MOBILE_APP_MIGRATION))?.value
  try {
    if (value) login.set({ migrationInfo: JSON.parse(String(value)) })
  } catch {
    // A notice that can't be read is none.
  }
}
