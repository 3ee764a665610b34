/*
 * Drives the contract routes through a signed-in client and checks the effects in later reads. The
 * tests pick their contracts from lists filtered by status, act on them, and then read lists,
 * counters or details again, so they depend on suitable contracts being there but not on fixed
 * contract ids.
 */
import { beforeEach, expect, test } from 'vitest'

import { newClient } from './testClient'

type Row = { id: number; cStatus: number; status: number }
let client: ReturnType<typeof newClient>
const call = (path: string, body?: object) => client.call(path, body)

/**
 * The large page keeps the whole list in one answer; the tests compare its length with the
 * counter, which would fail on a cut-off page.
 */
const rows = async (path: string, status: number): Promise<Row[]> =>
  (await call(path, { status, pageSize: 100 })).data.dataRow
const statusOf = async (id: number) => (await call(`/contract/detail/${id}`)).data.status
const counter = async () => (await call('/mobile/contract-user-statistic?typeOptions=2')).data

// Signing in comes before every test, so no test relies on a session that another one opened.
beforeEach(async () => {
  client = newClient()
  await client.signIn('contract')
})

test('an approved contract leaves the waiting list, and the counter follows', async () => {
  const waiting = await rows('/mobile/contract-wait-sign-approve/filter', 2)
  // Fails at once if nothing waits for approval, since there is no first row to take apart.
  const [{ id }] = waiting
  expect(await counter()).toEqual({ statisticDocumentUserHandleSignApprove: waiting.length })

  expect(await call('/contract/approval-document', { id, reason: '' })).toMatchObject({ success: true })
  const left = await rows('/mobile/contract-wait-sign-approve/filter', 2)
  expect(left).toHaveLength(waiting.length - 1)
  expect(await counter()).toEqual({ statisticDocumentUserHandleSignApprove: left.length })
  expect((await rows('/mobile/contract-wait-sign-approve/filter', 4)).map((it) => it.id)).toContain(id)
  // The step is no longer waiting, so the same call a second time must be refused and not counted
  // again.
  expect(await call('/contract/approval-document', { id, reason: '' })).toMatchObject({
    success: false,
    code: '0x001720',
  })
})

// Three separate contracts are used, because each action asks for a particular state: a waiting
// signature, a running flow and a draft. They end as rejected (3), cancelled (5) and processing
// (2).
test('a refusal ends the contract, cancelling and starting a flow change it', async () => {
  const [toSign] = await rows('/mobile/contract-wait-sign/filter', 2)
  await call('/contract/decline-sign-document', { id: toSign.id, reason: 'Sai giá' })
  expect(await statusOf(toSign.id)).toBe(3)

  const [running] = await rows('/mobile/contract-filter-mine', 2)
  await call('/contract/cancel-sign-flow', { id: running.id, reason: 'Ký lại' })
  expect(await statusOf(running.id)).toBe(5)

  const [draft] = await rows('/mobile/contract-filter-mine', 1)
  await call(`/contract/start-sign-flow/${draft.id}`)
  expect(await statusOf(draft.id)).toBe(2)
})

test('a request for confirmation is made, handed to somebody else, and withdrawn', async () => {
  const confirmer = async (id: number) => (await call(`/common/contract-user-approve?contractId=${id}`)).data[0]?.id
  const ready = (await rows('/mobile/contract-filter-mine', 9)) as (Row & { userApprove: object | null })[]
  // Takes a contract without a confirmer, so that the first request below adds one and doesn't
  // replace one.
  const { id } = ready.find((it) => !it.userApprove)!
  await call('/contract/approve-user', { contractId: id, userInitial: { userId: '12' } })
  expect(await confirmer(id)).toBe('12')
  // Both people are named: userApprove is the new confirmer and wins over userInitial, hence 13 is
  // expected next.
  const change = { contractId: id, reason: 'Nghỉ phép', userInitial: { userId: '12' }, userApprove: { userId: '13' } }
  await call('/contract/approve-user', change)
  expect(await confirmer(id)).toBe('13')
  await call('/contract/cancel-user-approve', { contractId: id, reason: 'Chờ', userInitial: { userId: '13' } })
  expect(await confirmer(id)).toBeUndefined()
})

test('a department without a representative receives nothing', async () => {
  const [{ id }] = await rows('/mobile/contract-filter-mine', 4)
  // The id 12 means a person in one entry and a department in the other. It comes as text and as a
  // number, and both forms must be understood.
  const receiverId = [
    { id: '12', receiveType: 'USER' },
    { id: 12, receiveType: 'DEPARTMENT' },
  ]
  const { data } = await call('/contract-shared/shared', { contractId: id, receiverId, note: '' })
  expect(data).toEqual({ successCount: 1, forwardError: [{ fullName: 'Phòng Kế toán' }] })
})
