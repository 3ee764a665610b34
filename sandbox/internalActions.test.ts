/*
 * Checks the actions of the internal edition through the same calls a client makes: refusing,
 * asking for initials, and changing who stamps. The tests take a document from a list by its
 * status, act on it, and read it or its flow again to see what has changed. They rely on sample
 * data with a document in the wanted status in each list they use.
 */
import { beforeEach, expect, test } from 'vitest'

import { newClient } from './testClient'

type Row = { id: string; status: number }
let client: ReturnType<typeof newClient>
const call = (path: string, body?: object) => client.call(path, body, 'internal')

/**
 * Gives undefined when no document has the status, and the test then fails on reading its id.
 */
const first = async (path: string, status: number): Promise<Row> =>
  (await call(path, { pageSize: 10, statusList: [status] })).data.dataRow[0]
/**
 * The id is encoded because it goes into the path and isn't made of digits alone.
 */
const documentOf = async (id: string) => (await call(`/contract/detail/${encodeURIComponent(id)}`)).data.contractDTO
const flowOf = async (id: string) =>
  (await call(`/contract/${encodeURIComponent(id)}/list-enteprise-user-sign-v3`)).data

// The tests change documents, so each begins with a new client and its own sign-in.
beforeEach(async () => {
  client = newClient()
  await client.signIn('NV001', 'internal')
})

// The columns are the list to take a document from, the refusing call, and the status before and
// after it.
test.each([
  ['/contract/wait-sign/filter', '/contract/decline-sign-document', 2, 3],
  ['/contract/wait-sign-mark/filter', '/contract/decline-mark-document', 2, 12],
  ['/contract/wait-provider-number/filter', '/contract/decline-provide-number', 2, 14],
  ['/contract/filter-mine', '/contract/cancel-sign-flow', 2, 5],
])('a document of %s is refused once, and by then has another status', async (list, refusal, from, to) => {
  const { id } = await first(list, from)
  expect(await call(refusal, { id, reason: 'Sai số liệu' })).toMatchObject({ success: true })
  expect((await documentOf(id)).status).toBe(to)
  // For stamps and numbers the second call finds a step that no longer waits, which refuseStep
  // turns down.
  expect(await call(refusal, { id, reason: 'Sai số liệu' })).toMatchObject({ code: '0x001720' })
})

test('nobody is asked twice for the initials of a document', async () => {
  const { id } = await first('/contract/wait-sign/filter', 2)
  const [person] = (await call('/common/auto-complete/sign/user?filter=nh')).data
  const ask = () => call('/contract/initial-user-v2', { contractId: id, userInitials: [{ userId: person.id }] })
  // The elements of the array are evaluated in order, so the second request starts after the first
  // is answered.
  expect([await ask(), await ask()]).toMatchObject([{ success: true }, { code: '0x001730' }])
})

test('a document goes on to other stampers, of whom one is replaced and one skipped', async () => {
  const { id } = await first('/contract/filter-mine', 4)
  const found = (await call('/common/auto-complete/sign/user-v2?filter=nh')).data
  // The search names people by id but the actions read userId, so both are given.
  const [a, b, c] = found.map((it: { id: string }) => ({ ...it, userId: it.id }))
  const stampers = async () => (await flowOf(id)).markers.map((it: { userId: string }) => it.userId)
  await call('/contract/marker-user', { contractId: id, userMarkers: [a, b] })
  expect((await documentOf(id)).status).toBe(10)
  await call('/contract/change-marker-user', { contractId: id, userIdOld: a.id, userIdNew: c.id })
  await call('/contract/skip-marker-user', { contractId: id, userIdOld: b.id })
  // The list goes from a, b to b, c when a is replaced, and to c alone when b is skipped.
  expect(await stampers()).toEqual([c.id])
})
