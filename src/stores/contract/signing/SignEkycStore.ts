import { IdentityPhotos } from '@/stores/shared/IdentityPhotos'

/** Signs with the user's face and identity paper. */
export class SignEkycStore extends IdentityPhotos {
  get certificateId() {
    return this.siblings.stepOne.certificateId
  }
}
