// Logos, flags, backgrounds and illustrations: what no icon set has.
import { colours, picture, placed, strokes } from './drawing.mjs'

const { red, white, ink, grey, pale, green } = colours
const blush = '#FDE6EB'
const rose = '#F9B8C5'

// A "P" written in one stroke, like the start of a signature.
const writtenP = (colour, width = 8) =>
  `<path d="M22 76V24h20a16 16 0 0 1 0 32H33c10 0 12 18 22 18 7 0 9-8 19-8" fill="none" stroke="${colour}" ` +
  `stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`

const word = (text, x, y, size, colour, weight = 600) =>
  `<text x="${x}" y="${y}" text-anchor="middle" font-family="Be Vietnam Pro" font-weight="${weight}" ` +
  `font-size="${size}" fill="${colour}">${text}</text>`

export const parvelaLogo = (colour, width) =>
  picture(`<g transform="translate(26 -10) scale(.6)">${writtenP(colour, 9)}</g>${word('Parvela', 53, 70, 25, colour)}`,
    width, width * 80 / 106, [106, 80])

export const orbanixLogo = (colour, width) =>
  picture(
    `<g fill="none" stroke="${colour}" stroke-linecap="round" stroke-width="4.5"><path d="M74.5 14.5a17 17 0 1 0 2 14"/>` +
    `<path d="m53 23 7 7 15-16"/></g>${word('Orbanix', 60, 61, 20, colour)}${word('CONTRACT', 60, 73, 8.5, colour)}`,
    width, width * 76 / 120, [120, 76])

export const appIcon = (background, width, scale = 1) =>
  picture(
    (background ? `<rect width="100" height="100" fill="${background}"/>` : '') +
    `<g transform="translate(50 50) scale(${scale}) translate(-48 -50)">${writtenP(white)}</g>`, width, width, [100, 100])

export const webIcon = width =>
  picture(`<rect width="100" height="100" rx="22" fill="${red}"/><g transform="translate(2 0)">${writtenP(white, 10)}</g>`,
    width, width, [100, 100])

const waves = (width, height) =>
  `<g fill="${white}"><path opacity=".06" d="M0 ${height * 0.62}C${width * 0.3} ${height * 0.5} ${width * 0.6} ` +
  `${height * 0.78} ${width} ${height * 0.6}V${height}H0z"/><path opacity=".06" d="M0 ${height * 0.78}C${width * 0.35} ` +
  `${height * 0.9} ${width * 0.65} ${height * 0.62} ${width} ${height * 0.76}V${height}H0z"/></g>`

/** The red ground of the splash and of header bands. */
export const redGround = (width, height) =>
  picture(
    `<defs><linearGradient id="g" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#F2294F"/>` +
    `<stop offset="1" stop-color="#D5002E"/></linearGradient></defs>` +
    `<rect width="${width}" height="${height}" fill="url(#g)"/>${waves(width, height)}`, width, height, [width, height])

const star = (x, y, r, turn = 0) => {
  const points = Array.from({ length: 10 }, (_, i) => {
    const angle = (i * 36 - 90 + turn) * Math.PI / 180
    const reach = i % 2 ? r * 0.382 : r
    return `${(x + reach * Math.cos(angle)).toFixed(2)},${(y + reach * Math.sin(angle)).toFixed(2)}`
  })
  return `<polygon points="${points.join(' ')}"/>`
}

const flags = {
  vietnam: `<rect width="36" height="24" fill="#DA251D"/><g fill="#FFFF00">${star(18, 12.4, 7.2)}</g>`,
  china: `<rect width="36" height="24" fill="#EE1C25"/><g fill="#FFFF00">${star(6, 6, 3.6)}${star(12, 2.4, 1.2, 23)}` +
    `${star(14.4, 4.8, 1.2, 46)}${star(14.4, 8.4, 1.2)}${star(12, 10.8, 1.2, 21)}</g>`,
  spain: '<rect width="36" height="24" fill="#AA151B"/><rect y="6" width="36" height="12" fill="#F1BF00"/>' +
    '<path d="M8.5 9h5v3.6a2.5 2.5 0 0 1-5 0z" fill="#AA151B"/><path d="M8.5 8.2 9.6 7h2.8l1.1 1.2z" fill="#AA151B"/>',
  unitedKingdom: '<rect width="36" height="24" fill="#012169"/>' +
    '<path d="m0 0 36 24M36 0 0 24" stroke="#fff" stroke-width="4.8"/>' +
    '<path d="M0 0 18 12M36 24 18 12" stroke="#C8102E" stroke-width="1.6" transform="translate(0 .8)"/>' +
    '<path d="M36 0 18 12M0 24l18-12" stroke="#C8102E" stroke-width="1.6" transform="translate(0 -.8)"/>' +
    '<path d="M18 0v24M0 12h36" stroke="#fff" stroke-width="8"/><path d="M18 0v24M0 12h36" stroke="#C8102E" stroke-width="4.8"/>',
}

