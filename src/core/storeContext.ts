/*
 * Passes the root of all stores down a React tree and throws where no provider stands above.
 */
import { createContext, useContext } from 'react'
import type { Store } from '@/core/store'

export const StoreContext = createContext<Store | undefined>(undefined)

export const useStore = (): Store => {
  const store = useContext(StoreContext)
  if (!store) throw new Error('useStore needs the store provider above it')
  return store
}
