/*
 * Loads notifications page by page and keeps them sorted by time. The inherited paging calls
 * requestPage for the rows and takePage to add them, after which the whole list is sorted again.
 * The owner changes loaded rows through showRead, drop and forget, none of which asks the service.
 */
import { ask, answered } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import { parseRobust } from '@/core/dates'
import type { Edition } from '@/core/edition'
import type { Store } from '@/core/store'
import { PAGE_SIZE, PagedList, type Page } from '@/stores/shared/PagedList'

export type NotificationRecord = {
  id: Id
  /** The service spells it so. */
  notitficationType: number
  content?: string
  createdTime?: unknown
  /** It has been read. */
  status?: boolean
  contractId?: Id | null
  contractCode?: string
  contractName?: string
  contractAllName?: string
  contractSummary?: string
  /** Split off the content. */
  reason?: string
}

type Answer = { totalRow?: number; dataRow?: NotificationRecord[] | null }

const WITH_REASON = 70

const splitReason = (row: NotificationRecord): NotificationRecord => {
  // With type 70, "Refused {1} Too late" gives the content "Refused" and the reason "Too late".
  // Further marks stay in the reason, and a text without a mark is left as it is.
  const [text, ...rest] = String(row.content ?? '').split('{1}')
  if (row.notitficationType !== WITH_REASON || !rest.length) return row
  return { ...row, content: text.trim(), reason: rest.join('{1}').trim() }
}

/**
 * An invalid date has the time NaN, which would upset the sorting; as 0 it puts the row last.
 */
const timeOf = ({ createdTime }: NotificationRecord) => parseRobust(createdTime).getTime() || 0

/** All notifications of the user, or those not read yet, the newest first. */
export class NotificationList extends PagedList<NotificationRecord> {
  constructor(
    store: Store,
    edition: Edition,
    readonly source: { url: string; isUnread: boolean },
  ) {
    super(store, edition)
  }

  protected async requestPage(page: number): Promise<Page<NotificationRecord>> {
    // False asks for unread rows only, null for both kinds.
    const body = { page, pageSize: PAGE_SIZE, isRead: this.source.isUnread ? false : null }
    const request = ask<Answer>(this.source.url, { body })
    const found = await answered(request)
    const rows = (found?.dataRow ?? []).map(splitReason)
    return { rows, total: found?.totalRow || rows.length }
  }

  protected takePage(found: Page<NotificationRecord>, isFurther: boolean) {
    super.takePage(found, isFurther)
    this.dataSearch = [...this.dataSearch].sort((a, b) => timeOf(b) - timeOf(a))
  }

  /** Shows a row as read or unread. */
  showRead(id: Id, isRead: boolean) {
    this.dataSearch = this.dataSearch.map((row) => (row.id === id ? { ...row, status: isRead } : row))
  }

  drop(id: Id) {
    this.removeRow(id)
  }

  forget() {
    this.clear()
    this.total = 0
  }
}
