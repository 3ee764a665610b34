import { runInAction } from 'mobx'
import { downloadFile } from '@/core/api/download'
import type { Id } from '@/core/api/endpoints'
import { Latest } from '@/core/latest'
import { files } from '@/platform/files'
import { logError } from '@/platform/monitoring'
import { newUuid } from '@/platform/uuid'
import { saveForUser } from '@/stores/contractDetail/attachments'
import { EditionStore } from '@/stores/shared/EditionStore'

/** A file with its addresses at the service. */
export type ViewedFile = {
  id: Id
  fileName?: string | null
  linkFile: string
  /** Where it is fetched from to be kept, when that is another address. */
  endPointDownloadUrl?: string
}

/** What the file viewer shows: files of one customer, or of the signed-in user. */
export type Viewing = {
  /** The viewer speaks of attachments, or of the pictures of a profile. */
  kind: 'attachment' | 'profile'
  ownerName: string
  files: ViewedFile[]
  index: number
}

/**
 * The file viewer of customers and profiles: `open`, then go to "ViewFileCustomer". The file lies on the phone only
 * while it is shown.
 */
export class ViewFileCustomer_Store extends EditionStore {
  viewing: Viewing = { kind: 'attachment', ownerName: '', files: [], index: 0 }
  localPath: string | null = null
  hasFailed = false
  readonly loads = new Latest()

  get file() {
    return this.viewing.files.at(this.viewing.index)
  }

  open(viewing: Viewing) {
    this.viewing = viewing
    return this.load()
  }

  setIndex(index: number) {
    this.viewing.index = index
    return this.load()
  }

  async load() {
    this.close()
    const { file } = this
    if (!file) return
    const wanted = this.loads.begin()
    const path = `${files.cacheDirectory}/${newUuid()}`
    try {
      await downloadFile({ url: file.linkFile }, { path })
      if (wanted()) runInAction(() => (this.localPath = path))
      else await files.remove(path)
    } catch (error) {
      logError(error, 'Customer file')
      if (wanted()) this.fail()
    }
  }

  /** The file did not come, or can't be shown. */
  fail() {
    this.hasFailed = true
  }

  close() {
    this.loads.cancel()
    if (this.localPath) void files.remove(this.localPath)
    this.localPath = null
    this.hasFailed = false
  }

  end() {
    this.close()
  }

  /** Keeps a file among the phone's downloads, and tells how that went. */
  async downloadFileCustomer({ fileName, linkFile, endPointDownloadUrl = linkFile }: ViewedFile) {
    const path = `${files.cacheDirectory}/${newUuid()}`
    const fetch = () => downloadFile({ url: endPointDownloadUrl }, { path }).then(() => path)
    await saveForUser(fetch, fileName?.split(/[/\\]/).at(-1) ?? '')
    await files.remove(path)
  }
}
