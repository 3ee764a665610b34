import { AuthApisInternal } from '@/core/api/endpoints'
import { internalEdition } from '@/core/edition'
import { LinkAccountStore } from '@/stores/contract/settings/LinkAccountStore'

export class linkAccountStoreInternal extends LinkAccountStore {
  get edition() {
    return internalEdition
  }

  get linkRequests() {
    const { linkCredentialAccount } = AuthApisInternal
    return { list: linkCredentialAccount, add: linkCredentialAccount, removeBy: 'GET' }
  }
}
