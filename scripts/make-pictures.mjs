// Draws src/asset from scripts/pictures when the drawings changed. `--sheet FILE` also saves a sheet of all of them.
import { createHash } from 'node:crypto'
import fs from 'node:fs'
import path from 'node:path'

const folder = 'src/asset'
const stamp = `${folder}/.made-from`
const sheet = process.argv[process.argv.indexOf('--sheet') + 1 || process.argv.length]

const sources = [
  'scripts/make-pictures.mjs',
  ...['drawing', 'artwork', 'table'].map(name => `scripts/pictures/${name}.mjs`),
  ...['lucide-static', 'simple-icons', '@resvg/resvg-js'].map(name => `node_modules/${name}/package.json`),
]
const version = createHash('sha256').update(sources.map(file => fs.readFileSync(file, 'utf8')).join('')).digest('hex')

const upToDate = fs.existsSync(stamp) && fs.readFileSync(stamp, 'utf8') === version
if (!upToDate || sheet) await draw()

async function draw() {
  const { Resvg } = await import('@resvg/resvg-js')
  const { table } = await import('./pictures/table.mjs')
  const fonts = 'node_modules/@expo-google-fonts/be-vietnam-pro'
  const font = {
    loadSystemFonts: false,
    fontFiles: [`${fonts}/600SemiBold/BeVietnamPro_600SemiBold.ttf`, `${fonts}/700Bold/BeVietnamPro_700Bold.ttf`],
  }
  const render = ({ svg, width }, scale) =>
    new Resvg(svg, { fitTo: { mode: 'width', value: width * scale }, font: svg.includes('<text') ? font : { loadSystemFonts: false } })
      .render().asPng()

  const made = new Set()
  for (const [name, drawing] of Object.entries(table)) {
    for (const scale of name.startsWith('app/') ? [1] : [1, 2, 3]) {
      const file = path.join(folder, `${name}${scale > 1 ? `@${scale}x` : ''}.png`)
      fs.mkdirSync(path.dirname(file), { recursive: true })
      fs.writeFileSync(file, render(drawing, scale))
      made.add(file)
    }
  }
  for (const entry of fs.readdirSync(folder, { recursive: true, withFileTypes: true })) {
    const file = path.join(entry.parentPath, entry.name)
    if (entry.isFile() && !made.has(file)) fs.rmSync(file)
  }
  fs.writeFileSync(stamp, version)
  if (sheet) fs.writeFileSync(sheet, render(contactSheet(table), 1))
}

function contactSheet(table) {
  const [columns, cell] = [14, 100]
  const entries = Object.entries(table)
  const cells = entries.map(([name, { svg }], i) => {
    const [x, y] = [(i % columns) * cell, Math.floor(i / columns) * cell]
    const image = `data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}`
    const dark = svg.includes('#FFFFFF') && !svg.includes('rect')
    return `<rect x="${x + 2}" y="${y + 2}" width="${cell - 4}" height="${cell - 4}" fill="${dark ? '#8A2036' : '#fff'}"/>` +
      `<image x="${x + 22}" y="${y + 10}" width="56" height="56" href="${image}"/>` +
      `<text x="${x + cell / 2}" y="${y + 88}" font-size="8" text-anchor="middle" font-family="Be Vietnam Pro" ` +
      `fill="${dark ? '#fff' : '#333'}">${name.slice(-22)}</text>`
  })
  const [width, height] = [columns * cell, Math.ceil(entries.length / columns) * cell]
  return {
    width,
    svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="#ddd"/>${cells.join('')}</svg>`,
  }
}
