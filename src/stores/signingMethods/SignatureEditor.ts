import { runInAction } from 'mobx'
import { ask } from '@/core/api/answers'
import { segment } from '@/core/api/endpoints'
import { sameId } from '@/core/ids'
import { Latest } from '@/core/latest'
import { logError } from '@/platform/monitoring'
import type { PickedPicture } from '@/platform/pickPicture.types'
import { EditionStore } from '@/stores/shared/EditionStore'
import { OF_A_METHOD, pickSignaturePicture, type PictureSource } from '@/stores/shared/signaturePicture'
import type { Manager } from '@/stores/signingMethods/types'

/** What a new signing method and a registered one have in common: who manages it, and the picture of the signature. */
export abstract class SignatureEditor extends EditionStore {
  /** What the user types to find a manager. */
  nameManagerPTK = ''
  /** The users found by it. None until the service has answered. */
  dataSignManagerSearch?: Manager[] = undefined
  /** The chosen managers. */
  dataSignManagerDelay: Manager[] = []
  readonly searches = new Latest()

  protected abstract takePicture(picture: PickedPicture): unknown

  get lstUserIdManagement() {
    return this.dataSignManagerDelay.map(({ id }) => id)
  }

  async doSearch(text: string) {
    this.nameManagerPTK = text
    this.dataSignManagerSearch = undefined
    const wanted = this.searches.begin()
    // Dots alone would lead to another address.
    if (!text.trim() || text === '.' || text === '..') return
    const url = `${this.edition.apis.SEARCH_SIGN_MANAGER}${segment(text)}`
    const reply = await ask<Manager[]>(url).catch(logError)
    if (reply?.success && wanted()) runInAction(() => (this.dataSignManagerSearch = reply.data ?? []))
  }

  clickSignManager({ id, name }: Manager) {
    if (!this.dataSignManagerDelay.some((it) => sameId(it.id, id))) this.dataSignManagerDelay.push({ id, name })
    this.endSearch()
  }

  clickDeleteSignManager({ id }: Manager) {
    this.dataSignManagerDelay = this.dataSignManagerDelay.filter((it) => !sameId(it.id, id))
    this.endSearch()
  }

  getImageLaunchCamera() {
    return this.pickPicture('camera')
  }

  getImageLaunchImageLibrary() {
    return this.pickPicture('library')
  }

  private async pickPicture(source: PictureSource) {
    const picture = await pickSignaturePicture(source, this.edition.asksForPictures, OF_A_METHOD)
    if (picture) await this.takePicture(picture)
  }

  private endSearch() {
    this.searches.cancel()
    this.nameManagerPTK = ''
    this.dataSignManagerSearch = undefined
  }
}
