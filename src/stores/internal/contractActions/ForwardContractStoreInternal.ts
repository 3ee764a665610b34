import { runInAction } from 'mobx'
import { accepted, ask, submit } from '@/core/api/answers'
import { AuthApisInternal, type Id } from '@/core/api/endpoints'
import { Latest } from '@/core/latest'
import { carriedOut } from '@/stores/contractActions/followUp'
import { EditionStore } from '@/stores/shared/EditionStore'

export type Colleague = { id: Id; fullName: string; email?: string | null }

type ForwardRequest = { contractId: Id; receiverId: Pick<Colleague, 'id' | 'fullName'>[]; note: string }

export type Forwarded = {
  successCount?: number | null
  /** Whom the document has not reached, and why. */
  forwardError?: { id: Id; fullName: string; errorDescription?: string | null }[] | null
}

/** Forwards a document to colleagues. */
export class ForwardContractStoreInternal extends EditionStore {
  /** The first ones that the service offers. */
  listForwarders: Colleague[] = []
  readonly loads = new Latest()

  /** Tells whether the colleagues have come. A refused reading leaves the last ones. */
  async getForwardContract(keyword?: string) {
    const wanted = this.loads.begin()
    const request = { keyword, page: 0, pageSize: 10 }
    const found = (
      await accepted(ask<{ dataRow?: Colleague[] | null }>(AuthApisInternal.getForwardContract, { body: request }))
    )?.data
    if (found && wanted()) runInAction(() => (this.listForwarders = found.dataRow ?? []))
    return !!found
  }

  /** Fails with a text for the user. */
  forwardContract(request: ForwardRequest) {
    const forwarded = submit<Forwarded>(AuthApisInternal.forwardContract, { body: request })
    return carriedOut(this, { id: request.contractId }, forwarded)
  }
}
