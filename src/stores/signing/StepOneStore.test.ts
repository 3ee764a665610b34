/*
 * Checks how the first signing step loads the user's methods and picks one, and what survives a
 * second load. The service is faked for each kind of method, `load` runs the whole reading for one
 * contract, and the tests look at the choice left in the store. A fresh load starts the choice
 * anew, while one that isn't fresh keeps the chosen row and a typed PIN.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { showMessage } from '@/core/alerts'
import { answers, refused, serve } from '@/core/api/testService'
import { SIGNING_METHOD } from '@/core/constants'
import { i18n } from '@/core/i18n'
import { Store } from '@/core/store'
import { toasts } from '@/core/toasts'

vi.mock('@/core/alerts', () => ({ showMessage: vi.fn() }))

const { SIM_CA, CLOUD_CA, EASY_CA, OTP } = SIGNING_METHOD
const CONTRACT = 5

/**
 * `idDetail` is what marks the chosen row, so methods of one kind need different ones to be told
 * apart.
 */
const method = (typeCertificate: number, more = {}) => ({
  id: typeCertificate,
  idDetail: typeCertificate + 100,
  typeCertificate,
  issuedTo: 'Công ty Minh An',
  ...more,
})

let root: Store
/**
 * The kind of the group is read from its first method, so at least one has to be given.
 */
const groupOf = (...listCert: { typeCertificate: number }[]) => [{ type: listCert[0].typeCertificate, listCert }]

beforeEach(() => {
  root = new Store()
  root.loginStore.set({ userId: '1', enterpriseId: '9', enterpriseType: 2 })
  root.enterpriseStore.getEnterpriseConfig = () => ({ isEnableEasyCa: true })
  // The name equals the `issuedTo` of `method`, so certificates fit the party unless a test
  // changes one of the two.
  const party = { enterpriseId: '9', enterpriseName: 'Công ty Minh An' }
  root.detailContractStore.set({
    dataEntepriseUserSign: { success: true, data: { enterpriseSign: [party], enterpriseSignIdInFlow: '9' } },
  })
  serve({
    '/CLOUD_CA': groupOf(method(CLOUD_CA, { imagePath: 'stored' })),
    '/SIM_CA': groupOf(method(SIM_CA)),
    '/EASY_CA': groupOf(method(EASY_CA, { pin: '1234' }), method(EASY_CA, { idDetail: 112 })),
    getServiceType: { checkName: true },
    'get-quantity': { quantityEkyc: 0 },
  })
})

const load = (isFresh = true) => root.stepOneStore.getInfomationSign(isFresh, CONTRACT)

// The second name differs from the party's in case only, and that is enough to pass over a default
// certificate. In the third row the signature isn't seen, so the user has to choose.
it.each([
  ['signs at once', {}, {}, true],
  ['is passed over when it is not the party’s', { issuedTo: 'CÔNG TY MINH AN' }, {}, false],
  ['is passed over when the approval shows no signature', {}, { signConfig: '{"showImage":false}' }, false],
])('a default certificate %s', async (_, certificate, entry, isTaken) => {
  root.detailContractStore.set({ userSign: [{ userId: '1', ...entry }] })
  answers['/SIM_CA'] = groupOf(method(SIM_CA, { defaultCertificate: true, ...certificate }))
  const taken = await load()
  const { stepOneStore } = root
  expect([taken?.typeCertificate, stepOneStore.isCertificateDefault]).toEqual([isTaken ? SIM_CA : undefined, isTaken])
  // When the default is passed over, the choice falls on the cloud certificate and not on the SIM
  // one.
  expect(stepOneStore.typeCertificate).toBe(isTaken ? SIM_CA : CLOUD_CA)
})

it('tells that the rules were refused, also when the service does not say why', async () => {
  answers.getServiceType = { success: false }
  await load()
  expect(showMessage).toHaveBeenCalledExactlyOnceWith(i18n.t('common.systemError'))
})

it('opens the choice with the default EasyCA certificate when its PIN is not kept', async () => {
  answers['/EASY_CA'] = groupOf(method(EASY_CA, { defaultCertificate: true }))
  // Nothing may sign at once without the PIN, so the load gives `null`, but the certificate is
  // chosen already and only the PIN remains to be typed.
  expect(await load()).toBeNull()
  expect(root.stepOneStore).toMatchObject({ typeCertificate: EASY_CA, isCertificateDefault: false })
})

it('leaves nothing of another contract, or of another user, in the choice', async () => {
  await load()
  expect(root.stepOneStore).toMatchObject({ base64Image: 'stored', checkName: true, isMethodChosen: true })
  // An empty list and refused rules must both wipe what the load before had set.
  answers['/CLOUD_CA'] = null
  answers.getServiceType = refused('Bận')
  await load()
  expect(root.stepOneStore).toMatchObject({ dataCloudCA: [], base64Image: '', checkName: false })

  const late = load()
  // The user is forgotten while the load is under way, so its answers come too late to be stored.
  root.forgetUser()
  await late
  expect(root.stepOneStore).toMatchObject({ allSigningMethod: [], objSignData: undefined, dataSign: {} })
})

