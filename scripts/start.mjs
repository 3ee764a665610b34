// npm start: everything a clean clone needs, then the sandbox service, which also serves the app.
import { spawn } from 'node:child_process'
import { buildIfChanged } from './build.mjs'
import { installPackages } from './install.mjs'

installPackages()
buildIfChanged()
const service = spawn(process.execPath, ['--import', 'tsx', 'sandbox/main.ts'], { stdio: 'inherit' })
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => service.kill(signal))
service.on('exit', (code) => process.exit(code ?? 0))
