/*
 * Plays the video call and the question about its outcome against a service that answers from a
 * table, in both editions. The platform's call is replaced, so a test decides whether it ends,
 * breaks off or outlasts its page. What matters is the body that is sent, and which state a reply
 * may change.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { answers, refused, sent, serve } from '@/core/api/testService'
import { contractEdition, internalEdition } from '@/core/edition'
import { Store } from '@/core/store'
import { videoCall } from '@/platform/videoCall'
import type { ProfileUpdate } from '@/stores/profile/profile'

const call = vi.spyOn(videoCall!, 'start')

beforeEach(() => {
  call.mockResolvedValue()
  serve({ '': 'call-1' })
})

describe.each([
  ['contract', contractEdition],
  ['internal', internalEdition],
])('in the %s edition', (_, edition) => {
  // The edit has to be in the profile before the call starts, since the store reads it from there.
  // Inside this function `videoCall` is the store and not the platform's module.
  const open = (edited: ProfileUpdate | null = null) => {
    const root = new Store()
    const { profile, videoCall } = edition.stores(root)
    profile.setDataUnidentifiedObject(edited)
    return { root, videoCall }
  }

  it('the staff learn what the user edited, and whether that is all there is to do', async () => {
    const edited = { name: 'Tô Minh Khuê' } as ProfileUpdate
    const { root, videoCall } = open(edited)
    for (const isVerified of [false, true]) {
      root.loginStore.setVerify(isVerified)
      await videoCall.onPressCallVideo()
      // `actionCode` is the opposite of `isVerified`: true for a user still to be verified, false
      // for one who already is.
      const body = { ...edited, actionCode: !isVerified }
      expect(sent(edition.apis.initVideoCall).at(-1)).toEqual(body)
    }
    // The flag goes into a copy, so the edit kept by the profile stays as it was.
    expect(edited).not.toHaveProperty('actionCode')
    expect(call).toHaveBeenLastCalledWith('call-1', '')
    expect(videoCall.isEndCallVideo).toBe(true)
  })

  it('a call that breaks off, or ends after its page was left, decides nothing', async () => {
    const { videoCall } = open()
    // The store catches the rejection, so the awaited method returns normally and `isEndCallVideo`
    // stays false.
    call.mockRejectedValueOnce(new Error('Cut off'))
    await videoCall.onPressCallVideo()
    expect(sent(edition.apis.initVideoCall).at(-1)).toBeUndefined()
    expect(videoCall.isEndCallVideo).toBe(false)

    // The page is left while the call still runs. Its normal end then finds itself cancelled and
    // must not set `isEndCallVideo` after the reset.
    call.mockImplementationOnce(async () => videoCall.comp())
    await videoCall.onPressCallVideo()
    expect(videoCall).toMatchObject({ isEndCallVideo: false, uIdVideoCall: '' })
  })

  // The columns are the reply, the returned value, the failure flag and its message. Only status 2
  // passes `descVerify` on, status 0 drops it, and a missing status counts as 0. Status 3 is
  // neither success nor failure.
  it.each([
    ['verified', { statusVerify: 1 }, 'verified', false, ''],
    ['refused', { statusVerify: 2, descVerify: 'Ảnh mờ' }, undefined, true, 'Ảnh mờ'],
    ['failed', { statusVerify: 0, descVerify: 'Ảnh mờ' }, undefined, true, ''],
    ['undecided', { statusVerify: 3 }, undefined, false, ''],
    ['unknown', null, undefined, true, ''],
    ['missing', { statusVerify: null }, undefined, true, ''],
    ['not told', refused('Hết hạn'), undefined, true, 'Hết hạn'],
  ])('the outcome is %s', async (_outcome, reply, result, isVerifyFail, messageVerifyFail) => {
    const { videoCall } = open()
    answers[''] = reply
    expect(await videoCall.onPressContinue()).toBe(result)
    expect(videoCall).toMatchObject({ isVerifyFail, messageVerifyFail })
  })
})
