/*
 * Lets the user choose files and gives each an object URL, which holds its file until revoked or
 * the page goes.
 */
import { chooseFiles } from '@/platform/chooseFiles.web'
import type { PickDocument } from '@/platform/pickDocument.types'

export const pickDocument: PickDocument = async ({ types = [], multiple = false } = {}) => {
  const picked = await chooseFiles({ accept: types.join(','), multiple })
  return picked.map((file) => ({ uri: URL.createObjectURL(file), name: file.name, type: file.type, size: file.size }))
}
