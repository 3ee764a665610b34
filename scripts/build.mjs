// Builds the browser form of the app into dist/ when something it is made of has changed.
import { execFileSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import fs from 'node:fs'
import path from 'node:path'

const SOURCES = [
  'src',
  'scripts',
  'app.json',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'public/index.html',
  '.env',
]
const MADE = ['src/asset']

function* filesOf(entry) {
  if (!fs.existsSync(entry) || MADE.includes(entry)) return
  if (!fs.statSync(entry).isDirectory()) yield entry
  else for (const name of fs.readdirSync(entry).sort()) yield* filesOf(path.join(entry, name))
}

function fingerprint() {
  const hash = createHash('sha256')
  for (const entry of SOURCES) {
    for (const file of filesOf(entry)) if (!/\.test\.tsx?$/.test(file)) hash.update(file).update(fs.readFileSync(file))
  }
  for (const [name, value] of Object.entries(process.env).sort()) {
    if (name.startsWith('EXPO_PUBLIC_')) hash.update(`${name}=${value}\n`)
  }
  return hash.digest('hex')
}

/** Of a picture's three files a browser draws the smallest, whatever its screen. The sharpest takes its place. */
function sharpenPictures() {
  const folder = 'dist/assets/src/asset'
  for (const name of fs.readdirSync(folder)) {
    if (name.includes('@2x')) fs.rmSync(path.join(folder, name))
    if (name.includes('@3x')) fs.renameSync(path.join(folder, name), path.join(folder, name.replace('@3x', '')))
  }
}

export function buildIfChanged() {
  const stamp = 'dist/.built'
  const now = fingerprint()
  if (fs.existsSync(stamp) && fs.readFileSync(stamp, 'utf8') === now) return
  console.log('Building the app …')
  execFileSync('npm', ['run', '-s', 'build:web'], { stdio: ['ignore', 'ignore', 'inherit'] })
  sharpenPictures()
  fs.writeFileSync(stamp, now)
}
