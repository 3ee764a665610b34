/*
 * Chooses how a file of a digitised contract reaches the viewer and keeps the list of page
 * pictures in the store. Opening a file empties that list, then either hands over to the store's
 * fetch of a single file or, when the service answers that the PDF comes as pictures, fills the
 * list with one address per page. Later calls change one entry at a time: a page is marked as
 * failed, and drawing it again puts its address back.
 */
import { ask } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import { logError } from '@/platform/monitoring'
import type { DetailContract_Store } from '@/stores/contractDetail/DetailContract_Store'
import type { PageImage } from '@/stores/contractDetail/types'

type Detail = DetailContract_Store

const AS_IMAGES = 2

/** The viewer first takes in the pictures, then their number. */
const COUNT_DELAY = 1000

const showPages = (detail: Detail, fileId: Id, totalPage: number, wanted: () => boolean) => {
  const page = (_: unknown, i: number): PageImage => ({
    link_image: detail.edition.apis.getViewImage(fileId, i),
    image_error: false,
  })
  detail.set({ listImage: Array.from({ length: totalPage }, page) })
  // Asked when the timer fires, not when it is set, because another file may have been opened
  // within that second. For 3 pages the addresses carry the indices 0 to 2, while the viewer gets
  // the number 3.
  setTimeout(() => wanted() && detail.siblings.viewFile.setPageNumber(totalPage), COUNT_DELAY)
}

/** A digitised PDF comes as it is, or as a picture of each page. */
export const openDigitisedFile = async (detail: Detail, fileId: Id, index: number) => {
  const wanted = detail.digitisedFiles.begin()
  detail.set({ listImage: [], textErrorFilePdf: '' })
  try {
    // With no file at this index the name is undefined, which the pattern doesn't match, so the
    // call goes on as for a file that is no PDF.
    const isPdf = /pdf/i.test(detail.mainContractAttachments[index]?.fileName)
    // Awaited here so that a failed fetch lands in the catch below instead of rejecting to the
    // caller.
    if (!isPdf) return await detail.getBase64DigitalContractDataSingleItem(index)
    const reply = await ask<{ type?: number; totalPage?: number }>(detail.edition.apis.checkPdfDigital(fileId))
    if (!wanted()) return
    if (!reply.success) {
      detail.set({ textErrorFilePdf: reply.message || detail.edition.text('common.systemError') })
      detail.siblings.viewFile.setPageNumber(0)
      return
    }
    // An answer without data counts as type 0, which leads to the fetch of the whole file.
    const { type = 0, totalPage = 0 } = reply.data ?? {}
    detail.set({ typePdf: type })
    if (type === AS_IMAGES) showPages(detail, fileId, totalPage, wanted)
    else await detail.getBase64DigitalContractDataSingleItem(index)
  } catch (error) {
    logError(error, 'Digitised file')
  }
}

/**
 * Pages are counted from 0. The list and the changed entry are new objects, the other entries stay
 * the same ones, and an index beyond the list changes nothing.
 */
const setPage = (detail: Detail, page: number, change: Partial<PageImage>) =>
  detail.set({ listImage: detail.listImage.map((it, i) => (i === page ? { ...it, ...change } : it)) })

export const markPageFailed = (detail: Detail, page: number) => setPage(detail, page, { image_error: true })

/** Has the service draw a page that could not be shown. */
export const drawPageAgain = async (detail: Detail, fileId: Id, page: number) => {
  const { viewFile } = detail.siblings
  viewFile.setIsLoading(true)
  try {
    const reply = await ask(detail.edition.apis.getLoadImage(fileId, page))
    // A refusal sets the error mark only and keeps the address the page had. A request that throws
    // leaves the entry untouched.
    setPage(
      detail,
      page,
      reply.success
        ? { link_image: detail.edition.apis.getViewImage(fileId, page), image_error: false }
        : { image_error: true },
    )
  } catch (error) {
    logError(error, 'Page of a digitised file')
  } finally {
    viewFile.setIsLoading(false)
  }
}
