/** Answers true when it has dealt with the press, so that nobody else is asked. */
export type BackKeyHandler = () => boolean

/** Asks this handler before those registered earlier, until the returned function is called. */
export type OnBackKey = (handler: BackKeyHandler) => () => void
