/*
 * Checks that a change of user leaves nothing behind in a store, even when a request begun before
 * it is answered after it.
 */
import { expect, it } from 'vitest'
import { hold, serve } from '@/core/api/testService'
import { Store } from '@/core/store'

const store = new Store()

it.each<[string, (store: Store) => [object, Promise<unknown>], unknown]>([
  ['statistics', ({ statisticalStore: it }) => [it, it.getUserDashboard()], { processingSignContract: 5 }],
  [
    'kept signing sessions',
    ({ settingScreenStore: it }) => [it, it.getStatusVelunaSession()],
    { receiveUserConfigTransactionVeluna: { value: true } },
  ],
  ['service packages', ({ mainStore: it }) => [it, it.getEnterpriseByService()], { contractQuantity: 5 }],
  ['care notices', ({ mainStore: it }) => [it, it.getShowNotification()], [{ id: 1 }]],
])('the next user sees no %s of the last one, not even by a late answer', async (_, load, data) => {
  serve()
  const answer = hold('')
  // Links to other stores are set to undefined, which drops them from the JSON.
  const fields = (it: object) => JSON.stringify({ ...it, store: undefined, loginStore: undefined })
  const [one, loaded] = load(store)
  store.forgetUser()
  // Taken after the reset but before the held answer is released, so a field that the late answer
  // writes shows up as a difference.
  const untouched = fields(one)
  answer(data)
  await loaded
  expect(fields(one)).toBe(untouched)
})
