/*
 * Has the inherited store list and add linked accounts through one and the same endpoint, and
 * remove them by GET.
 */
import { AuthApisInternal } from '@/core/api/endpoints'
import { LinkAccountStore } from '@/stores/settings/LinkAccountStore'

export class linkAccountStoreInternal extends LinkAccountStore {
  get linkRequests() {
    const { linkCredentialAccount } = AuthApisInternal
    return { list: linkCredentialAccount, add: linkCredentialAccount, removeBy: 'GET' }
  }
}
