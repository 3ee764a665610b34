/*
 * Registers the endpoints a contract is drafted with: template and customer lookups, merging form
 * values into a PDF, uploads, creating, changing and the ready-made signing flows. The state lives
 * in the `World` handed to the handlers, so calls build on each other. A merged PDF is kept under
 * the code sent with it; merge-file finds it by that code and returns its path, by which a saved
 * contract then finds its main file. Attachments are matched by path too, so they have to be
 * uploaded before the contract is saved. Creating and changing both go through `written`, which
 * turns the sent body into contract fields.
 */
import { ContractStatus, ContractUserRole } from '../src/core/constants/codes'
import { shareFor } from './contractActions'
import { contains, contractFor } from './contractList'
import { formPdf } from './pdf'
import { type Contract, plainContract, STEP, step } from './records/contracts'
import { now } from './records/dates'
import { customerIdOf } from './records/enterprises'
import { type StoredFile, uploadedFile } from './records/files'
import { formOf, LARGE_TEMPLATE, linesOf, SALE_TEMPLATE, type SentField } from './records/templateForms'
import { type Feature, refuse } from './service'
import type { Account, World } from './world'

const { SIGN, APPROVE } = ContractUserRole

/** Customers of the users' enterprises, wherever they are kept. */
const customers = (world: World) =>
  [...world.partners, ...world.individuals].map((it) => ({
    address: 'Số 40 đường Nguyễn Huệ, Quận 1, Thành phố Hồ Chí Minh',
    ...it,
    id: customerIdOf(it),
  }))

type Merge = { list: SentField[]; code: string; documentTypeEnterpriseId: number }

/** Writes the values into the template and keeps the result under the code that the app has given it. */
const merge = async (world: World, me: Account, { list, code, documentTypeEnterpriseId: id }: Merge) => {
  // The id may arrive as text, hence `Number`. An unknown template is refused here, before a PDF
  // is made or stored.
  const template = world.templates.find((it) => it.id === Number(id)) ?? refuse('404', 'Không tìm thấy mẫu hợp đồng.')
  const own = world.enterprises.find((it) => it.id === me.enterpriseId)!
  const lines = linesOf(list)
  // The other side is recognised by its name standing, letter for letter, among the filled-in
  // values. With no such value, the first partner of the world is printed as the second side.
  const partner = world.partners.find(({ name }) => lines.some(([, value]) => value === name))
  const content = await formPdf({
    name: template.name,
    sides: [{ ...own, representative: me.fullName }, partner ?? world.partners[0]],
    lines,
    attachedBytes: template.id === LARGE_TEMPLATE ? 1_100_000 : 0,
  })
  // The map's size is read before the new file goes in: the first file gets 900000, and with two
  // kept the next gets 900002. The file's id and path both come from this number.
  const number = 900_000 + world.mergedFiles.size
  const fileName = `${template.name}.pdf`
  const file: StoredFile = {
    id: Buffer.from(String(number)).toString('base64'),
    fileName,
    path: `/hop-dong/${number}/${fileName}`,
    type: 'application/pdf',
    pages: 2,
    // The PDF has been made above, so each read returns the same bytes instead of merging again.
    content: async () => content,
  }
  // The code is the only key to the preview later on. Merging again under the same code replaces
  // the earlier file.
  world.mergedFiles.set(code, file)
  return content
}

/** Places on a page of 793.92 by 1122.24. */
const GROUPS = [
  { object: 'ENTERPRISE', name: 'Bên A', positions: [{ page: 2, x: 96, y: 856 }] },
  { object: 'CUSTOMER', name: 'Bên B', positions: [{ page: 2, x: 418, y: 856 }] },
]

type SentParty = { enterpriseId?: string; customerId?: string; name?: string; phone?: string; email?: string } & {
  isCreatedSide?: boolean
  order: number
  certificateNo?: string
  customerType?: number
  signConfig?: string
  isSignNoLogin?: boolean
}
type SentPerson = { userId: string; name: string; phone?: string; email?: string } & Record<
  'role' | 'order',
  number
