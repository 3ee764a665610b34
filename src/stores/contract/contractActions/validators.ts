const check = (text: string | undefined, longest: number) => {
  if (text === undefined) return 1
  return text.trim().length > longest ? 2 : undefined
}

/** What is wrong with a reason or a note: 1 nothing was written, 2 it is too long. */
export const validateReason = (text?: string) => check(text?.trim() || undefined, 250)

/** What is wrong with a one-time password: 1 there is none, 2 it is too long. */
export const validateOTP = (text?: string) => check(text, 10)
