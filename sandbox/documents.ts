/*
 * Answers requests for stored files, scanned pages and signature pictures. A route finds a record
 * in the world, picks a file from it and passes the result to one shared helper, which makes a
 * response of a file and a 404 refusal of a miss. The routes for scans share a second lookup, by
 * the id of a main file, and their pages are drawn on request instead of read from storage.
 */
import { contractFor } from './contractList'
import { digitisedFor } from './contractDetail'
import { scannedPage, signaturePicture } from './picture'
import type { StoredFile } from './records/files'
import { type Feature, file, refuse } from './service'
import type { World } from './world'
import { zip } from './zip'

/**
 * Callers put this after ?? and go on to read the result as a found record, so it has to end the
 * request and not return.
 */
const notFound = () => refuse('404', 'Không tìm thấy tệp.')

/**
 * Takes undefined so that the result of a find can be passed straight in; the content is loaded
 * after the file is known to exist.
 */
const send = async (wanted: StoredFile | undefined) =>
  wanted ? file(await wanted.content(), wanted.type, wanted.fileName) : notFound()

/**
 * Asks for nothing but the two lists of files, so contracts and digitised contracts both fit.
 */
const filesOfAll = (records: { mainFiles: StoredFile[]; attachments: StoredFile[] }[]) =>
  records.flatMap((it) => [...it.mainFiles, ...it.attachments])

const digitisedFile = (world: World, id: string) => filesOfAll(world.digitised).find((it) => it.id === id)

/** Digitised contracts whose number ends in 4 were scanned as pictures, three pages each. */
const scan = (world: World, fileId: string) =>
  world.digitised.find((it) => it.id % 10 === 4 && it.mainFiles.some((one) => one.id === fileId))
/**
 * The page numbers in requests start at 0, so three pages are asked for as 0, 1 and 2.
 */
const SCANNED_PAGES = 3

export const documents: Feature = ({ both, contract }) => {
  both.post('/file/view/contract-by-path', ({ world, user, body }) => {
    const { mainFiles } = contractFor(world, user, body.mainContractId)
    return send(mainFiles.find((it) => it.path === body.pdfFilePath))
  })

  both.get('/contract/download-file-upload/:id', ({ world, params, query }) =>
    send(
      query.type === 'DIGITAL'
        ? digitisedFile(world, params.id)
        : filesOfAll(world.contracts).find((it) => it.id === params.id),
    ),
  )

  // The pattern lets the parameter contain slashes but leaves out the one before it. It is put
  // back for the comparison: a request ending in "a/b.pdf" looks for the path "/a/b.pdf".
  contract.get('/contract/download-file-negotiate/:path{.+}', ({ world, params }) => {
    const all = world.contracts.flatMap(({ comments }) => comments.flatMap(({ files }) => files))
    return send(all.find((it) => it.path === `/${params.path}`))
  })

  both.get('/file/view/digital/view-file-by-id/:id', ({ world, params }) => send(digitisedFile(world, params.id)))

  both.get('/file/download/get-contract-digital-files-zip/:id', async ({ world, user, params }) => {
    const { code, name, mainFiles, attachments } = digitisedFor(world, user, params.id)
    // The names become keys of an object, where a repeated key would drop a file. The running
    // number keeps them apart: two files called "a.pdf" become "1. a.pdf" and "2. a.pdf".
    const files = [...mainFiles, ...attachments].map(async (it, i) => [`${i + 1}. ${it.fileName}`, await it.content()])
    return file(zip(Object.fromEntries(await Promise.all(files))), 'application/zip', `${code} - ${name}.zip`)
  })

  // An attachment of a scanned contract gets type 1 and no pages, because scan looks at main files
  // alone.
  both.get('/contract/digital/check-convert-pdf-to-image/:id', ({ world, params }) =>
    scan(world, params.id) ? { type: 2, totalPage: SCANNED_PAGES } : { type: 1, totalPage: 0 },
  )
  both.get('/file/view/digital/load-image', ({ world, query }) => Boolean(scan(world, query.id)) || notFound())
  both.get('/file/view/digital/view-image', ({ world, query }) => {
    const { name } = scan(world, query.id) ?? notFound()
    return file(scannedPage(name, Number(query.page) + 1), 'image/png', `${query.page}.png`)
  })

  both.post('/file/get-sign-image', ({ world, user, body }) => {
    const { steps } = contractFor(world, user, body.contractId)
    // The slash and the dot mark where the user id begins and ends, so user 200 isn't found in a
    // path with "/2007.png".
    const signer = steps.find((it) => body.signImagePath.includes(`/${it.userId}.`)) ?? notFound()
    return file(signaturePicture(signer.userName), 'image/png', `${signer.userId}.png`)
  })
}
