import { needed } from '@/core/api/answers'
import { getCloudCAProviderDisplayName } from '@/core/api/cloudCaProvider'
import { VelunaApis } from '@/core/api/endpoints'
import { formHeaders, RemoteSigningRefusal } from '@/core/api/remoteSigning'
import { VELUNA_CONFIG } from '@/core/config'
import { VelunaAPIError } from '@/core/constants'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

export const clientsOf = (store: ViewFile_Store) => store.edition.getVelunaClients(store.cloudCaProviderAlias)

/** A text that names the service. */
export const say = (store: ViewFile_Store, key: string, values?: object) => {
  const provider = getCloudCAProviderDisplayName({ alias: store.cloudCaProviderAlias })
  return store.edition.text(key, { provider, ...values })
}

/** Why a call failed, for the user; with the service's code where they may have to quote it. */
export const reasonOf = (store: ViewFile_Store, error: unknown, hasCode = false) => {
  const { error: code, error_description: description } = error instanceof RemoteSigningRefusal ? error.data : {}
  if (!description) return say(store, 'sdkError.velunaConnectionFailed')
  if (code === VelunaAPIError.INVALID_USER) return say(store, 'sdkError.invalidUser')
  return say(store, 'cloudCA.velunaApiErrorMessage', store.refusalValues(description, code, hasCode))
}

/** The headers of calls that the app makes in its own name. */
export const asApp = ({ velunaApplicationAccessToken }: ViewFile_Store) => ({
  headers: { 'content-type': 'application/json', authorization: `Bearer ${velunaApplicationAccessToken}` },
})

export const signInApp = async (store: ViewFile_Store) => {
  const body = {
    grant_type: VELUNA_CONFIG.GRANT_TYPE,
    client_id: store.velunaClientId || VELUNA_CONFIG.CLIENT_ID,
    client_secret: store.velunaClientSecrect || VELUNA_CONFIG.CLIENT_SECRET,
  }
  const { unAuthClient } = clientsOf(store)
  const { data } = await unAuthClient.post<{ access_token: string }>(VelunaApis.authenticate, body, {
    headers: formHeaders,
  })
  store.set({ velunaApplicationAccessToken: needed(data).access_token })
}

/** Whether the service knows this phone as one of the user's. */
export const isPhoneListed = async (store: ViewFile_Store) => {
  const options = { ...asApp(store), params: { user_id: store.cloudCaUserId } }
  const { data } = await clientsOf(store).unAuthClient.get<{ device_id: string }[]>(
    VelunaApis.getDevicesRegistered,
    options,
  )
  if (!Array.isArray(data) || !data.length) return false
  const phone = await store.getVelunaDeviceId()
  return data.some((it) => it.device_id === phone)
}

export const promptOf = ({ edition: { text } }: ViewFile_Store) => ({
  title: text('cloudCA.cloudCAVerify'),
  passcodeText: text('cloudCA.usePasscode'),
  cancelText: text('cloudCA.cancel'),
})
