import { IdentityPhotos } from '@/stores/shared/IdentityPhotos'

/** The photographs that prove who the user is. */
export class PickPhotoVerifyStore extends IdentityPhotos {
  get certificateId() {
    return this.siblings.verifySubject.certificateId
  }
}
