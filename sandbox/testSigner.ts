/*
 * Drives the app's own stores against a service in memory, so that a test can go through a signing
 * without a screen. newSigner signs in, hands the session to storage and the login store, and
 * routes fetch into the service by port. open has to come before place, which works on the files
 * of the opened contract. fetch and two timers are replaced globally, so leaveSigner has to follow
 * when a test is done.
 */
import { vi } from 'vitest'
import { contractEdition, internalEdition } from '../src/core/edition'
import { PAGE, sheetIn } from '../src/core/pageGeometry'
import { storage, StorageKeys } from '../src/core/storage'
import { Store } from '../src/core/store'
import type { SignData } from '../src/stores/signing/types'
import type { HostName } from './service'
import { newClient } from './testClient'

/** The app's own stores at a service of their own, signed in, on a clock that doesn't wait. */
export const newSigner = async (userName = 'contract', host: HostName = 'contract') => {
  const client = newClient()
  const { userId, enterpriseId } = await client.signIn(userName, host)
  await storage.save('QUILLON_TOKEN_KEY', client.token)
  await storage.save(StorageKeys.USER_NAME, userName)
  const store = new Store()
  store.loginStore.set({ userId, enterpriseId, enterpriseType: 1, staffCode: userName })
  const stores = (host === 'internal' ? internalEdition : contractEdition).stores(store)
  const { contract, internal, remoteSigning } = client.service
  // An address with any other port falls to the contract host.
  const hosts: Record<string, typeof contract> = { 8081: internal, 8082: remoteSigning[0], 8083: remoteSigning[1] }
  vi.stubGlobal('fetch', (url: string, request: RequestInit) => {
    const { port, pathname, search } = new URL(url)
    return (hosts[port] ?? contract).request(pathname + search, request)
  })
  // Date and setImmediate stay real, and until needs both. The sign-in above is over before the
  // timers stop.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })

  /** Keys take their real time to make. */
  const until = async (isReached: () => boolean) => {
    // The limit is a minute of real time, while each round moves the app's own timers on by 100 ms
    // and then lets real work, such as the making of keys, go on.
    const end = Date.now() + 60_000
    while (!isReached()) {
      if (Date.now() > end) throw new Error('It never comes to that')
      await vi.advanceTimersByTimeAsync(100)
      await new Promise(setImmediate)
    }
  }

  const open = async (id: string | number, typeCertificate: number, more: SignData = {}, isDigitised = false) => {
    stores.list.setSelectedContract({ id }, { isDigitised })
    void stores.detail.comp()
    await until(() => !stores.detail.isShowLoading)
    const signData = { digitalCertificateId: 1, digitalCertificateDetailId: 2, issuedTo: 'Nguyễn Minh Anh', ...more }
    stores.viewFile.comp({ contractId: id, typeCertificate, phoneNumber: '0912000001', signData })
  }

  /** Drops the box of every file at the same point of its page. */
  const place = (page: number) => {
    const { viewFile: engine, stepTwo } = stores
    engine.mainContractAttachments.forEach(({ id }, i) => {
      // File and page are chosen first, because caculatePosition is told neither of them.
      stepTwo.setIndexFilePdf(i, id)
      engine.setCurrentPageNumber(page)
      engine.caculatePosition({ x: 100, y: 200 }, sheetIn(PAGE))
    })
    engine.renameFileName()
  }

  const callsOf = async (path: string): Promise<{ host: string; method: string; body: Record<string, unknown> }[]> =>
    (await (await client.control('calls')).json()).filter((it: { path: string }) => it.path.includes(path))

  const isSigned = () => stores.viewFile.run?.outcome?.kind === 'signed'

  return { client, store, until, open, place, callsOf, isSigned }
}

export const leaveSigner = () => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
}
