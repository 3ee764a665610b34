/*
 * Answers both hosts' requests about signing methods from the records in `world`, which the
 * handlers change in place. Lookups build on each other: `find` checks the enterprise,
 * `findToOpen` adds the right to open and `findToChange` the certificate's status, and each relies
 * on `refuse` not returning. A new method takes several calls: a picture is uploaded for a path, a
 * phone gets a transaction and confirms its code, and `register` then stores the method or renews
 * the one with the same serial number.
 */
import { randomUUID } from 'node:crypto'
import { SIGNING_METHOD } from '../src/core/constants/codes'
import { daysAgo, moment } from './records/dates'
import { CERTIFICATE, type Method } from './records/signingMethods'
import { type Feature, refuse, type UserCall } from './service'
import type { Account, World } from './world'

/** Lists an enterprise's signing methods, registers new ones and changes them. */

const { OTP, NO_IMAGE, CLOUD_CA } = SIGNING_METHOD

/** What a user types to prove that the phone of a new method is theirs. */
export const FIRST_PASSWORD = '1234'

/**
 * Methods of type `NO_IMAGE` stay in the records but are hidden from lists and lookups built on
 * this, so `find` refuses their ids too.
 */
export const registered = (world: World) => world.signingMethods.filter((it) => it.typeCertificate !== NO_IMAGE)

/**
 * Ids come as path text or as numbers from a body, hence `Number`. A method of another enterprise
 * gets the same refusal as one that does not exist.
 */
export const find = ({ world, user }: UserCall, id: string | number) =>
  registered(world).find((it) => it.id === Number(id) && it.enterpriseId === user.enterpriseId) ??
  refuse('0x001801', 'Không tìm thấy phương thức ký.')

/** On the internal host, who neither manages an enterprise's method nor everything there sees it in the list alone. */
const findToOpen = (call: UserCall, id: string | number) => {
  const { host, user } = call
  const method = find(call, id)
  // An enterprise's method has an empty `userId`, as `register` stores it. Only for those does the
  // internal host ask for an administrator or a listed manager.
  const isManager = user.isAdminDefault || method.lstIdNameDTO.some((it) => it.id === user.userId)
  return host === 'contract' || method.userId || isManager
    ? method
    : refuse('0x00103', 'Bạn không có quyền thay đổi phương thức ký này.')
}

/** A certificate that is still to be issued can be changed by nobody. */
export const findToChange = (call: UserCall, id: string | number) => {
  const method = findToOpen(call, id)
  if (method.certificateStatus !== CERTIFICATE.VALID) refuse('0x001812', 'Tồn tại chứng thư số đang chờ cấp.')
  return method
}

/**
 * Pages count from 0: page 1 of size 10 holds rows 10 to 19. A page past the end is empty, while
 * `totalRow` still counts all the rows.
 */
export const page = (rows: Method[], { page, pageSize }: { page: number; pageSize: number }) => ({
  dataRow: rows.slice(page * pageSize, (page + 1) * pageSize),
  totalRow: rows.length,
})

/**
 * A negative number of days lies ahead, so this holds for a cloud certificate that has expired or
 * will within 30 days: 10 days left counts, 40 does not. Without an expiry date it is false.
 */
const isRenewed = ({ typeCertificate, expireDate }: Method) =>
  typeCertificate === CLOUD_CA && !!expireDate && expireDate < daysAgo(-30)

/**
 * Returns a copy with the new dates beside the old ones. The stored method changes only when
 * `register` receives the same serial number.
 */
const renewed = (method: Method) => ({
  ...method,
  activeDateNew: daysAgo(1),
  expireDateNew: moment(new Date(Date.now() + 365 * 86_400_000)),
  providerId: 1,
  providerName: 'VELUNA',
  digitalCertificateDetail: [{ credentialId: `credential-${method.id}`, signAlgo: 'SHA256withRSA' }],
})

/**
 * Accounts and staff share one list, so the search for managers and the turning of their ids into
 * names in `register` agree.
 */
