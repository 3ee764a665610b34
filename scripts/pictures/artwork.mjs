// Logos, flags, backgrounds and illustrations: what no icon set has.
import { colours, picture, strokes } from './drawing.mjs'

const { red, white, ink, grey, pale, green } = colours
/**
 * The two pinks of the illustrations: the paler one fills discs and text lines, the stronger one
 * draws outlines and first lines.
 */
const blush = '#FDE6EB'
const rose = '#F9B8C5'
const rounded = 'stroke-linecap="round" stroke-linejoin="round"'

/**
 * `x` is the middle of the text and `y` its baseline. The renderer is given font files for the
 * weights 600 and 700 only, so another weight needs its file added in make-pictures.mjs.
 */
const word = (text, x, y, size, colour, weight = 600) => `
  <text x="${x}" y="${y}" text-anchor="middle" font-family="Be Vietnam Pro" font-weight="${weight}"
    font-size="${size}" fill="${colour}">${text}</text>`

// A "P" whose foot runs on into the line of a signature.
const writtenP = (colour, width = 8) => `
  <path d="M30 52h18a16 16 0 0 0 0-32H30v48c0 12 9 13 16 7s9-6 13-2 8 4 15-2"
    fill="none" stroke="${colour}" stroke-width="${width}" ${rounded}/>`

/**
 * The height follows from the width in the ratio of the 106 by 80 drawing area: 212 wide gives 160
 * high.
 */
export const parvelaLogo = (colour, width) => {
  // Scaling applies before the move, so the foot of the stem at 30, 52 lands at 44, 21.2. The
  // stroke shrinks as well, from 9 to 5.4.
  const mark = `<g transform="translate(26 -10) scale(.6)">${writtenP(colour, 9)}</g>`
  return picture(width, (width * 80) / 106, [106, 80])`${mark}${word('Parvela', 53, 70, 25, colour)}`
}

export const orbanixLogo = (colour, width) => {
  // Two strokes in one colour: an open ring and a tick that reaches out through its gap.
  const mark = `
    <g fill="none" stroke="${colour}" stroke-width="4.5" stroke-linecap="round">
      <path d="M74.5 14.5a17 17 0 1 0 2 14"/><path d="m53 23 7 7 15-16"/>
    </g>`
  // Both words share the middle of the 120-unit width; their baselines lie 12 units apart.
  const name = word('Orbanix', 60, 61, 20, colour) + word('CONTRACT', 60, 73, 8.5, colour)
  return picture(width, (width * 76) / 120, [120, 76])`${mark}${name}`
}

/** The white mark, on a square when it has a background. */
export const appMark = ({ size, background = 'none', corner = 0, scale = 1 }) => picture(size, size, [100, 100])`
  <rect width="100" height="100" rx="${corner}" fill="${background}"/>
  <g transform="translate(50 50) scale(${scale}) translate(-50.5 -49)">${writtenP(white)}</g>`

/** The red ground of the splash and of header bands. */
export const redGround = (width, height) => {
  // The four levels are shares of the height: the left edge, two control points and the right
  // edge. The area is filled from the curve down to the bottom. On a ground 100 high the first
  // wave runs from 62 to 60. Where both waves overlap, the red becomes a little lighter still.
  const wave = (...levels) => {
    const [from, rise, fall, to] = levels.map((level) => level * height)
    return `<path fill="${white}" opacity=".06"
      d="M0 ${from}C${width / 3} ${rise} ${(width * 2) / 3} ${fall} ${width} ${to}V${height}H0z"/>`
  }
  return picture(width, height, [width, height])`
    <linearGradient id="g" x1="0" y1="0" x2="0" y2="1">
      <stop stop-color="#F2294F"/><stop offset="1" stop-color="#D5002E"/>
    </linearGradient>
    <rect width="${width}" height="${height}" fill="url(#g)"/>
    ${wave(0.62, 0.5, 0.78, 0.6)}${wave(0.78, 0.9, 0.62, 0.76)}`
}

/**
 * Ten points, 36 degrees apart, alternate between the tips and the inner corners. Subtracting 90
 * puts the first tip at the top, and `turn` rotates clockwise in degrees. With radius 10 the first
 * point is 10 above the centre, and the second is 2.25 to the right and 3.09 above it. The factor
 * 0.382 is what gives a five-pointed star straight edges.
 */
