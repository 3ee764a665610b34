/*
 * Sends the photographed papers of a person or an enterprise to the service and gives back the
 * customer it read, with the pictures that were sent. READ_PAPERS fixes which papers count and in
 * what order. Failures are left to the caller.
 */
import { ask, answered } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { CustomerImagesId } from '@/core/constants'
import type { PickedContent } from '@/stores/customers/media'
import type { PictureKind } from '@/stores/customers/pictures'
import type { Customer } from '@/stores/customers/types'

const { FONT, BACK, LICENSE_PAPER_ONE, LICENSE_PAPER_TWO } = CustomerImagesId

type Paper = {
  kind: PictureKind
  tx: string
  document: string
  /** What to say when it is missing. */ missing?: string
}

/** The papers that the service reads, by its numbers for a person and for an enterprise. */
export const READ_PAPERS: Record<1 | 2, Paper[]> = {
  1: [
    { kind: FONT, tx: 'listCustomerMenu.userID_1', document: 'MT', missing: 'listCustomerMenu.errorNoImage1_1' },
    { kind: BACK, tx: 'listCustomerMenu.userID_2', document: 'MS', missing: 'listCustomerMenu.errorNoImage2_1' },
  ],
  2: [
    {
      kind: LICENSE_PAPER_ONE,
      tx: 'listCustomerMenu.businessLicense1',
      document: 'GPKD',
      missing: 'listCustomerMenu.errorNoImage3_1',
    },
    { kind: LICENSE_PAPER_TWO, tx: 'listCustomerMenu.businessLicense2', document: 'GPKD' },
  ],
}

export type PaperPictures = Partial<Record<PictureKind, PickedContent>>

/** Reads a customer from photographs of their papers. */
export const recogniseCustomer = async (typeCustomer: 1 | 2, pictures: PaperPictures, controller: AbortController) => {
  // Papers without a picture are skipped, not refused here, so the caller has to check for missing
  // ones. Given only the second licence page, the request carries one "GPKD" and one image.
  const papers = READ_PAPERS[typeCustomer].filter(({ kind }) => pictures[kind])
  // Taken in the order of papers, so that each image has the same index as its document code in
  // the body.
  const chosen = papers.flatMap(({ kind }) => pictures[kind] ?? [])
  const body = {
    typeCustomer,
    listTypeDocument: papers.map(({ document }) => document),
    listImageBase64: chosen.map(({ base64 }) => base64),
  }
  const request = ask<Customer>(AuthApis.genFileCustomer, {
    body,
    seconds: 0,
    isQuiet: true,
    requests: controller,
  })
  return { customer: await answered(request), pictures: chosen }
}
