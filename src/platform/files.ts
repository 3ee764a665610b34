import { PermissionsAndroid, Platform } from 'react-native'
import BlobUtil from 'react-native-blob-util'
import type { Files, MakeForm } from '@/platform/files.types'
import { transfer } from '@/platform/httpTransfer'
import { watchStandstill } from '@/platform/standstill'

const { fs } = BlobUtil

const makeDirectory = async (path: string) => {
  if (!(await fs.exists(path))) await fs.mkdir(path)
}

const makeParent = (path: string) => makeDirectory(path.slice(0, path.lastIndexOf('/')))

const remove = async (path: string) => {
  if (await fs.exists(path)) await fs.unlink(path)
}

/** Where a file goes among the downloads: the first free of its names, or none when it is there already. */
const freePlace = async (path: string, name: string) => {
  const content = await fs.hash(path, 'sha256')
  const dot = name.includes('.') ? name.lastIndexOf('.') : name.length
  for (let copy = 0; ; copy++) {
    const place = `${fs.dirs.LegacyDownloadDir}/${name.slice(0, dot)}${copy ? ` (${copy})` : ''}${name.slice(dot)}`
    if (!(await fs.exists(place))) return place
    // Another app's file can't be read: it counts as a different one.
    if ((await fs.hash(place, 'sha256').catch(() => '')) === content) return undefined
  }
}

/** Before version 10 the downloads were a plain folder, open only to apps that the user let in. */
const isPlainFolder = Number(Platform.Version) < 29

const enterFolder = async () => {
  if ((await PermissionsAndroid.request('android.permission.WRITE_EXTERNAL_STORAGE')) !== 'granted')
    throw new Error('The downloads folder is closed to this app')
}

const lowerCaseNames = (headers: Record<string, string>) =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]))

const asUri = (path: string) =>
  path.startsWith('/') ? `file://${path.split('/').map(encodeURIComponent).join('/')}` : path

type Part = { name?: string; fieldName: string; headers: Record<string, string> }

/** The phone's own form: it also takes files by their address. */
const PhoneForm = FormData as unknown as new () => {
  append(name: string, value: string | { uri: string; name: string; type: string }): void
  getParts(): Part[]
}

/** React Native sends "Hợp đồng.pdf" as "H%E1%BB%A3p%20…", and the service would keep that as the file's name. */
class NamedForm extends PhoneForm {
  getParts() {
    return super.getParts().map((part) => {
      if (!part.name) return part
      const disposition = `form-data; name="${part.fieldName}"; filename="${part.name.replace(/["\r\n]/g, '_')}"`
      return { ...part, headers: { ...part.headers, 'content-disposition': disposition } }
    })
  }
}

export const makeForm: MakeForm = async (fields, attached) => {
  const form = new NamedForm()
  Object.entries(fields).forEach(([name, value]) => form.append(name, value))
  attached.forEach(({ field, uri, name, type }) => form.append(field, { uri: asUri(uri), name, type }))
  return form as unknown as FormData
}

/** Folders of our own and of the packages that pick and shrink pictures. Beside them the system keeps its caches. */
const [OWN_CACHE, ...PICKED] = ['files', 'DocumentPicker', 'ImagePicker', 'ImageManipulator'].map(
  (name) => `${fs.dirs.CacheDir}/${name}`,
)

/** The PDF view keeps what it has fetched beside these folders. */
const viewedFiles = async () => {
  const names: string[] = await fs.ls(fs.dirs.CacheDir)
  return names.filter((name) => /\.pdf(\.tmp)?$/.test(name)).map((name) => `${fs.dirs.CacheDir}/${name}`)
}

export const files: Files = {
  // A folder of its own: beside it the system and packages keep files that nobody else may delete.
  documentDirectory: `${fs.dirs.DocumentDir}/documents`,
  cacheDirectory: OWN_CACHE,
  emptyCache: async () => void (await Promise.all([OWN_CACHE, ...PICKED, ...(await viewedFiles())].map(remove))),

  exists: fs.exists,
  size: async (path) => (await fs.stat(path)).size,
  list: async (folder) => ((await fs.exists(folder)) ? fs.ls(folder) : []),
  makeDirectory,
  readBase64: (path) => fs.readFile(path, 'base64'),

  async readStart(path, bytes) {
    const start = `${path}.start`
    try {
      await fs.slice(path, start, 0, bytes)
      return await fs.readFile(start, 'base64')
    } finally {
      await remove(start)
    }
  },

  writeBase64: (path, content) => fs.writeFile(path, content, 'base64'),

  async copy(from, to) {
    await makeParent(to)
    await fs.cp(from, to)
  },

  async move(from, to) {
    await makeParent(to)
    await fs.mv(from, to)
  },

  remove,

  async download({ url, headers, path, method = 'GET', body, onProgress, signal }) {
    // Half a file must never pass for a whole one, not even after the app was closed in between.
    const unfinished = `${path}.part`
    await remove(path)
    const task = BlobUtil.config({ path: unfinished }).fetch(method, url, headers, body)
    const cancel = () => task.cancel()
    const standstill = watchStandstill(cancel)
    task.progress((received, total) => {
      standstill.moved()
      if (total > 0) onProgress?.(received, total)
    })
    if (signal?.aborted) cancel()
    signal?.addEventListener('abort', cancel)
    try {
      const reply = await task.catch(() => {
        throw new Error(signal?.aborted ? 'Aborted' : 'Network Error')
      })
      const { status, headers: received } = reply.info()
      if (status >= 200 && status < 300) await fs.mv(unfinished, path)
      return { status, headers: lowerCaseNames(received), path }
    } finally {
      standstill.stop()
      signal?.removeEventListener('abort', cancel)
      await remove(unfinished)
    }
  },

  upload: async ({ url, headers, fields = {}, files: attached, onProgress, signal }) =>
    transfer({ method: 'POST', url, headers, body: await makeForm(fields, attached), onSent: onProgress, signal }),

  async saveToDownloads(path, name, type) {
    if (isPlainFolder) await enterFolder()
    const place = await freePlace(path, name)
    if (!place) return
    if (isPlainFolder) {
      await fs.cp(path, place)
      await fs.scanFile([{ path: place, mime: type }])
    } else {
      await BlobUtil.MediaCollection.copyToMediaStore({ name, parentFolder: '', mimeType: type }, 'Download', path)
    }
  },

  viewUri: async (path) => asUri(path),
}
