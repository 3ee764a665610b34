/*
 * Makes five scanned paper contracts for each account that passes the filter, with signers, files
 * and one partner. The index within the five picks title, status, number of appendices and
 * partner, and moves the dates back nine days at a time. The two exported functions differ in the
 * accounts they take and in their first id.
 */
import { ContractStatus, ContractUserRole, SIGNING_METHOD } from '../../src/core/constants/codes'
import type { ContractText } from '../pdf'
import { type Account, isInternal, isOfContractEditions } from './accounts'
import { STEP, step } from './contracts'
import { daysAgo } from './dates'
import { partners, staff } from './enterprises'
import { attachmentsOf, mainFilesOf, pdfFile } from './files'

/**
 * Contracts of this sort use the status code `RETRY` for being locked, hence the other name.
 */
const { DRAFT, RETRY: LOCKED, RELEASE } = ContractStatus

export type DigitisedContract = ReturnType<typeof digitised>

/**
 * This list, `STATUSES` and `APPENDICES` are read with the same index, so a new title needs an
 * entry in both, and a further partner too.
 */
const TITLES = ['Hợp đồng lao động', 'Hợp đồng thuê kho', 'Biên bản bàn giao', 'Hợp đồng mua xe', 'Hợp đồng bảo hiểm']
const STATUSES: number[] = [RELEASE, DRAFT, LOCKED, RELEASE, RELEASE]
/** How many appendices were scanned with it: three files in all, and twelve. */
const APPENDICES = [2, 0, 0, 0, 11]

const appendicesOf = (id: number, i: number, text: Omit<ContractText, 'pages'>) =>
  Array.from({ length: APPENDICES[i] }, (_, n) => {
    const name = `Phụ lục ${n + 1}`
    return pdfFile(id * 100 + n, `${name}.pdf`, { ...text, name, pages: 1 })
  })

/** Whoever made it signs it, the first one with a colleague, of whose certificate only half a record is left. */
const signersOf = (i: number, me: Account) => {
  // People on the draft are still waiting to sign; on the other four contracts they are done.
  const signer = (person: Parameters<typeof step>[0]) =>
    step(person, me.enterpriseId, ContractUserRole.SIGN, STATUSES[i] === DRAFT ? STEP.WAITING : STEP.DONE, true)
  const colleague = staff()[0]
  // The text breaks off in the middle, so `JSON.parse` throws on it. Spread last, it replaces what
  // `step` has filled in.
  const half = { signMethod: SIGNING_METHOD.CLOUD_CA, signMetadata: '{"issuedTo": "Cao Thị' }
  return [signer(me), ...(i ? [] : [{ ...signer({ ...colleague, userId: colleague.id }), ...half }])]
}

/** A paper contract that was scanned and is kept by the service. */
const digitised = (id: number, i: number, me: Account) => {
  const partner = partners()[i]
  const name = `${TITLES[i]} (bản số hoá)`
  const code = `SH-${id}`
  const own = { name: me.fullName, taxCode: '0109876557', representative: me.fullName }
  const text = { code, name, sides: [own, partner] as [typeof own, typeof partner] }
  // For the first contract: received 4 days ago, effective 3 days ago, and expiring 360 days
  // ahead, as `daysAgo` gets -360. The third has no end.
  return {
    id,
    code,
    name,
    status: STATUSES[i],
    createdBy: me.userId,
    createdUser: me.fullName,
    enterpriseId: me.enterpriseId,
    contractType: 'Hợp đồng kinh tế',
    capacity: 1_572_864 + i * 400_000,
    receivedTime: daysAgo(i * 9 + 4, 10),
    effectiveDate: daysAgo(i * 9 + 3),
    expireDate: i === 2 ? null : daysAgo(i * 9 - 360),
    description: 'Bản giấy lưu tại phòng Hành chính.',
    isEditable: true,
    permissionContractShare: 'FULL',
    parents: [],
    serviceType: { allowOtp: true, customerImagesConfig: ['default_image', 'download_sign_image', 'draw_sign_image'] },
    contractEnterprise: [
      {
        enterpriseId: partner.enterpriseId,
        enterpriseName: partner.name,
        enterpriseEmail: partner.email,
        enterprisePhone: partner.phone,
        enterpriseCertificateNo: partner.taxCode,
        customerCode: `KH${partner.customerId}`,
        status: STEP.DONE,
        processedAt: daysAgo(i * 9 + 3),
        signMethod: SIGNING_METHOD.USB_TOKEN,
        signMetadata: JSON.stringify({
          issuedTo: partner.name,
          serialNumber: `5404${id}`,
          certificateNo: partner.taxCode,
        }),
      },
    ],
    steps: signersOf(i, me),
    mainFiles: [...mainFilesOf(id, text), ...appendicesOf(id, i, text)],
    attachments: attachmentsOf(id, text),
  }
}

/** Five for every user: published ones, a draft, and one that is locked. */
const ofEach = (accounts: Account[], firstId: number) =>
  accounts.flatMap((me, n) => TITLES.map((_, i) => digitised(firstId + n * 10 + i, i, me)))

/**
 * Each user has ten ids of which five are taken: 9001 to 9005, then 9011 to 9015. Users are
 * counted after the filter.
 */
export const digitisedContracts = (accounts: Account[]) => ofEach(accounts.filter(isOfContractEditions), 9001)
export const digitisedDocuments = (accounts: Account[]) => ofEach(accounts.filter(isInternal), 29_001)
