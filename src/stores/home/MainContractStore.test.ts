/*
 * Runs comp() on one shared store against three answers in turn, so each load starts from what the
 * one before left.
 */
import { expect, it, vi } from 'vitest'
import { LOST, refused, serve } from '@/core/api/testService'
import { i18n } from '@/core/i18n'
import { Store } from '@/core/store'

vi.mock('@/platform/network', () => ({ isConnected: async () => false }))

it('tells what is left of the packages only once it knows, or why it does not', async () => {
  const { mainStore: home } = new Store()
  const load = async (answer: unknown) => {
    serve({ '': answer })
    const loaded = home.comp()
    // Read before the await: comp() has already put NO_PACKAGES back, which hides the true left by
    // an earlier load.
    const before = home.arePackagesKnown
    await loaded
    return [before, home.arePackagesKnown, home.packagesError]
  }
  expect(await load({ contractQuantity: 5 })).toEqual([false, true, undefined])
  expect(await load(refused('Đang bảo trì'))).toEqual([false, false, 'Đang bảo trì'])
  expect(await load(LOST)).toEqual([false, false, i18n.t('common.noInternetConnection')])
})
