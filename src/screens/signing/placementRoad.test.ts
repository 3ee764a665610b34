/*
 * Pins down which step `nextStep` gives for combinations of user type, method, check setting and
 * paper. One row passes the check as the text '2', which has to count like the number.
 */
import { expect, test } from 'vitest'
import { nextStep } from '@/screens/signing/placementRoad'

const PERSON = 5
const STAFF = 1

test.each([
  [PERSON, 7, 2, undefined, 'SignEkyc'],
  [PERSON, 3, 1, 30002, 'EkycSupport'],
  [PERSON, 3, 1, 30003, 'StepFour'],
  [PERSON, 3, 0, 30002, 'StepFour'],
  [PERSON, 6, '2', 30003, 'EkycSupport'],
  [PERSON, 6, 0, undefined, undefined],
  [PERSON, 10, 1, undefined, undefined],
  [STAFF, 6, 1, undefined, undefined],
  [STAFF, 3, 0, undefined, undefined],
])(
  'user type %s with method %s and check %s, paper %s: %s',
  (userType, method, ekycSupportConfig, certificateId, step) => {
    expect(nextStep({ userType, method, ekycSupportConfig, certificateId })).toBe(step)
  },
)
