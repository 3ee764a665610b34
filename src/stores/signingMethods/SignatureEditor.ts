import { runInAction } from 'mobx'
import { ifKnown } from '@/core/api/answers'
import { ApiRequest } from '@/core/api/client'
import { segment } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import { Latest } from '@/core/latest'
import { checkPermission } from '@/core/permissions'
import { showToastInfo } from '@/core/toasts'
import { pickPicture } from '@/platform/pickPicture'
import type { PickedPicture } from '@/platform/pickPicture.types'
import type { Manager } from '@/stores/signingMethods/types'
import { EditionStore } from '@/stores/shared/EditionStore'

const PICTURE_TYPES = ['image/jpeg', 'image/png', 'image/jpg']
const MAX_PICTURE_BYTES = 2_000_000

/** The service gives ids as numbers or texts. */
const isSame = (one: Manager) => (other: Manager) => String(one.id) === String(other.id)

/** What a new signing method and a registered one have in common: who manages it, and the picture of the signature. */
export abstract class SignatureEditor extends EditionStore {
  /** What the user types to find a manager. */
  nameManagerPTK = ''
  /** The users found by it. None until the service has answered. */
  dataSignManagerSearch?: Manager[] = undefined
  /** The chosen managers. */
  dataSignManagerDelay: Manager[] = []
  readonly searches = new Latest()

  /** `base64`: the picture's content. */
  protected abstract takePicture(base64: string, picture: PickedPicture): unknown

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
    const found = await ifKnown(ApiRequest<Manager[] | null>(url))
    if (wanted() && found !== undefined) runInAction(() => (this.dataSignManagerSearch = found ?? []))
  }

  clickSignManager({ id, name }: Manager) {
    const manager = { id, name }
    if (!this.dataSignManagerDelay.some(isSame(manager))) this.dataSignManagerDelay.push(manager)
    this.endSearch()
  }

  clickDeleteSignManager(manager: Manager) {
    this.dataSignManagerDelay = this.dataSignManagerDelay.filter((it) => !isSame(manager)(it))
    this.endSearch()
  }

  async getImageLaunchCamera() {
    if (!(await checkPermission('camera'))) return
    await this.check(await pickPicture.fromCamera({ maxWidth: 300, maxHeight: 300 }))
  }

  async getImageLaunchImageLibrary() {
    await this.check(await pickPicture.fromLibrary())
  }

  private async check(picture: PickedPicture | null) {
    if (!picture) return
    if (!PICTURE_TYPES.includes(picture.type)) return showToastInfo(i18n.t('detailSigningMethod.noteType'))
    if (picture.size > MAX_PICTURE_BYTES) return showToastInfo(i18n.t('detailSigningMethod.noteSize'))
    await this.takePicture(picture.base64.replace(/[\r\n]/g, ''), picture)
  }

  private endSearch() {
    this.searches.cancel()
    this.nameManagerPTK = ''
    this.dataSignManagerSearch = undefined
  }
}
