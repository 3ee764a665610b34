import { runInAction } from 'mobx'
import { Latest } from '@/core/latest'
import { logError } from '@/platform/monitoring'

export const PAGE_SIZE = 10

export type Page<Row> = { rows: Row[]; total: number }

/**
 * A list that is read page by page while the user scrolls, and searched while the user types. Its subclass tells how a
 * page is asked for.
 */
export abstract class PagedList<Row extends { id: string | number }, Found extends Page<Row> = Page<Row>> {
  dataSearch: Row[] = []
  /** The last page on screen, from 0. */
  page = 0
  /** The rows that the pages on screen should hold. While the service has more, a further page follows. */
  numberRecord = PAGE_SIZE
  dataLoadMore: { totalRow?: number } = {}
  /** Rows that the pages on screen came with. */
  rowsRead = 0
  /** True after a load that got no readable answer. */
  error: true | null = null
  /** The screen is busy: the list loads, or an action runs. */
  isLoadingSign = false
  isReload = false
  loadingLoadMore = false
  /** A page is on its way. */
  isFetching = false
  readonly loads = new Latest()
  readonly pauses = new Latest()

  /** Asks the service for a page. Nothing is found when it refuses. */
  protected abstract requestPage(page: number): Promise<Found | undefined>

  protected takePage({ rows, total }: Found, isFurther: boolean) {
    const before = isFurther ? this.dataSearch : []
    const shown = new Set(before.map(({ id }) => id))
    this.rowsRead = isFurther ? this.rowsRead + rows.length : rows.length
    // What has come to the head of the list since pushes rows that are on screen already onto the further page.
    this.dataSearch = [...before, ...rows.filter(({ id }) => !shown.has(id))]
    this.dataLoadMore = { totalRow: total }
  }

  /** Loads a page; of several loads only the last one counts. Tells whether its rows were taken. */
  protected async loadPage(page: number, isFurther = false) {
    const wanted = this.loads.begin()
    this.isFetching = true
    let found: Found | undefined
    let error: true | null = null
    try {
      found = await this.requestPage(page)
    } catch (reason) {
      logError(reason, 'List')
      error = true
    }
    if (!wanted()) return false
    runInAction(() => {
      if (found) this.takePage(found, isFurther)
      this.error = error
      this.endLoad()
    })
    return Boolean(found)
  }

  /** The load under way is over, or no longer wanted. */
  protected endLoad() {
    this.loads.cancel()
    this.isFetching = false
    this.isLoadingSign = false
    this.isReload = false
    this.loadingLoadMore = false
  }

  /**
   * Loads the page after the rows on screen, so that none is skipped whatever became of earlier loads. Some lists are
   * read until a page comes back empty.
   */
  protected async loadFurtherPage(isReadUntilEmpty: boolean) {
    if (this.isFetching) return
    if (!this.dataSearch.length || (this.dataLoadMore.totalRow ?? 0) <= this.numberRecord) {
      this.loadingLoadMore = false
      return
    }
    const next = Math.ceil(this.rowsRead / PAGE_SIZE)
    this.loadingLoadMore = true
    if (!(await this.loadPage(next, true))) return
    runInAction(() => {
      this.page = next
      this.numberRecord = (isReadUntilEmpty ? next : next + 1) * PAGE_SIZE
    })
  }

  protected startAgain() {
    this.page = 0
    this.numberRecord = PAGE_SIZE
  }

  /** While the user types: runs the last of several calls, once nothing more has come for a while. */
  protected afterPause(delay: number, run: () => void) {
    const wanted = this.pauses.begin()
    setTimeout(() => {
      if (wanted()) run()
    }, delay)
  }
}
