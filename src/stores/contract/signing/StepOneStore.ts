import type { Store } from '@/core/store'

export class StepOneStore {
  fileId = ''

  constructor(readonly store: Store) {}

  setFileId(fileId: string) {
    this.fileId = fileId
  }
}
