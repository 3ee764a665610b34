/*
 * Checks how messages are worded and how long toasts stay. Fake timers stand in for the clock, so
 * the tests move time by hand and look at the shared `toasts` object or at a spy on the native
 * toast. The cards appear only while `lastWord.isSpoken` is false, which these tests rely on.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  ensureDotAtEnd,
  hideToastNotify,
  showToast,
  showToastError,
  showToastInfo,
  showToastNotify,
  showToastSuccess,
  toasts,
} from '@/core/toasts'
import { NativeToast } from '@/platform/nativeToast'
import { vibrate } from '@/platform/vibration'

vi.mock('@/platform/vibration', () => ({ vibrate: vi.fn() }))

beforeEach(() => {
  vi.useFakeTimers()
  // `toasts` is shared by the whole module, so a toast left by one test would be seen by the next.
  hideToastNotify()
})

// "Xong! Rồi!" loses its marks first, then gets a full stop, and only then goes to lower case,
// which gives "Xong rồi."
test.each([
  ['ký THÀNH CÔNG', 'Ký thành công.'],
  ['ĐÃ LƯU.', 'Đã lưu.'],
  ['đã lưu ', 'Đã lưu.'],
  ['Xong! Rồi!', 'Xong rồi.'],
  ['Lỗi!!', 'Lỗi.'],
  ['¡Archivo descargado!', 'Archivo descargado.'],
  ['Thử lại?', 'Thử lại?'],
  ['验证码已发送至 0912', '验证码已发送至 0912。'],
  ['签署失败，请重试。', '签署失败，请重试。'],
  ['Lỗi MẠNG. Vui lòng thử lại', 'Lỗi mạng. Vui lòng thử lại.'],
  ['Không thành công.\nHết LƯỢT\nVui lòng thử lại', 'Không thành công.\nHết lượt\nVui lòng thử lại.'],
  ['Vui lòng NHẬP mã OTP/PIN', 'Vui lòng nhập mã OTP/PIN.'],
  ['a', 'A.'],
  ['', ''],
  [undefined, undefined],
])('the message "%s" reads "%s"', (text, shown) => {
  expect(ensureDotAtEnd(text)).toBe(shown)
})

test('the newest toast is shown, for its own time', () => {
  // With `false` the text skips the rewording, so PARVELA keeps its capitals and no full stop is
  // added.
  showToastSuccess('Đã chuyển sang PARVELA', false)
  expect(toasts.current).toMatchObject({ type: 'success', text1: 'Thành công', text2: 'Đã chuyển sang PARVELA' })

  vi.advanceTimersByTime(3999)
  showToastError('LỖI MẠNG')
  // 7998 ms have now passed since the first toast, whose 4000 ms would have ended long ago. The
  // error is still there because showing it cancelled the older timer.
  vi.advanceTimersByTime(3999)
  expect(toasts.current).toMatchObject({ type: 'error', text2: 'Lỗi mạng.' })
  vi.advanceTimersByTime(1)
  expect(toasts.current).toBeNull()

  showToastInfo('')
  hideToastNotify()
  expect(toasts.current).toBeNull()
})

test('a push message vibrates and can be tapped', () => {
  const open = vi.fn()
  showToastNotify('Hợp Đồng MỚI', 'Chờ bạn ký', open)
  expect(vibrate).toHaveBeenCalledExactlyOnceWith(200)
  expect(toasts.current).toMatchObject({ text1: 'Hợp Đồng MỚI', text2: 'Chờ bạn ký', onPress: open })
})

test('a delayed notice leaves a dialog half a second to close', () => {
  const show = vi.spyOn(NativeToast, 'showWithGravity').mockReturnValue()
  showToast('Nhập lý do')
  vi.advanceTimersByTime(499)
  expect(show).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(show).toHaveBeenCalledWith('Nhập lý do', NativeToast.LONG, NativeToast.TOP)
})
