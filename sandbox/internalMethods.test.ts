/*
 * Drives the stores for signing methods against the sandbox service and checks both what they show
 * and what they sent. Each test begins with a new client signed in as NV004, and global `fetch` is
 * led into that client's service, so a store's request changes the same world that later requests
 * read. `signIn` replaces `root`, which means that stores opened earlier stay with the user they
 * were made for. To see a change, the tests open the list again instead of trusting the one in
 * hand.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { observableStore } from '../src/core/observableStore'
import { storage } from '../src/core/storage'
import { Store } from '../src/core/store'
import { toasts } from '../src/core/toasts'
import { mayBePicked } from '../src/stores/signingMethods/foundCertificates'
import type { SigningMethod } from '../src/stores/signingMethods/types'
import { SigningMethodListInternal } from '../src/stores/internal/signingMethods/SigningMethodListInternal'
import { SigningMethodPageInternal } from '../src/stores/internal/signingMethods/SigningMethodPageInternal'
import type { Mode } from '../src/stores/internal/signingMethods/signingMethodConstantsInternal'
import { SyncSigningMethodStore } from '../src/stores/internal/signingMethods/SyncSigningMethodStore'
import { ACCOUNT, SIM_CARD } from './records/certificates'
import { newClient } from './testClient'

let client: ReturnType<typeof newClient>
let root: Store

/**
 * Keeps the client and so the service's data, but makes a new root store: what one user changed is
 * still there for the next one.
 */
const signIn = async (userName: string) => {
  const { userId, enterpriseId } = await client.signIn(userName, 'internal')
  await storage.save('QUILLON_TOKEN_KEY', client.token)
  root = new Store()
  root.loginStore.set({ userId, enterpriseId })
}

beforeEach(async () => {
  client = newClient()
  await signIn('NV004')
  vi.stubGlobal('fetch', (url: string, request: RequestInit) => {
    const { port, pathname, search } = new URL(url)
    // Only path and query reach the service, and the port picks it: 8081 is the internal one, any
    // other the contract one. `client` is read at the time of the request, so the stub follows the
    // current test.
    return client.service[port === '8081' ? 'internal' : 'contract'].request(pathname + search, request)
  })
})

const next = (answer: object) => client.control('next', answer)
/**
 * Asks the service for the requests it has had and keeps those whose path contains the given text,
 * so a fragment such as 'resave' is enough.
 */
const calls = async (path: string) =>
  (await (await client.control('calls')).json()).filter((it: { path: string }) => it.path.includes(path))

const open = async (mode: Mode) => {
  const list = observableStore(new SigningMethodListInternal(root, mode))
  await list.comp()
  return list
}

it('methods of the user and of their enterprise stand apart, in pages, by kinds and by words', async () => {
  expect((await open('enterprise')).total).toBe(10)
  const list = await open('personal')
  // The first page came with `comp`, so these are the second and the third.
  await list.handleLoadMore()
  await list.handleLoadMore()
  expect(list.dataSearch).toHaveLength(23)

  await list.setTypeCertificate([2, 3])
  expect(list.total).toBe(13)
  // Both searches start before either has an answer. The overtaken one must give false and leave
  // the list alone, so only what '60002' finds is shown.
  const searches = ['0912', '60002'].map((text) => list.searchMethods(text))
  expect(await Promise.all(searches)).toEqual([false, true])
  expect(list.dataSearch.map(({ id }) => id)).toEqual([60_002])
})

