// @vitest-environment happy-dom
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, test, vi } from 'vitest'
import { ToastHost } from '@/components/dialogs/ToastHost'
import { showToastNotify, toasts } from '@/core/toasts'

test('a swipe takes a toast away from what it lies over, and a tap does what it offers', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  const open = vi.fn()
  const screen = document.body.appendChild(document.createElement('div'))
  await act(async () => createRoot(screen).render(<ToastHost />))
  const touch = async (end: number) => {
    await act(async () => showToastNotify('Hợp đồng', 'Chờ bạn ký', open))
    const toast = screen.querySelector('[role=alert]')!
    // The order of the keys is the order of the gesture: down at 200, then move, release and click
    // at `end`.
    for (const [type, pageX] of Object.entries({ mousedown: 200, mousemove: end, mouseup: end, click: end })) {
      const event = Object.assign(new MouseEvent(type, { bubbles: true, buttons: 1 }), { pageX, pageY: 100 })
      await act(async () => toast.dispatchEvent(event))
    }
  }
  // 205 is 5 from the start, below the threshold of 10, so the press goes through and the toast
  // stays.
  await touch(205)
  expect(open).toHaveBeenCalledOnce()
  expect(toasts.current).not.toBeNull()
  // 150 is 50 away, so the swipe takes the gesture over: the toast goes and `open` is not called
  // again.
  await touch(150)
  expect(open).toHaveBeenCalledOnce()
  expect(toasts.current).toBeNull()
})