> & {
    enterpriseSignId: string
  }

/**
 * A party always starts as a signer whose turn has not come, so saving again resets its progress.
 * The sent certificate number fills two fields, and `enterpriseCertificateNo` is the one that tax
 * codes are read back from. `contractEnterpriseId` is the enterprise's number plus 5000: '12'
 * gives 5012, and a party without an enterprise gets 5000.
 */
const partyOf = (sent: SentParty): Contract['parties'][number] => ({
  enterpriseId: sent.enterpriseId ?? '',
  contractEnterpriseId: Number(sent.enterpriseId ?? 0) + 5000,
  enterpriseName: sent.name ?? '',
  certificateNo: sent.certificateNo ?? '',
  enterpriseCertificateNo: sent.certificateNo ?? '',
  enterpriseEmail: sent.email ?? '',
  enterprisePhone: sent.phone ?? '',
  customerId: sent.customerId ?? '',
  customerType: sent.customerType ?? 10001,
  contractUserId: null,
  userName: sent.name ?? '',
  role: SIGN,
  status: STEP.NOT_YET,
  order: sent.order,
  isCreatedSide: !!sent.isCreatedSide,
  isSignNoLogin: !!sent.isSignNoLogin,
  signConfig: sent.signConfig ?? null,
  comment: null,
  processedAt: null,
})

const byOrder = (a: { order: number }, b: { order: number }) => a.order - b.order

/**
 * The enterprise's own people come first, sorted by `order`, and the other parties follow with one
 * signing step each. The created side gets no step as a party, because its people already stand
 * for it. The sort works on the sent array itself.
 */
const stepsOf = (world: World, parties: SentParty[], people: SentPerson[]) => [
  ...people.sort(byOrder).map((it) => ({
    ...step(
      { userId: it.userId, fullName: it.name, email: it.email ?? null, phone: it.phone ?? null },
      it.enterpriseSignId,
      it.role,
      STEP.NOT_YET,
      true,
    ),
    order: it.order,
  })),
  ...parties
    .filter((it) => !it.isCreatedSide)
    .map((it) => {
      const partner = world.partners.find(({ enterpriseId }) => enterpriseId === it.enterpriseId)
      // A known partner signs through its representative. Otherwise the sent name is used, which
      // suits a private person.
      const fullName = partner?.representative ?? it.name ?? ''
      // The signer's user id is the party's id with a 1 put after it: enterprise '42' gives '421'.
      // A party without an enterprise uses its customer id in the same way.
      const person = { userId: `${it.enterpriseId ?? it.customerId}1`, fullName, email: it.email ?? null, phone: null }
      return step(person, it.enterpriseId ?? '', SIGN, STEP.NOT_YET, false)
    }),
]

/**
 * Only `path` and `allow` are used from what was sent; the rest comes from the stored file. The
 * sent `allow` replaces the stored one, which is how an edit changes who may see an attachment. A
 * path that matches no file is dropped without an error.
 */
const attachmentsOf = (world: World, sent: { path: string; allow?: string }[]) => {
  // Files of saved contracts count as known too, so an edit can send back an attachment without
  // uploading it again. They come before the uploads, and the first match by path wins.
  const known = [...world.contracts.flatMap((it) => it.attachments), ...world.uploads]
  return sent.flatMap(({ path, allow }) => {
    const file = known.find((it) => it.path === path)
    return file ? { ...file, allow } : []
  })
}

