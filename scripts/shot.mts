// npm run shot -- [ROUTE] [--user NAME] [--contract ID]: signs in, opens a screen, saves its picture under shots/.
import { parseArgs } from 'node:util'
import { openByMessage, PHONE, signIn, withApp } from './browser.mjs'

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: { user: { type: 'string', default: 'contract' }, contract: { type: 'string' } },
})
const route = positionals[0]

await withApp(Number(process.env.PORT ?? 8300), async ({ browser, address }) => {
  const page = await browser.newPage(PHONE)
  const userId = await signIn(page, address, values.user)
  if (route) await openByMessage(page, address, { userId, route, contractId: values.contract })
  await page.waitForLoadState('networkidle')
  const file = `shots/${(route ?? 'home').replace(/\W+/g, '-')}.png`
  await page.screenshot({ path: file })
  console.log(file)
})
