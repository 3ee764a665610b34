/** A run of text with one look. */
export type Run = { text: string; bold?: boolean; italic?: boolean; underline?: boolean; color?: string; href?: string }

const ENTITIES: Record<string, string> = { nbsp: '\u00a0', amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" }

const decode = (text: string) =>
  text.replace(/&(#x?[\da-f]+|\w+);/gi, (entity, name: string) => {
    // An unknown name stays as it was written, "&" and ";" included.
    if (!name.startsWith('#')) return ENTITIES[name.toLowerCase()] ?? entity
    const code = /^#x/i.test(name) ? parseInt(name.slice(2), 16) : Number(name.slice(1))
    // `String.fromCodePoint` throws above 0x10ffff. Digits that don't parse give NaN, which fails
    // this comparison too, so the entity is kept.
    return code <= 0x10ffff ? String.fromCodePoint(code) : entity
  })

const BLOCKS = /^(p|div|h\d|ul|ol|li|tr|table|blockquote|font|br)$/
const attribute = (tag: string, name: string) => tag.match(new RegExp(`\\b${name}\\s*=\\s*["']?([^"'>]+)`, 'i'))?.[1]

const lookOf = (name: string, tag: string): Partial<Run> => {
  if (/^(b|strong|h\d|th)$/.test(name)) return { bold: true }
  if (/^(i|em)$/.test(name)) return { italic: true }
  if (name === 'u') return { underline: true }
  if (name === 'a') return { underline: true, href: attribute(tag, 'href') }
  if (name === 'font' || name === 'span') {
    const color = attribute(tag, 'color') ?? attribute(tag, 'style')?.match(/(?:^|;)\s*color:\s*([^;]+)/)?.[1]
    return color ? { color } : {}
  }
  return {}
}

/** The simple HTML of the service's notices as paragraphs of text. Scripts, styles and all other tags are dropped. */
export function readHtml(html?: string | null): Run[][] {
  // Scripts and styles go with their content before the tags are read; otherwise their code would
  // show up as text.
  const source = (html ?? '').replace(/<!--[\s\S]*?-->|<(script|style)\b[\s\S]*?<\/\1\s*>/gi, '')
  const paragraphs: Run[][] = [[]]
  const open: { name: string; look: Partial<Run> }[] = []
  // An empty last paragraph is used again, so `</p><p>` breaks the line once.
  const breakLine = () => paragraphs.at(-1)?.length && paragraphs.push([])

  // A token is a tag, a stretch of text or a lone "<", which has no tag name and so counts as
  // text.
  for (const [token, , slash, tagName] of source.matchAll(/(<(\/?)([a-z][a-z\d]*)\b[^>]*>)|[^<]+|</gi)) {
    const name = tagName?.toLowerCase()
    if (!name) {
      // Spaces are collapsed before decoding, since `\s` would also match the no-break space that
      // `&nbsp;` becomes.
      const text = decode(token.replace(/\s+/g, ' '))
      const isBlank = !text.trim() && !paragraphs.at(-1)?.length
      // Looks are merged from the outermost tag inwards, so an inner colour replaces an outer one.
      if (!isBlank) paragraphs.at(-1)?.push(Object.assign({ text }, ...open.map(({ look }) => look)))
      continue
    }
    if (BLOCKS.test(name)) breakLine()
    if (name === 'li' && !slash) paragraphs.at(-1)?.push({ text: '• ' })
    if (slash) {
      // Closing a tag also ends whatever was opened inside it: in `<b><i>x</b>y`, "y" is plain. A
      // closing tag without an opening one is ignored.
      const at = open.findLastIndex((one) => one.name === name)
      if (at >= 0) open.splice(at)
    } else if (name !== 'br') open.push({ name, look: lookOf(name, token) })
  }
  // A final break can leave an empty paragraph, which is dropped here.
  return paragraphs.filter((runs) => runs.length)
}

/** The words and lines alone, for a text that holds what strangers have written: their links lead nowhere. */
export const wordsOf = (html: string) =>
  readHtml(html.replaceAll('\n', '<br>'))
    .map((runs) => runs.map(({ text }) => text).join(''))
    .join('\n')
