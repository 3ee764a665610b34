/**
 * True while the end of the session is being told. Whatever else fails then fails because of it, and would only be told
 * a second time: toasts, messages and dialogs that tell something keep quiet.
 */
export const lastWord = { isSpoken: false }
