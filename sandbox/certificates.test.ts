/*
 * Checks how a certificate is found and accepted as proof of identity, running the same cases for
 * the contract and the internal edition. Requests go through a stubbed `fetch` into services held
 * in memory, so the real stores are tested without a network. Every test gets a new client and a
 * new root store, signs in, and then works through the `chooseMethod` store of its edition.
 * Results are read from that store, from the requests recorded by the service and from the
 * messages passed to the dialog.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { DialogService } from '../src/core/dialogs'
import { contractEdition, internalEdition } from '../src/core/edition'
import { i18n } from '../src/core/i18n'
import { storage } from '../src/core/storage'
import { Store } from '../src/core/store'
import type { Profile } from '../src/stores/profile/profile'
import type { CertificateRow } from '../src/stores/signingMethods/types'
import { newClient } from './testClient'

const PHONE = '0912000008'
const NAME = 'Đinh Hoài Nam'
const PAPER = '001090012345'

let client: ReturnType<typeof newClient>
let root: Store
const told = vi.spyOn(DialogService, 'show')

beforeEach(() => {
  client = newClient()
  root = new Store()
  vi.stubGlobal('fetch', (url: string, request: RequestInit) => {
    // The port decides which service answers: 8081 is the internal host and any other the contract
    // host. Path and query are passed on without the origin.
    const { port, pathname, search } = new URL(url)
    return client.service[port === '8081' ? 'internal' : 'contract'].request(pathname + search, request)
  })
})

const next = (answer: object) => client.control('next', answer)
/**
 * Searches from the end, so of several requests whose path contains the fragment the newest is
 * returned, or undefined if there was none.
 */
const lastCall = async (path: string) =>
  (await (await client.control('calls')).json()).findLast((it: { path: string }) => it.path.includes(path))
const lastWord = () => told.mock.lastCall?.[0].message

