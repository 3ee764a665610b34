// npm run android: builds the app, and starts it on the phone or emulator that is connected.
import { execFileSync, spawn } from 'node:child_process'
import { existsSync } from 'node:fs'
import { homedir } from 'node:os'
import { join } from 'node:path'
import { installPackages } from './install.mjs'

const SERVICE_PORTS = [8080, 8081, 8082, 8083]
const BUNDLER_PORT = 8090

const { ANDROID_HOME, ANDROID_SDK_ROOT } = process.env
/** Where Android Studio installs it, on Linux and on a Mac. */
const USUAL_PLACES = ['Android/Sdk', 'Library/Android/sdk'].map((place) => join(homedir(), place))
const adbOf = (sdk) => join(sdk, 'platform-tools/adb')

const sdk = [ANDROID_HOME, ANDROID_SDK_ROOT, ...USUAL_PLACES].find((place) => place && existsSync(adbOf(place)))
if (!sdk) {
  console.error('The Android SDK is missing: install it, and set ANDROID_HOME to its folder.')
  process.exit(1)
}

/** A phone has the local service of this machine at the same ports of its own. */
const shareService = () => {
  const adb = (...args) => execFileSync(adbOf(sdk), args, { encoding: 'utf8' })
  const devices = adb('devices').matchAll(/^(\S+)\tdevice$/gm)
  for (const [, device] of devices)
    for (const port of SERVICE_PORTS) adb('-s', device, 'reverse', `tcp:${port}`, `tcp:${port}`)
}

installPackages()
execFileSync('npm', ['run', 'prebuild'], { stdio: 'inherit' })
const app = spawn('npx', ['expo', 'run:android', '--port', String(BUNDLER_PORT)], {
  stdio: 'inherit',
  env: { ...process.env, ANDROID_HOME: sdk, EXPO_PUBLIC_LOCAL_HOST: 'localhost' },
})
shareService()
// An emulator may start with the app, and a cable may be pulled out and in.
const timer = setInterval(() => {
  try {
    shareService()
  } catch {
    // The device has just gone.
  }
}, 5000)
app.on('exit', (code) => {
  clearInterval(timer)
  process.exit(code ?? 0)
})
