import { daysAgo } from './dates'

export type Notification = ReturnType<typeof notification>

const notification = (id: number, userId: string, type: number, content: string, days: number, contract: Subject) => ({
  id,
  userId,
  // The service spells it so.
  notitficationType: type,
  content,
  createdTime: daysAgo(days, 8 + (id % 9), (id * 7) % 60),
  status: days > 2,
  contractId: contract.id,
  contractCode: contract.code,
  contractName: contract.name,
  contractAllName: `${contract.code} - ${contract.name}`,
  contractSummary: contract.name,
})

type Subject = { id: number; code: string; name: string }

/** What a notification tells, by its type; the app puts its own words in place of the numbers. */
const KINDS: [type: number, content: (name: string) => string][] = [
  [2, (name) => `${name} {0}`],
  [16, (name) => `${name} {0}`],
  [15, (name) => `${name} {0}`],
  [23, (name) => `${name} {0}`],
  [67, (name) => `${name} {0}`],
  [95, (name) => `${name} {0}`],
]

/** One user's notifications, newest first: about the contracts given, over the last two weeks. */
export const notificationsAbout = (userId: string, contracts: Subject[]) =>
  contracts.map((contract, i) => {
    const [type, content] = KINDS[i % KINDS.length]
    return notification(Number(userId) * 1000 + i, userId, type, content(contract.name), Math.floor(i / 3), contract)
  })
