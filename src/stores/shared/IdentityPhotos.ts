import type { Id } from '@/core/api/endpoints'
import { CERTIFICATE_TYPE, FILE_TYPE } from '@/core/constants'
import { EditionStore } from '@/stores/shared/EditionStore'

/** What is photographed, and how the service names it. */
const PHOTOS = {
  imagePortrait: { type: FILE_TYPE.FACE, fileName: 'cd.png', description: 'File chup anh mat' },
  imagePreviousPhoto: { type: FILE_TYPE.FRONT_ID_CARD, fileName: 'cmtT.png', description: 'File CMND mat truoc' },
  imageAfterPhoto: { type: FILE_TYPE.BACK_ID_CARD, fileName: 'cmtS.png', description: 'File CMND mat sau' },
  imageHCPhoto: { type: FILE_TYPE.PASSPORT, fileName: 'hc.png', description: 'File chup anh ho chieu' },
}

/** The face, the front and the back of an identity card, and the page of a passport. */
export type IdentityPhoto = keyof typeof PHOTOS

const CARD: IdentityPhoto[] = ['imagePreviousPhoto', 'imageAfterPhoto']

/** What is photographed besides the face, by the kind of identity paper. Other kinds can't be checked. */
const PAPERS: Partial<Record<string, IdentityPhoto[]>> = {
  [CERTIFICATE_TYPE.CMTND]: CARD,
  [CERTIFICATE_TYPE.CCCD]: CARD,
  [CERTIFICATE_TYPE.HC]: ['imageHCPhoto'],
}

export const canBePhotographed = (paper: IdentityPhotos['certificateId']) => String(paper) in PAPERS

/** The kind of paper that the photographs show, as the service counts them. */
const PaperImages = { card: 8, passport: 9 }

/** A store that has a face and an identity paper checked by photographs. The camera fills it. */
export abstract class IdentityPhotos extends EditionStore {
  /** The photographs, in Base64 without a prefix; "" until they are taken. */
  imagePortrait = ''
  imagePreviousPhoto = ''
  imageAfterPhoto = ''
  imageHCPhoto = ''
  /** What the camera takes next. */
  wantedPhoto: IdentityPhoto = 'imagePortrait'

  /** The kind of the user's identity paper. */
  abstract get certificateId(): Id | '' | null | undefined

  get isPassport() {
    return String(this.certificateId) === String(CERTIFICATE_TYPE.HC)
  }

  /** What has to be photographed, in the order in which it is asked for and sent. */
  get photos(): IdentityPhoto[] {
    return ['imagePortrait', ...(PAPERS[String(this.certificateId)] ?? [])]
  }

  get isPaperSupported() {
    return canBePhotographed(this.certificateId)
  }

  /** Something is missing: the photographs can't be sent yet. */
  get isValidateBtn() {
    return !this.isPaperSupported || this.photos.some((photo) => !this[photo])
  }

  setWantedPhoto(photo: IdentityPhoto) {
    this.wantedPhoto = photo
  }

  /** The camera's photograph of what was wanted. */
  takePhoto(base64: string) {
    this[this.wantedPhoto] = base64
  }

  clearPhotos() {
    for (const photo of Object.keys(PHOTOS) as IdentityPhoto[]) this[photo] = ''
  }

  /** The photographs as every check of an identity takes them. */
  get evidence() {
    return {
      typeImage: this.isPassport ? PaperImages.passport : PaperImages.card,
      images: this.photos.map((photo) => {
        const { type, fileName, description } = PHOTOS[photo]
        return { type, base64Image: this[photo], fileName, description }
      }),
    }
  }
}
