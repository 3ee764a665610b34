import { runInAction } from 'mobx'
import { downloadFile, FILE_MARKS } from '@/core/api/download'
import { Latest } from '@/core/latest'
import { files } from '@/platform/files'
import { logError } from '@/platform/monitoring'
import { newUuid } from '@/platform/uuid'
import type { ProfileUpdate } from '@/stores/profile/profile'
import { EditionStore } from '@/stores/shared/EditionStore'

/** The terms that the user agrees to before their identity is verified. */
export class ConfirmTermStore extends EditionStore {
  /** Where the PDF lies on the phone, "" while there is none. */
  pathFile = ''
  isLoadingFile = false
  /** The user has read them and agrees. */
  isConfirm = false
  readonly loads = new Latest()

  /** What the verification is to change, which the terms name. */
  protected get update(): ProfileUpdate | undefined {
    return this.siblings.profile.dataUnidentifiedObject ?? undefined
  }

  setIsConfirm(isConfirm: boolean) {
    this.isConfirm = isConfirm
  }

  /** Fetches the terms. */
  async getFileProvision() {
    this.close()
    const wanted = this.loads.begin()
    this.isLoadingFile = true
    const { update: body } = this
    const path = `${files.cacheDirectory}/${newUuid()}`
    try {
      await downloadFile({ url: this.edition.apis.fileProvision, body, mark: FILE_MARKS.pdf }, { path })
      if (wanted()) runInAction(() => (this.pathFile = path))
      else await files.remove(path)
    } catch (error) {
      logError(error, 'Terms of the verification')
    } finally {
      if (wanted()) runInAction(() => (this.isLoadingFile = false))
    }
  }

  /** The file names the user: it goes with the verification. */
  close() {
    this.loads.cancel()
    if (this.pathFile) void files.remove(this.pathFile)
    this.pathFile = ''
    this.isLoadingFile = false
  }

  end() {
    this.close()
  }
}
