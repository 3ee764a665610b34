type Segment = { text: string; highlighted: boolean }

/** Cuts a message at the words to stress. Of two that overlap, the one that starts first is kept. */
export function highlight(message: string, words: string | string[]): Segment[] {
  const matches = [words]
    .flat()
    .filter(Boolean)
    .flatMap((word) => {
      const found: { start: number; end: number }[] = []
      for (let at = message.indexOf(word); at >= 0; at = message.indexOf(word, at + 1)) {
        found.push({ start: at, end: at + word.length })
      }
      return found
    })
  const segments: Segment[] = []
  let done = 0
  for (const { start, end } of matches.sort((a, b) => a.start - b.start)) {
    if (start < done) continue
    if (start > done) segments.push({ text: message.slice(done, start), highlighted: false })
    segments.push({ text: message.slice(start, end), highlighted: true })
    done = end
  }
  if (done < message.length) segments.push({ text: message.slice(done), highlighted: false })
  return segments
}
