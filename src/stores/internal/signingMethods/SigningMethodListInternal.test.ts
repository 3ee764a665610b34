/*
 * Checks that the list asks for pages and locks methods on behalf of the right owner, personal or
 * enterprise, by comparing the requests sent with those expected.
 */
import { expect, it } from 'vitest'
import { sent, serve } from '@/core/api/testService'
import { observableStore } from '@/core/observableStore'
import { Store } from '@/core/store'
import type { Mode } from '@/stores/internal/signingMethods/signingMethodConstantsInternal'
import { SigningMethodListInternal } from '@/stores/internal/signingMethods/SigningMethodListInternal'
import type { SigningMethod } from '@/stores/signingMethods/types'

it.each<[Mode, number, string]>([
  ['personal', 2, '/digital-certificate/personal/change-status/11'],
  ['enterprise', 1, '/digital-certificate/change-status/11'],
])('reads and locks the methods of their owner: %s', async (mode, own, lock) => {
  // Ten rows out of 20 leave a second page to load, so `handleLoadMore` has something to ask for.
  // Row 1 gets `idDetail` 11, which is the id that ends the lock address.
  const dataRow = Array.from({ length: 10 }, (_, id) => ({ id, idDetail: id + 10 }))
  serve({ '/filter': { dataRow, totalRow: 20 } })
  const list = observableStore(new SigningMethodListInternal(new Store(), mode))
  await list.setTypeCertificate([2, 10])
  await list.handleLoadMore()
  await list.searchMethods('a')
  const request = { own, status: null, typeCertificateList: [2, 10], pageSize: 10 }
  // Searching starts again at page 0, though page 1 was the last one read.
  expect(sent('/filter')).toMatchObject([
    { ...request, page: 0, nameOrCode: '' },
    { ...request, page: 1, nameOrCode: null },
    { ...request, page: 0, nameOrCode: 'a' },
  ])
  await list.onConfirmChangeLockStatus(dataRow[1] as SigningMethod)
  expect(sent(lock)).toHaveLength(1)
})
