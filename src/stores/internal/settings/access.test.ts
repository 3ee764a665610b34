/*
 * Runs configurationAccess on logins made of an enterprise type, a user type and permission codes,
 * and compares the names of the parts that it offers.
 */
import { expect, test } from 'vitest'
import { configurationAccess } from '@/stores/internal/settings/access'

test.each([
  ['a member of staff', 1, 2, [], []],
  ['the administrator of a customer', 2, 3, [], ['enterprise', 'enterpriseMethods']],
  ['who exports customers', 1, 2, ['XDSKH'], ['customers']],
  ['who registers methods', 1, 2, ['PTKDN'], ['enterpriseMethods']],
  ['a single person, whatever the rights', 2, 5, ['QLCHC', 'TTDN'], ['enterprise']],
])('%s finds what is theirs to configure', (_, enterpriseType, userType, codes, found) => {
  const access = configurationAccess({ enterpriseType, userType, permissionDTOS: codes.map((code) => ({ code })) })
  // The names come in the order in which the access object lists them, so `found` must keep it
  // too.
  expect(Object.entries(access).flatMap(([name, isOffered]) => (isOffered ? name : []))).toEqual(found)
})
