/*
 * Checks that openWhenFree holds an opening back while something occupies the user, runs it once
 * when that ends, and drops it when the session has changed meanwhile. The screens are set through
 * navigationChanged and the session through an observable store, so the gate's own reactions
 * decide. Each case of the first table begins a hindrance and returns the function that ends it.
 */
import { action } from 'mobx'
import { beforeEach, expect, it, vi } from 'vitest'
import { RouterName, SCOPE_TYPES } from '@/core/constants'
import { navigationChanged } from '@/core/navigationRef'
import { rootStore } from '@/core/root'
import { draftBegun, openWhenFree } from '@/stores/shared/gate'
import type { LoginStore } from '@/stores/signIn/LoginStore'

// The store must be observable: the gate waits in a MobX `when`, which looks again only after
// something observable that it has read changes.
vi.mock('@/core/root', async () => {
  const { observable } = await import('mobx')
  const loginStore = observable({ userId: '', currentScopeType: 0, loading: false })
  return { rootStore: () => ({ loginStore }) }
})
vi.mock('@/stores/shared/firstDuty', () => ({ firstDuty: () => undefined }))

const change = action((session: Partial<LoginStore>) => void Object.assign(rootStore().loginStore, session))

const show = (...names: string[]) =>
  navigationChanged({ routes: [{ name: 'primaryStack', state: { routes: names.map((name) => ({ name })) } }] })

beforeEach(() => {
  change({ userId: '1', currentScopeType: SCOPE_TYPES.PARVELA })
  show('contract', RouterName.DETAIL_CONTRACT)
})

it.each([
  ['a comment is being written', draftBegun],
  [
    'a signing method is changed',
    () => {
      show('contract', 'DetailSignnature')
      return () => show('contract')
    },
  ],
  [
    'the user moves to another edition',
    () => {
      change({ loading: true })
      return () => change({ loading: false })
    },
  ],
])('what the user opens waits while %s', (_, begin) => {
  const open = vi.fn()
  const end = begin()
  expect(openWhenFree(open)).toBe(false)
  expect(open).not.toHaveBeenCalled()
  end()
  expect(open).toHaveBeenCalledOnce()
})

// The gate compares sessionEdition, not currentScopeType, so a move between two contract editions
// keeps the opening alive.
it.each([
  ['another contract edition', true, { currentScopeType: SCOPE_TYPES.QUILLON }],
  ['the internal edition', false, { currentScopeType: SCOPE_TYPES.TESSARO }],
  ['another user', false, { userId: '2' }],
])('what was asked for before a change to %s still opens: %s', (_, opens, next) => {
  const open = vi.fn()
  const end = draftBegun()
  openWhenFree(open)
  // The session changes while the draft still holds the gate, so the opening is judged only at
  // end().
  change(next)
  end()
  expect(open).toHaveBeenCalledTimes(opens ? 1 : 0)
})
