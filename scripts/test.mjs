// npm test: every check of the project, on a clean clone too.
// `npm test -- types unit` runs only the named ones.
import { spawn } from 'node:child_process'
import { findBrowser, installPackages } from './install.mjs'

installPackages()
const browser = findBrowser()
const { buildIfChanged } = await import('./build.mjs')

const CHECKS = {
  types: 'npx tsc --noEmit',
  lint: 'npx eslint . --max-warnings 0 && npx knip --no-progress',
  unit: 'npx vitest run',
  browser: 'npx playwright test',
  android: 'npm run -s build:android && npm run -s prebuild -- --clean',
}

const wanted = process.argv.slice(2)
const unknown = wanted.filter((name) => !(name in CHECKS))
if (unknown.length) {
  console.error(`No such check: ${unknown.join(', ')}. There are ${Object.keys(CHECKS).join(', ')}.`)
  process.exit(2)
}

/** Runs one check and shows its output whole, so that parallel ones don't mix. */
const run = (name) =>
  new Promise((done) => {
    const started = Date.now()
    const child = spawn('bash', ['-c', CHECKS[name]], {
      env: { ...process.env, ...(browser && { CHROMIUM: browser }), EXPO_OFFLINE: '1', FORCE_COLOR: '0' },
      stdio: ['ignore', 'pipe', 'pipe'],
    })
    let output = ''
    child.stdout.on('data', (text) => (output += text))
    child.stderr.on('data', (text) => (output += text))
    child.on('exit', (code) => {
      const seconds = ((Date.now() - started) / 1000).toFixed(1)
      console.log(`\n── ${name}: ${code === 0 ? 'passed' : 'FAILED'} in ${seconds} s\n${output.trim()}`)
      done(code === 0)
    })
  })

const names = wanted.length ? wanted : Object.keys(CHECKS)
buildIfChanged() // makes the pictures that types and bundles refer to
const early = names.filter((name) => name !== 'browser' && name !== 'android')
const results = await Promise.all(early.map(run))
for (const name of names.filter((one) => !early.includes(one))) results.push(await run(name))

const passed = results.filter(Boolean).length
console.log(`\n${passed} passed, ${results.length - passed} failed`)
process.exit(passed === results.length ? 0 : 1)