const star = (x, y, radius, turn = 0) => {
  const points = Array.from({ length: 10 }, (_, i) => {
    const angle = ((i * 36 - 90 + turn) * Math.PI) / 180
    const reach = i % 2 ? radius * 0.382 : radius
    return `${(x + reach * Math.cos(angle)).toFixed(2)},${(y + reach * Math.sin(angle)).toFixed(2)}`
  })
  return `<polygon points="${points.join(' ')}" fill="#FFFF00"/>`
}

/**
 * Each flag fills the whole 36 by 24 area with square corners; `flag` rounds them. Order matters,
 * as later shapes cover earlier ones: in the British flag the upright cross has to follow the
 * diagonals. The keys are the names that `flag` accepts.
 */
const flags = {
  vietnam: `<path fill="#DA251D" d="M0 0h36v24H0z"/>${star(18, 12.4, 7.2)}`,
  china: `<path fill="#EE1C25" d="M0 0h36v24H0z"/>${star(6, 6, 3.6)}
    ${star(12, 2.4, 1.2, 23)}${star(14.4, 4.8, 1.2, 46)}${star(14.4, 8.4, 1.2)}${star(12, 10.8, 1.2, 21)}`,
  spain: `<path fill="#AA151B" d="M0 0h36v24H0z"/><path fill="#F1BF00" d="M0 6h36v12H0z"/>
    <path fill="#AA151B" d="M8.5 9h5v3.6a2.5 2.5 0 0 1-5 0zM8.5 8.2 9.6 7h2.8l1.1 1.2z"/>`,
  unitedKingdom: `<path fill="#012169" d="M0 0h36v24H0z"/>
    <path stroke="#fff" stroke-width="4.8" d="m0 0 36 24M36 0 0 24"/>
    <path stroke="#C8102E" stroke-width="1.6" d="m0 .8 18 12m18 12-18-12M36-.8l-18 12M0 23.2l18-12"/>
    <path stroke="#fff" stroke-width="8" d="M18 0v24M0 12h36"/>
    <path stroke="#C8102E" stroke-width="4.8" d="M18 0v24M0 12h36"/>`,
}

/**
 * The clip cuts the corners and also whatever runs over the edge, such as the ends of the diagonal
 * strokes.
 */
export const flag = (name) => picture(36, 24, [36, 24])`
  <clipPath id="c"><rect width="36" height="24" rx="3"/></clipPath>
  <g clip-path="url(#c)">${flags[name]}</g>`

/** Google's mark keeps its four colours. */
export const fourColoured = (mark) => picture()`
  <clipPath id="c"><path d="${mark}"/></clipPath>
  <g clip-path="url(#c)">
    <path fill="#EA4335" d="M12 12 0 4.6V-2h24v7.5L19 6z"/>
    <path fill="#FBBC05" d="M12 12 0 4.6v14.2z"/>
    <path fill="#34A853" d="M12 12 0 18.8V26h20v-7.4z"/>
    <path fill="#4285F4" d="M12 9.5h12v12h-4.5L12 14.7z"/>
  </g>`

/** A file with its type's name on a coloured band. */
export const fileType = (label, colour) => picture(36, 36, [36, 36])`
  <path fill="#F4F5F7" stroke="${pale}"
    d="M7.5 1.5H20l8 8V31a2.5 2.5 0 0 1-2.5 2.5h-18A2.5 2.5 0 0 1 5 31V4a2.5 2.5 0 0 1 2.5-2.5z"/>
  <path fill="${pale}" d="M20 1.5V7a2.5 2.5 0 0 0 2.5 2.5H28z"/>
  <rect x="2" y="16.5" width="29" height="12" rx="2.5" fill="${colour}"/>
  ${word(label, 16.5, 25.6, label.length > 3 ? 8.4 : 9.4, white, 700)}`

// Illustrations: white sheets on a pale disc, with one red accent each.
const disc = (middle = 96, radius = 76) => `
  <circle cx="110" cy="${middle}" r="${radius}" fill="${blush}" opacity=".55"/>
  <g fill="${rose}"><circle cx="28" cy="62" r="4"/><circle cx="196" cy="50" r="5"/><circle cx="188" cy="136" r="3"/></g>`

/**
 * Each entry of `lines` is the share of the text width that one line fills, inside margins of 12.
 * On a sheet 64 wide, 0.6 gives a line of 24 units. Lines start 16 below the top and follow every
 * 13, so five of them end 73 down; a sheet must be higher than that. `turn` tilts it about its own
 * centre, in degrees.
 */
