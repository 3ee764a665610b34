import { HomeStore } from '@/stores/shared/HomeStore'

export class mainContractStoreInternal extends HomeStore {
  totalNotiUnread: number | string = ''
  /** Staff have nothing to prove. */
  isVerifySubject?: boolean = true

  unreadText(total: number) {
    if (total > 99) return '99+'
    return total ? String(total) : ''
  }
}
