/** `total` is what the service announced; nothing is reported when it announces no size. */
type Progress = (transferred: number, total: number) => void

export type Download = {
  url: string
  headers?: Record<string, string>
  /** Where the answer is written. */
  path: string
  method?: 'GET' | 'POST'
  body?: string
  onProgress?: Progress
  signal?: AbortSignal
}

/** `field` names the part of the form; `uri` is a path or what a picker gave. */
export type FormFile = { field: string; uri: string; name: string; type: string }

/** The multipart form of texts and files that this platform can send. */
export type MakeForm = (fields: Record<string, string>, files: FormFile[]) => Promise<FormData>

export type Upload = {
  url: string
  headers?: Record<string, string>
  fields?: Record<string, string>
  files: FormFile[]
  onProgress?: Progress
  signal?: AbortSignal
}

/** Header names are in lower case. */
export type TransferReply = { status: number; headers: Record<string, string> }

/** Paths are plain, without a scheme. A folder comes into being with the first file in it. */
export type Files = {
  documentDirectory: string
  cacheDirectory: string
  /** Deletes what lies there, and the copies that pickers and the PDF view have left on the phone. */
  emptyCache: () => Promise<void>
  exists: (path: string) => Promise<boolean>
  /** In bytes. */
  size: (path: string) => Promise<number>
  /** Names of the files and folders in a folder; none when there is no such folder. */
  list: (folder: string) => Promise<string[]>
  makeDirectory: (path: string) => Promise<void>
  /** Also reads what a picker gave. */
  readBase64: (path: string) => Promise<string>
  /** The first bytes of a file, at most as many as asked for. */
  readStart: (path: string, bytes: number) => Promise<string>
  writeBase64: (path: string, content: string) => Promise<void>
  /** Also copies what a picker gave. */
  copy: (from: string, to: string) => Promise<void>
  move: (from: string, to: string) => Promise<void>
  /** A file, or a folder with all that it holds; fine when there is none. */
  remove: (path: string) => Promise<void>
  /**
   * Any answer of the service is a value, whatever its status; it fails with "Network Error" without an answer, and
   * when nothing has come for a minute. Only an answer of status 200 to 299 leaves a file.
   */
  download: (download: Download) => Promise<TransferReply & { path: string }>
  /** A multipart form by POST. Answers and failures as with `download`. */
  upload: (upload: Upload) => Promise<TransferReply & { body: string }>
  /** Copies a file into the folder where people look for their downloads. A phone keeps one copy of it there. */
  saveToDownloads: (path: string, name: string, type: string) => Promise<void>
  /** An address that picture and PDF views can show. */
  viewUri: (path: string) => Promise<string>
}