describe.each([
  ['contract', contractEdition, 'person'],
  ['internal', internalEdition, 'signer'],
] as const)('in the %s edition', (host, edition, userName) => {
  beforeEach(async () => {
    // The sign-in comes first, since it yields the token and the ids. The stores need both: the
    // token from storage and the ids from `loginStore`, which become part of the requests.
    const { enterpriseId, tenantId } = await client.signIn(userName, host)
    await storage.save('QUILLON_TOKEN_KEY', client.token)
    root.loginStore.set({ enterpriseId, tenantId })
  })

  // A function, because `root` is still unset while this block is being set up and is replaced
  // before each test.
  const step = () => edition.stores(root).chooseMethod

  // Fills both ways of searching: index 0 is the SIM card, found by phone, and index 1 the
  // remote-signing provider, found by account. The spaces and the dash in the keyword have to be
  // dropped, so that ' 0912 000-008 ' is requested as 0912000008.
  const findBoth = async () => {
    await step().getCloudCAProvider()
    step().setKeyword(' 0912 000-008 ')
    await step().getCertificateSimCA()
    step().setValueIndex(1)
    step().setKeywordAccount(PHONE)
    await step().getItemCloudCA()
  }

  it('a proof names the certificate with the phone or the provider that holds it', async () => {
    await findBoth()
    expect((await lastCall('simca')).path).toMatch(`/${root.loginStore.enterpriseId}/${PHONE}`)
    expect(await lastCall('certs-cloud-ca')).toMatchObject({
      body: { cloudCaUserId: PHONE, providerName: 'VELUNA', hashKey: null },
    })
    expect(step()).toMatchObject({
      itemProvider: 'VELUNA',
      cloudCaUserId: `${userName}_${PHONE}`,
      serialNumber: expect.stringMatching(/^54041/),
    })

    // A certificate belongs to its provider, so choosing another one must clear both the list and
    // the serial number.
    step().setItemProvider('TAMIRO')
    expect(step()).toMatchObject({ dataCloudCa: [], serialNumber: '' })

    // A search that finds nothing tells the number it looked for but keeps the SIM certificate
    // found earlier, together with its phone.
    step().setValueIndex(0)
    step().setKeyword('0900000000')
    await step().getCertificateSimCA()
    expect(lastWord()).toContain('0900000000')
    expect(step()).toMatchObject({ phoneNumber: PHONE, serialNumber: expect.stringMatching(/^54012/) })

    // The chosen provider is missing from the new list, so the one that is left takes its place.
    // The SIM certificate does not depend on it and stays.
    await next({ path: 'get-cloud-ca-providers', data: [{ id: 2, name: 'TAMIRO' }] })
    await step().getCloudCAProvider()
    expect(step()).toMatchObject({
      itemProvider: 'TAMIRO',
      phoneNumber: PHONE,
      serialNumber: expect.stringMatching(/^54012/),
    })
  })

  it('a certificate of a remote-signing service has to be valid tomorrow', async () => {
    await findBoth()
    const day = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString()
    // The three expire a day ago, right now and in a day. Only the last passes; its row id is 2,
    // its position in the full answer, so ids are given before the filtering. The one without a
    // date is dropped too.
    const found = [-1, 0, 1].map((days) => ({ serialNumber: `${days}`, expireDate: day(days) }))
    await next({ path: 'certs-cloud-ca', data: [...found, { serialNumber: 'none' }] })
    await step().getItemCloudCA()
    expect(step()).toMatchObject({ rows: [{ id: 2 }], serialNumber: '1' })

    // With only the first two left no row remains, and the user is told why instead of seeing an
    // empty list.
    await next({ path: 'certs-cloud-ca', data: found.slice(0, 2) })
    await step().getItemCloudCA()
    expect(step()).toMatchObject({ rows: [], serialNumber: '' })
    expect(lastWord()).toBe(i18n.t('chooseMethodSign.certificateInvalid'))
  })

  // Each case gives the expected result, its label, the certificate and changes to the stored
  // profile. Paper and name must both be present and equal. Letter case is ignored in the name,
  // but a trailing space is not, and a value missing on both sides is no match.
  it.each<[boolean, string, Partial<CertificateRow>, Partial<Profile>?]>([
    [true, 'the own one in other letters', { taxCode: PAPER, certificateName: 'ĐINH hoài NAM' }],
    [false, 'another name', { taxCode: PAPER, certificateName: `${NAME} ` }],
    [false, 'another paper', { taxCode: '1', certificateName: NAME }],
    [false, 'no paper on either side', { certificateName: NAME }, { certificateNo: undefined }],
    [false, 'no name on either side', { taxCode: PAPER }, { name: undefined }],
  ])('gives %s for %s', (isOwn, _case, certificate, stored) => {
    const { profile } = edition.stores(root)
    // An undefined value in `stored` overrides the default before it, which is how a case removes
    // the paper or the name.
    profile.setdataProfile({ certificateNo: PAPER, name: NAME, ...stored } as Profile)
    step().handleOnclickItem(certificate as CertificateRow)
    expect(step().continuous()).toBe(isOwn)
    expect(lastWord()).toBe(isOwn ? undefined : i18n.t('signingMethodVerify.notifyError'))
  })

  it('a verification that changes the profile takes the certificate with the new name', () => {
    const { profile } = edition.stores(root)
    profile.setdataProfile({ certificateNo: PAPER, name: NAME } as Profile)
    // The edit becomes the data to be proved only through the next line. From then on the old name
    // must be refused and the new one accepted, although the stored profile was set with the old
    // one.
    profile.change({ certificateNo: PAPER, name: 'Đinh Nam' })
    profile.setDataUnidentifiedObject(profile.transformPostData())
    for (const [certificateName, isOwn] of [[NAME, false] as const, ['Đinh Nam', true] as const]) {
      step().handleOnclickItem({ taxCode: PAPER, certificateName } as CertificateRow)
      expect(step().continuous()).toBe(isOwn)
    }
  })
})
