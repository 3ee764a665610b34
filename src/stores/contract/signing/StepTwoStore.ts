import type { Id } from '@/core/api/endpoints'
import { SIGNATURE_RATIO, SignaturePosition, SignatureType } from '@/core/constants'
import { EditionStore } from '@/stores/shared/EditionStore'

type Value<T> = T[keyof T]

/** How the signature looks, and the file that it is placed in. */
export class StepTwoStore extends EditionStore {
  /** The picture of the signature that the chosen method brings. */
  imageFromServer = ''
  indexFilePdf = -1
  filePdfId: Id = ''

  // The system's own signature: what it shows, and how
  dataConfig: { key: string; value: boolean }[] = []
  dataEnter = { position: '', address: '', customSymbol: '', organizationName: '' }
  dataSignInfoConfig?: { fontFamily?: string; fontSize?: string; fontWeight?: string }
  signatureRatio: string = SIGNATURE_RATIO[0]
  signaturePosition: Value<typeof SignaturePosition> = SignaturePosition.LEFT
  alignContentPosition: Value<typeof SignaturePosition> = SignaturePosition.LEFT
  signatureType?: Value<typeof SignatureType>
  drawSignatureImage?: string
  signatureImage?: string

  setImageFromServer(image: string) {
    this.imageFromServer = image
  }

  setIndexFilePdf(index: number, fileId: Id) {
    this.indexFilePdf = index
    this.filePdfId = fileId
  }
}
