/**
 * Something that the user has started and waits for: a signature, an order, an approval. It keeps what it began with,
 * whatever the stores show meanwhile, and every way it can end goes through `finish`. Only the first end counts: it
 * stops the pauses, cancels the requests that carry `requests`, and is told to `onFinish`.
 *
 *   this.run?.finish({ kind: 'replaced' })
 *   const run = (this.run = new Run({ contractId }, (outcome) => this.tell(outcome)))
 *   run.finish(await work(run).catch(failed))
 *
 * A store finishes its run in `end()` too, so that none outlives its user.
 */
export class Run<Facts extends object, Outcome> {
  outcome?: Outcome
  readonly requests = new AbortController()
  private readonly pauses = new Set<() => void>()

  constructor(
    readonly facts: Readonly<Facts>,
    private readonly onFinish: (outcome: Outcome) => void,
  ) {}

  get isOver() {
    return this.outcome !== undefined
  }

  finish(outcome: Outcome) {
    if (this.isOver) return
    this.outcome = outcome
    this.pauses.forEach((stop) => stop())
    this.requests.abort()
    this.onFinish(outcome)
  }

  /** Waits for the end, whoever brings it about. An answer that is still out keeps nobody waiting. */
  ended() {
    return new Promise<void>((resume) => {
      if (this.isOver) resume()
      this.requests.signal.addEventListener('abort', () => resume())
    })
  }

  /** Waits, and tells whether the run still goes on: `while (await run.pause(2000)) …` */
  pause(milliseconds: number) {
    return new Promise<boolean>((resume) => {
      const end = (goesOn: boolean) => {
        clearTimeout(timer)
        this.pauses.delete(stop)
        resume(goesOn)
      }
      const stop = () => end(false)
      const timer = setTimeout(() => end(true), milliseconds)
      this.pauses.add(stop)
      if (this.isOver) stop()
    })
  }
}
