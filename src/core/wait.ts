/** A pause, such as the one that lets a dialog close before the next one opens. */
export const wait = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds))