const sheet = (x, y, width, height, lines, turn = 0) => {
  // The first line gets the stronger pink, as a heading; the rest are paler.
  const text = lines.map((share, i) => {
    const place = `x="${x + 12}" y="${y + 16 + i * 13}" width="${(width - 24) * share}"`
    return `<rect ${place} height="5" rx="2.5" fill="${i ? blush : rose}"/>`
  })
  return `<g transform="rotate(${turn} ${x + width / 2} ${y + height / 2})">
    <rect x="${x}" y="${y}" width="${width}" height="${height}" rx="7" fill="${white}" stroke="${rose}"
      stroke-width="2"/>${text.join('')}
  </g>`
}

/**
 * The tray is filled with white and drawn after the sheet, so it hides what reaches below its rim
 * and the paper seems to stand in it.
 */
export const emptyTray = picture(220, 220, [220, 220])`
  ${disc()}
  ${sheet(78, 36, 64, 80, [0.6, 1, 1, 0.7], -7)}
  <path fill="${white}" stroke="${red}" stroke-width="3" ${rounded}
    d="M52 104h28q4 0 5.6 4l2 5q1.6 4 5.6 4h33.6q4 0 5.6-4l2-5q1.6-4 5.6-4h28v40a9 9 0 0 1-9 9H61a9 9 0 0 1-9-9z"/>`

/**
 * The lens has a white fill to cover the sheet's lines behind it. The cross is centred on the same
 * point, 134, 108, so the two must be moved together.
 */
export const nothingFound = picture(220, 220, [220, 220])`
  ${disc()}
  ${sheet(66, 34, 74, 98, [0.5, 1, 1, 0.8, 1], -4)}
  <g fill="${white}" stroke="${red}" stroke-width="5" ${rounded}>
    <circle cx="134" cy="108" r="24"/><path d="m152 126 18 18"/>
  </g>
  <path stroke="${rose}" stroke-width="4" ${rounded} d="m126 100 16 16m0-16-16 16"/>`

/**
 * The disc is higher and smaller than in the square illustrations: from 76 with radius 72 it spans
 * 4 to 148, within the height of 152.
 */
export const noMethod = picture(232, 160, [220, 152])`
  ${disc(76, 72)}
  ${sheet(62, 24, 96, 92, [0.5, 1, 0.75])}
  <path fill="none" stroke="${red}" stroke-width="3" ${rounded} d="M76 96c7-15 13-15 11-4s-4 9 2 1 9-8 9-2 4 5 11 0"/>
  <circle cx="158" cy="110" r="17" fill="${red}"/>
  <path stroke="${white}" stroke-width="3.5" ${rounded} d="M158 102v16m-8-8h16"/>`

/** An identity card, with the outcome of its check when there is one. */
export const identity = (outcome) => {
  // The tick and the cross have no stroke of their own. They take the white one from the group
  // they are placed in, which also gives the coloured circles a white rim. Without an outcome, or
  // with one not listed here, the group stays empty and the plain card is drawn.
  const badges = {
    passed: `<circle cx="164" cy="132" r="19" fill="${green}"/><path d="m155 132 6.5 6.5L174 126"/>`,
    failed: `<circle cx="164" cy="132" r="19" fill="${red}"/><path d="m157 125 14 14m0-14-14 14"/>`,
  }
  // Both 250 by 200 and 220 by 176 have the ratio 1.25, so the card is enlarged without being
  // stretched.
  return picture(250, 200, [220, 176])`
    ${disc(88)}
    <rect x="48" y="52" width="124" height="84" rx="10" fill="${white}" stroke="${rose}" stroke-width="2"/>
    <path fill="${rose}" d="M60 118a20 16 0 0 1 40 0z"/><circle cx="80" cy="84" r="12" fill="${rose}"/>
    <path stroke="${blush}" stroke-width="6" ${rounded} d="M115 75h40M115 90h40M115 105h22"/>
    <g fill="none" stroke="${white}" stroke-width="3.5" ${rounded}>${badges[outcome] ?? ''}</g>`
}

/** A sheet with a folded corner, for rows and tiles; with a plus where one can be added. */
export const paper = (size, adds = false) => picture(size)`
  <path fill="${blush}" d="M6 1.5h8.5L20 7v13.5a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2v-17a2 2 0 0 1 2-2z"/>
  <path fill="${rose}" d="M14.5 1.5V5a2 2 0 0 0 2 2H20z"/>
  ${strokes(`<path d="${adds ? 'M12 11v7m-3.5-3.5h7' : 'M8 11.5h8M8 15h8M8 18.5h4.5'}"/>`, red, 1.3)}`

