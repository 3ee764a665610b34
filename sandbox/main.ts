/**
 * Serves on four ports in a row: the app with the contract host, the internal host, and the two remote-signing
 * services.
 */
import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import type { Context } from 'hono'
import { compress } from 'hono/compress'
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, join, relative } from 'node:path'
import { fileURLToPath } from 'node:url'

import { accounts, PASSWORD } from './records/accounts'
import { createService } from './service'
import { OTP } from './signIn'

const require = createRequire(import.meta.url)
const here = dirname(fileURLToPath(import.meta.url))
const dist = join(here, '../dist')

const FONTS: Record<string, string> = {
  400: '400Regular/BeVietnamPro_400Regular',
  600: '600SemiBold/BeVietnamPro_600SemiBold',
}

/** On a wide window the app moves into a phone's frame. */
const FRAME = `<script>if (top === self && Math.min(innerWidth, screen.width) >= 800) location.replace('/_sandbox/phone#' + location.pathname + location.search)</script>`

const accountsToShow = () => ({
  password: PASSWORD,
  otp: OTP,
  accounts: accounts().map(({ userName, userId, fullName, phone, purpose }) => ({
    userName,
    userId,
    fullName,
    phone,
    purpose: purpose.vi,
  })),
})

const port = Number(process.env.PORT ?? 8080)
const { contract, internal, remoteSigning } = createService()

contract.get('/_sandbox/phone', (c) => c.html(readFileSync(join(here, 'phone.html'), 'utf8')))
contract.get('/_sandbox/font/:weight', (c) =>
  c.body(readFileSync(require.resolve(`@expo-google-fonts/be-vietnam-pro/${FONTS[c.req.param('weight')]}.ttf`))),
)
contract.get('/_sandbox/accounts', (c) => c.json(accountsToShow()))
const page = (c: Context) => c.html(readFileSync(join(dist, 'index.html'), 'utf8').replace('<head>', `<head>${FRAME}`))
contract.use(compress())
contract.get('/', page)
contract.use(
  serveStatic({
    root: relative('.', dist),
    // These files have their content's fingerprint in their names.
    onFound: (path, c) => {
      if (/\/(_expo|assets)\//.test(path)) c.header('Cache-Control', 'public, max-age=31536000, immutable')
    },
  }),
)
contract.get('/:file{.+\\.\\w+}', (c) => c.notFound())
contract.get('*', page)

const hosts = [contract, internal, ...remoteSigning]
// A connection that the service closes just as a caller takes it up again would lose that call.
const serverOptions = { keepAliveTimeout: 600_000 }
// For this machine alone: the records hold passwords, and the controls need none.
const hostname = '127.0.0.1'
hosts.forEach(({ fetch }, i) => serve({ fetch, hostname, port: port + i, autoCleanupIncoming: false, serverOptions }))

const address = process.env.APP_ORIGIN ?? `http://localhost:${port}`
console.log(`\nParvela: ${address}\n\nPassword ${PASSWORD}, one-time code ${OTP}`)
console.log('Certificates are found by the phone of the account\n')
for (const { userName, phone, purpose } of accounts()) console.log(`  ${userName.padEnd(12)}${phone}  ${purpose.en}`)
console.log()
