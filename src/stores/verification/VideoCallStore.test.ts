import { beforeEach, describe, expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { sent } from '@/core/api/testService'
import { contractEdition, internalEdition } from '@/core/edition'
import { Store } from '@/core/store'
import { videoCall } from '@/platform/videoCall'
import type { ProfileUpdate } from '@/stores/profile/profile'

vi.mock('@/core/api/client', async (actual) => ({ ...(await actual<object>()), ApiRequest: vi.fn() }))

const request = vi.mocked(ApiRequest)
const call = vi.spyOn(videoCall!, 'start')
const answer = (data: unknown) => request.mockResolvedValueOnce({ success: true, data } as never)

beforeEach(() => {
  request.mockReset()
  call.mockReset().mockResolvedValue()
})

describe.each([
  ['contract', contractEdition],
  ['internal', internalEdition],
])('in the %s edition', (_, edition) => {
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
      answer('call-1')
      await videoCall.onPressCallVideo()
      const body = { ...edited, actionCode: !isVerified }
      expect(sent(edition.apis.initVideoCall).at(-1)).toEqual(body)
    }
    expect(edited).not.toHaveProperty('actionCode')
    expect(call).toHaveBeenLastCalledWith('call-1', '')
    expect(videoCall.isEndCallVideo).toBe(true)
  })

  it('a call that breaks off, or ends after its page was left, decides nothing', async () => {
    const { videoCall } = open()
    call.mockRejectedValueOnce(new Error('Cut off'))
    answer('call-1')
    await videoCall.onPressCallVideo()
    expect(sent(edition.apis.initVideoCall).at(-1)).toBeUndefined()
    expect(videoCall.isEndCallVideo).toBe(false)

    call.mockImplementationOnce(async () => videoCall.comp())
    answer('call-2')
    await videoCall.onPressCallVideo()
    expect(videoCall).toMatchObject({ isEndCallVideo: false, uIdVideoCall: '' })
  })

  it.each([
    ['verified', { success: true, data: { statusVerify: 1 } }, 'verified', false, ''],
    ['refused', { success: true, data: { statusVerify: 2, descVerify: 'Ảnh mờ' } }, undefined, true, 'Ảnh mờ'],
    ['failed', { success: true, data: { statusVerify: 0, descVerify: 'Ảnh mờ' } }, undefined, true, ''],
    ['undecided', { success: true, data: { statusVerify: 3 } }, undefined, false, ''],
    ['unknown', { success: true, data: null }, undefined, true, ''],
    ['missing', { success: true, data: { statusVerify: null } }, undefined, true, ''],
    ['not told', { success: false, code: '1', message: 'Hết hạn' }, undefined, true, 'Hết hạn'],
  ])('the outcome is %s', async (_outcome, reply, result, isVerifyFail, messageVerifyFail) => {
    const { videoCall } = open()
    request.mockResolvedValueOnce(reply as never)
    expect(await videoCall.onPressContinue()).toBe(result)
    expect(videoCall).toMatchObject({ isVerifyFail, messageVerifyFail })
  })
})
