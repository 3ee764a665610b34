const LONGEST_MS = 60_000

/** Calls `end` once a transfer has stood still for a minute: its line is lost, though nothing says so. */
export const watchStandstill = (end: () => void) => {
  let timer = setTimeout(end, LONGEST_MS)
  const stop = () => clearTimeout(timer)
  const moved = () => {
    stop()
    timer = setTimeout(end, LONGEST_MS)
  }
  return { moved, stop }
}
