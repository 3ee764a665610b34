/*
 * Plays the service that sells Veluna certificates, with one order kept per enterprise. An order
 * waits for the user at WAIT_SIGN and WAIT_HAND_OVER, and the handlers move it on from there. The
 * steps that are the service's own work have no timer: `orderOf` makes them when the order is next
 * read after the waiting time. Handlers therefore get the order through `orderOf`, or through
 * `orderAt` when it has to be at a certain step. Reaching DONE that way adds the certificate to
 * the world's cloud certificates.
 */
import { VELUNA_ORDER_STATUS } from '../src/core/constants/remoteSigning'
import { contractPdf } from './pdf'
import { certificate } from './records/certificates'
import { moment } from './records/dates'
import { holderPicture } from './records/holders'
import type { VelunaOrder as Order } from './records/veluna'
import { type Feature, refuse } from './service'
import { OTP } from './signIn'
import type { World } from './world'

/**
 * Orders of Veluna certificates. What the service has to do at an order takes it a moment; a test that wants the order
 * held, cancelled or refused chooses the answers to "get-status-veluna-register": {status: "CANCEL", cancelReason}.
 */

const { NEW, WAIT_SIGN, SIGN, WAIT_HAND_OVER, HAND_OVER, DONE, CANCEL } = VELUNA_ORDER_STATUS
/**
 * Milliseconds that an order stays at a step of the service's own before a read moves it on.
 */
const WORK = 1500

/**
 * Only the steps that pass by themselves. A status that isn't a key here waits for the user or is
 * final, and time doesn't change it.
 */
const NEXT: Record<string, string> = { [NEW]: WAIT_SIGN, [SIGN]: WAIT_HAND_OVER, [HAND_OVER]: DONE }

/**
 * Changes the order in place, so the map needs no update, and starts the waiting time again.
 */
const move = (order: Order, status: string) => Object.assign(order, { status, since: Date.now() })

/**
 * Derived from the order's id, so that the details shown before the handover and the certificate
 * added after it have the same number: VLN50000123 gives 5404500001230001.
 */
const serialOf = ({ id }: Order) => `5404${id.slice(3)}0001`

/** The enterprise's latest order as it stands now. Once it is done, its certificate is found by the holder's paper. */
const orderOf = ({ velunaOrders, cloudCertificates, holders }: World, enterpriseId: string) => {
  // One read makes one step at most, as the step after each of the service's own is not in `NEXT`.
  // The new step counts from this read and not from when the work was due.
  const order = velunaOrders.get(enterpriseId)
  if (!order || !NEXT[order.status] || Date.now() - order.since < WORK) return order
  move(order, NEXT[order.status])
  // Runs once for an order, since DONE has no next step and later reads return early.
  if (order.status === DONE) {
    // A holder without a paper number, or no holder at all, leaves the enterprise's id as the
    // account.
    const account = holders[enterpriseId]?.certificateNo ?? enterpriseId
    cloudCertificates.push(certificate(account, String(order.metadata.fullName), serialOf(order), 365))
  }
  return order
}

/**
 * Work that is due is done before the step is checked, so a call can succeed without the status
 * having been asked for first.
 */
const orderAt = (world: World, enterpriseId: string, status: string) => {
  const order = orderOf(world, enterpriseId)
  return order?.status === status ? order : refuse('0x001801', 'Yêu cầu đăng ký không ở bước này.')
}

/**
 * The offering's number follows from the id, so offer 1 is 7001. Price and months are text, the
 * price with its dot between thousands.
 */
const offer = (id: number, name: string, code: string, price: string, months: string) => ({
  id,
  productOfferingId: 7000 + id,
  name,
  code,
  lstProductSpecCharDTOs: [{ code: 'VAS_GTT', productSpecCharValueDTO: { value: price } }],
  lstValidateCharacteristic: [{ code: 'PREPAID_DURATION', lstValue: months }],
})

const PACKAGES = [
  offer(1, 'Chứng thư số từ xa cá nhân 12 tháng', 'VELUNA_CN_12', '330.000', '12'),
  offer(2, 'Chứng thư số từ xa cá nhân 36 tháng', 'VELUNA_CN_36', '660.000', '36'),
]

