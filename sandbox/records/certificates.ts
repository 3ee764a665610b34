import { randomUUID } from 'node:crypto'

import type { Account } from './accounts'
import { daysAgo } from './dates'
import { enterprises } from './enterprises'
import { holders } from './holders'

const daysAhead = (days: number) => {
  const date = new Date()
  date.setDate(date.getDate() + days)
  date.setHours(23, 59, 59, 0)
  return date.toISOString()
}

/** `key`: the account, the phone number or the serial number by which it is found. */
export const certificate = (
  key: string,
  certificateName: string,
  serialNumber: string,
  validFor: number,
  more = {},
) => ({
  key,
  provider: 'VELUNA',
  certificateName,
  serialNumber,
  taxCode: '0109876557',
  activeDate: daysAgo(365),
  expireDate: daysAhead(validFor),
  isUsed: false,
  isExtend: false,
  activeDateNew: null as string | null,
  expireDateNew: null as string | null,
  issuedBy: 'Veluna CA',
  distinguishedName: `CN=${certificateName},O=Công ty Cổ phần Thương mại Minh An,C=VN`,
  signAlgo: 'SHA256withRSA',
  subjectDN: `CN=${certificateName}`,
  credentialId: `credential-${serialNumber.slice(-4)}`,
  certificates: [Buffer.from(serialNumber + randomUUID()).toString('base64')],
  /** The method that has it, and its record there. */
  certificateId: null as number | null,
  certificateDetailId: null as number | null,
  ...more,
})

export type Certificate = ReturnType<typeof certificate>

export const ACCOUNT = '0123456789'
export const SIM_CARD = '84912345678'
export const SERIAL = 'EASY2024'

const TAMIRO = { provider: 'TAMIRO', issuedBy: 'Tamiro CA' }

/** The new names of enterprises whose profile still has the old one, by their id. */
const NEW_NAMES: Record<string, string> = { 1007: 'Công ty TNHH Gốm Phù Lãng' }

/** One that proves whom a user acts for, and one of somebody else whom they may sign for. */
const proofs = (key: string, { userId, enterpriseId }: Account, serialNumber: string) => {
  const name = enterprises().find(({ id }) => id === enterpriseId)?.name ?? ''
  const taxCode = holders()[enterpriseId]?.certificateNo
  return [
    certificate(key, name, `${serialNumber}${userId}0000001`, 300, { taxCode }),
    certificate(key, 'Hợp tác xã Rau sạch Vân Nội', `${serialNumber}${userId}0000002`, 300, { taxCode: '0104445556' }),
    ...(enterpriseId in NEW_NAMES
      ? [certificate(key, NEW_NAMES[enterpriseId], `${serialNumber}${userId}0000003`, 300, { taxCode })]
      : []),
  ]
}

/** Certificates that their providers hold, registered as signing methods or not, and what registering leaves behind. */
export const certificateRecords = (people: Account[]) => ({
  /** Pictures of signatures in Base64, by their path. */
  signaturePictures: new Map<string, string>(),
  /** Phones by the transaction of the one-time password that was sent to them. */
  firstPasswords: new Map<string, string>(),
  providers: [
    { id: 1, name: 'VELUNA' },
    { id: 2, name: 'TAMIRO' },
  ],
  cloudCertificates: [
    certificate(ACCOUNT, 'Nguyễn Minh Anh (cũ)', '5404100000000001', -30),
    certificate(ACCOUNT, 'Nguyễn Minh Anh', '5404100000000002', 400),
    certificate(ACCOUNT, 'Nguyễn Minh Anh (hết hạn hôm nay)', '5404100000000003', 0),
    certificate(ACCOUNT, 'Công ty Cổ phần Thương mại Minh An', '5404100000000004', 200, { isUsed: true }),
    certificate(ACCOUNT, 'Nguyễn Minh Anh (gia hạn)', '5404100000000005', 20, {
      isUsed: true,
      isExtend: true,
      certificateId: 20_011,
      certificateDetailId: 70_011,
      activeDateNew: daysAgo(1),
      expireDateNew: daysAhead(385),
    }),
    certificate(ACCOUNT, 'Nguyễn Minh Anh', '7701100000000001', 300, TAMIRO),
    // The users' accounts are named by their phones.
    ...people.flatMap((me) => proofs(me.phone, me, '54041')),
  ],
  simCertificates: [
    certificate(SIM_CARD, 'Nguyễn Minh Anh', '5401200000000001', 250),
    certificate(SIM_CARD, 'Công ty Cổ phần Thương mại Minh An', '5401200000000002', 90, { isUsed: true }),
    ...people.flatMap((me) => proofs(me.phone.replace(/^0/, '84'), me, '54012')),
  ],
  easyCertificates: [
    certificate(SERIAL, 'Công ty Cổ phần Thương mại Minh An', 'EASY2024', 180),
    certificate(SERIAL, 'Nguyễn Minh Anh', 'EASY2024-02', 60, { isUsed: true }),
  ],
})