// Without a mode the form has to act as for 'personal': the same path and `own` 2, where the
// enterprise has `own` 1.
it.each([
  ['personal', '/personal/create', 2],
  ['enterprise', '/digital-certificate/create', 1],
  [undefined, '/personal/create', 2],
] as const)('a method of mode %s is registered at %s', async (mode, path, own) => {
  const { addNewSignatureStoreInternal: form, listItemCTSStoreInternal: lookup } = root
  const before = (await open(mode ?? 'personal')).total
  await form.compAddNewSignature()
  form.setModeScreen(mode)
  expect(form.listTypeCertificate).toEqual(['CloudCA', 'SimCA'])
  lookup.setAccountCloudCA(ACCOUNT)
  await lookup.getItemCloudCA()
  // Those that a method has already are taken, renewed or not.
  expect(lookup.dataCloudCa.map(mayBePicked)).toEqual([true, false, false])
  // Index 0 is the one certificate that passed `mayBePicked` above.
  lookup.handleOnclickItem(lookup.dataCloudCa[0])
  await form.save()

  form.setItemTypeCertificate('SimCA')
  lookup.setPhoneNumber(SIM_CARD)
  await lookup.getCertificateSimCA()
  lookup.handleOnclickItem(lookup.dataSimCa[0])
  await form.save()
  // The order of the calls matters here: the account's certificate was saved first, the SIM card's
  // second.
  const [byAccount, bySim] = await calls(path)
  // A time with seconds and a numeric offset, such as +07:00; one that ends in Z doesn't match.
  const withOffset = expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d[+-]\d\d:\d\d$/)
  expect(byAccount.body).toMatchObject({ own, digitalCertificateDetail: [{ activeDate: withOffset }] })
  expect(byAccount.body).not.toHaveProperty('isSync')
  expect(bySim.body).toMatchObject({ own, typeCertificate: 2, phoneNumber: SIM_CARD })
  expect((await open(mode ?? 'personal')).total).toBe(before + 2)
})

it('whoever may only look at a method of the enterprise sees what the list knows of it', async () => {
  const pageOf = async () => {
    const [item] = (await open('enterprise')).dataSearch
    const page = observableStore(new SigningMethodPageInternal(root, item, { mode: 'enterprise' }))
    await page.getDetailSinature()
    return page
  }
  const closed = await pageOf()
  expect(closed).toMatchObject({ isEditable: false, detail: { id: 61_001 } })
  // NV004 can't edit the method, so this must change nothing. Had it gone through, the method
  // would be locked when NV001 opens it below.
  await closed.onConfirmChangeLockStatus()
  await signIn('NV001')
  const page = await pageOf()
  expect(page.isLocked).toBe(false)
  expect(page).toMatchObject({ isEditable: true, lstUserIdManagement: ['2002'] })
  await page.onConfirmChangeLockStatus()
  // A locked method stays in the list and is told by `isDeleted`.
  expect((await open('enterprise')).dataSearch[0]).toMatchObject({ id: 61_001, isDeleted: true })
})

it('a method is synchronised with all that it has, or not at all', async () => {
  await signIn('NV001')
  const list = await open('enterprise')
  const method = await list.checkSyncVeluna(list.dataSearch[0])
  expect(method).toMatchObject({ issuedBy: 'Veluna CA', oldIssuedBy: 'Minh An CA', providerName: 'VELUNA' })

  const form = observableStore(new SyncSigningMethodStore(root, method!, 1))
  // While the details can't be read, the update must give false and send nothing, or the method
  // would be saved without its managers and picture.
  await next({ path: 'certificate/view', times: 2, status: 500 })
  await form.getDetailMethod()
  expect(await form.handleUpdate()).toBe(false)
  expect(await calls('resave')).toEqual([])

  form.clickSignManager({ id: '2007', name: 'NV001' })
  expect(await form.handleUpdate()).toBe(true)
  expect(toasts.current).toMatchObject({ type: 'success' })
  const [{ body }] = await calls('resave')
  // The managers are those that the method had and the one just clicked; a picture that wasn't
  // changed goes as null, which the service takes as "keep the old one".
  expect(body).toMatchObject({
    own: 1,
    lstUserIdManagement: ['2002', '2007'],
    digitalCertificateDetail: [{ expireDate: expect.stringMatching(/Z$/), imagePath: null }],
  })
  // Read again from the service, which has to hold the very date string that was sent.
  const [saved] = (await open('enterprise')).dataSearch as SigningMethod[]
  expect(saved.expireDate).toBe(body.digitalCertificateDetail[0].expireDate)
})
