/*
 * Opens the system's document picker and turns its assets into picked files.
 */
import { getDocumentAsync } from 'expo-document-picker'
import { files } from '@/platform/files'
import type { PickDocument } from '@/platform/pickDocument.types'

export const pickDocument: PickDocument = async ({ types = ['*/*'], multiple = false } = {}) => {
  const { assets } = await getDocumentAsync({ type: types, multiple })
  // A cancelled pick has null assets and gives an empty array; one size lookup that fails rejects
  // the whole pick.
  return Promise.all(
    (assets ?? []).map(async ({ uri, name, mimeType = '', size }) => ({
      uri,
      name,
      type: mimeType,
      // Some providers don't tell it.
      size: size ?? (await files.size(uri)),
    })),
  )
}
