import type { Id } from '@/core/api/endpoints'

/** What the actions need to know of a contract, from whatever list or detail it comes. */
export type ActionContract = { id?: Id; name?: string; code?: string }

/** What a caller hears of an action that worked. */
export type ActionDone = { contract?: ActionContract; reason?: string; result?: unknown }

export type ActionRequest = { contract?: ActionContract; onSuccess?: (done: ActionDone) => unknown }

/** Somebody who confirms a contract or takes over an initialling step. */
export type Confirmer = {
  id: Id
  idDetail?: Id
  name: string
  fullName?: string
  email?: string
  phone?: string
  userPosition?: string
  enterpriseId?: Id
  isCreatedSide?: boolean
  isSignNoLogin?: boolean
  order?: number
  role?: number
}

/** A party that still has to sign, and how it gets its link again. */
export type CustomerToSign = {
  id: Id
  userId?: Id
  userName: string
  phone?: string
  email?: string
  status: number
  isChecked: boolean
  methodSign: { isCheckEmail: boolean; isCheckSMS: boolean; email?: string }
}

/** What became of a link that was sent again: `status` is set when it could not be sent. */
export type SentLink = { fullName: string; status: boolean | number; message?: string }

/** A user or a department that a contract can be forwarded to. */
export type Recipient = {
  fullName?: string
  name?: string
  email?: string
  userPosition?: string
} & (
  | { type: 'USER'; id: Id }
  | {
      type: 'DEPARTMENT'
      departmentId: Id
      departmentCode: string
      departmentName: string
      representativeIsActive?: boolean
    }
)

export type Forwarder = { id: Id; fullName?: string; receiveType: Recipient['type'] }

export type ForwardResult = { successCount: number; forwardError: { fullName: string }[] }
