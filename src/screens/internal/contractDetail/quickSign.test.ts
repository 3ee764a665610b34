/*
 * Checks what prepareQuickSign answers and what it leaves in the step one store. A real Store
 * talks to a served set of answers, which a test replaces to let the service fail.
 */
import { beforeEach, expect, it } from 'vitest'
import { answers, refused, serve } from '@/core/api/testService'
import { Store } from '@/core/store'
import { prepareQuickSign } from '@/screens/internal/contractDetail/quickSign'

/**
 * The defaultCertificate flag is what lets this method be picked; without a default the answer
 * would be 'method'.
 */
const certificate = { id: 5, idDetail: 6, typeCertificate: 2, defaultCertificate: true, imagePath: 'aW1n' }
const unseen = { userId: 'me', status: 2, isShowImageSignature: false }

let root: Store
/**
 * The picture taker is a stub, so no view has to be drawn.
 */
const prepare = () => prepareQuickSign(root, async () => '')

beforeEach(() => {
  root = new Store()
  root.loginStore.set({ userId: 'me', enterpriseId: 'own', enterpriseType: 1 })
  serve({ '': {}, 'get-certificate-v2': [{ type: 2, listCert: [certificate] }] })
  root.detailContractStoreInternal.set({
    contract: { id: 'A', status: 2 },
    mainContractAttachments: [{ id: btoa('file:7'), fileName: 'a.pdf' }],
  })
})

it('signs with no certificate that was known before, when the list can’t be read', async () => {
  const { detailContractStoreInternal: detail } = root
  detail.set({ userSign: [{ ...unseen, role: 1 }] })
  expect(await prepare()).toBeUndefined()
  // The first call has already succeeded, so the second would have an old certificate at hand and
  // must reject all the same.
  serve({ '': refused('Bận') })
  await expect(prepare()).rejects.toThrow('Bận')
})

it('leads to the choice of a method when the service refuses its rules, and signs nothing behind the message', async () => {
  root.detailContractStoreInternal.set({ userSign: [{ ...unseen, role: 1 }] })
  answers['auto-sign'] = refused('Bận')
  expect(await prepare()).toBe('method')
})

// All three entries ask for no visible signature, yet only the one for a signature may go without
// a place on the page.
it.each([
  ['a signature', { userSign: [{ ...unseen, role: 1 }] }, 2, true],
  ['a stamp', { listMarkers: [{ ...unseen, role: 4 }] }, 10, false],
  ['a number', { listProviderNumbers: [{ ...unseen, role: 6 }] }, 2, false],
])('%s that its entry calls unseen', async (_, flow, status, isUnseen) => {
  root.detailContractStoreInternal.set({ ...flow, contract: { id: 'A', status } })
  await prepare()
  expect(root.stepOneStoreInternal.isApproveWithoutSignature).toBe(isUnseen)
})