/** What the editor sends of a contract, whichever way it was made. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any
const written = (world: World, me: Account, body: any): Partial<Contract> => ({
  code: body.code,
  name: body.name,
  summary: body.summary ?? '',
  expiredDate: body.expiredDate,
  isConfirmBCT: !!body.isConfirmBCT,
  parties: body.enterpriseSign.map(partyOf).sort(byOrder),
  steps: stepsOf(world, body.enterpriseSign, body.userSign),
  attachments: attachmentsOf(world, body.newUploadContractAttachments),
  parents: body.lstReferenceContractId.flatMap((id: number) =>
    world.contracts
      .filter((it) => it.id === id)
      .map(({ id, code, name, status }) => ({ id, code, name, status: status as number })),
  ),
  contractShares: body.contractShares.flatMap(
    ({ receiveId: id, receiveType }: { receiveId: string; receiveType: 'USER' | 'DEPARTMENT' }) =>
      shareFor(world, me, { id, receiveType }) ?? [],
  ),
  contractSharePartners: body.contractSharePartners,
  hasPlaces: true,
  ...(body.typeId === 1
    ? { planned: body.signPositions }
    : {
        typeId: 0,
        fields: body.fields,
        signatures: body.signatures,
        mainFiles: [...world.mergedFiles.values()].filter((it) => it.path === body.filePath),
      }),
  enterpriseId: me.enterpriseId,
})

/**
 * Codes have to be unique within one enterprise, not across them. An edit passes its own id, so
 * saving a contract under its unchanged code is no clash.
 */
const isTaken = (world: World, me: Account, code: string, id?: number) =>
  world.contracts.some((it) => it.code === code && it.enterpriseId === me.enterpriseId && it.id !== Number(id ?? 0))

const refuseTaken = () => refuse('0x001703', 'Mã hợp đồng đã tồn tại trong hệ thống.')

/** The next free number after the one that the template's rule gives. */
const numberFrom = (world: World, me: Account, code: string): string =>
  isTaken(world, me, code)
    ? numberFrom(
        world,
        me,
        code.replace(/\d+$/, (last) => String(Number(last) + 1)),
      )
    : code

/**
 * All the checks come before the assignment, so a refused edit leaves the contract as it was.
 * Being able to read the contract is not enough; the user must also have created it.
 */
const change = (world: World, me: Account, body: { id: number; code: string }) => {
  const found = contractFor(world, me, body.id)
  if (found.createdBy !== me.userId) refuse('0x00123', 'Chỉ người lập hợp đồng mới được chỉnh sửa.')
  if (isTaken(world, me, body.code, body.id)) refuseTaken()
  // `written` runs to its end before the contract is touched, so the old attachments can still be
  // found by their paths. Fields that it does not return, such as `id`, `status` and `createdBy`,
  // keep their values.
  Object.assign(found, written(world, me, body))
}

/** What an enterprise has of the packages for small and for all contracts. */
const packages = { isBuy10MB: true, isBuy1MB: true, isQuantity10MB: true, isQuantity1MB: true }

