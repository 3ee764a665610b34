/*
 * Keeps customer records: catalogues for the form, searches, details, file downloads, groups,
 * adding, editing, deleting and a form filled from card pictures. Customers, groups and uploaded
 * files are held in `World`, and a change puts a new customer array in place of the old one. Files
 * go first: the upload endpoints store them under an id, and the later add or edit sends just the
 * ids, which are turned back into files. Membership is kept on the groups and not on the customer,
 * so it is updated in a separate step once the record is saved.
 */
import { customerCatalogues as catalogues, type CustomerRecord } from './records/customers'
import { storedFile, uploadedFile } from './records/files'
import { type Feature, file, refuse } from './service'
import type { World } from './world'

const sleep = (ms: number) => new Promise((done) => setTimeout(done, ms))

/**
 * Ids are compared as text, because the one from the path is text and the stored one is not. An
 * unknown customer gets the refusal for a missing permission.
 */
const customerOf = (world: World, id: string) =>
  world.customers.find((it) => String(it.id) === id) ?? refuse('0x002200', 'Bạn không có quyền xem khách hàng này.')

/** The rows of the list leave out the account and what belongs to the detail. */
const rowOf = ({ id, name, customerCode, certificateNo, email, phone, customerType, ...rest }: CustomerRecord) => {
  const { createdBy, hasPermission } = rest
  return { id, name, customerCode, certificateNo, email, phone, customerType, createdBy, hasPermission }
}

/**
 * Pages count from 0, and `totalRow` is the number before the cut. Both `page` and `pageSize` must
 * be sent, as there are no defaults.
 */
const pageOf = (all: CustomerRecord[], { page, pageSize }: { page: number; pageSize: number }) => ({
  dataRow: all.slice(page * pageSize, (page + 1) * pageSize).map(rowOf),
  totalRow: all.length,
})

/**
 * Part of a number is enough, in either of the two fields. Without a number every customer
 * matches.
 */
const isNumbered = ({ certificateNo, taxCode }: CustomerRecord, number: string | null) =>
  !number || [certificateNo, taxCode].some((it) => it?.includes(number))

/** Who has a contract under way stays. */
const isBound = ({ id }: CustomerRecord) => id % 10 === 3

/**
 * Returns one result for each customer found, including those that stay. Of customers 12 and 13,
 * the first goes with status 1, while 13 ends in 3, so it is kept with status 0 and a reason.
 */
const remove = (world: World, ids: unknown[]) => {
  const wanted = world.customers.filter(({ id }) => ids.map(String).includes(String(id)))
  world.customers = world.customers.filter((it) => !wanted.includes(it) || isBound(it))
  return wanted.map((it) => ({
    name: it.name,
    status: isBound(it) ? 0 : 1,
    reason: isBound(it) ? 'Khách hàng đang có hợp đồng chưa hoàn thành' : '',
  }))
}

/**
 * Accepts undefined so that callers can pass on the result of a search; the bytes are read only
 * when there is a file.
 */
const sendFile = async (found: { content: () => Promise<Uint8Array>; type: string; fileName: string } | undefined) =>
  found ? file(await found.content(), found.type, found.fileName) : refuse('404', 'Không tìm thấy tệp.')

const groupsOf = (world: World, customerId: unknown) =>
  world.customerGroups
    .filter(({ customerIds }) => customerIds.map(String).includes(String(customerId)))
    .map(({ customerIds, ...group }) => group)

const setGroups = (world: World, customerId: number, ids: unknown[], isMember: boolean) => {
  for (const group of world.customerGroups) {
    if (!ids.map(String).includes(String(group.id))) continue
    // The customer is taken out first in both cases, so adding one who is already a member does
    // not list them twice. The comparison is strict, so `customerId` must be a number like the
    // stored ones.
    const others = group.customerIds.filter((it) => it !== customerId)
    group.customerIds = isMember ? [...others, customerId] : others
  }
}

