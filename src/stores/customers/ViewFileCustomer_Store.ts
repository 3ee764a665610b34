import { runInAction } from 'mobx'
import { downloadFile, withTemporaryFile } from '@/core/api/download'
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

/** Where the files that were shown lie until the session ends. */
const FOLDER = `${files.cacheDirectory}/customers`

/** The file viewer of customers and profiles: `open`, then go to "ViewFileCustomer". */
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
    const { linkFile: url } = file
    const path = `${FOLDER}/${url.replace(/\W+/g, '-')}`
    const keep = async (fetched: string) => {
      if (wanted()) await files.move(fetched, path)
    }
    try {
      if (!(await files.exists(path))) await withTemporaryFile({ url }, keep)
      if (wanted()) runInAction(() => (this.localPath = path))
    } catch (error) {
      logError(error, 'Customer file')
      if (wanted()) await this.fail()
    }
  }

  /** The file did not come, or can't be shown: it has to be fetched anew. */
  async fail() {
    this.hasFailed = true
    if (this.localPath) await files.remove(this.localPath)
  }

  close() {
    this.loads.cancel()
    this.localPath = null
    this.hasFailed = false
  }

  end() {
    this.close()
    void files.remove(FOLDER)
  }

  /** Keeps a file among the phone's downloads, and tells how that went. */
  async downloadFileCustomer({ fileName, linkFile, endPointDownloadUrl = linkFile }: ViewedFile) {
    const path = `${files.cacheDirectory}/${newUuid()}`
    const fetch = () => downloadFile({ url: endPointDownloadUrl }, { path }).then(() => path)
    await saveForUser(fetch, fileName?.split(/[/\\]/).at(-1) ?? '')
    await files.remove(path)
  }
}
