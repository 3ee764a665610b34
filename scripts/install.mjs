// What a fresh machine lacks: the packages, and for tests a browser. Only Node's own modules may be used here.
import { execFileSync, spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import fs from 'node:fs'
import { patchPackages } from './patches.mjs'

const run = (command, args) => execFileSync(command, args, { stdio: ['ignore', 'inherit', 'inherit'] })
const has = (command) => spawnSync('which', [command], { encoding: 'utf8' }).stdout.trim()

/** Installs the packages when they are missing or the lock file has changed since. */
export function installPackages() {
  const stamp = 'node_modules/.installed'
  const lock = createHash('sha256').update(fs.readFileSync('package-lock.json')).digest('hex')
  if (fs.existsSync(stamp) && fs.readFileSync(stamp, 'utf8') === lock) return patchPackages()
  console.log('Installing packages …')
  run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'])
  fs.writeFileSync(stamp, lock)
}

/** Best first: without windows the tests take half the time. */
const BROWSERS = ['chromium-headless-shell', 'chromium', 'google-chrome']

/** The path of a Chromium; installs one when the machine has none. */
export function findBrowser() {
  const known = () => process.env.CHROMIUM || BROWSERS.map(has).find(Boolean)
  if (known()) return known()
  if (process.getuid?.() === 0 && has('apt-get')) {
    console.log('Installing Chromium …')
    spawnSync('apt-get', ['update', '-qq'], { stdio: 'inherit' })
    for (const name of BROWSERS.slice(0, 2)) {
      spawnSync('apt-get', ['install', '-y', '-qq', '--no-install-recommends', name], { stdio: 'inherit' })
      if (known()) return known()
    }
  }
  run('npx', ['playwright', 'install', 'chromium'])
  return ''
}