/** Numbers in the file that a saved customer is made of, by which the service refuses it. */
const checkPaper = (world: World, certificateNo: string, ownId?: number) => {
  // An edit passes the customer's own id, so keeping the same number is no clash. On adding there
  // is no id, and any customer with the number counts.
  if (world.customers.some((it) => it.certificateNo === certificateNo && it.id !== ownId))
    refuse('0x00118', 'Giấy tờ đã tồn tại.')
}

export const customers: Feature = ({ both, contract }) => {
  both.get('/common/item-type/enterprise-type', () => catalogues.kinds)
  both.get('/common/item-type/enterprise-certificate-type', () => catalogues.papers)
  both.get('/common/item-type/representative-certificate-type', () => catalogues.personalPapers)
  contract.get('/common/get-banks', () => catalogues.banks)

  // An empty list of types means all types, and the number narrows the result further.
  both.post('/customer/filter', ({ world, body }) =>
    pageOf(
      world.customers.filter(
        (it) =>
          (!body.enterpriseTypeId.length || body.enterpriseTypeId.includes(it.customerType)) &&
          isNumbered(it, body.taxCodeOrCertificateNo),
      ),
      body,
    ),
  )
  /** Who lacks the customer menu finds a customer by their whole number, and sees their own ones. */
  both.post('/customer/filter/guest', ({ world, body, user }) =>
    pageOf(
      world.customers.filter((it) =>
        body.taxCodeOrCertificate ? it.certificateNo === body.taxCodeOrCertificate : it.createdBy === user.userId,
      ),
      body,
    ),
  )

  both.get('/customer/delete/:id', ({ world, params }) => {
    const [{ status, reason }] = remove(world, [params.id])
    // For a single customer, being kept is an error and carries the reason; a deletion answers
    // null.
    return status ? null : refuse('0x00121', reason)
  })
  both.post('/customer/delete-all', ({ world, body }) => {
    const results = remove(world, body)
    // If even one customer was kept, the rows of all of them are returned, deleted ones included.
    // Null means that none had to stay.
    return results.some(({ status }) => !status) ? { dataRow: results } : null
  })

  both.get('/customer/detail/:id', ({ world, params }) => customerOf(world, params.id))

  // Looks through the attachments of saved customers, so an upload is found here only once a
  // customer has been saved with it.
  const attached = (world: World, id: string) =>
    world.customers.flatMap((it) => it.attachments).find((it) => it.id === id)
  both.get('/customer/view/attachment/:id', ({ world, params }) => sendFile(attached(world, params.id)))
  both.get('/file/download/customer/:id', ({ world, params }) => sendFile(attached(world, params.id)))
  both.get('/customer/view/image-by-path/:id', ({ world, params }) => {
    const pictures = world.customers.flatMap((it) => it.attachmentImages)
    // A picture wraps its file, unlike an attachment, which is the file. If no picture is found,
    // `?.` passes undefined on and `sendFile` refuses.
    return sendFile(pictures.find((it) => it.id === params.id)?.file)
  })

  both.post('/customer-groups/get-group-customer', ({ world, body }) => groupsOf(world, body.customerId))
  both.post('/customer-groups/filter-group-customer', ({ world, body }) => ({
    content: world.customerGroups
      .filter(({ name }) => name.toLowerCase().includes(String(body.keyword).toLowerCase()))
      .slice(0, body.pageSize),
  }))

  both.post('/customer/enterprise/images', ({ world, body }) =>
    body.map(({ fileType, fileName, fileContentBase64 }: Record<string, string>) => {
      // Splits a data URL: 'data:image/png;base64,AAAA' gives 'data:image/png' and 'AAAA', and
      // dropping 'data:' leaves the type.
      const [head, content] = fileContentBase64.split(';base64,')
      // Pictures and attachments draw on the same counter, since both are kept in one map by id.
      const made = storedFile(world.nextCustomerFile++, fileName, head.replace('data:', ''), () =>
        Buffer.from(content, 'base64'),
      )
      const picture = { id: made.id, fileName, fileType, file: made }
      world.uploadedCustomerFiles.set(made.id, picture)
      return { id: made.id, fileName, fileType }
    }),
  )
  both.post('/file/upload/customer', ({ world, body }) =>
    Promise.all(
      [body.file].flat().map(async (upload: File) => {
        // The counter moves on before the wait begins, so files handled side by side each get
        // their own number.
        const stored = await uploadedFile(world.nextCustomerFile++, upload)
        world.uploadedCustomerFiles.set(stored.id, stored)
        return { id: stored.id, fileName: stored.fileName, fileSize: upload.size }
      }),
    ),
  )

  /** What the service has of a file is what was uploaded, or what the customer had before. */
  const filesOf = (world: World, sent: { id: string }[], before: { id: string }[] = []) =>
    sent.flatMap(({ id }) => before.find((it) => it.id === id) ?? world.uploadedCustomerFiles.get(id) ?? []) as never

  // Puts stored files in place of the ids in the body. Files the customer had before are looked up
  // first, then the uploads, and an id known to neither is dropped. A file whose id is not sent
  // again is therefore gone from the record after an edit.
  const recordOf = (world: World, body: CustomerRecord, before?: CustomerRecord) => ({
    ...body,
    attachments: filesOf(world, body.attachments, before?.attachments),
    attachmentImages: filesOf(world, body.attachmentImages, before?.attachmentImages),
  })

  both.post('/customer/add', ({ world, body, user }) => {
    // This check and the one for SMS come before any change, so a refused request adds nothing.
    checkPaper(world, body.certificateNo)
    // The network of these numbers takes no messages from the service.
    if (body.isSmsSend && body.phone.startsWith('099'))
      refuse('0x010092', 'Không gửi được SMS đến số điện thoại này. Khách hàng sẽ được thêm mà không gửi SMS.')
    const id = Math.max(...world.customers.map((it) => it.id)) + 1
    const account = { adminUser: `khachhang${id}`, primaryEmail: body.email, customerId: `KHTK${id}` }
    // `id`, the account, `createdBy` and `hasPermission` come after the body, so values sent under
    // these names are overridden.
    const customer = { ...recordOf(world, body), id, ...account, createdBy: user.userId, hasPermission: true }
    world.customers = [customer, ...world.customers]
    setGroups(world, id, body.groupCustomerIds, true)
  })

  both.post('/customer/edit', ({ world, body }) => {
    const before = customerOf(world, String(body.id))
    checkPaper(world, body.certificateNo, before.id)
    // The sent fields go over the old record, so those missing from the body, such as the account,
    // keep their values. The customer keeps its place in the list.
    world.customers = world.customers.map((it) => (it === before ? { ...it, ...recordOf(world, body, before) } : it))
    // Removals run before additions, so a group named in both lists ends up with the customer in
    // it. Either list may be missing.
    setGroups(world, before.id, body.customerGroupIdRemoves ?? [], false)
    setGroups(world, before.id, body.customerGroupIdAdds ?? [], true)
  })

  /** Reads any two pictures as one and the same card. */
  contract.post('/customer/gen-file-customer', async ({ body }) => {
    await sleep(600)
    // Only `typeCustomer` decides the answer: 2 gives a company, and anything else falls through
    // to a private person.
    if (body.typeCustomer === 2) {
      return {
        customerType: 10001,
        isNewAddress: true,
        name: 'Công ty TNHH Hoa Mặt Trời',
        taxCode: '0317654321',
        certificateId: 20000,
        certificateNo: '0317654321',
        issuedDate: '12/05/2019',
        issuedAt: 'Sở Kế hoạch và Đầu tư',
        representative: 'Nông Thị Hạnh',
        position: 'Giám đốc',
        cityId: 102,
        address: 'Số 8, đường Hướng Dương',
      }
    }
    return {
      customerType: 10000,
      isNewAddress: true,
      name: 'Kiều Anh Thư',
      sex: false,
      birthday: '20/10/1994',
      certificateId: 30002,
      certificateNo: '001194012345',
      issuedDate: '15/08/2022',
      issuedAt: 'Cục Cảnh sát quản lý hành chính về trật tự xã hội',
      cityId: 101,
      wardId: 101003,
      address: 'Số 27, ngõ 4, đường Hoa Sữa',
    }
  })
}