export const people = ({ accounts, staff }: World) => [
  ...accounts.map(({ userId, userName, fullName }) => ({ id: userId, name: `${userName} - ${fullName}` })),
  ...staff.map(({ id, email, name }) => ({ id, name: `${email.split('@')[0]} - ${name}` })),
]

/** `own`: the method is the enterprise's, not the user's. */
export const register = ({ world, user, body }: UserCall) => {
  // Id and name must belong to the same provider. OTP methods have no provider and skip the check.
  const isAtProvider = world.providers.some(({ id, name }) => id === body.providerId && name === body.providerName)
  if (body.typeCertificate !== OTP && !isAtProvider) refuse('0x001700', 'Vui lòng chọn nhà cung cấp.')
  const [detail] = body.digitalCertificateDetail
  const certificate = [...world.cloudCertificates, ...world.simCertificates, ...world.easyCertificates].find(
    (it) => it.serialNumber === detail.serialNumber,
  )
  // A serial number that is already registered is refused, unless its certificate is marked for
  // extension or the method is about to expire; then the existing method is renewed.
  const before = detail.serialNumber && registered(world).find((it) => it.serialNumber === detail.serialNumber)
  if (before && !certificate?.isExtend && !isRenewed(before))
    refuse('0x001709', 'Chứng thư số này đã được đăng ký. Vui lòng chọn chứng thư số khác.')

  // With 12 methods stored, the new one gets id 90012 and detail id 140012. This stays unique only
  // while methods are never taken out of the array; locking just sets a flag.
  const id = 90_000 + world.signingMethods.length
  // The first stored method serves as the pattern for fields that the request does not bring, so
  // the records must hold at least one. `before` can also be an empty serial number, hence `||`.
  const method: Method = before || {
    ...world.signingMethods[0],
    id,
    idDetail: id + 50_000,
    defaultCertificate: false,
  }
  // Writing into the existing object lets a renewed method keep its ids, owner and default flag.
  // The picture is looked up by the path that the upload returned; an unknown path leaves it
  // empty.
  Object.assign(method, {
    userId: before ? before.userId : body.own === 1 ? '' : user.userId,
    enterpriseId: user.enterpriseId,
    typeCertificate: body.typeCertificate,
    issuedTo: certificate?.certificateName ?? (detail.issuedTo || null),
    serialNumber: detail.serialNumber || null,
    phoneNumber: body.phoneNumber || null,
    activeDate: detail.activeDate ?? certificate?.activeDate ?? null,
    expireDate: detail.expireDate ?? certificate?.expireDate ?? null,
    cloudCaUserId: body.cloudCaUsername || null,
    cloudCaUsername: body.cloudCaUsername || null,
    isSync: body.isSync ?? false,
    pin: body.isSavePin ? body.pin : null,
    imagePath: world.signaturePictures.get(detail.imagePath) ?? '',
    lstIdNameDTO: people(world).filter((it) => body.lstUserIdManagement.includes(it.id)),
  })
  if (!before) world.signingMethods.push(method)
  // Clearing `isExtend` uses up the renewal, so registering the same serial number again is
  // refused until the method nears its expiry.
  if (certificate) Object.assign(certificate, { isUsed: true, isExtend: false, certificateId: method.id })
}

