import { beforeEach, expect, it, vi } from 'vitest'
import { RouterName } from '@/core/constants'
import { navigationChanged } from '@/core/navigationRef'
import { draftBegun, openWhenFree } from '@/stores/shared/gate'

vi.mock('@/core/root', () => ({ rootStore: () => ({ loginStore: { userId: '1' } }) }))
vi.mock('@/stores/shared/firstDuty', () => ({ firstDuty: () => undefined }))

const show = (...names: string[]) =>
  navigationChanged({ routes: [{ name: 'primaryStack', state: { routes: names.map((name) => ({ name })) } }] })

beforeEach(() => show('contract', RouterName.DETAIL_CONTRACT))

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