export const contractEditor: Feature = ({ contract }) => {
  contract.get('/enterprises/check-resources-contract', () => ({ ...packages, isExpire10MB: true, isExpire1MB: true }))
  contract.get('/enterprises/dc-enterprise/:id', ({ world, params }) => {
    // `config` is taken out so that the reply does not carry it.
    const { config, ...enterprise } = world.enterprises.find((it) => it.id === params.id) ?? refuse('404', 'Không có.')
    return enterprise
  })

  // Numbering is switched on for the sale template alone, though the rule is sent with each one.
  // The parts are not listed in sequence: `order` carries it, and two parts share 2, so a stable
  // sort gives 'HĐMB-', YYYY, '-', NUMBER_RANGE. An unknown id yields just the numbering fields,
  // since spreading undefined adds nothing.
  contract.get('/enterprise/document-type/service-type/:id', ({ world, params }) => ({
    ...world.templates.find((it) => String(it.id) === params.id),
    isOnAutoNumber: Number(params.id) === SALE_TEMPLATE,
    configAutoNumber: {
      fromNumber: 1,
      toNumber: 999,
      template: [
        { order: 3, configKey: 'NUMBER_RANGE' },
        { order: 1, configKey: 'SERVICE_TYPE_CODE', configValue: 'HĐMB-' },
        { order: 2, configKey: 'YYYY' },
        { order: 2, configKey: 'CUSTOMER_INPUT', configValue: '-' },
      ],
    },
  }))
  const kinds = '/dc/document-type-enterprises'
  // The template id is derived from the type's id: 12 gives 'mau-12'. Passed to get-all below,
  // that becomes '/mau/mau-12.docx'.
  contract.get(`${kinds}/get-by-id/:id`, ({ params }) => ({ id: params.id, documentTemplateId: `mau-${params.id}` }))
  contract.get('/dc/template-files/get-all', ({ query }) => [{ file: { url: `/mau/${query.templateId}.docx` } }])
  // Each field stands in a row of its own, with no cells and no repetition.
  contract.get(`${kinds}/generate-form/:id`, ({ params }) => ({
    rows: formOf(params.id).map((field) => ({ field, duplicate: false, cells: {} })),
  }))
  /** Only the contracts of sale say who signs for the enterprise. */
  contract.get(`${kinds}/bind-user-sign/:id`, ({ user, world, params }) =>
    Number(params.id) === SALE_TEMPLATE
      ? [
          { ...world.staff[1], enterpriseId: user.enterpriseId, role: APPROVE, order: 1 },
          { ...world.staff[3], enterpriseId: user.enterpriseId, role: SIGN, order: 2 },
        ]
      : [],
  )
  contract.post(`${kinds}/get-signatures-positions/:id`, () => GROUPS)
  // The reply is the PDF itself, not JSON, so it is wrapped in a `Response` with its own content
  // type. The path of the stored copy has to be asked for through merge-file.
  contract.post(
    '/dc/files/merge-data-to-file',
    async ({ world, user, body }) =>
      new Response(Buffer.from(await merge(world, user, body)), { headers: { 'Content-Type': 'application/pdf' } }),
  )

  // Offers contracts of the user's own enterprise as parents, in stored order and 30 at most. An
  // empty text matches them all.
  contract.post('/contract/digital/filter-contract-parent-by-name-or-code', ({ world, user, body }) =>
    world.contracts
      .filter((it) => it.enterpriseId === user.enterpriseId)
      .filter((it) => contains(it.name, body.nameOrCode) || contains(it.code, body.nameOrCode))
      .slice(0, 30)
      .map(({ id, code, name, status }) => ({ id, code, name, status, isContractShare: false })),
  )
  // The body is a bare list of ids. Ids that belong to no customer are simply absent from the
  // reply.
  contract.post('/customer/dc-customers', ({ world, body }) => customers(world).filter((it) => body.includes(it.id)))

  // The body is the bare code that the preview was merged under. The returned path has to come
  // back as `filePath` when the contract is saved, or no main file will be found for it.
  contract.post('/contract/template/merge-file', async ({ world, body }) => {
    const { path, fileName, content } =
      world.mergedFiles.get(body) ?? refuse('0x00404', 'Không tìm thấy bản xem trước.')
    return { path, fileName, fileSize: (await content()).length }
  })
  // `[file].flat()` makes a list of one file as well as of several. With four uploads kept, two
  // new files are numbered 800004 and 800005.
  const upload = async (world: World, file: File | File[]) => {
    const first = 800_000 + world.uploads.length
    const uploads = await Promise.all([file].flat().map((it, i) => uploadedFile(first + i, it)))
    // The paths count on from the current length, so they must be built before the push: after
    // four uploads they start with /tai-len/4/ and /tai-len/5/.
    const kept = uploads.map((it, i) => ({ ...it, path: `/tai-len/${world.uploads.length + i}/${it.fileName}` }))
    world.uploads.push(...kept)
    return Promise.all(
      kept.map(async ({ id, fileName, path, content }) => ({ id, fileName, path, fileSize: (await content()).length })),
    )
  }
  // Main files and attachments land in the same list, and only the request that saves the contract
  // tells them apart.
  contract.post('/contract/upload/files', ({ world, body }) => upload(world, body.file))
  contract.post('/file/upload/contractAttachment', ({ world, body }) => upload(world, body.file))

  contract.post('/contract', ({ world, user, body }) => {
    // For the sale template a taken code is no error: `numberFrom` counts its last digits up until
    // a free one is found. If 'HĐMB-2024-7' is taken, 'HĐMB-2024-8' is tried next. Under other
    // templates the user's code is refused.
    const isNumbered = Number(body.documentTypeEnterpriseId) === SALE_TEMPLATE
    if (!isNumbered && isTaken(world, user, body.code)) refuseTaken()
    const id = Math.max(...world.contracts.map((it) => it.id)) + 1
    const base = plainContract(id, { count: 1, by: 'me', status: ContractStatus.DRAFT }, user)
    // The order of the spreads matters. The sent fields go over the plain draft, and `code` comes
    // last so that the counted number wins over the code in the body.
    world.contracts.push({
      ...base,
      createdTime: now(),
      receivedTime: now(),
      templateId: Number(body.documentTypeEnterpriseId),
      ...written(world, user, body),
      code: isNumbered ? numberFrom(world, user, body.code) : body.code,
    })
    return id
  })
  // Both edit paths do the same. What is replaced depends on `typeId` in the body: 1 stores the
  // sent positions as `planned`, anything else replaces the fields, signatures and main file.
  contract.post('/contract/form/update', ({ world, user, body }) => change(world, user, body))
  contract.post('/contract/file/update', ({ world, user, body }) => change(world, user, body))
  for (const path of ['start', 'continue'])
    contract.post(`/contract/negotiate/${path}`, ({ world, user, body }) => {
      // Setting the flag twice changes nothing, so starting and continuing can share this.
      // `contractFor` refuses users who may not read the contract.
      contractFor(world, user, body.contractId).negotiate = true
    })

  // Ids run from 1 to 3 and index the names, where an empty text fills place 0. Flow 2 puts an
  // approver before the signer; the others have a signer only.
  const flow = (world: World, me: Account, id: number) => {
    const own = world.enterprises.find((it) => it.id === me.enterpriseId)!
    const partner = world.partners[id % 7]
    // Flow 3 is signed by the staff member whom check-customer-user below refuses, so choosing it
    // leads to that refusal.
    const signer = world.staff[id === 3 ? 2 : 3]
    return {
      id,
      procedureName: ['', 'Bán hàng: hai bên ký', 'Mua sắm có phê duyệt', 'Nhân sự (mẫu cũ)'][id],
      status: 1,
      type: 1,
      enterpriseId: me.enterpriseId,
      enterpriseSign: [
        { ...own, enterpriseId: own.id, certificateNo: own.taxCode, order: 1 },
        {
          ...partner,
          customerId: customerIdOf(partner),
          certificateNo: partner.taxCode,
          customerType: 10001,
          order: 2,
          isSignNoLogin: true,
        },
      ],
      userSign: [
        ...(id === 2 ? [{ ...world.staff[1], userId: world.staff[1].id, role: APPROVE, order: 1 }] : []),
        { ...signer, userId: signer.id, role: SIGN, order: 1 },
      ].map((it) => ({ ...it, enterpriseId: me.enterpriseId })),
    }
  }
  contract.post('/procedure/search-permission', ({ world, user }) =>
    [1, 2, 3].map((id) => {
      // The overview of flows leaves out who takes part; search-details returns that for a single
      // flow.
      const { enterpriseSign, userSign, ...record } = flow(world, user, id)
      return record
    }),
  )
  contract.post('/procedure/search-details', ({ world, user, body }) => flow(world, user, body.id))
  contract.post('/procedure/check-customer-user', ({ world, body }) => {
    const gone = world.staff[2]
    if (body.userId === gone.id) refuse('0x00404', `${gone.name} không còn hoạt động. Vui lòng chọn luồng ký khác.`)
  })
}
