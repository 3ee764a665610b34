import { beforeEach, expect, it, vi } from 'vitest'
import { RouterName, SCOPE_TYPES } from '@/core/constants'
import { navigationChanged } from '@/core/navigationRef'
import { draftBegun, openWhenFree } from '@/stores/shared/gate'

const session = vi.hoisted(() => ({ userId: '', currentScopeType: 0 }))
vi.mock('@/core/root', () => ({ rootStore: () => ({ loginStore: session }) }))
vi.mock('@/stores/shared/firstDuty', () => ({ firstDuty: () => undefined }))

const show = (...names: string[]) =>
  navigationChanged({ routes: [{ name: 'primaryStack', state: { routes: names.map((name) => ({ name })) } }] })

beforeEach(() => {
  Object.assign(session, { userId: '1', currentScopeType: SCOPE_TYPES.PARVELA })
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
])('what the user opens waits while %s', (_, begin) => {
  const open = vi.fn()
  const end = begin()
  expect(openWhenFree(open)).toBe(false)
  expect(open).not.toHaveBeenCalled()
  end()
  expect(open).toHaveBeenCalledOnce()
})

it.each([
  ['another contract edition', true, { currentScopeType: SCOPE_TYPES.QUILLON }],
  ['the internal edition', false, { currentScopeType: SCOPE_TYPES.TESSARO }],
  ['another user', false, { userId: '2' }],
])('what was asked for before a change to %s still opens: %s', (_, opens, next) => {
  const open = vi.fn()
  const end = draftBegun()
  openWhenFree(open)
  Object.assign(session, next)
  end()
  expect(open).toHaveBeenCalledTimes(opens ? 1 : 0)
})