export const flag = name =>
  picture(`<clipPath id="c"><rect width="36" height="24" rx="3"/></clipPath><g clip-path="url(#c)">${flags[name]}</g>`,
    36, 24, [36, 24])

/** Google's mark keeps its four colours. */
export const fourColoured = mark =>
  picture(
    `<clipPath id="c"><path d="${mark}"/></clipPath><g clip-path="url(#c)"><rect width="24" height="24" fill="#4285F4"/>` +
    '<path d="M12 12 0 4.6V-2h24v7.5L19 6z" fill="#EA4335"/><path d="M12 12 1 5.2v13.6z" fill="#FBBC05"/>' +
    '<path d="M12 12 .6 18.4V26H20v-7.4z" fill="#34A853"/><path d="M12 9.5h12v5.2H12z" fill="#4285F4"/></g>')

/** A file with its type's name on a coloured band. */
export const fileType = (label, colour) =>
  picture(
    `<path d="M7 1.5h13l8 8V31a2.5 2.5 0 0 1-2.5 2.5h-18A2.5 2.5 0 0 1 5 31V4a2.5 2.5 0 0 1 2-2.5z" fill="#F4F5F7" ` +
    `stroke="${pale}"/><path d="M20 1.5V7a2.5 2.5 0 0 0 2.5 2.5H28z" fill="${pale}"/>` +
    `<rect x="2" y="16.5" width="29" height="12" rx="2.5" fill="${colour}"/>` +
    word(label, 16.5, 25.6, label.length > 3 ? 8.4 : 9.4, white, 700), 36, 36, [36, 36])

// Illustrations: flat sheets on a pale disc, one red accent each.
const sheet = (x, y, width, height, lines, turn = 0) =>
  `<g transform="rotate(${turn} ${x + width / 2} ${y + height / 2})"><rect x="${x}" y="${y}" width="${width}" ` +
  `height="${height}" rx="7" fill="${white}" stroke="${rose}" stroke-width="2"/>` +
  lines.map((share, i) => `<rect x="${x + 12}" y="${y + 16 + i * 13}" width="${(width - 24) * share}" height="5" rx="2.5" ` +
    `fill="${i ? blush : rose}"/>`).join('') + '</g>'

const scene = (body, height = 220) =>
  `<circle cx="110" cy="${height / 2 - 14}" r="76" fill="${blush}" opacity=".55"/><g fill="${rose}"><circle cx="28" cy="62" r="4"/>` +
  `<circle cx="196" cy="50" r="5"/><circle cx="188" cy="136" r="3"/></g>${body}`

const signatureLine = (x, y, colour = red) =>
  `<path d="M${x} ${y}c7-15 13-15 11-4s-4 9 2 1 9-8 9-2 4 5 11 0" fill="none" stroke="${colour}" stroke-width="3" ` +
  'stroke-linecap="round" stroke-linejoin="round"/>'

export const emptyTray = picture(scene(
  sheet(78, 36, 64, 80, [0.6, 1, 1, 0.7], -7) +
  `<path d="M52 104h28a6 6 0 0 1 5.6 4l2 5a6 6 0 0 0 5.6 4h33.6a6 6 0 0 0 5.6-4l2-5a6 6 0 0 1 5.6-4h28v40a9 9 0 0 1-9 9H61a9 9 0 0 1-9-9z" ` +
  `fill="${white}" stroke="${red}" stroke-width="3" stroke-linejoin="round"/>`), 220, 220, [220, 220])

export const nothingFound = picture(scene(
  sheet(66, 34, 74, 98, [0.5, 1, 1, 0.8, 1], -4) +
  `<g fill="${white}" stroke="${red}" stroke-width="5" stroke-linecap="round"><circle cx="134" cy="108" r="24"/>` +
  `<path d="m152 126 18 18"/></g><path d="m126 100 16 16m0-16-16 16" stroke="${rose}" stroke-width="4" stroke-linecap="round"/>`),
220, 220, [220, 220])

