import { expect, test } from 'vitest'
import { i18n } from '@/core/i18n'
import {
  convertStatusContract,
  convertStatusContractBCT,
  convertStatusContractNew,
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
  [1, 2, 2, 'listContract.waitingSignature'],
  [1, 2, 5, 'listContract.stopProcessing'],
  [1, 2, 4, ''],
  [1, 6, 2, 'progressUser.daemonProcessing'],
  [2, 4, 2, 'listContract.completedApproval'],
  [3, 2, 4, 'listContract.stopProcessing'],
  [3, 2, 5, ''],
  [3, 6, 2, ''],
  [9, 2, 9, 'listContract.connectVerify'],
  [8, 8, undefined, 'listContract.released'],
  [4, 1, undefined, ''],
  [11, 1, 5, ''],
])('in list %d status %d of a contract in %s reads "%s"', (listType, status, cStatus, word) => {
  expect(convertStatusContractNew(listType, status, cStatus)).toBe(word)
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
