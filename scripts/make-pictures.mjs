// Draws src/asset from scripts/pictures when the drawings changed. `--sheet FILE` also saves a sheet of all of them.
import { createHash } from 'node:crypto'
import fs from 'node:fs'
import path from 'node:path'
import { parseArgs } from 'node:util'

const folder = 'src/asset'
const stamp = `${folder}/.made-from`
const { sheet } = parseArgs({ options: { sheet: { type: 'string' } } }).values

/**
 * Whatever can change a picture belongs in this list. The packages are represented by their
 * package.json, which changes with their version.
 */
const sources = [
  'scripts/make-pictures.mjs',
  ...['drawing', 'artwork', 'table'].map((name) => `scripts/pictures/${name}.mjs`),
  ...['lucide-static', 'simple-icons', '@resvg/resvg-js'].map((name) => `node_modules/${name}/package.json`),
]
const version = createHash('sha256')
  .update(sources.map((file) => fs.readFileSync(file, 'utf8')).join(''))
  .digest('hex')

const upToDate = fs.existsSync(stamp) && fs.readFileSync(stamp, 'utf8') === version
// A sheet needs the drawings rendered, so asking for one draws even when nothing changed.
if (!upToDate || sheet) await draw()

async function draw() {
  // Loaded only here, so a run that finds everything up to date never loads the renderer.
  const { Resvg } = await import('@resvg/resvg-js')
  const { table } = await import('./pictures/table.mjs')
  const fonts = 'node_modules/@expo-google-fonts/be-vietnam-pro'
  const font = {
    loadSystemFonts: false,
    fontFiles: [`${fonts}/600SemiBold/BeVietnamPro_600SemiBold.ttf`, `${fonts}/700Bold/BeVietnamPro_700Bold.ttf`],
  }
  const render = ({ svg, width }, scale) => {
    const fitTo = { mode: 'width', value: width * scale }
    // The fonts are handed over only for drawings that contain text.
    return new Resvg(svg, { fitTo, font: svg.includes('<text') ? font : { loadSystemFonts: false } }).render().asPng()
  }

  const made = new Set()
  for (const [name, drawing] of Object.entries(table)) {
    for (const scale of name.startsWith('app/') ? [1] : [1, 2, 3]) {
      const file = path.join(folder, `${name}${scale > 1 ? `@${scale}x` : ''}.png`)
      fs.mkdirSync(path.dirname(file), { recursive: true })
      fs.writeFileSync(file, render(drawing, scale))
      made.add(file)
    }
  }
  // Pictures no longer in the table are removed. The old stamp goes with them, as it is not in
  // `made`, so the new one has to be written after this loop.
  for (const entry of fs.readdirSync(folder, { recursive: true, withFileTypes: true })) {
    const file = path.join(entry.parentPath, entry.name)
    if (entry.isFile() && !made.has(file)) fs.rmSync(file)
  }
  fs.writeFileSync(stamp, version)
  if (sheet) fs.writeFileSync(sheet, contactSheet(table, render))
}

/** All pictures with their names, on a ground that shows white ones too. */
function contactSheet(table, render) {
  const [columns, cell] = [14, 100]
  const entries = Object.entries(table)
  const cells = entries.map(([name, drawing], i) => {
    // Fourteen to a row: entry 15, counted from 0, stands in column 1 of row 1, at 100, 100.
    const [x, y] = [(i % columns) * cell, Math.floor(i / columns) * cell]
    // Whatever its own width, each picture is rendered 180 pixels wide for a place of 60 units.
    // The sheet itself is drawn at double size, so that is more than enough.
    const image = render(drawing, 180 / drawing.width).toString('base64')
    return (
      `<image x="${x + 20}" y="${y + 8}" width="60" height="60" href="data:image/png;base64,${image}"/>` +
      `<text x="${x + cell / 2}" y="${y + 84}" font-size="8" text-anchor="middle" font-family="Be Vietnam Pro">` +
      `${name.slice(-22)}</text>`
    )
  })
  const [width, height] = [columns * cell, Math.ceil(entries.length / columns) * cell]
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">` +
    `<rect width="100%" height="100%" fill="#CBD0D8"/>${cells.join('')}</svg>`
  return render({ svg, width }, 2)
}
