/*
 * Holds the words and the colours of statuses to the same examples, so that a change in one
 * vocabulary that the other does not follow shows up here. The rows use bare numbers instead of
 * the enums' names, which also pins the values of those enums. Words are compared as keys, except
 * where a function takes the shown text; there the key is translated first.
 */
import { expect, test } from 'vitest'
import { i18n } from '@/core/i18n'
import { getContractStatusColor, returnColorByStatus } from '@/core/statusColors'
import {
  convertListContract,
  convertProgressContract,
  convertStatusContract,
  convertStatusContractBCT,
  convertStatusContractNew,
  getStatusBadgeColorByStatus,
} from '@/core/statusWords'

// Termination counts only for a finished contract: with status 2 a termination of 4 still reads as
// processing. Status 7 has no word and gets the fallback colour.
test.each([
  [4, undefined, 'listContract.completed', '#00CC5C'],
  [4, 2, 'listContract.inLiquidation', '#1388CC'],
  [4, 4, 'listContract.liquidated', '#00CC5C'],
  [2, 4, 'listContract.processing', '#1388CC'],
  [9, undefined, 'listContract.connectVerify', '#ff7c3a'],
  [8, undefined, 'listContract.released', '#458021'],
  [7, undefined, '', '#458021'],
])('a contract of status %d, termination %s, reads "%s" in %s', (status, contractTerminationStatus, word, color) => {
  expect(convertStatusContract(status, { contractTerminationStatus })).toBe(word)
  expect(returnColorByStatus(status, { contractTerminationStatus })).toBe(color)
})

test.each([
  ['progressContract.unprocessed', '#666666'],
  ['progressContract.waitForSigningFlowSetup', '#B84F1F'],
  ['progressContract.cancelled', '#EE0033'],
  ['mainContract.draft', '#EA9000'],
  ['listContract.released', '#458021'],
])('the word of %s is shown in %s', (key, color) => {
  expect(returnColorByStatus(i18n.t(key))).toBe(color)
})

test('every progress of a signer has a word, and every list a title', () => {
  // Progress 0 has no entry of its own and yields the first word, that of a signing flow not yet
  // set up.
  const progress = [0, 1, 2, 3, 4, 5].map(convertProgressContract)
  const words = ['waitForSigningFlowSetup', 'unprocessed', 'processing', 'denied', 'completed', 'cancelled']
  expect(progress).toEqual(words.map((word) => `progressContract.${word}`))
  const titles = [...Array(12)].map((_, i) => convertListContract(i + 1))
  // Twelve different titles for lists 1 to 12: a list without a title would give an empty string,
  // and the check below would report it as a missing text.
  expect(new Set(titles).size).toBe(12)
  expect([...progress, ...titles].filter((key) => !i18n.exists(key))).toEqual([])
  expect(convertListContract(99)).toBe('')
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
  [7, 4, undefined, '', '#EA9000'],
  [11, 1, 5, '', '#EE0033'],
])('in list %d status %d of a contract in %s reads "%s" in %s', (listType, status, cStatus, word, color) => {
  // Word and colour are decided separately, so a row with an empty word still expects a colour.
  expect(convertStatusContractNew(listType, status, cStatus)).toBe(word)
  expect(getContractStatusColor(listType, { status, cStatus })).toBe(color)
})

test('a badge has the same colours for a key and for its text, and neutral ones for any other', () => {
  const waiting = getStatusBadgeColorByStatus('listContract.connectVerify')
  expect(waiting.dotColor).toBe('#F59E0B')
  // Compares identity, not just content: key and text must lead to the same row of the table.
  expect(getStatusBadgeColorByStatus(i18n.t('listContract.connectVerify'))).toBe(waiting)
  // An unknown word gets the very object that drafts use.
  expect(getStatusBadgeColorByStatus('Chưa rõ')).toBe(getStatusBadgeColorByStatus('listContract.draft'))
})

test('a ministry confirmation counts as failed until it is known better', () => {
  // Status 1 and a missing status have no row and share the last resort.
  expect([1, 2, 3, 4, undefined].map(convertStatusContractBCT)).toEqual([
    'listContract.cancelled',
    'listContract.processing',
    'listContract.denied1',
    'listContract.completed',
    'listContract.cancelled',
  ])
})
