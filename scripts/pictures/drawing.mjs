// The hand that draws every picture: one stroke width, one grid of 24 units, one palette.
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'

const require = createRequire(import.meta.url)
const STROKE = 1.75

export const colours = {
  ink: '#2D3036',
  grey: '#6B7280',
  pale: '#D1D3D8',
  white: '#FFFFFF',
  red: '#EE0033',
  green: '#12B76A',
  amber: '#EA9000',
  blue: '#1388CC',
}
const { ink, white } = colours

/** A picture of `width` by `height` points; what the template says is drawn on a grid of `grid` units. */
export const picture =
  (width = 24, height = width, grid = [24, 24]) =>
  (parts, ...values) => {
    const size = `width="${width}" height="${height}" viewBox="0 0 ${grid.join(' ')}"`
    return { svg: `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${String.raw(parts, ...values)}</svg>`, width }
  }

/** The shapes of an icon of the open set, one element each. */
const shapes = (name) => {
  const svg = readFileSync(require.resolve(`lucide-static/icons/${name}.svg`), 'utf8')
  return [...svg.matchAll(/<(?:path|circle|rect|line|polyline|polygon|ellipse)\b[^>]*\/>/g)].map(([shape]) => shape)
}

export const strokes = (body, colour = ink, scale = 1, fill = 'none') =>
  `<g fill="${fill}" stroke="${colour}" stroke-width="${STROKE / scale}" stroke-linecap="round" ` +
  `stroke-linejoin="round">${body}</g>`

/** An icon made smaller with its stroke kept, its top left corner at x, y. */
const placed = (name, x, y, scale, colour = ink) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${strokes(shapes(name).join(''), colour, scale)}</g>`

/** An outline icon. Large ones have a finer stroke, so that all look equally heavy. */
export const line = (name, colour = ink, size = 24) =>
  picture(size)`${strokes(shapes(name).join(''), colour, Math.sqrt(size / 24))}`

/** An outline icon that is shown at half its size and needs a stronger stroke there. */
export const bold = (name, colour = ink) => picture()`${strokes(shapes(name).join(''), colour, 0.65)}`

/** The body, shown only where the mask is white. */
const masked = (mask, body) =>
  `<mask id="m" maskUnits="userSpaceOnUse" x="0" y="0" width="24" height="24">${mask}</mask>` +
  `<g mask="url(#m)">${body}</g>`

/**
 * The solid twin of an outline icon: the shapes listed in `body` are filled, the others cut out of them, as lines or
 * as whole holes.
 */
export const solid = (name, { colour = ink, body = [0], holes = false } = {}) => {
  const all = shapes(name)
  const filled = all.filter((_, i) => body.includes(i)).join('')
  const cut = all.filter((_, i) => !body.includes(i)).join('')
  const mask =
    strokes(filled, '#fff', 1, '#fff') +
    (holes ? strokes(cut.replace(/ d="([^"]*)"/g, ' d="$1z"'), '#000', 1, '#000') : strokes(cut, '#000'))
  return picture()`${masked(mask, `<rect width="24" height="24" fill="${colour}"/>`)}`
}

/** An icon with a small one in its lower right corner. */
export const marked = (name, mark, colour = ink) => {
  const room = '<rect width="24" height="24" fill="#fff"/><circle cx="18" cy="18" r="6.6"/>'
  const main = masked(room, strokes(shapes(name).join(''), colour))
  return picture()`${main}${placed(mark, 12.6, 12.6, 0.45, colour)}`
}

/** A white icon on a coloured disc. */
export const disc = (name, colour, size = 24) =>
  picture(size)`<circle cx="12" cy="12" r="11" fill="${colour}"/>${placed(name, 5.4, 5.4, 0.55, white)}`

/** A coloured icon on a pale disc of the same colour, for dialogs. */
export const halo = (name, colour, size = 64) => picture(size)`
  <circle cx="12" cy="12" r="12" fill="${colour}" opacity=".08"/>
  <circle cx="12" cy="12" r="9" fill="${colour}" opacity=".1"/>
  <g transform="translate(6.4 6.4) scale(.467)">${strokes(shapes(name).join(''), colour)}</g>`

/** A provider's mark, in its own colour unless another is given. */
export const brand = (name, colour, size = 24) => {
  const mark = require('simple-icons')[`si${name}`]
  return picture(size)`<path d="${mark.path}" fill="${colour ?? `#${mark.hex}`}"/>`
}
