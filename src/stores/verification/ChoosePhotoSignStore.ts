import { checkPermission } from '@/core/permissions'
import { pickPicture } from '@/platform/pickPicture'
import type { PickedPicture } from '@/platform/pickPicture.types'
import { SOURCE } from '@/stores/signing/look/look'
import { EditionStore } from '@/stores/shared/EditionStore'
import { signaturePicture } from '@/stores/shared/signaturePicture'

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

  async getImageLaunchCamera() {
    if (await checkPermission('camera')) this.take(await pickPicture.fromCamera({ maxWidth: 300, maxHeight: 300 }))
  }

  async getImageLaunchImageLibrary() {
    this.take(await pickPicture.fromLibrary())
  }

  private take(picked: PickedPicture | null) {
    const picture = signaturePicture(picked)
    if (picture && this.indexOfActiveTab === SOURCE.UPLOADED) this.imagePathFromDevice = picture
  }

  clearPicture() {
    this.imagePathFromDevice = ''
  }

  setImageDrawPath(drawing: string) {
    this.imageDrawPath = drawing
  }
}
