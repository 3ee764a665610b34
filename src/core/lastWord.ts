/**
 * True while the end of the session is being told. Whatever else fails then fails because of it, and would only be told
 * a second time: toasts and messages keep quiet.
 */
export const lastWord = { isSpoken: false }
