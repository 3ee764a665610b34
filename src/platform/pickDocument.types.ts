import type { PickedFile } from '@/platform/pickedFile.types'

export type DocumentOptions = {
  /** Media types such as "application/pdf" or "image/*"; every type when left out. */
  types?: string[]
  multiple?: boolean
}

/** The files picked; none when the user cancelled. */
export type PickDocument = (options?: DocumentOptions) => Promise<PickedFile[]>
