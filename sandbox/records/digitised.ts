import { ContractStatus } from '../../src/core/constants/codes'
import type { Account } from './accounts'
import { daysAgo } from './dates'
import { partners } from './enterprises'
import { attachmentsOf, mainFilesOf } from './files'

const { DRAFT, RETRY: LOCKED, RELEASE } = ContractStatus

export type DigitisedContract = ReturnType<typeof digitised>

const TITLES = ['Hợp đồng lao động', 'Hợp đồng thuê kho', 'Biên bản bàn giao', 'Hợp đồng mua xe', 'Hợp đồng bảo hiểm']
const STATUSES: number[] = [RELEASE, DRAFT, LOCKED, RELEASE, RELEASE]

/** A paper contract that was scanned and is kept by the service. */
const digitised = (id: number, i: number, me: Account) => {
  const partner = partners()[i]
  const name = `${TITLES[i]} (bản số hoá)`
  const code = `SH-${id}`
  const own = { name: me.fullName, taxCode: '0109876557', representative: me.fullName }
  const text = { code, name, sides: [own, partner] as [typeof own, typeof partner] }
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
        status: 4,
        processedAt: daysAgo(i * 9 + 3),
      },
    ],
    mainFiles: mainFilesOf(id, text),
    attachments: attachmentsOf(id, text),
  }
}

/** Five for every user of the contract editions: published ones, a draft, and one that is locked. */
export const digitisedContracts = (accounts: Account[]) =>
  accounts.filter((it) => !it.isStaffCode).flatMap((me, n) => TITLES.map((_, i) => digitised(9001 + n * 10 + i, i, me)))
