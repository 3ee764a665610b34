import type { NotificationRecord } from '@/stores/notifications/NotificationList'

/** Reports of batches, packages and fees, which only the service's web site shows. */
const ON_THE_WEB_SITE = new Set([
  ...[7, 8, 39, 62, 63, 70, 71, 75, 76, 77, 90, 92, 99, 105, 106],
  ...[41, 42, 43, 44, 45, 46, 47, 48, 49, 50, 51, 52, 53, 54, 55, 56, 57, 58, 59, 60],
  ...[84, 85, 86, 87, 88],
])

export type Target = 'webSite' | 'contract' | 'nothing'

/** What a tap on a notification leads to. */
export const targetOf = ({ notitficationType, contractId }: NotificationRecord): Target => {
  if (ON_THE_WEB_SITE.has(notitficationType)) return 'webSite'
  return contractId ? 'contract' : 'nothing'
}
