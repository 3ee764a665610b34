import type { Id } from '@/core/api/endpoints'

/** What the actions need to know of a contract, from whatever list or detail it comes. */
export type ActionContract = { id?: Id; name?: string | null; code?: string | null }

/** What a caller hears of an action that worked. */
export type ActionDone = { contract?: ActionContract; reason?: string; result?: unknown }

export type ActionRequest = { contract?: ActionContract; onSuccess?: (done: ActionDone) => unknown }

/** Somebody who confirms a contract or takes over an initialling step. */
export type Confirmer = {
  id: Id
  idDetail?: Id
  name: string
  fullName?: string
  email?: string | null
  phone?: string | null
  userPosition?: string | null
  enterpriseId?: Id
  isCreatedSide?: boolean
  isSignNoLogin?: boolean
  order?: number | null
  role?: number | null
}

/** A party that still has to sign, and how it gets its link again. */
export type CustomerToSign = {
  id: Id
  userId?: Id
  userName: string
  phone?: string | null
  email?: string | null
  status: number
  isChecked: boolean
  methodSign: { isCheckEmail: boolean; isCheckSMS: boolean; email?: string | null }
}

/** What became of a link that was sent again: `status` is set when it could not be sent. */
export type SentLink = { fullName: string; status: boolean | number; message?: string | null }

/** A user or a department that a contract can be forwarded to. */
export type Recipient = {
  fullName?: string
  name?: string | null
  email?: string | null
  userPosition?: string | null
} & (
  | { type: 'USER'; id: Id }
  | {
      type: 'DEPARTMENT'
      departmentId: Id
      departmentCode: string
      departmentName: string
      representativeIsActive?: boolean | null
    }
)

export type Forwarder = { id: Id; fullName?: string; receiveType: Recipient['type'] }

export type ForwardResult = { successCount: number; forwardError: { fullName: string }[] }
