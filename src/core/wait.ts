/** A pause. Between two dialogs it is `afterDialog`. */
export const wait = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds))