/**
 * Reaches from 58 to 302 across and from 70 to 370 down. It is shared by the hole in the veil and
 * the dashed line, so that the two cannot drift apart. The hole depends on the even-odd rule:
 * inside the oval a point lies within two outlines and is left unfilled.
 */
const oval = 'M180 70c-76 0-122 58-122 140s46 160 122 160 122-78 122-160S256 70 180 70z'

/** A veil with a clear oval, to hold a face in. */
export const faceGuide = picture(360, 640, [360, 640])`
  <path fill-rule="evenodd" opacity=".6" d="M0 0h360v640H0z${oval}"/>
  <path fill="none" stroke="${white}" stroke-width="3" stroke-dasharray="10 8" d="${oval}"/>`

/** Where the text stands beside the picture of a signature. */
export const textBeside = (side) => {
  // `side` says where the text is, so 'left' draws lines from 3 to 10 and the picture's frame from
  // 14 to 21. With 'center' the frame surrounds the lines. The frame is given as x, y, width and
  // height. A side outside these five throws, since there is nothing to take apart.
  const [lines, [x, y, width, height]] = {
    left: ['M3 8h7M3 12h7M3 16h5', [14, 6, 7, 12]],
    right: ['M14 8h7M14 12h7M14 16h5', [3, 6, 7, 12]],
    above: ['M5 4h14M8 8h8', [4, 12, 16, 8]],
    below: ['M5 16h14M8 20h8', [4, 4, 16, 8]],
    center: ['M7 10h10M9 14h6', [3, 5, 18, 14]],
  }[side]
  const frame = `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="2"/>`
  return picture()`${strokes(`<path d="${lines}"/>${frame}`)}`
}

/**
 * Both forms are centred on 12, 12 and nearly the same size, so a box does not jump when it is
 * ticked.
 */
export const box = (ticked) =>
  ticked
    ? picture()`
  <rect x="2" y="2" width="20" height="20" rx="5" fill="${red}"/>
  <path fill="none" stroke="${white}" stroke-width="2.2" ${rounded} d="m7 12.3 3.5 3.5L17 8.8"/>`
    : picture()`${strokes('<rect x="2.9" y="2.9" width="18.2" height="18.2" rx="4.2"/>', '#9CA3AF', 1, white)}`

/**
 * The inner disc is there in both states; when not chosen, its fill is 'none' and only the grey
 * ring shows.
 */
export const ring = (chosen) => picture()`
  ${strokes('<circle cx="12" cy="12" r="9.1"/>', chosen ? red : '#9CA3AF', 1, white)}
  <circle cx="12" cy="12" r="5" fill="${chosen ? red : 'none'}"/>`

/** The filled twin of the pie chart: a disc with its slice moved out. */
export const filledPie = picture()`
  <path fill="${ink}" d="M9.6 2.9a1 1 0 0 1 1.2 1v8.3a1 1 0 0 0 1 1h8.3a1 1 0 0 1 1 1.2A10 10 0 1 1 9.6 2.9z
    M13.2 2.1a1 1 0 0 1 1.1-1 10 10 0 0 1 8.6 8.6 1 1 0 0 1-1 1.1h-7.7a1 1 0 0 1-1-1z"/>`

/** The mark of a valid signature, pale enough to read the text on it. */
export const validMark = picture(78)`
  <path fill="none" stroke="${green}" opacity=".5" stroke-width="3.5" ${rounded} d="m4 13 5 5L20.5 6"/>`

/**
 * With radius 12 around 12, 12 the disc reaches from 0 to 24 and leaves no margin.
 */
export const dot = (colour, size) => picture(size)`<circle cx="12" cy="12" r="12" fill="${colour}"/>`

/** A person without a photograph. */
export const person = picture(48)`
  <clipPath id="c"><circle cx="12" cy="12" r="12"/></clipPath>
  <g clip-path="url(#c)" fill="${grey}">
    <path fill="#E5E7EB" d="M0 0h24v24H0z"/>
    <g opacity=".75"><circle cx="12" cy="9.5" r="4.2"/><path d="M3.5 24a8.5 8.5 0 0 1 17 0z"/></g>
  </g>`
