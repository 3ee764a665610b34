/*
 * Adds the routes for signing methods to the sandbox's internal service: filtering, locking,
 * creating and synchronising them. All handlers work on the `world` of the call, so a change is
 * seen by the next request. Synchronising takes several requests: 'sync-veluna' only compares and
 * answers, the upload keeps a picture under a new path, and 'resave-veluna' writes the values and
 * fetches the picture by that path.
 */
import { randomUUID } from 'node:crypto'
import { find, findToChange, page, people, register, registered } from './methodManagement'
import { type Feature, refuse } from './service'

/** What only the internal edition does with signing methods: an enterprise's stand beside the user's own. */

const ENTERPRISE = 1

export const internalMethods: Feature = ({ internal }) => {
  internal.post('/digital-certificate/personal/filter', ({ world, user, body }) => {
    const { own, typeCertificateList: kinds, nameOrCode } = body
    const words = (nameOrCode ?? '').trim().toLowerCase()
    // With `own` 1 these are the enterprise's methods, which carry no user's id; any other value
    // gives the caller's. An empty list of kinds or missing words leave out nothing, and a method
    // without one of the four texts is still compared by the others.
    const found = registered(world).filter(
      (it) =>
        it.enterpriseId === user.enterpriseId &&
        it.userId === (own === ENTERPRISE ? '' : user.userId) &&
        (!kinds.length || kinds.includes(it.typeCertificate)) &&
        [it.issuedTo, it.taxCode, it.phoneNumber, it.cloudCaUsername].some((text) =>
          (text ?? '').toLowerCase().includes(words),
        ),
    )
    return page(found, body)
  })

  // The path has the id of the detail while `findToChange` takes that of the method, so the one is
  // looked up by the other first, among the caller's methods only.
  internal.get('/digital-certificate/personal/change-status/:detail', (call) => {
    const { world, user, params } = call
    const own = registered(world).find((it) => it.idDetail === Number(params.detail) && it.userId === user.userId)
    const method = findToChange(call, own?.id ?? '')
    // The same request locks and unlocks, so sending it twice brings back the former state.
    method.isDeleted = !method.isDeleted
  })
  internal.post('/digital-certificate/personal/create', register)

  internal.post('/digital-certificate/sync-veluna', (call) => {
    const { world, body } = call
    const { issuedBy, taxCode, activeDate, expireDate } = find(call, body.digitalCertificateId)
    // User name, provider and serial number must all agree; otherwise there is nothing to
    // synchronise and the request is refused.
    const now =
      world.cloudCertificates.find(
        (it) =>
          it.key === body.cloudCaUsername && it.provider === body.providerName && it.serialNumber === body.serialNumber,
      ) ?? refuse('0x001705', 'Thông tin chứng thư số không thay đổi, không cần đồng bộ.')
    return {
      issuedBy: now.issuedBy,
      taxCode: now.taxCode,
      activeDate: now.activeDate,
      expireDate: now.expireDate,
      oldIssuedBy: issuedBy,
      oldTaxCode: taxCode,
      oldActiveDate: activeDate,
      oldExpireDate: expireDate,
    }
  })
  internal.post('/file/upload/image-certificate', async ({ world, body }) => {
    const path = `/chu-ky/${randomUUID()}.png`
    world.signaturePictures.set(path, Buffer.from(await body.image.arrayBuffer()).toString('base64'))
    return path
  })
  internal.post('/digital-certificate/resave-veluna', (call) => {
    const { world, body } = call
    const method = findToChange(call, body.digitalCertificateId)
    const [{ imagePath, issuedBy, taxCode, activeDate, expireDate }] = body.digitalCertificateDetail
    // The new values are taken as sent. A path that no upload has given, null included, leaves the
    // picture as it is, while the managers are replaced as a whole, so the request must name those
    // who stay too.
    Object.assign(method, {
      ...{ issuedBy, taxCode, activeDate, expireDate },
      imagePath: world.signaturePictures.get(imagePath) ?? method.imagePath,
      lstIdNameDTO: people(world).filter(({ id }) => body.lstUserIdManagement.includes(id)),
    })
  })
}
