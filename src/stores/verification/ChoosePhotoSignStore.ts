import { runInAction } from 'mobx'
import { EditionStore } from '@/stores/shared/EditionStore'
import { pickSignaturePicture, type PictureSource } from '@/stores/shared/signaturePicture'
import { SOURCE } from '@/stores/signing/look/look'

/** What the signature under the terms of a verification looks like. */
export class ChoosePhotoSignStore extends EditionStore {
  /** A `SOURCE`: the picture that the service makes, an uploaded one or a drawing. */
  indexOfActiveTab: number = SOURCE.REGISTERED
  /** In Base64, and only on their tabs: what the user leaves behind is never signed with. */
  imagePathFromDevice = ''
  imageDrawPath = ''

  /** The user's own picture. The service makes one where there is none. */
  get picture() {
    return this.imagePathFromDevice || this.imageDrawPath
  }

  /** The signature has the picture that the user wants for it. */
  get validateStepTwo() {
    return this.indexOfActiveTab === SOURCE.REGISTERED || !!this.picture
  }

  onClickItemTabSign(source: number) {
    if (source === this.indexOfActiveTab) return
    this.indexOfActiveTab = source
    this.imagePathFromDevice = ''
    this.imageDrawPath = ''
  }

  getImageLaunchCamera() {
    return this.takePicture('camera')
  }

  getImageLaunchImageLibrary() {
    return this.takePicture('library')
  }

  private async takePicture(source: PictureSource) {
    const picture = await pickSignaturePicture(source, this.edition.asksForPictures)
    if (!picture || this.indexOfActiveTab !== SOURCE.UPLOADED) return
    runInAction(() => (this.imagePathFromDevice = picture.base64))
  }

  clearPicture() {
    this.imagePathFromDevice = ''
  }

  setImageDrawPath(drawing: string) {
    this.imageDrawPath = drawing
  }
}