export const noMethod = picture(scene(
  sheet(62, 24, 96, 92, [0.5, 1, 0.75], 0) + signatureLine(76, 96) +
  `<circle cx="158" cy="110" r="17" fill="${red}"/><path d="M158 102v16m-8-8h16" stroke="${white}" stroke-width="3.5" stroke-linecap="round"/>`,
  152), 232, 160, [220, 152])

export const verified = outcome => picture(scene(
  `<rect x="48" y="52" width="124" height="84" rx="10" fill="${white}" stroke="${rose}" stroke-width="2"/>` +
  `<circle cx="80" cy="84" r="12" fill="${rose}"/><path d="M60 118a20 16 0 0 1 40 0z" fill="${rose}"/>` +
  `<g fill="${blush}"><rect x="112" y="72" width="46" height="6" rx="3"/><rect x="112" y="87" width="46" height="6" rx="3"/>` +
  `<rect x="112" y="102" width="28" height="6" rx="3"/></g>` +
  (outcome === undefined ? '' : `<circle cx="164" cy="132" r="19" fill="${outcome ? green : red}"/>` +
    placed(outcome ? 'check' : 'x', 151, 119, 26 / 24, white).replace(/stroke-width="[^"]*"/, 'stroke-width="2.6"')),
  200), 250, 200, [220, 176])

/** A sheet with a folded corner, for rows and tiles; with a plus where one can be added. */
export const paper = (size, adds = false) => picture(
  `<path d="M6 1.5h8.5L20 7v13.5a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2v-17a2 2 0 0 1 2-2z" fill="${blush}"/>` +
  `<path d="M14.5 1.5V5a2 2 0 0 0 2 2H20z" fill="${rose}"/>` +
  (adds ? strokes('<path d="M12 11v7m-3.5-3.5h7"/>', red)
    : strokes('<path d="M8 11.5h8M8 15h8M8 18.5h4.5"/>', red, 1.3)), size)

/** A veil with a clear oval, to hold a face in. */
export const faceGuide = picture(
  `<path fill-rule="evenodd" fill="#000" opacity=".6" d="M0 0h360v640H0zM180 70c-76 0-122 58-122 140s46 160 122 160 122-78 122-160S256 70 180 70z"/>` +
  `<path fill="none" stroke="${white}" stroke-width="3" stroke-dasharray="10 8" d="M180 70c-76 0-122 58-122 140s46 160 122 160 122-78 122-160S256 70 180 70z"/>`,
  360, 640, [360, 640])

/** Where the text stands beside the picture of a signature. */
export const textBeside = side => {
  const places = {
    left: ['M3 8h7M3 12h7M3 16h5', 'M14 7h7v10h-7z'],
    right: ['M14 8h7M14 12h7M14 16h5', 'M3 7h7v10H3z'],
    above: ['M5 4h14M8 8h8', 'M5 12h14v8H5z'],
    below: ['M5 16h14M8 20h8', 'M5 4h14v8H5z'],
    center: ['M7 10h10M9 14h6', 'M3 5h18v14H3z'],
  }
  const [lines, frame] = places[side]
  return picture(strokes(`<path d="${lines}"/><path d="${frame}"/>`, ink))
}

export const box = (ticked, colour = red) => picture(ticked
  ? `<rect x="2" y="2" width="20" height="20" rx="5" fill="${colour}"/>` +
    `<path d="m7 12.3 3.5 3.5L17 8.8" fill="none" stroke="${white}" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round"/>`
  : `<rect x="2.9" y="2.9" width="18.2" height="18.2" rx="4.2" fill="${white}" stroke="${pale}" stroke-width="1.75"/>`)

export const ring = chosen => picture(chosen
  ? `<circle cx="12" cy="12" r="9.1" fill="${white}" stroke="${red}" stroke-width="1.75"/><circle cx="12" cy="12" r="5" fill="${red}"/>`
  : `<circle cx="12" cy="12" r="9.1" fill="${white}" stroke="${pale}" stroke-width="1.75"/>`)

export const dot = (colour, size) => picture(`<circle cx="12" cy="12" r="12" fill="${colour}"/>`, size)

/** A person without a photograph. */
export const person = picture(
  `<clipPath id="c"><circle cx="12" cy="12" r="12"/></clipPath><g clip-path="url(#c)"><rect width="24" height="24" fill="#E5E7EB"/>` +
  `<g fill="${grey}" opacity=".75"><circle cx="12" cy="9.5" r="4.2"/><path d="M3.5 24a8.5 8.5 0 0 1 17 0z"/></g></g>`, 48)
