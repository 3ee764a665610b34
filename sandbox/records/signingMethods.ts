import { SIGNING_METHOD } from '../../src/core/constants/codes'
import { signaturePicture } from '../picture'
import type { Account } from './accounts'
import { daysAgo } from './dates'
import { enterprises } from './enterprises'
import { remoteUserId } from './remoteSigning'

const { HSM, USB_TOKEN, SIM_CA, OTP, NO_IMAGE, CLOUD_CA, EASY_CA } = SIGNING_METHOD

/** What has become of a method's certificate. */
export const CERTIFICATE = { VALID: 0, WAITING: 1, LOCKED_FOR_GOOD: 6 }

export type Method = ReturnType<typeof method>

export const method = (me: Account, number: number, typeCertificate: number) => {
  const enterprise = enterprises().find((it) => it.id === me.enterpriseId)
  const id = Number(me.userId) * 10 + number
  return {
    id,
    idDetail: id + 50_000,
    /** Whose it is. */
    userId: me.userId,
    enterpriseId: me.enterpriseId,
    enterpriseName: enterprise?.name,
    taxCode: (enterprise?.taxCode ?? null) as string | null,
    typeCertificate,
    issuedTo: me.fullName as string | null,
    issuedBy: 'Minh An CA' as string | null,
    certificateStatus: CERTIFICATE.VALID,
    serialNumber: `5404${id}A7C1` as string | null,
    phoneNumber: null as string | null,
    email: me.email,
    imagePath: '',
    isDeleted: false,
    /** With `isDeleted`, in the internal edition: for good. */
    isLocked: false,
    cloudCaUserId: null as string | null,
    hasTransSaved: false,
    pin: null as string | null,
    defaultCertificate: false,
    activeDate: daysAgo(300) as string | null,
    expireDate: daysAgo(-400) as string | null,
    cloudCaUsername: null as string | null,
    /** The service follows the certificate at its provider. */
    isSync: false,
    /** Who may manage it. */
    lstIdNameDTO: [] as { id: string; name: string }[],
  }
}

const remote = (me: Account, number: number) => ({
  ...method(me, number, CLOUD_CA),
  cloudCaUserId: remoteUserId(me),
  cloudCaUsername: remoteUserId(me),
})

/** A code, or a picture without a certificate. */
const ofPerson = (me: Account) => [
  {
    ...method(me, 1, OTP),
    phoneNumber: me.phone,
    issuedTo: null,
    issuedBy: null,
    serialNumber: null,
    expireDate: null,
  },
  { ...method(me, 2, NO_IMAGE), issuedBy: null, serialNumber: null, expireDate: null },
]

const METHODS: Record<string, (me: Account) => Method[]> = {
  /** One whose default certificate signs at once; they may use all that their enterprise has. */
  manager: (me) => [
    { ...remote(me, 1), defaultCertificate: true },
    { ...method(me, 2, EASY_CA), issuedTo: 'Công ty Cổ phần Thương mại Minh An' },
    { ...method(me, 3, EASY_CA), pin: '123456' },
    { ...method(me, 4, HSM), issuedTo: 'Công ty Cổ phần Thương mại Minh An' },
    method(me, 5, NO_IMAGE),
  ],
  /** The hardware module signs at once. */
  editions: (me) => [{ ...method(me, 1, HSM), defaultCertificate: true }, remote(me, 2)],
  /** In the internal edition one of each kind, and none is the default. */
  NV001: (me) => [
    remote(me, 1),
    { ...method(me, 2, SIM_CA), phoneNumber: me.phone },
    method(me, 3, HSM),
    { ...method(me, 4, OTP), phoneNumber: me.phone },
    method(me, 5, NO_IMAGE),
    method(me, 6, USB_TOKEN),
  ],
  person: ofPerson,
  signer: ofPerson,
}

const ofStaff = (me: Account) => [
  remote(me, 1),
  {
    ...method(me, 2, SIM_CA),
    phoneNumber: me.phone,
    imagePath: Buffer.from(signaturePicture(me.fullName)).toString('base64'),
  },
]

/** Methods of an enterprise that none of its users signs with, in every state that one can be in. */
const ofNobody = (somebody: Account) => {
  const me = { ...somebody, userId: '2900', userName: 'vanthu', fullName: 'Công ty Cổ phần Thương mại Minh An' }
  const none = { issuedTo: null, issuedBy: null, serialNumber: null, activeDate: null, expireDate: null, taxCode: null }
  return [
    method(me, 1, USB_TOKEN),
    { ...remote(me, 2), certificateStatus: CERTIFICATE.WAITING },
    { ...remote(me, 3), certificateStatus: CERTIFICATE.LOCKED_FOR_GOOD, isDeleted: true },
    { ...method(me, 4, SIM_CA), phoneNumber: '0912000099', isDeleted: true },
    { ...method(me, 5, OTP), ...none },
    { ...method(me, 6, EASY_CA), pin: '123456' },
    // Its provider has renewed it.
    { ...remote(me, 7), isSync: true, hasTransSaved: true, expireDate: daysAgo(-20) },
  ].map((it) => ({ ...it, userId: '' }))
}

export const signingMethods = (people: Account[]) => [
  ...people.flatMap((me) => (METHODS[me.userName] ?? ofStaff)(me)),
  ...ofNobody(people[0]),
]
