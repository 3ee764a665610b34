import { beforeEach, expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { Store } from '@/core/store'
import { prepareQuickSign } from '@/screens/internal/contractDetail/quickSign'

vi.mock('@/core/api/client', async (original) => ({ ...(await original<object>()), ApiRequest: vi.fn() }))

const certificate = { id: 5, idDetail: 6, typeCertificate: 2, defaultCertificate: true, imagePath: 'aW1n' }
const unseen = { userId: 'me', status: 2, isShowImageSignature: false }

let root: Store
const prepare = () => prepareQuickSign(root, async () => '')

beforeEach(() => {
  root = new Store()
  root.loginStore.set({ userId: 'me', enterpriseId: 'own', enterpriseType: 1 })
  const methods = [{ type: 2, listCert: [certificate] }]
  vi.mocked(ApiRequest).mockImplementation(
    async (url) => ({ success: true, data: url.includes('get-certificate-v2') ? methods : {} }) as never,
  )
  root.detailContractStoreInternal.set({
    contract: { id: 'A', status: 2 },
    mainContractAttachments: [{ id: btoa('file:7'), fileName: 'a.pdf' }],
  })
})

it('signs with no certificate that was known before, when the list can’t be read', async () => {
  const { detailContractStoreInternal: detail } = root
  detail.set({ userSign: [{ ...unseen, role: 1 }] })
  expect(await prepare()).toBeUndefined()
  vi.mocked(ApiRequest).mockResolvedValue({ success: false, code: '9', message: 'Bận', data: null })
  await expect(prepare()).rejects.toThrow('Bận')
})

it.each([
  ['a signature', { userSign: [{ ...unseen, role: 1 }] }, 2, true],
  ['a stamp', { listMarkers: [{ ...unseen, role: 4 }] }, 10, false],
  ['a number', { listProviderNumbers: [{ ...unseen, role: 6 }] }, 2, false],
])('%s that its entry calls unseen', async (_, flow, status, isUnseen) => {
  root.detailContractStoreInternal.set({ ...flow, contract: { id: 'A', status } })
  await prepare()
  expect(root.stepOneStoreInternal.isApproveWithoutSignature).toBe(isUnseen)
})
