import { makeObservable, runInAction } from 'mobx'
import { Latest } from '@/core/latest'

const NOT_OBSERVED = ['constructor', 'store', 'edition']

/** Fields become observable, getters computed, methods bound actions, inherited ones too. */
export function observableStore<T extends object>(target: T): T {
  const members: Record<string, true> = {}
  for (let level: object = target; level !== Object.prototype; level = Object.getPrototypeOf(level)) {
    for (const key of Object.getOwnPropertyNames(level)) {
      const value = Object.getOwnPropertyDescriptor(level, key)?.value
      if (!NOT_OBSERVED.includes(key) && !(value instanceof Latest)) members[key] = true
    }
  }
  return makeObservable(target, members as never, { autoBind: true })
}

/**
 * Gives a store's fields the values they had when it was built, and drops the answers it still waits for. Clear before
 * you begin to load: `restoreFirstValues(this, { except: ['listType'] })`.
 */
export function restoreFirstValues<T extends object>(target: T, { except = [] }: { except?: (keyof T)[] } = {}) {
  const { store, edition } = target as { store?: unknown; edition?: unknown }
  const fresh = new (target.constructor as new (store: unknown, edition: unknown) => T)(store, edition)
  runInAction(() => {
    for (const [key, value] of Object.entries(fresh)) {
      if (except.includes(key as keyof T)) continue
      const current = (target as Record<string, unknown>)[key]
      if (current instanceof Latest) current.cancel()
      else if (!NOT_OBSERVED.includes(key)) (target as Record<string, unknown>)[key] = value
    }
  })
}
