/*
 * Checks that the internal edition's lists, dashboard counts and counts by status agree, and that
 * a listed document can be opened with its flow and file. Counts are compared with one another
 * instead of with fixed numbers, so the sample data may grow without breaking them; the number of
 * digitised documents is the exception.
 */
import { beforeEach, expect, test } from 'vitest'

import { newClient } from './testClient'

let client: ReturnType<typeof newClient>
const call = (path: string, body?: object) => client.call(path, body, 'internal')
/**
 * A status of null asks for documents of every status, and the large page lets a whole list fit.
 * The body is spread last, so a test can override the page size.
 */
const list = async (path: string, body: object = { statusList: [null] }) =>
  (await call(path, { pageSize: 200, ...body })).data

beforeEach(async () => {
  client = newClient()
  await client.signIn('NV001', 'internal')
})

// The columns are the dashboard's field, the path of the list, and the number under which the same
// list is counted by status.
test.each([
  ['statisticDocumentUserHandleSign', '/contract/wait-sign/filter', 2],
  ['statisticDocumentUserHandleSignApprove', '/contract/wait-sign-approve-and-initial/filter', 3],
  ['statisticDocumentUserCreated', '/contract/filter-mine', 1],
  ['statisticDocumentUserHandleMark', '/contract/wait-sign-mark/filter', 4],
  ['statisticDocumentIssueNumber', '/contract/wait-provider-number/filter', 6],
])('%s is the total of its list, and of its counts by status', async (counter, path, statisticType) => {
  const { [counter]: total } = (await call('/contract/user-statistic')).data
  const { statisticDocumentUsers } = (await call('/contract/statistic-by-type', { statisticType })).data
  // Without this, lists and counts that were all empty would agree and pass.
  expect(total).toBeGreaterThan(2)
  expect(await list(path)).toMatchObject({ totalRow: total })
  let counted = 0
  for (const { status, amount } of statisticDocumentUsers) {
    expect(await list(path, { statusList: [status] })).toMatchObject({ totalRow: amount })
    counted += amount
  }
  // The sum shows that no status is left out or counted twice.
  expect(counted).toBe(total)
})

test('a search for no text finds every digitised document', async () => {
  const { pageData } = await list('/contract/digital/filter-contract', { contractNameOrCode: null })
  // The null in the request must count as no search text at all.
  expect(pageData.total).toBe(5)
})

test('a document is found by the id of its row, with its flow and its files', async () => {
  const [{ id, name }] = (await list('/contract/wait-sign/filter', { statusList: [2] })).dataRow
  // A row's id has to hold something other than digits, unlike the number a document has inside
  // the world.
  expect(id).toMatch(/\D/)
  const { contractDTO } = (await call(`/contract/detail/${encodeURIComponent(id)}`)).data
  expect(contractDTO).toMatchObject({ id, name })
  const flow = (await call(`/contract/${encodeURIComponent(id)}/list-enteprise-user-sign-v3`)).data
  expect(flow).toMatchObject({ userSign: [{ userId: '2007', status: 2 }], markers: [], initial: [] })
  const [{ path }] = contractDTO.mainContractAttachments
  // Goes round the client's call helper because the answer is a file and not JSON, so the token
  // has to be added by hand.
  const file = await client.service.internal.request('/quillon-web-api/api/file/view/contract-by-path', {
    method: 'POST',
    body: JSON.stringify({ mainContractId: id, pdfFilePath: path }),
    headers: { Authorization: `Bearer ${client.token}` },
  })
  // A PDF file starts with these five characters, so an error answer would be noticed.
  expect((await file.text()).slice(0, 5)).toBe('%PDF-')
})
