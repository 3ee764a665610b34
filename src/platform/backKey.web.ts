import type { BackKeyHandler, OnBackKey } from '@/platform/backKey.types'
import { backKeyHook } from '@/platform/backKeyHook'

const handlers: BackKeyHandler[] = []

/** Modals close on the Escape key before it gets here, so the back key takes the same way. */
const pressEscape = () => document.body.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }))

const listen = () => {
  window.addEventListener('keyup', ({ key }) => {
    if (key === 'Escape') [...handlers].reverse().some((handler) => handler())
  })
  window.addEventListener('parvela:back', pressEscape)
  // Only the page around the app has a back key; pages shown inside the app have none.
  window.addEventListener('message', ({ data, source }) => {
    if (data?.type === 'parvela:back' && source === window.parent) pressEscape()
  })
}

let listening = false

export const onBackKey: OnBackKey = (handler) => {
  if (!listening) listen()
  listening = true
  handlers.push(handler)
  return () => {
    const index = handlers.lastIndexOf(handler)
    if (index >= 0) handlers.splice(index, 1)
  }
}

export const useBackKey = backKeyHook(onBackKey)

/** A page cannot close itself. */
export const leaveApp = () => {}
