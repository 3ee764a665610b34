/*
 * Draws a toast as an element over the page, one at a time: a new notice takes the place of the
 * last, and each goes when its time is over.
 */
import type { NativeToastModule } from '@/platform/nativeToast.types'
import { element, systemLayer } from '@/platform/systemLayer.web'

/**
 * Milliseconds, since the duration goes straight to `setTimeout`.
 */
const [SHORT, LONG] = [2000, 3500]
const [TOP, CENTER, BOTTOM] = [0, 1, 2]
const ALIGN = { [TOP]: 'flex-start', [CENTER]: 'center', [BOTTOM]: 'flex-end' }

let shown: HTMLElement | undefined

const showWithGravity: NativeToastModule['showWithGravity'] = (text, duration, placement) => {
  shown?.remove()
  const layer = systemLayer({
    display: 'flex',
    alignItems: ALIGN[placement],
    justifyContent: 'center',
    padding: '72px 24px',
    pointerEvents: 'none',
  })
  const notice = element(
    'div',
    {
      maxWidth: '320px',
      padding: '12px 18px',
      borderRadius: '24px',
      background: 'rgba(60, 60, 60, 0.95)',
      color: '#fff',
      fontSize: '14px',
      lineHeight: '20px',
    },
    text,
  )
  notice.setAttribute('role', 'status')
  layer.append(notice)
  shown = layer
  // Removes its own layer and not `shown`, which may hold a later notice by then; removing a layer
  // twice does nothing.
  setTimeout(() => layer.remove(), duration)
}

export const NativeToast: NativeToastModule = {
  SHORT,
  LONG,
  TOP,
  CENTER,
  BOTTOM,
  show: (text) => showWithGravity(text, SHORT, BOTTOM),
  showWithGravity,
}
