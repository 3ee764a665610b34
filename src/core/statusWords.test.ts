import { expect, test } from 'vitest'
import { i18n } from '@/core/i18n'
import {
  convertStatusContract,
  convertStatusContractBCT,
  convertStatusContractNew,
  getContractStatusColor,
  getStatusBadgeColorByStatus,
} from '@/core/statusWords'

test.each([
  [4, undefined, 'listContract.completed'],
  [4, 2, 'listContract.inLiquidation'],
  [4, 4, 'listContract.liquidated'],
  [2, 4, 'listContract.processing'],
  [7, undefined, ''],
])('a contract of status %d, termination %s, reads "%s"', (status, contractTerminationStatus, word) => {
  expect(convertStatusContract(status, { contractTerminationStatus })).toBe(word)
})

// The same numbers mean different things in different lists.
test.each([
  [1, 2, 2, 'listContract.waitingSignature', '#1388CC'],
  [1, 2, 5, 'listContract.stopProcessing', '#EA9000'],
  [1, 2, 4, '', '#000000A6'],
  [1, 6, 2, 'progressUser.daemonProcessing', '#EA9000'],
  [2, 4, 2, 'listContract.completedApproval', '#00CC5C'],
  [3, 2, 4, 'listContract.stopProcessing', '#000000A6'],
  [3, 2, 5, '', '#EA9000'],
  [3, 6, 2, '', '#EA9000'],
  [9, 2, 9, 'listContract.connectVerify', '#ff7c3a'],
  [8, 8, undefined, 'listContract.released', '#00CC5C'],
  [4, 1, undefined, '', '#6B7280'],
  [11, 1, 5, '', '#EE0033'],
])('in list %d status %d of a contract in %s reads "%s"', (listType, status, cStatus, word, color) => {
  expect(convertStatusContractNew(listType, status, cStatus)).toBe(word)
  expect(getContractStatusColor(listType, { status, cStatus })).toBe(color)
})

test('a badge has the same colours for a key and for its text, and neutral ones for any other', () => {
  const waiting = getStatusBadgeColorByStatus('listContract.connectVerify')
  expect(waiting.dotColor).toBe('#F59E0B')
  expect(getStatusBadgeColorByStatus(i18n.t('listContract.connectVerify'))).toBe(waiting)
  expect(getStatusBadgeColorByStatus('Chưa rõ')).toBe(getStatusBadgeColorByStatus('listContract.draft'))
})

test('a ministry confirmation counts as failed until it is known better', () => {
  expect([1, 2, 3, 4, undefined].map(convertStatusContractBCT)).toEqual([
    'listContract.cancelled',
    'listContract.processing',
    'listContract.denied1',
    'listContract.completed',
    'listContract.cancelled',
  ])
})
