/*
 * Pins the password rules and the form's messages with tables of inputs and expected results. The
 * expected verdicts stand in the order in which the rule functions return them, so reordering the
 * rules breaks the tables.
 */
import { expect, it } from 'vitest'
import { changeRules, entryErrors, meetsAll, recoveryRules } from '@/stores/signIn/passwordRules'

const verdicts = (rules: { isMet?: boolean }[]) => rules.map(({ isMet }) => isMet)

// "Abcdef12!" fails only the last rule, as "!" is not among the special characters of recovery.
// "Ábcdef-" has seven characters, and "Á" lies outside A-Z. An empty password leaves every rule
// undecided.
it.each([
  ['Abcdef1@', [true, true, true, true, true]],
  ['Abcdef1\\', [true, true, true, true, true]],
  ['Abcdef12!', [true, true, true, true, false]],
  ['Ábcdef-', [false, false, true, false, true]],
  ['', [undefined, undefined, undefined, undefined, undefined]],
])('recovery takes %j by its own five rules', (password, expected) => {
  expect(verdicts(recoveryRules(password))).toEqual(expected)
})

// "Xy!123456" fails because it contains a common password; "QWERTY!a1" passes beside "qwerty"
// because case counts.
it.each([
  ['Abcdef12!', ['123456'], [true, true, true]],
  ['Ab12!', [], [true, false, true]],
  ['abcdefgh', [], [false, true, true]],
  ['Xy!123456', ['qwerty', '123456'], [true, true, false]],
  ['QWERTY!a1', ['qwerty'], [true, true, true]],
  ['Abcdef12!', undefined, [true, true, undefined]],
])('a change takes %j, with %j as common passwords, by three rules', (password, common, expected) => {
  expect(verdicts(changeRules(password, common))).toEqual(expected)
  // An undecided rule counts as unmet, so a missing list of common passwords keeps `meetsAll`
  // false.
  expect(meetsAll(changeRules(password, common))).toBe(expected.every(Boolean))
})

it.each([
  // current, new, repeated: the messages under them
  [
    ['', '', ''],
    ['curPWrequired', 'newPWrequired', 'renewPWrequired'],
  ],
  [
    ['', '', 'x'],
    ['curPWrequired', 'newPWrequired', 'renew-new'],
  ],
  [
    ['', 'x', ''],
    ['curPWrequired', '', 'renewPWrequired'],
  ],
  [
    ['old', '', ''],
    ['', 'newPWrequired', 'renewPWrequired'],
  ],
  [
    ['old', 'x', ''],
    ['', '', 'reEnterNewPW'],
  ],
  [
    ['old', 'x', 'X'],
    ['', '', 'renew-new'],
  ],
  [
    ['Same12!a', 'Same12!a', 'Same12!a'],
    ['', 'new-cur', ''],
  ],
  [
    ['Old12!ab', 'New12!ab', 'New12!ab'],
    ['', '', ''],
  ],
])('%j is told %j', ([currentPassword, newPassword, confirmPassword], expected) => {
  const { current, next, repeated } = entryErrors({ currentPassword, newPassword, confirmPassword })
  // Only the prefix is cut, so an empty key stays empty.
  expect([current, next, repeated].map((key) => key.replace('changePass.', ''))).toEqual(expected)
})