it('keeps a PIN no longer than its signature, unless the service keeps it too', async () => {
  await load()
  const { stepOneStore } = root
  stepOneStore.handleOnclickItem(stepOneStore.listEasyCA[1])
  stepOneStore.updatePin(112, { pin: '9999' })
  expect(stepOneStore.objSignData?.pin).toBe('9999')
  // `dataSign` goes on to the later steps, so the PIN may be in `objSignData` only.
  expect(JSON.stringify(stepOneStore.dataSign)).not.toContain('9999')
  stepOneStore.forgetPin()
  expect(stepOneStore.objSignData?.pin).toBe('')
  // `forgetPin` spares rows with `isSavePin`: the served 1234 stays and the typed 9999 goes.
  expect(stepOneStore.listEasyCA.map(({ pin }) => pin)).toEqual(['1234', ''])
})

it('goes on with the kinds that came, and tells when none did', async () => {
  answers['/CLOUD_CA'] = refused('Bận')
  await load()
  expect(root.stepOneStore.typeCertificate).toBe(SIM_CA)
  // The cloud kind is refused since the start of the test, so now no kind comes and the load fails
  // with the service's own message and code.
  for (const kind of ['/SIM_CA', '/EASY_CA', '/OTP', 'getServiceType']) answers[kind] = refused('Bận')
  vi.mocked(showMessage).mockClear()
  await expect(load()).rejects.toMatchObject({ message: 'Bận', code: '7' })
  // Whoever waits for the methods says so.
  expect(showMessage).not.toHaveBeenCalled()
})

it('a contract without signing rules is signed without restrictions', async () => {
  // No rules is a successful answer without content, unlike a refusal: nothing is demanded and
  // nothing is told.
  answers.getServiceType = null
  await load()
  expect(root.stepOneStore).toMatchObject({ typeCertificate: CLOUD_CA, isMethodChosen: true, checkName: false })
})

it('keeps the choice when a method is added on the way, a default one too', async () => {
  await load()
  const { stepOneStore } = root
  stepOneStore.handleOnclickItem(stepOneStore.dataSimCA[0])
  answers['/CLOUD_CA'] = groupOf(method(CLOUD_CA), method(CLOUD_CA, { idDetail: 9, defaultCertificate: true }))
  // The new default certificate is listed but not taken, since this load isn't fresh and the SIM
  // row was chosen.
  await load(false)
  expect(stepOneStore).toMatchObject({ typeCertificate: SIM_CA, isCertificateDefault: false, isMethodChosen: true })
  expect(stepOneStore.dataCloudCA).toHaveLength(2)

  stepOneStore.updatePin(112, { pin: '9999' })
  stepOneStore.handleOnclickItem(stepOneStore.listEasyCA[1])
  await load(false)
  // The service sends the second certificate without a PIN again, so 9999 has to be carried over
  // from the old row.
  expect(stepOneStore).toMatchObject({ objSignData: { pin: '9999' }, listEasyCA: [{ pin: '1234' }, { pin: '9999' }] })
})

it('lets nobody sign by a code whose identity checks are used up', async () => {
  await load()
  // With 1 the count that matters is `quantityEkyc`, which is served as 0, so reading it clears
  // the chosen row.
  root.stepOneStore.set({ ekycSupportConfig: 1 })
  await root.stepOneStore.getAmountEkycCheck(CONTRACT)
  expect(root.stepOneStore).toMatchObject({ isMethodChosen: false, isContinueBtn: false })
})

// An unknown count is not 0 and so doesn't show as used up, but it isn't enough to choose a code
// unasked.
it.each([
  ['none when it can not be read how many checks are left', refused('Bận'), undefined],
  ['one while there are some', { quantityEkyc: 1 }, OTP],
])('chooses by itself a code that needs an identity check: %s', async (_, left, chosen) => {
  const { stepOneStoreInternal: stepOne, loginStore } = root
  loginStore.set({ userType: 5 })
  answers['get-certificate-v2'] = groupOf(method(OTP))
  answers.getServiceType = { ekycSupportConfig: 1, allowOtp: true }
  answers['get-quantity'] = left
  await stepOne.getInfomationSign(true, CONTRACT)
  expect(stepOne.chosenMethod?.typeCertificate).toBe(chosen)
})

// The last column is a word of the expected toast. `undefined` means that the method may sign, and
// an empty word leaves the toast's text open.
it.each([
  ['a certificate of another party', SIM_CA, { issuedTo: 'Bình' }, 'chủ thể'],
  ['an EasyCA certificate without its PIN', EASY_CA, {}, ''],
  ['the party’s own certificate', SIM_CA, {}, undefined],
])('tells whether %s may sign', async (_, kind, certificate, word) => {
  await load()
  root.stepOneStore.handleOnclickItem(method(kind, certificate))
  // A toast from before would otherwise be taken for the answer of this validation.
  toasts.hide()
  expect(root.stepOneStore.validateSigningMethod()).toBe(word === undefined)
  expect(toasts.current?.text2 ?? '').toContain(word ?? '')
})
