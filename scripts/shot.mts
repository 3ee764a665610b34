// npm run shot -- [ROUTE] [--user NAME] [--contract ID]: signs in, opens a screen, saves its picture under shots/.
import { parseArgs } from 'node:util'
import { PHONE, withApp } from './browser.mjs'

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: { user: { type: 'string', default: 'contract' }, contract: { type: 'string' } },
})
const route = positionals[0]

await withApp(Number(process.env.PORT ?? 8300), async ({ browser, address }) => {
  const page = await browser.newPage(PHONE)
  await page.goto(address)
  const { password, accounts } = await (await fetch(`${address}/_sandbox/accounts`)).json()
  await page.getByTestId('username').fill(values.user)
  await page.getByTestId('password').fill(password)
  await page.getByTestId('login').click()
  await page.getByTestId('tab-setting').waitFor()
  if (route) {
    // A push message opens any route by its name, as it would on the phone.
    const { userId } = accounts.find((account: { userName: string }) => account.userName === values.user)
    const message = { userId, route, contractId: values.contract, title: 'Mở màn hình', body: route }
    await fetch(`${address}/_sandbox/push`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(message),
    })
    await page.getByTestId('toast-notify').click()
  }
  await page.waitForLoadState('networkidle')
  const file = `shots/${(route ?? 'home').replace(/\W+/g, '-')}.png`
  await page.screenshot({ path: file })
  console.log(file)
})
