import { lazy, type ComponentType } from 'react'

/** The code did not come. React keeps such a failure for good, so whoever catches it has to call `forget`. */
export class CodeNotLoaded extends Error {
  constructor(
    cause: unknown,
    readonly forget: () => void,
  ) {
    super('The code of a screen could not be loaded', { cause })
  }
}

/** A component whose code is loaded when it is first drawn. */
export const later = <Name extends string>(load: () => Promise<Record<Name, ComponentType>>, name: Name) => {
  const ask = () =>
    lazy<ComponentType>(async () => {
      try {
        return { default: (await load())[name] }
      } catch (cause) {
        throw new CodeNotLoaded(cause, () => (Loaded = ask()))
      }
    })
  let Loaded = ask()
  return () => <Loaded />
}
