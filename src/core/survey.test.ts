import { expect, test, vi } from 'vitest'
import { startSurveyAfterSign } from '@/core/survey'
import { surveySdk } from '@/platform/surveySdk'

vi.mock('react-native', () => ({ Keyboard: { dismiss: vi.fn() } }))
// Resolves at once, so the tests don't sit through the real delay.
vi.mock('@/core/wait', () => ({ wait: async () => {} }))
vi.mock('@/platform/surveySdk', () => ({ surveySdk: { startSurvey: vi.fn() } }))
const started = vi.mocked(surveySdk!.startSurvey)

test('empty values fall back to the settings, false does not', async () => {
  await startSurveyAfterSign({
    isdn: 'an',
    surveyType: '',
    typePopup: false,
    baseUrl: ' https://survey.example/survey ',
  })
  // The address also loses its outer spaces and gains a closing slash.
  expect(started).toHaveBeenCalledWith(
    expect.objectContaining({
      isdn: 'an',
      surveyType: '17',
      typePopup: false,
      baseUrl: 'https://survey.example/survey/',
      appName: 'Parvela',
    }),
  )
})

test.each([
  [false, { started: false, platform: 'android' }],
  [undefined, { started: true, platform: 'android' }],
  [{ started: false }, { started: false, platform: 'android' }],
  [{ platform: 'web' }, { started: true, platform: 'web' }],
])('the answer %o tells whether the survey has started', async (answer, result) => {
  // Only false or `started: false` means not started; no answer at all counts as started, and a
  // platform in the answer replaces 'android'.
  started.mockResolvedValue(answer)
  expect(await startSurveyAfterSign({})).toEqual(result)
})