type OrderFile = { fileName: string; fileType: number; idAttachment?: string; fileBase64?: string }

/**
 * An attachment's id wins over content sent along. With neither the result is empty, which is how
 * a missing picture is noticed when the order is made.
 */
const contentOf = ({ idAttachment, fileBase64 = '' }: OrderFile) =>
  idAttachment ? Buffer.from(holderPicture(idAttachment)).toString('base64') : fileBase64

/**
 * `fileName` is what the answer calls the file, and `name` goes to the PDF itself. The customer's
 * name and tax code come from the order, as they were when it was made.
 */
const document = async (fileName: string, order: Order, name: string, pages: number) => {
  const { fullName, taxCode } = order.metadata as Record<string, string>
  const content = await contractPdf({
    code: order.id,
    name,
    pages,
    sides: [
      { name: 'Công ty Cổ phần Chữ ký số Veluna', taxCode: '0108887776', representative: 'Trịnh Văn Khoa' },
      { name: fullName, taxCode, representative: fullName },
    ],
  })
  return {
    _return: { lstProfileForBusinessCust: [{ fileName, contentsByte: Buffer.from(content).toString('base64') }] },
  }
}

export const registerVeluna: Feature = ({ contract }) => {
  const path = (name: string) => `/register/veluna/${name}`

  // Only the last part of the path counts, as the index of the picture: /veluna/VLN50000123/2
  // gives the third one. The order itself is found by the user's enterprise.
  contract.get('/integration-internal/get-file-register-veluna', ({ world, user, query }) => ({
    fileData: orderOf(world, user.enterpriseId)?.pictures[Number(query.path.split('/').at(-1))],
  }))

  contract.post(path('get-list-veluna-packages'), () => ({ _return: PACKAGES }))

  contract.post(path('get-status-veluna-register'), ({ world, user }) => {
    const order = orderOf(world, user.enterpriseId)
    // Without an order the answer has no data. The metadata goes out as JSON text, which the
    // receiver has to parse.
    return order && { status: order.status, orderId: order.id, metadata: JSON.stringify(order.metadata) }
  })

  contract.post(path('create-or-validate-order'), ({ world, user, body }) => {
    // A refusal here is an ordinary answer, with `success` as the text 'false', unlike the calls
    // that go through `refuse`.
    const refused = (description: string) => ({ _return: { success: 'false', description } })
    const current = orderOf(world, user.enterpriseId)
    // One open order at a time. A finished or cancelled one doesn't count, and the new order takes
    // its place in the map.
    if (current && current.status !== DONE && current.status !== CANCEL)
      return refused('Bạn đang có một yêu cầu đăng ký.')
    const { customer, customerFile, productOrderItem } = body.orderDTO
    const files: OrderFile[] = customerFile
    // Checked before anything is stored, so a refused request leaves the former order as it was.
    if (files.some((it) => !contentOf(it))) return refused('Hồ sơ thiếu ảnh giấy tờ hoặc ảnh chân dung.')
    const enterprise = world.enterprises.find((it) => it.id === user.enterpriseId)
    // The last eight digits of the clock: 1764550000123 gives VLN50000123. `serialOf` counts on
    // the prefix of three letters.
    const id = `VLN${Date.now().toString().slice(-8)}`
    // The customer's data is spread first, so the enterprise's name and tax code win over what was
    // sent. NAM and MALE become M, any other sex that is given becomes F, and an empty one stays
    // empty. `pictures` and `customerFile` keep the order of the files, because the index in each
    // path points into `pictures`. The size is reckoned from the Base64 length: 4 characters make
    // 3 bytes.
    world.velunaOrders.set(user.enterpriseId, {
      id,
      status: NEW,
      since: Date.now(),
      pictures: files.map(contentOf),
      metadata: {
        ...customer,
        fullName: enterprise?.name,
        taxCode: enterprise?.taxCode,
        sex: ['NAM', 'MALE'].includes(customer.sex) ? 'M' : customer.sex && 'F',
        idIssueExpire: customer.listCustIdentity[0].idIssueExpire,
        productOffering: productOrderItem[0].productOffering,
        customerFile: files.map(({ fileName, fileType }, i) => ({
          fileInfo: JSON.stringify({ path: `/veluna/${id}/${i}` }),
          fileName,
          fileType,
          size: Math.floor((contentOf(files[i]).length * 3) / 4),
          idAttachment: `${id}-${i}`,
        })),
      },
    })
    return { _return: { success: 'true', description: id } }
  })

  // Checks the step and changes nothing; `void` keeps the order out of the answer.
  contract.post(path('resend-otp'), ({ world, user }) => void orderAt(world, user.enterpriseId, WAIT_SIGN))

  contract.post(path('accept-sign'), ({ world, user, body }) => {
    const order = orderAt(world, user.enterpriseId, WAIT_SIGN)
    // A wrong code is answered with an error and leaves the order at WAIT_SIGN, so the user can
    // try again.
    if (body.metadata !== OTP) return { error: '40001', error_description: 'Mã OTP không đúng hoặc đã hết hạn.' }
    move(order, SIGN)
    return { status: true }
  })

  contract.post(path('get-profile-sme'), ({ world, user }) => {
    // The contract can be had at any step, as long as there is an order.
    const order = orderOf(world, user.enterpriseId) ?? refuse('0x001800', 'Không tìm thấy yêu cầu đăng ký.')
    return document('Hợp đồng dịch vụ Veluna.pdf', order, 'Hợp đồng cung cấp dịch vụ chứng thư số', 3)
  })

  contract.post(path('get-details-order'), ({ world, user }) => {
    const order = orderOf(world, user.enterpriseId)
    // Before the handover there is no certificate to describe, and the answer is empty. The cast
    // is there because `status` is plain text and the list holds the known values.
    if (!order || ![WAIT_HAND_OVER, HAND_OVER, DONE].includes(order.status as never)) return { _return: {} }
    // The year counts from the latest move, so the dates can shift when the order goes on to its
    // next step.
    const expiry = new Date(order.since)
    expiry.setFullYear(expiry.getFullYear() + 1)
    const { fullName } = order.metadata
    // The date part is turned round for display: 2026-12-01 becomes 01/12/2026.
    const cloudCaInfo = {
      serialNumber: serialOf(order),
      issuer: 'CN=Veluna CA,O=Công ty Cổ phần Chữ ký số Veluna,C=VN',
      subject: `UID=CCCD:${world.holders[user.enterpriseId]?.certificateNo},CN=${fullName},ST=Hà Nội,C=VN`,
      fromDate: moment(new Date(order.since)).slice(0, 10).split('-').reverse().join('/'),
      toDate: moment(expiry).slice(0, 10).split('-').reverse().join('/'),
    }
    // The number of the minutes isn't stored. It is made from the order's id here and again when
    // the handover is approved, so both places must build it alike.
    return { _return: { bpId: `BP${order.id}`, subscribers: [{ cloudCaInfo }] } }
  })

  // The step is checked before the PDF is made, and viewing the minutes doesn't move the order.
  contract.post(path('view-handover-minutes'), ({ world, user }) =>
    document(
      'Biên bản nghiệm thu.pdf',
      orderAt(world, user.enterpriseId, WAIT_HAND_OVER),
      'Biên bản bàn giao và nghiệm thu',
      1,
    ),
  )

  contract.post(path('approved-hand-over'), ({ world, user, body }) => {
    const order = orderAt(world, user.enterpriseId, WAIT_HAND_OVER)
    // Both numbers must belong to this order. After a mismatch it stays at WAIT_HAND_OVER and can
    // still be approved with the right ones.
    if (body.processId !== order.id || body.bpId !== `BP${order.id}`)
      refuse('0x001802', 'Biên bản không thuộc yêu cầu này.')
    move(order, HAND_OVER)
  })

  contract.post(path('update-register-veluna-status'), ({ world, user, body }) => {
    const order = orderOf(world, user.enterpriseId)
    // The id has to be that of the enterprise's latest order.
    if (!order || order.id !== body.orderId) return refuse('0x001800', 'Không tìm thấy yêu cầu đăng ký.')
    // Takes the status as it was sent. CANCEL, for one, ends the order and makes room for a new
    // one.
    move(order, body.status)
  })
}
