import { accounts, sessions } from './records/accounts'
import { addresses } from './records/addresses'
import { certificateRecords } from './records/certificates'
import { type Comment, contracts } from './records/contracts'
import { customerGroups, customers, internalCustomers } from './records/customers'
import { digitisedContracts, digitisedDocuments } from './records/digitised'
import { colleagues, documentId, documents } from './records/documents'
import { departments, enterprises, individuals, partners, staff } from './records/enterprises'
import type { StoredFile } from './records/files'
import { holders } from './records/holders'
import { careNotices, questions } from './records/notices'
import { internalMethods } from './records/internalMethods'
import { identityChecks } from './records/identityChecks'
import { notificationsAbout } from './records/notifications'
import { parameters } from './records/parameters'
import { remoteSigningRecords } from './records/remoteSigning'
import { signingMethods } from './records/signingMethods'
import { signingRecords } from './records/signings'
import { templates } from './records/templates'
import { velunaRecords } from './records/veluna'
import type { Profile } from './verification'

export type { Account } from './records/accounts'

/** All records as they are when the service starts. Each feature adds its own by one line here. */
export const freshWorld = () => {
  const people = accounts()
  const all = contracts(people)
  const scanned = digitisedContracts(people)
  const internal = documents(people)
  return {
    accounts: people,
    ...sessions(people),
    ...signInRecords(),
    ...signingRecords(),
    ...velunaRecords(),
    signingMethods: signingMethods(people),
    internalMethods: internalMethods(people),
    remoteSigning: remoteSigningRecords(),
    ...certificateRecords(people),
    enterprises: enterprises(),
    /** Who stands behind an enterprise, by its id. */
    holders: holders(),
    partners: partners(),
    individuals: individuals(),
    staff: staff(),
    departments: departments(),
    contracts: all,
    digitised: scanned,
    documents: internal,
    digitisedDocuments: digitisedDocuments(people),
    /** Whom documents can be forwarded to. */
    colleagues: colleagues(),
    identityChecks: identityChecks(),
    /** What partners have answered in the talk about a contract, not yet shown there. */
    partnerAnswers: new Map<number, Comment>(),
    customers: customers(),
    internalCustomers: internalCustomers(),
    customerGroups: customerGroups(),
    /** Sent for a customer who is yet to be saved. */
    uploadedCustomerFiles: new Map<string, object>(),
    nextCustomerFile: 990_000,
    notifications: people.flatMap(({ userId }) =>
      notificationsAbout(
        userId,
        all.filter((it) => it.steps.some((step) => step.userId === userId)).slice(0, 25),
        scanned.find((it) => it.createdBy === userId),
      ),
    ),
    internalNotifications: people.flatMap(({ userId }) =>
      notificationsAbout(
        userId,
        internal.filter((it) => it.steps.some((step) => step.userId === userId)).slice(0, 12),
        internal.find((it) => it.userAuthorizeSetup?.userId === userId),
      ).map((it) => ({ ...it, contractId: it.contractId && documentId(Number(it.contractId)) })),
    ),
    careNotices: careNotices(),
    questions: questions(),
    templates: templates(),
    /** Contracts that were merged from a template, by the code that the app gave them. */
    mergedFiles: new Map<string, StoredFile>(),
    /** Files that were uploaded for contracts. */
    uploads: [] as StoredFile[],
    addresses: addresses(),
    parameters: parameters(),
    /** Users whose remote-signing sessions are kept. */
    keptSigningSessions: new Set<string>(),
    /** Calls with the staff who verify identities, with the profile that was edited before. */
    videoCalls: new Map<string, Profile | undefined>(),
    /** Users whom the survey service wants to hear, by name. */
    surveys: new Set(['editions']),
  }
}

export type World = ReturnType<typeof freshWorld>

/** What the internal host has of its own, under the names that both hosts' routes use. */
const OF_INTERNAL_HOST: Record<PropertyKey, keyof World> = {
  contracts: 'documents',
  digitised: 'digitisedDocuments',
  customers: 'internalCustomers',
  notifications: 'internalNotifications',
  signingMethods: 'internalMethods',
}

export const internalWorld = (world: World) =>
  new Proxy(world, {
    get: (records, name) => Reflect.get(records, OF_INTERNAL_HOST[name] ?? name),
    set: (records, name, value) => Reflect.set(records, OF_INTERNAL_HOST[name] ?? name, value),
  })

/** What a sign-in, a second step or a recovery under way leaves behind. */
const signInRecords = () => ({
  /** Codes to be exchanged once, with the name of their user. */
  tickets: new Map<string, { userName: string; isSecondStepDone: boolean }>(),
  /** The last name that was tried on a device. */
  triedNames: new Map<string, string>(),
  /** Second steps that wait for the user's approval on the phone, with the polls still to come. */
  secondSteps: new Map<string, { userName: string; pendingPolls: number }>(),
  recoveries: new Map<string, { userName: string; validUntil: number }>(),
  fingerprints: [] as { userName: string; deviceId: string; publicKey: string }[],
})
