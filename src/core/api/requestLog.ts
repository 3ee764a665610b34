import { makeAutoObservable } from 'mobx'
import { CONFIGS } from '@/core/config'

type Entry = { id: number; method: string; path: string; status?: number; duration?: number }

const KEPT = 200

/** What the debug panel lists: no headers, bodies or queries, and nothing at all without the debug switch. */
class RequestLog {
  entries: Entry[] = []
  private count = 0

  constructor() {
    makeAutoObservable(this)
  }

  /** Notes a request; the function it gives notes its end. */
  begin(method: string, url: string) {
    if (!CONFIGS.SHOW_DEBUG_BUTTON) return () => {}
    const started = Date.now()
    const id = ++this.count
    this.entries = [{ id, method, path: url.split('?')[0] }, ...this.entries].slice(0, KEPT)
    return (status: number) => this.end(id, status, Date.now() - started)
  }

  private end(id: number, status: number, duration: number) {
    this.entries = this.entries.map((entry) => (entry.id === id ? { ...entry, status, duration } : entry))
  }
}

export const requestLog = new RequestLog()
