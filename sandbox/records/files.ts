import { contractPdf, type ContractText } from '../pdf'
import { floorPlan } from '../picture'
import { protectedPdf } from '../protectedPdf'
import { docx } from '../zip'

export type StoredFile = {
  /** Base64 text that holds a number. */
  id: string
  fileName: string
  path: string
  type: string
  /** 0 for what has no pages. */
  pages: number
  /** Of a contract's attachment: "EXTERNAL" lets partners see it. */
  allow?: string
  content: () => Promise<Uint8Array>
}

const made = new Map<string, Promise<Uint8Array>>()

/** Files are made when they are first asked for, and kept: also over a reset, as the same call makes the same file. */
export const storedFile = (
  number: number,
  fileName: string,
  type: string,
  make: () => Uint8Array | Promise<Uint8Array>,
  pages = 0,
): StoredFile => {
  const path = `/hop-dong/${number}/${fileName}`
  const content = () => {
    const known = made.get(path) ?? Promise.resolve(make())
    made.set(path, known)
    return known
  }
  return { id: Buffer.from(String(number)).toString('base64'), fileName, path, type, pages, content }
}

const PDF = 'application/pdf'
const DOCX = 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'
const PAGES = [3, 1, 12]

/** A file as it was uploaded. */
export const uploadedFile = async (number: number, upload: File): Promise<StoredFile> => {
  const bytes = new Uint8Array(await upload.arrayBuffer())
  return { ...storedFile(number, upload.name, upload.type, () => bytes), content: async () => bytes }
}

export const pdfFile = (number: number, fileName: string, text: ContractText) =>
  storedFile(number, fileName, PDF, () => contractPdf(text), text.pages)

/** The contract itself; every tenth one comes in two files. */
export const mainFilesOf = (id: number, text: Omit<ContractText, 'pages'>) => [
  pdfFile(id * 10, `${text.name}.pdf`, { ...text, pages: PAGES[id % 3] }),
  ...(id % 10 === 3
    ? [pdfFile(id * 10 + 1, 'Phụ lục kèm theo.pdf', { ...text, name: `Phụ lục của ${text.name}`, pages: 1 })]
    : []),
]

/** Files that look like any other, until somebody opens or signs them. */
export const damagedFile = (id: number) =>
  storedFile(id * 10, 'Hợp đồng (bản gửi qua email).pdf', PDF, () => Buffer.from('%PDF-1.7'), 1)
export const lockedFile = (id: number) =>
  storedFile(id * 10, 'Hợp đồng (có mật khẩu).pdf', PDF, () => protectedPdf('minhan'), 1)

const LONG_NAME = `${'Biên bản nghiệm thu và bàn giao toàn bộ hạng mục '.repeat(4).slice(0, 146).trim().padEnd(146, '.')}.pdf`

/** Every fourth contract has attachments: files that can be shown and one that can't, a very long name, two alike. */
export const attachmentsOf = (id: number, text: Omit<ContractText, 'pages'>) =>
  id % 4 === 1
    ? [
        pdfFile(id * 10 + 2, 'Báo giá.pdf', { ...text, name: 'Báo giá', pages: 1 }),
        storedFile(id * 10 + 3, 'Sơ đồ mặt bằng.png', 'image/png', floorPlan),
        storedFile(id * 10 + 4, 'Danh sách thiết bị.docx', DOCX, () => docx('Danh sách thiết bị bàn giao')),
        pdfFile(id * 10 + 5, LONG_NAME, { ...text, name: 'Biên bản nghiệm thu', pages: 3 }),
        pdfFile(id * 10 + 6, 'Báo giá.pdf', { ...text, name: 'Báo giá điều chỉnh', pages: 1 }),
      ]
    : []
