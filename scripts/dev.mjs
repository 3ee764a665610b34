// npm run dev: the same as npm start, with hot reload. The sandbox service runs beside the bundler.
import { execFileSync, spawn } from 'node:child_process'
import { installPackages } from './install.mjs'

installPackages()
execFileSync('npm', ['run', '-s', 'assets'], { stdio: 'inherit' })
/**
 * With the default, the service's two addresses are on 8080 and 8081 and the bundler is on 8090.
 * All three move together with PORT.
 */
const port = Number(process.env.PORT ?? 8080)
const service = (offset) => `http://localhost:${port + offset}`
const bundler = String(port + 10)
const env = {
  ...process.env,
  EXPO_OFFLINE: '1',
  APP_ORIGIN: `http://localhost:${bundler}`,
  EXPO_PUBLIC_CONTRACT_API: `${service(0)}/quillon-web-api/api`,
  EXPO_PUBLIC_INTERNAL_API: `${service(1)}/quillon-web-api/api`,
}
const run = (command, args) => spawn(command, args, { stdio: 'inherit', env })
const children = [
  run(process.execPath, ['--import', 'tsx', 'sandbox/main.ts']),
  run('npx', ['expo', 'start', '--web', '--port', bundler]),
]
/**
 * The two processes live and die together: a signal here, or the end of either child, stops both.
 */
const stop = () => children.forEach((child) => child.kill())
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, stop)
for (const child of children) child.on('exit', stop)
