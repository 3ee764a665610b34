/*
 * Serves a user's small preferences and their linked Google account, working on the signed-in
 * `user` and the shared `world`. The linking routes have different paths on `contract` and
 * `internal` but rely on the same helpers, so a change to `linkGoogle`, `unlink` or `linksOf`
 * reaches both. Tokens are plain text of the form `issuer:email`, and each route fixes which
 * issuer it accepts.
 */
import { type Feature, refuse } from './service'
import type { Account, World } from './world'

const unlink = (user: Account, type: string) => {
  user.links = user.links.filter((it) => it.type !== type)
}

/** `token`: the word of Google itself, or that of the identity service. */
const linkGoogle = (world: World, user: Account, token: string, issuer: 'google' | 'identity') => {
  // `google:EMAIL` gives `google` and the address. A token from the other issuer is refused even
  // when an address follows the colon.
  const [from, email] = token.split(':')
  if (from !== issuer || !email) return refuse('0x00130', 'Không xác thực được tài khoản Google.')
  if (world.accounts.some(({ links }) => links.some((it) => it.type === 'GOOGLE' && it.email === email)))
    return refuse('0x00131', 'Tài khoản Google này đã được liên kết với một người dùng khác.')
  // The old link goes only after both checks have passed, so a refused token leaves it in place.
  // Removing before adding keeps one Google address for each account linked here.
  unlink(user, 'GOOGLE')
  user.links.push({ type: 'GOOGLE', email })
}

/** The list is a text of its own within the reply. */
const linksOf = ({ links }: Account) => JSON.stringify(links)

export const settings: Feature = ({ both, contract, internal }) => {
  both.get('/user-config/transaction-veluna', ({ world, user }) => ({
    receiveUserConfigTransactionVeluna: { value: world.keptSigningSessions.has(user.userId) },
  }))

  both.post('/user-config/transaction-veluna', ({ world, user, body }) => {
    if (body.value) world.keptSigningSessions.add(user.userId)
    else world.keptSigningSessions.delete(user.userId)
  })

  // A browser tells where the app's page came from, and the guide is there too.
  internal.get('/common/user-manual', ({ header }) => ({
    urlForApp: `${header('Origin') ?? 'https://tessaro.example'}/user-guide`,
  }))

  contract.get('/connect-account/getAll', ({ user }) => linksOf(user))
  contract.post('/connect-account', ({ world, user, body }) => linkGoogle(world, user, body.idToken, 'identity'))
  contract.post('/connect-account/delete', ({ user, query }) => unlink(user, query.type))

  internal.get('/users/reference-accounts', ({ user }) => linksOf(user))
  internal.post('/users/reference-accounts', ({ world, user, body }) =>
    linkGoogle(world, user, body.idToken, 'identity'),
  )
  internal.get('/users/delete-reference-accounts', ({ user, query }) => unlink(user, query.type))

  const google = '/users/reference-account-with-google'
  contract.get(`${google}/get-email`, ({ user }) => user.links.find((it) => it.type === 'GOOGLE')?.email)
  contract.post(google, ({ world, user, body }) => linkGoogle(world, user, body.tokenGoogle, 'google'))
  contract.get('/users/delete-reference-account-with-google', ({ user }) => unlink(user, 'GOOGLE'))
}
