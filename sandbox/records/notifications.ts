import { daysAgo } from './dates'

const notification = (id: number, userId: string, type: number, days: number, contract: Subject) => ({
  id,
  userId,
  // The service spells it so.
  notitficationType: type,
  // The app puts its own words for the type in place of the number.
  content: `${contract.name} {0}`,
  createdTime: daysAgo(days, 8 + (id % 9), (id * 7) % 60),
  status: days > 2,
  contractId: contract.id,
  contractCode: contract.code,
  contractName: contract.name,
  contractAllName: `${contract.code} - ${contract.name}`,
  contractSummary: contract.name,
})

type Subject = { id: number; code: string; name: string }

const TYPES = [2, 16, 15, 23, 67, 95]

/** One user's notifications, newest first: about the contracts given, over the last two weeks. */
export const notificationsAbout = (userId: string, contracts: Subject[]) =>
  contracts.map((contract, i) =>
    notification(Number(userId) * 1000 + i, userId, TYPES[i % TYPES.length], Math.floor(i / 3), contract),
  )
