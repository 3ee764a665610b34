// @vitest-environment happy-dom
import type { PDFDocumentProxy } from 'pdfjs-dist'
import { beforeEach, expect, test, vi } from 'vitest'
import { createPdfPager } from '@/platform/pdfPager.web'

let view: HTMLElement
/**
 * Set when the pager makes its ResizeObserver; calling it reports a change of size.
 */
let resize: () => void

const open = (getPage: () => Promise<unknown>) => {
  const onError = vi.fn()
  const pdf = { numPages: 1, getPage } as unknown as PDFDocumentProxy
  const pager = createPdfPager(view, { pdf, page: 1, horizontal: true, maxZoom: 1, onPage() {}, onTap() {}, onError })
  return { ...pager, onError }
}
/**
 * The property has to be configurable, because a test defines it a second time to make the view
 * grow.
 */
const setWidth = (value: number) => Object.defineProperty(view, 'clientWidth', { value, configurable: true })

beforeEach(() => {
  const observer = (changed: () => void) => {
    resize = changed
    return { observe() {}, disconnect() {} }
  }
  vi.stubGlobal('ResizeObserver', vi.fn(observer))
  vi.useFakeTimers()
  view = document.createElement('div')
  Object.defineProperty(view, 'clientHeight', { value: 600 })
  setWidth(390)
})

test.each([
  { when: 'is shown', isLeft: false, told: 1 },
  { when: 'has been left', isLeft: true, told: 0 },
])('a page that cannot be drawn is told $told times while its view $when', async ({ isLeft, told }) => {
  const { close, onError } = open(() => Promise.reject(new Error('Transport destroyed')))
  // The page's failure arrives only after this, when the pager has dropped its slides and no
  // longer wants the drawing.
  if (isLeft) close()
  await vi.runAllTimersAsync()
  expect(onError).toHaveBeenCalledTimes(told)
})

test('a page whose view grows before it is drawn fills it, whichever picture is ready first', async () => {
  const getViewport = ({ scale }: { scale: number }) => ({ width: 100 * scale, height: 100 * scale })
  const render = ({ canvas }: { canvas: HTMLCanvasElement }) => {
    let cancel = () => {}
    const promise = new Promise<void>((done, fail) => {
      // The larger canvas is ready sooner: at a pixel ratio of 1, a width of 390 takes 610 ms and
      // one of 500 takes 500 ms. Without the cancelling, the outdated picture would come last and
      // replace the right one.
      setTimeout(done, 1000 - canvas.width)
      // The pager knows a cancelled drawing by this name and must not report it as an error.
      cancel = () => fail(Object.assign(new Error(), { name: 'RenderingCancelledException' }))
    })
    return { promise, cancel }
  }
  const { onError } = open(async () => ({ getViewport, render }))
  setWidth(500)
  resize()
  await vi.runAllTimersAsync()
  expect(view.querySelector('canvas')?.style.width).toBe('500px')
  expect(onError).not.toHaveBeenCalled()
})
