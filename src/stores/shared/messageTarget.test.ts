/*
 * Checks where a message leads for listed, unlisted and empty routes, with and without a contract.
 * An unlisted route falls back to the contract detail only if there is a contract number.
 */
import { expect, it } from 'vitest'
import { targetOf } from '@/stores/shared/messageTarget'

it.each([
  ['DetailContract', '5', 'DetailContract'],
  ['DetailContractDigitization', '5', 'DetailContractDigitization'],
  ['StepThree', '5', 'DetailContract'],
  ['', '5', 'DetailContract'],
  ['ListContract', '', '/home'],
  ['notification', '5', 'notification'],
  ['linkAccountGoogleScreen', '', 'linkAccountGoogleScreen'],
  ['DetailContract', '', undefined],
  ['DetailContractDigitization', '', undefined],
  ['login', '', undefined],
])('a message that names "%s" and contract "%s" leads to %s', (route, contractId, target) => {
  expect(targetOf({ route, contractId })).toBe(target)
})
