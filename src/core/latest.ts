/** Tells whether the answer to a request is still the one that is waited for. */
export class Latest {
  private run = 0

  /** Starts a run; the function it gives turns false once a later run has begun or `cancel` was called. */
  begin() {
    this.run++
    return this.join()
  }

  /** The same for a request that belongs to the run under way. */
  join() {
    const mine = this.run
    return () => mine === this.run
  }

  cancel() {
    this.run++
  }
}
