// npm run android: builds the app, and starts it on the phone or emulator that is connected.
import { execFileSync, spawn } from 'node:child_process'
import { join } from 'node:path'
import { installPackages } from './install.mjs'

const SERVICE_PORTS = [8080, 8081, 8082, 8083]
const BUNDLER_PORT = 8090

const sdk = process.env.ANDROID_HOME || process.env.ANDROID_SDK_ROOT
const adb = (...args) => execFileSync(sdk ? join(sdk, 'platform-tools/adb') : 'adb', args, { encoding: 'utf8' })

/** A phone has the local service of this machine at the same ports of its own. */
const shareService = () => {
  const devices = adb('devices').matchAll(/^(\S+)\tdevice$/gm)
  for (const [, device] of devices)
    for (const port of SERVICE_PORTS) adb('-s', device, 'reverse', `tcp:${port}`, `tcp:${port}`)
}

installPackages()
execFileSync('npm', ['run', 'prebuild'], { stdio: 'inherit' })
const app = spawn('npx', ['expo', 'run:android', '--port', String(BUNDLER_PORT)], {
  stdio: 'inherit',
  env: { ...process.env, EXPO_PUBLIC_LOCAL_HOST: 'localhost' },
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
