// @vitest-environment happy-dom
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, it, vi } from 'vitest'
import { useNavigationPersistence } from '@/navigation/useNavigationPersistence'

it('keeps where the user was, but nothing of what the screens were given', async () => {
  // React warns about updates inside `act` unless this flag is set.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  // Nothing is stored yet, as on a first start.
  const storage = { load: async () => null, save: vi.fn(async () => true) }
  let navigation: ReturnType<typeof useNavigationPersistence> | undefined
  // A hook runs only inside a component, so this one hands its result out to the test.
  const Probe = () => {
    navigation = useNavigationPersistence(storage, 'NAVIGATION_STATE')
    return null
  }
  // The asynchronous `act` also waits for the loading to settle and for the update that follows
  // it.
  await act(async () => createRoot(document.createElement('div')).render(<Probe />))

  const state = (routes: object[]) => ({ key: 'k', index: 0, routeNames: [], type: 'stack', stale: false, routes })
  const detail = { key: 'd', name: 'DetailContract', params: { pdf: 'JVBERi0' }, path: '/reset?token=1' }
  const stack = {
    key: 'p',
    name: 'primaryStack',
    params: { screen: 'DetailContract', params: {} },
    state: state([detail]),
  }
  navigation?.onNavigationStateChange(state([stack]) as never)

  // `params` is gone at both depths and `path` from the inner route, while keys, names and the
  // nested state remain.
  const kept = { key: 'p', name: 'primaryStack', state: state([{ key: 'd', name: 'DetailContract' }]) }
  expect(storage.save).toHaveBeenCalledWith('NAVIGATION_STATE', state([kept]))
})