export const methodManagement: Feature = ({ both, contract }) => {
  contract.post('/digital-certificate/filter', ({ world, user, body }) => {
    // A missing search text becomes empty, and every text includes the empty one, so nothing is
    // filtered out.
    const words = (body.nameOrCode ?? '').trim().toLowerCase()
    // A type of null stands for all types.
    const found = registered(world).filter(
      (it) =>
        it.enterpriseId === user.enterpriseId &&
        (body.typeCertificate === null || it.typeCertificate === body.typeCertificate) &&
        [it.issuedTo, it.taxCode, it.phoneNumber, it.cloudCaUsername].some((text) =>
          (text ?? '').toLowerCase().includes(words),
        ),
    )
    return page(found, body)
  })
  both.get('/digital-certificate/check-hsm-enterprise', ({ world, user }) =>
    registered(world).some((it) => it.enterpriseId === user.enterpriseId && it.typeCertificate === SIGNING_METHOD.HSM),
  )
  both.get('/digital-certificate/view/:id/:detail', (call) => findToOpen(call, call.params.id))

  both.get('/digital-certificate/change-status/:detail', (call) => {
    // The path has only the detail id, while the checks work by method id. For an unknown detail
    // the empty text becomes 0 in `find`, which refuses it as long as no method has that id.
    const id = registered(call.world).find((it) => it.idDetail === Number(call.params.detail))?.id ?? ''
    const method = findToChange(call, id)
    // One request both locks and unlocks. The method stays in the lists with its flag.
    method.isDeleted = !method.isDeleted
  })
  contract.get('/digital-certificate/change-sync', (call) => {
    findToChange(call, call.query.digitalCertificateId).isSync = call.query.isSync === 'true'
  })
  contract.get('/digital-certificate/synchronize-cert-cloud-ca/:id/:detail', (call) => {
    const method = find(call, call.params.id)
    // Null tells the caller that there is nothing to synchronise.
    return isRenewed(method) ? renewed(method) : null
  })
  both.post('/digital-certificate/update-users-manager', (call) => {
    findToChange(call, call.body.digitalCertificateId).lstIdNameDTO = call.body.lstIdNameDTO
  })
  both.post('/digital-certificate/update-image-mobile', (call) => {
    // Stores the picture itself, without the upload path that `register` expects. Sending none
    // removes it.
    findToChange(call, call.body.digitalCertificateId).imagePath = call.body.base64Image ?? ''
  })
  contract.post('/digital-certificate/update-pin', (call) => {
    findToChange(call, call.body.digitalCertificateId).pin = call.body.pin
  })
  both.post('/digital-signature/cloud-ca-transaction-check', (call) =>
    find(call, call.body.digitalCertificateId).hasTransSaved ? { expireDate: daysAgo(-3, 17, 30) } : null,
  )
  both.post('/digital-signature/cloud-ca-delete-extension', (call) => {
    findToOpen(call, call.body.digitalCertificateId).hasTransSaved = false
  })
  both.get('/users/getUserNameAndFullName/:text', ({ world, params }) =>
    people(world).filter((it) => it.name.toLowerCase().includes(params.text.toLowerCase())),
  )

  const own = (world: World, user: Account) => registered(world).filter((it) => it.userId === user.userId)
  both.post('/digital-certificate/default/filter', ({ world, user, body }) => page(own(world, user), body))
  both.post('/digital-certificate/change-default-status', (call) => {
    const { world, user, body } = call
    const chosen = find(call, body.digitalCertificateId)
    // Comes before the loop, so a refusal leaves the current default alone. A locked method can
    // still be switched off as default.
    if (body.isSetDefault && chosen.isDeleted) refuse('0x001813', 'Phương thức ký đã ngừng hoạt động.')
    // One pass sets the chosen method and clears the user's others, so at most one is the default.
    // With `isSetDefault` false all of them are cleared.
    for (const it of own(world, user)) it.defaultCertificate = it === chosen && body.isSetDefault
  })

  // New methods

  both.post('/file/image-mobile-certificate', ({ world, body }) => {
    const path = `/chu-ky/${randomUUID()}.png`
    world.signaturePictures.set(path, body.base64Image)
    return path
  })
  both.get('/digital-certificate/otp/generate-transaction/:phone', ({ world, params }) => {
    const transactionId = randomUUID()
    world.firstPasswords.set(transactionId, params.phone)
    return transactionId
  })
  both.post('/digital-certificate/otp/confirm', ({ world, body }) => {
    // The transaction is checked before the code and stays stored after a wrong one, so the user
    // can try again with the same transaction.
    if (!world.firstPasswords.has(body.transactionId)) refuse('0x001720', 'Mã OTP đã hết hiệu lực.')
    if (body.otp !== FIRST_PASSWORD) refuse('0x001721', 'Mã OTP không đúng.')
  })
  both.post('/digital-certificate/create', register)
}
