import type { InitialState, NavigationState } from '@react-navigation/native'
import { useEffect, useState } from 'react'

type StateStorage = {
  load: <T>(key: string) => Promise<T | null>
  save: (key: string, state: unknown) => Promise<unknown>
}

/** What screens were given may be documents, pictures of identity cards or password links: that is never written. */
const withoutContent = (state: NavigationState | undefined) =>
  JSON.parse(JSON.stringify(state ?? null, (name, value) => (name === 'params' || name === 'path' ? undefined : value)))

/**
 * Keeps the navigation state on the device. The container takes an initial state only while it is created, and the
 * stored one arrives later, so every start opens the first screen.
 */
export const useNavigationPersistence = (storage: StateStorage, key: string) => {
  const [initialNavigationState, setInitialNavigationState] = useState<InitialState>()

  useEffect(() => {
    void storage.load<InitialState>(key).then((state) => setInitialNavigationState(state ?? undefined))
  }, [storage, key])

  const onNavigationStateChange = (state: NavigationState | undefined) => {
    void storage.save(key, withoutContent(state))
  }

  return { initialNavigationState, onNavigationStateChange }
}
