import { ask, answered } from '@/core/api/answers'
import { AuthApisInternal, type Id } from '@/core/api/endpoints'
import { ENT_TYPE } from '@/core/constants'
import { nothingAsNull } from '@/core/nulls'
import { joined } from '@/core/text'
import { sendPeople } from '@/stores/contractActions/people'
import type { ContractActionStoreInternal } from '@/stores/internal/contractActions/ContractActionStoreInternal'

type Actions = ContractActionStoreInternal

/** A user as the service finds them. All of it goes back with a choice. */
type UserRecord = { id: Id; fullName?: string; email?: string | null; enterpriseName?: string | null }

export type FoundUser = { id: Id; name: string; email?: string | null; record: UserRecord }

const findUsers = async (url: string): Promise<FoundUser[]> => {
  const found = await answered(ask<UserRecord[]>(url))
  return Array.isArray(found)
    ? found.map((record) => ({ id: record.id, name: record.fullName ?? '', email: record.email, record }))
    : []
}

const inRequest = ({ record }: FoundUser) => ({
  ...nothingAsNull(record),
  title: joined(record.fullName, record.email),
  userId: record.id,
})

/** Documents of the enterprise show the initials; those of its customers may need a certificate for them. */
export const showsInitials = ({ store }: Actions) => store.loginStore.enterpriseType === ENT_TYPE.INTERNAL

export const findInitiallers = (actions: Actions, text: string) => {
  const { searchUserSign, searchUserSignV1 } = AuthApisInternal
  const search = showsInitials(actions) ? searchUserSign : searchUserSignV1
  return findUsers(search(actions.contract?.id ?? '', text.trim()))
}

/** Blanks count here: they tell where a word begins or ends. */
export const findStampers = (text: string) => findUsers(AuthApisInternal.searchUserSignWithoutContractId(text))

/** Asks several people for their initials. */
export const forwardInitials = (actions: Actions, people: (FoundUser & { isTicked: boolean })[]) => {
  const ticked = showsInitials(actions) ? 'isShowImageSignature' : 'isSignDigitalCertificate'
  return sendPeople(actions, {
    url: AuthApisInternal.forwardInitial,
    body: { userInitials: people.map((it) => ({ ...inRequest(it), [ticked]: it.isTicked })) },
    done: 'shortenFunc.forwardInitialSuccess',
  })
}

export const transferStamp = (actions: Actions, people: FoundUser[]) =>
  sendPeople(actions, {
    url: AuthApisInternal.markerUser,
    body: { userMarkers: people.map(inRequest) },
    done: 'detailContract.changeMarkerSuccess',
  })

export const addStampers = (actions: Actions, people: FoundUser[]) =>
  sendPeople(actions, {
    url: AuthApisInternal.addUserMarkers,
    body: { userMarkers: people.map(inRequest) },
    done: 'detailContract.addUserMarkerSuccess',
  })
