import { lazy, useState, type ComponentType } from 'react'

/** The code did not come. React keeps such a failure for good, so whoever catches it has to call `forget`. */
export class CodeNotLoaded extends Error {
  constructor(
    cause: unknown,
    readonly forget: () => void,
  ) {
    super('The code of a screen could not be loaded', { cause })
  }
}

/**
 * A component whose code is loaded when it is first drawn. Where `load` was called before, it is drawn at once: React's
 * own `lazy` would show the waiting picture for a third of a second all the same.
 */
export const later = <Name extends string>(load: () => Promise<Record<Name, ComponentType>>, name: Name) => {
  let Ready: ComponentType | undefined
  const getReady = async () => {
    Ready = (await load())[name]
    return { default: Ready }
  }
  const ask = () =>
    lazy(async () => {
      try {
        return await getReady()
      } catch (cause) {
        throw new CodeNotLoaded(cause, () => (Awaited = ask()))
      }
    })
  let Awaited = ask()
  const Later = () => {
    const [Loaded] = useState(() => Ready ?? Awaited)
    return <Loaded />
  }
  return Object.assign(Later, { load: getReady })
}
