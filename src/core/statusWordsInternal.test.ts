/*
 * Checks how the status numbers of internal documents become text keys, badge colours and filter
 * chips. One number reads differently by list, by the state of the whole document and by a missing
 * signing flow, so the tables pair it with these. The word checks compare keys; translated labels
 * are read only in the last test.
 */
import { expect, test } from 'vitest'
import { i18n } from '@/core/i18n'
import { getColorStatusOfContact, returnColorByStatus } from '@/core/statusColorsInternal'
import {
  convertInternalStatusText,
  convertStatusContract,
  convertStatusContractBCT,
  getInternalStatusColor,
  getStatusesByListType,
} from '@/core/statusWordsInternal'

// The same numbers mean different things in different lists.
test.each<[listType: number | undefined, status: unknown, cStatus: number | undefined, word: string]>([
  [99, 6, 4, 'listContract.batchProcessing'],
  [99, 1, 2, 'listContract.stopProcessing'],
  [99, 5, 5, 'listContract.cancelled'],
  [undefined, 6, undefined, 'home.stamped'],
  [1, 6, 2, 'listContract.batchProcessing'],
  [1, 2, 2, 'listContract.waitingSignatureInternal'],
  [1, 2, 5, 'listContract.stopProcessing'],
  [1, 2, 4, 'listContract.processing'],
  [1, 1, 2, 'listContract.draft'],
  [2, 1, 2, 'listContract.stopProcessing'],
  [2, 2, 3, 'listContract.stopProcessing'],
  [3, 1, 4, 'listContract.stopProcessing'],
  [3, 2, 5, 'listContract.processing'],
  [3, 1, 2, 'listContract.draft'],
  [9, 1, 2, 'listContract.draft'],
  [9, 3, 2, 'progressContract.refuseToIssueNumber'],
  [4, 13, 13, 'listContract.presentingForCorvaneRegistration'],
  [4, 0, 4, 'listContract.processing'],
  [4, '3', 3, 'listContract.processing'],
])('in list %s status %s of a document in %s reads "%s"', (listType, status, cStatus, word) => {
  // The cast lets the text '3' through: it is no number, counts as 0, and 0 has no word, so the
  // fallback 'listContract.processing' comes back. Status 5 has no step word in list 99 and falls
  // through to the document's word, 'listContract.cancelled'.
  expect(convertInternalStatusText(status as number, { listType, cStatus })).toBe(word)
})

test('a flow that is missing counts where the row tells the document', () => {
  // Only a strict true asks for the flow setup, so 1 leaves 'listContract.processing'. In list 1
  // the user's waiting step is found first and the flag has no say.
  const word = (listType: number, isSetSignFlow: unknown) =>
    convertInternalStatusText(2, { listType, cStatus: 2, isSetSignFlow: isSetSignFlow as boolean })
  expect([word(6, true), word(6, 1), word(1, true)]).toEqual([
    'progressContract.waitForSigningFlowSetup',
    'listContract.processing',
    'listContract.waitingSignatureInternal',
  ])
})

test.each([
  [1, false, 'listContract.draft', '#EA9000', '#E8EAEF'],
  [2, false, 'listContract.processing', '#1388CC', '#FFFAEB'],
  [2, true, 'progressContract.waitForSigningFlowSetup', '#458021', '#FFFAEB'],
  [4, true, 'listContract.completedSigning', '#458021', '#DCF5F3'],
  [6, false, 'listContract.batchProcessing', '#458021', '#EFF8FF'],
  [14, false, 'progressContract.refuseToIssueNumber', '#458021', '#FEF3F2'],
  [7, false, undefined, '#458021', '#E8EAEF'],
])('a document of status %d, its flow missing: %s, reads "%s"', (status, isSetSignFlow, word, color, ground) => {
  // For status 2 the flag changes the word and the text colour, while the ground depends on the
  // status alone. Status 7 has no word but still gets colours.
  expect(convertStatusContract(status, isSetSignFlow)).toBe(word)
  expect(returnColorByStatus(status, isSetSignFlow)).toBe(color)
  expect(getColorStatusOfContact(status).backgroundColor).toBe(ground)
})

test('a ministry confirmation that is not known has no word', () => {
  const words = ['listContract.processing', 'listContract.denied1', 'listContract.completedInternal']
  expect([2, 3, 4, 5, null].map(convertStatusContractBCT)).toEqual([...words, undefined, undefined])
})

test('a badge has the colours of its word or of its row', () => {
  expect(getInternalStatusColor({ status: 4, listType: 1 })).toEqual({
    statusColor: '#027A48',
    backgroundColor: '#ECFDF3',
    dotColor: '#12B76A',
  })
  expect(getInternalStatusColor('common.detail').statusColor).toBe('#1388CC')
})

test('every list opens on its second chip, and each chip has a text', () => {
  const opening = (listType: number) => getStatusesByListType(listType)[1]?.status
  // Index 0 is the chip for all. Lists 7, 8 and 10 have no chips, and `toEqual` takes the holes at
  // the end as undefined.
  expect([1, 2, 3, 4, 5, 6, 9, 99, 7, 8, 10].map(opening)).toEqual([2, 2, 2, 1, 1, 2, 2, 2, , , ,])
  // The chip for all is counted too: list 4 has 11 statuses and so 12 chips.
  expect([1, 4, 6, 9, 99].map((listType) => getStatusesByListType(listType).length)).toEqual([6, 12, 6, 4, 5])
  const labels = [1, 2, 3, 4, 6, 9, 99].flatMap(getStatusesByListType).map((it) => it.label)
  // A label that is still a key, or has a dot as the keys do, counts as a missing text.
  expect(labels.filter((label) => i18n.exists(label) || label.includes('.'))).toEqual([])
})
