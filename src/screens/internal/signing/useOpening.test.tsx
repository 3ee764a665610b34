// @vitest-environment happy-dom
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, it, vi } from 'vitest'
import { useOpening } from '@/screens/internal/signing/useOpening'

/**
 * `vi.mock` calls are lifted above the imports, so their factories can reach these objects only
 * because `vi.hoisted` lifts them as well.
 */
const { navigation, stepOne } = vi.hoisted(() => ({
  navigation: { isFocused: vi.fn(), goBack: vi.fn() },
  stepOne: {
    setIsApproveContract: vi.fn(),
    setCertificateDefault: vi.fn(),
    getInfomationSign: vi.fn(),
    takeOver: vi.fn(),
    chosenMethod: { typeCertificate: 1 },
    isCertificateDefault: true,
  },
}))
vi.mock('@react-navigation/native', () => ({ useNavigation: () => navigation }))
vi.mock('@/core/api/answers', () => ({ tellFailure: vi.fn() }))
vi.mock('@/core/storeContext', () => ({
  useStore: () => ({ detailContractStoreInternal: { contractInfo: { id: 7 } }, stepOneStoreInternal: stepOne }),
}))

// The last column is the expected list of calls to `onOpen`. Kind 1 is both allowed and the
// default, so a step that opens does so with `true`, and one that was left makes no call.
it.each([
  ['leads on to the signature', false, true, [[true]]],
  ['leads nowhere once the user has gone back', false, false, []],
  ['reads nothing again that the press on the document has read', true, true, [[true]]],
])('%s', async (_, isRead, isStillHere, opened) => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  let answer = (_method: object) => {}
  stepOne.takeOver.mockReturnValue(isRead)
  // The promise stays pending until `answer` is called, since its executor stores `resolve` there
  // at once. The reset drops the calls of the row before, which the count at the end would
  // otherwise include.
  stepOne.getInfomationSign.mockReset().mockReturnValue(new Promise((resolve) => (answer = resolve)))
  navigation.isFocused.mockReturnValue(true)
  const onOpen = vi.fn()
  const Step = () => {
    useOpening({ kinds: [1], onOpen })
    return null
  }
  await act(async () => createRoot(document.createElement('div')).render(<Step />))
  // Focus changes after the effect has run and before the answer arrives, which is the moment when
  // the user can go back.
  navigation.isFocused.mockReturnValue(isStillHere)
  await act(async () => answer({ typeCertificate: 1 }))
  expect(onOpen.mock.calls).toEqual(opened)
  expect(stepOne.getInfomationSign).toHaveBeenCalledTimes(isRead ? 0 : 1)
})
