// @vitest-environment happy-dom
import type { PDFDocumentProxy } from 'pdfjs-dist'
import { expect, test, vi } from 'vitest'
import { createPdfPager } from '@/platform/pdfPager.web'

test.each([
  { when: 'is shown', isLeft: false, told: 1 },
  { when: 'has been left', isLeft: true, told: 0 },
])('a page that cannot be drawn is told $told times while its view $when', async ({ isLeft, told }) => {
  const view = document.createElement('div')
  Object.defineProperties(view, { clientWidth: { value: 390 }, clientHeight: { value: 600 } })
  const onError = vi.fn()
  const pdf = {
    numPages: 1,
    getPage: () => Promise.reject(new Error('Transport destroyed')),
  } as unknown as PDFDocumentProxy
  const pager = createPdfPager(view, { pdf, page: 1, horizontal: true, maxZoom: 1, onPage() {}, onTap() {}, onError })
  if (isLeft) pager.close()
  await new Promise((later) => setTimeout(later))
  expect(onError).toHaveBeenCalledTimes(told)
})
