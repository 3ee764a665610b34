import { daysAgo, now } from './dates'

type Subject = { id: number; code: string; name: string }
type Sample = [type: number, contentOf: (contract: Subject) => string]

const batch = { startHour: '08:00:00', startDate: '01/12/2026', endHour: '08:05:12', endDate: '01/12/2026' }
const amounts = { totalAmount: 20, successAmount: 18, failAmount: 2 }
const report = 'Từ 08:00:00 01/12/2026 đến 08:05:12 01/12/2026 + {4}: 20 + {5}: 18 + {6}: 2'

/** The app puts its own words for the type in place of the numbers. */
const about = ({ name }: Subject) => `${name} {0}`

const SAMPLES: Sample[] = [
  [2, about],
  [16, about],
  [15, about],
  [67, about],
  [95, ({ name }) => `${name} {0}`],
  [17, about],
  [61, ({ name }) => `${name} {0} Trần Quốc Huy {1} Sai giá`],
  [70, ({ name }) => `${name} {0} {1} Thiếu phụ lục`],
  [79, () => '1250000'],
  [41, () => '31/12/2026'],
  [55, () => JSON.stringify({ ...batch, ...amounts })],
  [77, () => report],
  [84, () => '{"startHour": "08:0'],
  [88, () => 'danh-sach-khach-hang.xlsx'],
  [98, about],
  [99, () => report],
  [23, about],
]

const UPDATED: Sample = [82, ({ code }) => `{0} ${code} {1}`]

const notification = (id: number, userId: string, [type, contentOf]: Sample, contract: Subject) => ({
  id,
  userId,
  // The service spells it so.
  notitficationType: type,
  content: contentOf(contract),
  createdTime: now() as string | null,
  /** It has been read. */
  status: false,
  // A report is about no contract.
  contractId: (contentOf.length ? contract.id : null) as number | string | null,
  contractCode: contract.code,
  contractName: contract.name,
  contractAllName: `${contract.code} - ${contract.name}`,
  contractSummary: contentOf.length ? contract.name : null,
})

/**
 * One user's notifications, newest first: about the contracts given, over the last two weeks. One tells of a digitised
 * contract, or of a document to set up, that it has changed.
 */
export const notificationsAbout = (userId: string, contracts: Subject[], updated?: Subject) =>
  Array.from({ length: contracts.length && 35 }, (_, i) => {
    const id = Number(userId) * 1000 + i
    const isUpdated = i === 5 && updated
    const sample = isUpdated ? UPDATED : SAMPLES[i % SAMPLES.length]
    return {
      ...notification(id, userId, sample, isUpdated ? updated : contracts[i % contracts.length]),
      createdTime: i === 34 ? null : daysAgo(Math.floor(i / 3), 17 - (i % 3) * 3, (i * 7) % 60),
      status: i >= 12,
    }
  })

/** What a message of the phone was about is among the notifications as well. */
export const notificationOf = (userId: string, contract: Subject, isDigitised: boolean) =>
  notification(Date.now(), userId, isDigitised ? UPDATED : SAMPLES[0], contract)
