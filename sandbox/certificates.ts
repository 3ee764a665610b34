/*
 * Looks up signing certificates in the cloud, SIM and easy-sign lists that the world holds. The
 * list routes filter by key and hand the result to one helper, which drops key and provider and
 * refuses an empty result, so a caller gets at least one certificate or an error. A matching of
 * its own serves proofs of identity: it starts from the signer's details and returns the whole
 * record, key and provider included.
 */
import type { Certificate } from './records/certificates'
import { type Feature, refuse } from './service'
import { PIN } from './signing'
import type { Account, World } from './world'

/** Finds certificates at their providers. */

/** What a user is told of them. Where they were found, they know. */
const found = (certificates: Certificate[], message: string) =>
  certificates.length ? certificates.map(({ key, provider, ...facts }) => facts) : refuse('0x001705', message)

/**
 * Joins user name and account with an underscore: "lan" and "0123" give "lan_0123". The lists send
 * this value out and certificateOf builds it again to compare, so both must keep using the same
 * format.
 */
const accountOf = (user: Account, account: string) => `${user.userName}_${account}`

/** A call that names no provider means the first one. */
const ofAccount = ({ cloudCertificates, providers }: World, user: Account, account: string, named?: string) => {
  // An empty name counts as none. The refusal names the provider that was really searched, also
  // when the caller gave none.
  const provider = named || providers[0].name
  return found(
    cloudCertificates.filter((it) => it.key === account && it.provider === provider),
    `Không tìm thấy tài khoản ${account} tại ${provider}.`,
  ).map((it) => ({ ...it, cloudCaUserId: accountOf(user, account) }))
}

/**
 * Only a zero at the very start is replaced: 0912345678 becomes 84912345678, while 84912345678
 * stays as it is.
 */
const internationalNumber = (phone: string) => phone.replace(/^0/, '84')

/** What names the certificate that signs a proof of identity. */
export type Signer = {
  serialNumber?: string
  phoneNumber?: string
  providerName?: string
  credentialId?: string
  cloudCaUserId?: string
}

/** The certificate, if it is where the proof says. */
export const certificateOf = ({ simCertificates, cloudCertificates }: World, user: Account, signer: Signer) => {
  const { serialNumber, phoneNumber, providerName, credentialId, cloudCaUserId } = signer
  // A phone number alone selects the SIM list, and the cloud fields are then ignored. It is
  // compared unconverted, so it must already have the form of the stored key, unlike the number
  // given to ofPhone.
  const held = phoneNumber
    ? simCertificates.filter(({ key }) => key === phoneNumber)
    : cloudCertificates.filter(
        (it) =>
          it.provider === providerName && it.credentialId === credentialId && accountOf(user, it.key) === cloudCaUserId,
      )
  // The serial number is compared last: the right holder with another serial number is refused
  // just like an unknown holder.
  return (
    held.find((it) => it.serialNumber === serialNumber) ??
    refuse('0x001705', `Không tìm thấy chứng thư số ${serialNumber} tại ${phoneNumber ?? providerName}.`)
  )
}

export const certificates: Feature = ({ both, contract, internal }) => {
  both.get('/common/get-cloud-ca-providers', ({ world }) => world.providers)

  contract.get('/common/get-cert-cloud-ca', ({ world, user, query }) =>
    ofAccount(world, user, query.cloudCaUsername, query.providerName),
  )
  both.post('/digital-certificate/get-cert-cloud-ca', ({ world, user, body }) =>
    ofAccount(world, user, body.cloudCaUsername, body.providerName),
  )
  internal.post('/digital-certificate/personal/get-cert-cloud-ca', ({ world, user, body }) =>
    ofAccount(world, user, body.cloudCaUsername, body.providerName),
  )

  // Here cloudCaUserId brings the bare account, since it is compared with the key; in the answer
  // the same field has the user name in front.
  both.post('/anonymous/certs-cloud-ca', ({ world, user, body }) =>
    ofAccount(world, user, body.cloudCaUserId, body.providerName),
  )

  // The search uses the converted number, but the answer repeats the number as the caller wrote
  // it.
  const ofPhone = ({ simCertificates }: World, phone: string) =>
    found(
      simCertificates.filter((it) => it.key === internationalNumber(phone)),
      `Số điện thoại ${phone} chưa đăng ký Sim CA.`,
    ).map((it) => ({ ...it, phoneNumber: phone }))
  internal.get('/digital-certificate/get-certificate-simca/personal/:phone', ({ world, params }) =>
    ofPhone(world, params.phone),
  )
  both.get('/digital-certificate/get-certificate-simca/:enterpriseId/:phone', ({ world, params }) =>
    ofPhone(world, params.phone),
  )

  contract.post('/digital-certificate/get-cert-easy-sign', ({ world, body }) => {
    const held = world.easyCertificates.filter((it) => it.key === body.serial)
    // The PIN matters only once the serial is found; an unknown serial gets the refusal for an
    // empty result instead.
    if (held.length && body.pin !== PIN) refuse('0x001712', 'Mã PIN không đúng.')
    return found(held, 'Không tìm thấy chứng thư số có số serial này.').map((it) => ({
      ...it,
      issuedTo: it.certificateName,
    }))
  })
}
