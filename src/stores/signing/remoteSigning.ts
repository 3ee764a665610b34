import { ask } from '@/core/api/answers'
import { NETWORK_ERROR } from '@/core/api/client'
import { cloudCaProviders } from '@/core/api/cloudCaProvider'
import { RemoteSigningRefusal } from '@/core/api/remoteSigning'
import { VELUNA_CONFIG } from '@/core/config'
import { SIGNING_METHOD } from '@/core/constants'
import { busy, ModalController } from '@/core/dialogs'
import { device } from '@/platform/device'
import { logError } from '@/platform/monitoring'
import { velunaNativeSdk } from '@/platform/velunaNativeSdk'
import type { SigningEnd, SigningRun } from '@/stores/signing/engine/run'
import { isPhoneReady, registerFirst } from '@/stores/signing/remote/phone'
import { reasonOf } from '@/stores/signing/remote/service'
import { confirmOwner, signFromPhone } from '@/stores/signing/remote/signature'
import type { Provider } from '@/stores/signing/types'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

const OVER: SigningEnd = { kind: 'over' }

type Info = Provider & { clientId?: string; clientSecret?: string }

/** Some certificates come with an OAuth client of their own; the app's serves the others. */
const infoOf = async (store: ViewFile_Store): Promise<Info> => {
  try {
    const url = store.edition.apis.getCloudCAInfo(store.objSignData.idDetail ?? '')
    const { data } = await ask<Info | string>(url, { isQuiet: true })
    return (typeof data === 'string' ? JSON.parse(data) : data) ?? {}
  } catch (error) {
    logError(error, 'Client of the certificate')
    return {}
  }
}

const connect = async (store: ViewFile_Store) => {
  const { objSignData } = store
  const { cloudCaUserId } = objSignData
  store.set({ cloudCaUserId, velunaApplicationAccessToken: '' })
  const { clientId, clientSecret, ...provider } = await infoOf(store)
  const cloudCaProviderAlias = await store.providerOf(objSignData, provider)
  if (store.objSignData !== objSignData) return
  velunaNativeSdk.init({
    userId: cloudCaUserId ?? '',
    deviceId: device.uniqueId,
    baseUrl: cloudCaProviders[cloudCaProviderAlias].deviceUrl,
  })
  store.set({
    cloudCaProviderAlias,
    velunaClientId: clientId || VELUNA_CONFIG.CLIENT_ID,
    velunaClientSecrect: clientSecret || VELUNA_CONFIG.CLIENT_SECRET,
  })
}

/** A signing opens: the remote-signing service and the phone learn whose certificate will sign. */
export const connectRemotely = (store: ViewFile_Store) => {
  const isRemote = Number(store.typeCertificate) === SIGNING_METHOD.CLOUD_CA
  store.set({
    isShowConfirmReRegisterDevice: false,
    isOpenAppSetting: false,
    phoneNumberVeluna: '',
    velunaUserInfo: undefined,
    remoteConnection: isRemote ? connect(store) : undefined,
  })
}

/** Whether the phone may sign; nothing when the service can't tell. */
const askForPhone = async (store: ViewFile_Store) => {
  try {
    await store.remoteConnection
    return await isPhoneReady(store)
  } catch (error) {
    if (error !== NETWORK_ERROR && !(error instanceof RemoteSigningRefusal)) throw error
    logError(error, 'Phones of the user')
    ModalController.showModal(reasonOf(store, error))
    return undefined
  }
}

/** Signs by a remote-signing service's certificate. A phone that the service doesn't know is registered first. */
export const signRemotely = async (
  store: ViewFile_Store,
  run: SigningRun,
  goOn = () => signFromPhone(store, run),
): Promise<SigningEnd> => {
  run.goOn = goOn
  const isReady = await busy(() => askForPhone(store))
  if (run.isOver || isReady === undefined) return OVER
  if (!isReady) return registerFirst(store, run)
  return (await confirmOwner(store)) && !run.isOver ? goOn() : OVER
}
