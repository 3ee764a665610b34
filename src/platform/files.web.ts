/*
 * Imitates a file system in one flat store whose keys are whole paths. A folder exists through the
 * keys below it or through a marker of its own, and `tree` finds what belongs to it. Beside the
 * store, a map in memory holds the object URLs given to views; `write` and `remove` drop the URL
 * of a path they touch, so the next view gets the new content.
 */
import { toBase64 } from '@/platform/base64'
import type { Files, MakeForm } from '@/platform/files.types'
import { transfer } from '@/platform/httpTransfer'
import { indexedStore } from '@/platform/indexedStore'

/**
 * Stored in place of a Blob to mark a folder that may be empty.
 */
const FOLDER = 'folder'

const entries = indexedStore<Blob | typeof FOLDER>('parvela-files')

/** Addresses handed to views. The browser holds such a file in memory until its address is given back. */
const addresses = new Map<string, string>()

const forgetAddress = (path: string) => {
  URL.revokeObjectURL(addresses.get(path) ?? '')
  addresses.delete(path)
}

const write = async (path: string, content: Blob) => {
  // The content is stored first, so a failed write leaves the old address working.
  await entries.set(path, content)
  forgetAddress(path)
}

const read = async (path: string): Promise<Blob> => {
  if (/^(blob|data):/.test(path)) return (await fetch(path)).blob()
  const content = await entries.get(path)
  // A folder's marker is no Blob either, so reading a folder fails like reading a missing file.
  if (!(content instanceof Blob)) throw new Error(`No such file: ${path}`)
  return content
}

/** The entry itself and everything below it. */
const tree = async (path: string) => (await entries.keys()).filter((key) => key === path || key.startsWith(`${path}/`))

const remove = async (path: string) => {
  for (const key of await tree(path)) {
    await entries.remove(key)
    forgetAddress(key)
  }
}

export const makeForm: MakeForm = async (fields, attached) => {
  const form = new FormData()
  Object.entries(fields).forEach(([name, value]) => form.append(name, value))
  // Files are read one after another, which keeps the parts in the given order. The new Blob gives
  // each its type, as `writeBase64` stores none.
  for (const { field, uri, name, type } of attached) form.append(field, new Blob([await read(uri)], { type }), name)
  return form
}

export const files: Files = {
  documentDirectory: '/documents',
  cacheDirectory: '/cache',
  emptyCache: () => remove('/cache'),

  exists: async (path) => (await tree(path)).length > 0,
  size: async (path) => (await read(path)).size,

  async list(folder) {
    const below = (await tree(folder)).filter((key) => key !== folder)
    // Keeps the first step below the folder: under `/documents`, both `/documents/a/one.pdf` and
    // `/documents/a/b/two.pdf` give `a`, and the set leaves one.
    return [...new Set(below.map((key) => key.slice(folder.length + 1).split('/')[0]))]
  },

  async makeDirectory(path) {
    // Leaves an existing entry alone, so a file at this path isn't overwritten by the marker.
    if (!(await entries.get(path))) await entries.set(path, FOLDER)
  },

  readBase64: async (path) => toBase64(await (await read(path)).arrayBuffer()),
  readStart: async (path, bytes) => toBase64(await (await read(path)).slice(0, bytes).arrayBuffer()),

  // `atob` gives one character for each byte, so the character codes are the bytes.
  writeBase64: (path, content) =>
    write(path, new Blob([Uint8Array.from(atob(content), (character) => character.charCodeAt(0))])),

  copy: async (from, to) => write(to, await read(from)),

  async move(from, to) {
    // Each entry is copied under its new path before any old one goes, so a failure on the way
    // loses nothing from the source. From `/documents/a` to `/documents/c`, the key
    // `/documents/a/b/two.pdf` keeps its tail `/b/two.pdf`.
    for (const key of await tree(from)) {
      const content = await entries.get(key)
      if (content) await entries.set(to + key.slice(from.length), content)
    }
    forgetAddress(to)
    await remove(from)
  },

  remove,

  async download({ url, headers, path, method = 'GET', body, onProgress, signal }) {
    // Comes before the request, so a refused or failed download can't leave the earlier file to be
    // taken for the new one.
    await remove(path)
    const request = { method, url, headers, body, onReceived: onProgress, signal }
    const reply = await transfer<Blob>({ ...request, responseType: 'blob' })
    if (reply.status >= 200 && reply.status < 300) await write(path, reply.body)
    return { status: reply.status, headers: reply.headers, path }
  },

  upload: async ({ url, headers, fields = {}, files: attached, onProgress, signal }) =>
    transfer({ method: 'POST', url, headers, body: await makeForm(fields, attached), onSent: onProgress, signal }),

  async saveToDownloads(path, name, type) {
    const link = document.createElement('a')
    link.href = URL.createObjectURL(new Blob([await read(path)], { type }))
    link.download = name
    link.click()
    // The browser reads the file after the click has returned.
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
  },

  async viewUri(path) {
    // Reuses the address of a path that was viewed before, rather than having the browser hold
    // another one for it.
    const address = addresses.get(path) ?? URL.createObjectURL(await read(path))
    addresses.set(path, address)
    return address
  },
}
