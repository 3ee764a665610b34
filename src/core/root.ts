import type { Store } from '@/core/store'

let root: Store | undefined

export const publishRoot = (store: Store) => {
  root = store
  Object.assign(globalThis, { store })
}

/** The root store, for code below the stores. Call it when you need it, never while a module loads. */
export const rootStore = (): Store => {
  if (!root) throw new Error('The stores are not built yet')
  return root
}
