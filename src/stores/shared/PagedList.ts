import { runInAction } from 'mobx'
import { failureText, tellFailure } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import { Latest } from '@/core/latest'
import { wait } from '@/core/wait'
import { logError } from '@/platform/monitoring'
import { EditionStore } from '@/stores/shared/EditionStore'

export const PAGE_SIZE = 10

export type Page<Row> = { rows: Row[]; total: number }

/** What the page on its way is for. The first three ask for the first page. */
export type PageLoad = 'open' | 'search' | 'refresh' | 'further'

/**
 * The base of a list that is read page by page while the user scrolls, and searched while the user types. A subclass
 * says how one page is asked for, and calls `reload` when anything else changes that the service is asked by.
 *
 * A screen shows `dataSearch` with `components/basics/ListEnd` below it. Without rows there are placeholders while
 * `isLoadingSign` or `isLoadingSkeleton`, and after a failure the words of `error`, with `reload` to try again.
 */
export abstract class PagedList<Row extends { id: Id }, Found extends Page<Row> = Page<Row>> extends EditionStore {
  /** The rows of the pages read so far. */
  dataSearch: Row[] = []
  /** How many rows the service has. */
  total = 0
  /** The text that the rows were searched for. */
  value = ''
  loading: PageLoad | null = null
  /** Why the last page did not come, in words for the user: with rows on screen a further page, else the first. */
  error: string | null = null
  /** How far the service's list has been read. */
  private rowsRead = 0
  readonly loads = new Latest()
  readonly searches = new Latest()

  /** Asks the service for a page, counted from 0. Fails with a text for the user, as `answered` does. */
  protected abstract requestPage(page: number): Promise<Found>

  /** The list opens. */
  get isLoadingSign() {
    return this.loading === 'open'
  }

  /** The user goes on typing while the results load. */
  get isLoadingSkeleton() {
    return this.loading === 'search'
  }

  get isReload() {
    return this.loading === 'refresh'
  }

  get loadingLoadMore() {
    return this.loading === 'further'
  }

  /** A list may keep some rows to itself. They count all the same. */
  get shownRows() {
    return this.dataSearch
  }

  private get nextPage() {
    return Math.floor(this.rowsRead / PAGE_SIZE)
  }

  protected get pageCount() {
    return Math.ceil(this.total / PAGE_SIZE)
  }

  reload() {
    return this.load('open')
  }

  /** The list is pulled down. Its rows stay until the new ones are there. */
  onRefresh() {
    return this.load('refresh')
  }

  /** The end of the rows is reached, or the user tries again there. */
  async handleLoadMore() {
    if (!this.loading && this.dataSearch.length && this.nextPage < this.pageCount) await this.load('further')
  }

  /** Searches once nothing more has been typed for `delay` ms. Tells whether these are the results now on screen. */
  protected async search(text: string, delay: number) {
    const wanted = this.searches.begin()
    await wait(delay)
    if (!wanted()) return false
    runInAction(() => (this.value = text))
    return this.load('search')
  }

  /** Loads a page; of several loads only the last one counts. Tells whether its rows were taken. */
  protected async load(purpose: PageLoad) {
    const wanted = this.loads.begin()
    const isFurther = purpose === 'further'
    this.loading = purpose
    this.error = null
    // Under another search or filter they would pass for results.
    if (purpose === 'open' || purpose === 'search') this.dataSearch = []
    try {
      const found = await this.requestPage(isFurther ? this.nextPage : 0)
      if (!wanted()) return false
      this.takePage(found, isFurther)
      return true
    } catch (reason) {
      if (!wanted()) return false
      // The rows on screen are still good, and nothing in the list would tell that newer ones did not come.
      if (purpose === 'refresh' && this.dataSearch.length) void tellFailure(reason, 'List')
      else this.fail(reason)
      return false
    } finally {
      if (wanted()) runInAction(() => (this.loading = null))
    }
  }

  private fail(reason: unknown) {
    logError(reason, 'List')
    this.error = failureText(reason)
  }

  protected takePage({ rows, total }: Found, isFurther: boolean) {
    const before = isFurther ? this.dataSearch : []
    const shown = new Set(before.map(({ id }) => id))
    // What has come to the head of the list since pushes rows that are on screen already onto the further page.
    this.dataSearch = [...before, ...rows.filter(({ id }) => !shown.has(id))]
    this.rowsRead = ((isFurther ? this.nextPage : 0) + 1) * PAGE_SIZE
    // A page without rows is the last one, whatever the total says.
    this.total = isFurther && !rows.length ? this.dataSearch.length : total
  }

  /** The service no longer has the row in this list: those behind it have moved up, onto pages that were read. */
  protected removeRow(id: Id) {
    const rest = this.dataSearch.filter((row) => row.id !== id)
    if (rest.length === this.dataSearch.length) return
    this.dataSearch = rest
    this.rowsRead--
    this.total--
  }

  /** Drops the rows, and a page that is on its way. */
  protected clear() {
    this.loads.cancel()
    this.loading = null
    this.error = null
    this.dataSearch = []
  }
}
