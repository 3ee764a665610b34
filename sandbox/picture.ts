/*
 * Fills SVG templates with text and renders them to PNG bytes for signatures, floor plans, scanned
 * pages and identity cards. Each exported function builds one complete drawing and hands it to
 * `png`, which rasterises it with the bundled Roboto faces. Names and card numbers pass through
 * `escape` on the way into the markup. No state is kept between calls apart from the font paths,
 * which are resolved once when the module loads.
 */
import { createRequire } from 'node:module'
import { Resvg } from '@resvg/resvg-js'

/**
 * An ES module has no `require` of its own, so one is created to find the fonts inside the
 * installed package. Resolving happens at import, so a missing font fails there and not at the
 * first picture. System fonts are turned off in `png`, so text can only use these three faces.
 */
const fontFiles = [
  '400Regular/Roboto_400Regular',
  '500Medium/Roboto_500Medium',
  '400Regular_Italic/Roboto_400Regular_Italic',
].map((name) => createRequire(import.meta.url).resolve(`@expo-google-fonts/roboto/${name}.ttf`))

/** A PNG picture of an SVG drawing. */
const png = (svg: string) =>
  new Resvg(svg, { font: { fontFiles, loadSystemFonts: false, defaultFontFamily: 'Roboto' } }).render().asPng()

/**
 * Covers text between tags, where `<` and `&` would break the markup; quotes stay as they are, so
 * the result does not suit an attribute value. The text is replaced in one pass, so the `&` of a
 * new `&lt;` is not escaped again: `A&B<C` becomes `A&amp;B&lt;C`.
 */
const escape = (text: string) => text.replace(/[<&]/g, (it) => ({ '<': '&lt;', '&': '&amp;' })[it] ?? it)

/** The drawn signature of a person. */
export const signaturePicture = (name: string) => {
  // Takes the last word, so "Nguyễn Minh Anh" signs as "Anh", and a name of one word is used
  // whole.
  const lastName = escape(name.split(' ').at(-1) ?? name)
  // This drawing has no background rectangle, unlike the others, so the picture stays transparent
  // around the strokes and can lie on top of a page.
  return png(
    `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="260"><g fill="none" stroke="#1d4ed8" stroke-linecap="round">
    <path stroke-width="6" d="M60 190c60-150 110-160 90-60s-30 90 40 10 60-30 50 10 40 20 80-20 90-20 210-30"/>
    <path stroke-width="4" d="M90 215c140-20 300-20 420-34"/></g>
    <text x="330" y="110" font-size="64" font-style="italic" fill="#1d4ed8">${lastName}</text></svg>`,
  )
}

/** A floor plan, as it might be attached to a lease. */
export const floorPlan = () =>
  png(`<svg xmlns="http://www.w3.org/2000/svg" width="900" height="640" font-size="26" fill="#1f2937">
    <rect width="900" height="640" fill="#fff"/>
    <g fill="none" stroke="#374151" stroke-width="8"><rect x="60" y="90" width="780" height="490"/>
    <path d="M400 90v230M60 320h220M360 320h480M560 320v260"/></g>
    <text x="60" y="56" font-size="32" font-weight="500">Sơ đồ mặt bằng tầng 5</text>
    <text x="150" y="215">Phòng họp</text><text x="540" y="215">Khu làm việc</text>
    <text x="220" y="460">Sảnh đón khách</text><text x="640" y="460">Kho</text></svg>`)

/** A page of a paper contract, as a scanner sees it. */
export const scannedPage = (name: string, page: number) => {
  // Grey bars stand in for lines of text. They start at y 230 and step by 34, so the last of the
  // 22 lies at 230 + 21 * 34 = 944, well inside the height of 1169.
  const lines = Array.from({ length: 22 }, (_, i) => {
    // Every sixth bar is short, like the end of a paragraph. The others vary between 581 and 640
    // without randomness, so the same page always looks the same: bar 0 is 640 wide, bar 1 is 603
    // and bar 2 is 626.
    const width = i % 6 === 5 ? 320 : 640 - ((i * 37) % 60)
    return `<rect x="90" y="${230 + i * 34}" width="${width}" height="9" rx="3"/>`
  })
  // The paper colour is drawn outside the rotated group, so the slight tilt about the middle of
  // the page moves the text and leaves no bare corners.
  return png(`<svg xmlns="http://www.w3.org/2000/svg" width="827" height="1169" fill="#4b5563">
    <rect width="827" height="1169" fill="#fbfaf6"/><g transform="rotate(0.6 413 585)">
    <text x="90" y="130" font-size="28" font-weight="500" fill="#111827">${escape(name)}</text>
    <text x="90" y="170" font-size="20">Trang ${page}</text><g fill="#9ca3af">${lines.join('')}</g></g></svg>`)
}

/** An identity card from either side. */
export const identityCard = (number: string, isFront: boolean) =>
  png(`<svg xmlns="http://www.w3.org/2000/svg" width="860" height="540" font-size="26" fill="#1f2937">
    <rect width="860" height="540" rx="28" fill="#d8eef0"/>
    ${
      isFront
        ? `<text x="250" y="70" font-size="30" font-weight="500">CĂN CƯỚC CÔNG DÂN</text>
    <rect x="50" y="130" width="190" height="250" fill="#9ca3af"/><circle cx="145" cy="215" r="50" fill="#f3f4f6"/>
    <path d="M65 380c0-130 160-130 160 0z" fill="#f3f4f6"/><text x="280" y="180">Số: ${escape(number)}</text>
    <g fill="#9ca3af"><rect x="280" y="220" width="420" height="14"/><rect x="280" y="270" width="330" height="14"/>
    <rect x="280" y="320" width="480" height="14"/></g>`
        : `<rect x="50" y="60" width="130" height="100" rx="12" fill="#d4a72c"/>
    <g fill="#9ca3af"><rect x="230" y="80" width="480" height="14"/><rect x="230" y="130" width="390" height="14"/></g>
    <g font-size="34" font-family="monospace"><text x="50" y="400">IDVNM${escape(number)}&lt;&lt;&lt;</text></g>`
    }</svg>`)
