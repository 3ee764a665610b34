// npm run shot -- [ROUTE] [--user NAME] [--contract ID]: signs in, opens a screen, saves its picture under shots/.
import { parseArgs } from 'node:util'
import { openRoute } from '../e2e/app'
import { openByMessage, PHONE, signIn, withApp } from './browser.mjs'

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: { user: { type: 'string', default: 'contract' }, contract: { type: 'string' } },
})
const route = positionals[0]

await withApp(Number(process.env.PORT ?? 8300), async ({ browser, address }) => {
  const page = await browser.newPage(PHONE)
  const userId = await signIn(page, address, values.user)
  /** For a second nothing has been asked for, and nobody has to wait. */
  const untilQuiet = async () => {
    while (await page.waitForEvent('request', { timeout: 1000 }).catch(() => undefined));
    await page.getByTestId('busy').first().waitFor({ state: 'hidden' })
  }
  if (values.contract) {
    await openByMessage(page, address, { userId, route: route ?? 'DetailContract', contractId: values.contract })
    await untilQuiet()
  }
  if (route) await openRoute(page, route)
  await untilQuiet()
  const file = `shots/${(route ?? 'home').replace(/\W+/g, '-')}.png`
  await page.screenshot({ path: file })
  console.log(file)
})
