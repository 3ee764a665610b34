import { getDocumentAsync } from 'expo-document-picker'
import type { PickDocument } from '@/platform/pickDocument.types'

export const pickDocument: PickDocument = async ({ types = ['*/*'], multiple = false } = {}) => {
  const { assets } = await getDocumentAsync({ type: types, multiple })
  return (assets ?? []).map(({ uri, name, mimeType = '', size = 0 }) => ({ uri, name, type: mimeType, size }))
}
