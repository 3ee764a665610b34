import { PASS_REGEX } from '@/core/constants'

export type PasswordRule = {
  tx: string
  /** Nothing while it cannot be told. */
  isMet?: boolean
}

const isLongEnough = (password: string) => password.length >= 8

/** What the recovery by code asks of a new password: fewer special characters count than in `changeRules`. */
export const recoveryRules = (password: string): PasswordRule[] => {
  const rule = (tx: string, isMet: boolean) => ({ tx, isMet: password ? isMet : undefined })
  return [
    rule('forgotPass.passwordMinLength', isLongEnough(password)),
    rule('forgotPass.passwordUppercase', /[A-Z]/.test(password)),
    rule('forgotPass.passwordLowercase', /[a-z]/.test(password)),
    rule('forgotPass.passwordNumber', /[0-9]/.test(password)),
    rule('forgotPass.passwordSpecialChar', /[@#\\$%^&*+?-]/.test(password)),
  ]
}

/** What a signed-in user's new password is held to. The common passwords come from the service, or not at all. */
export const changeRules = (password: string, commonPasswords?: string[]): PasswordRule[] => {
  const rule = (tx: string, isMet?: boolean) => ({ tx, isMet: password ? isMet : undefined })
  return [
    rule('verifyPassword.validateRegex', PASS_REGEX.test(password)),
    rule('verifyPassword.validateMinLength', isLongEnough(password)),
    rule('verifyPassword.validateDictionary', commonPasswords && !commonPasswords.some((it) => password.includes(it))),
  ]
}

export const meetsAll = (rules: PasswordRule[]) => rules.every((rule) => rule.isMet)

type Entry = { currentPassword: string; newPassword: string; confirmPassword: string }

const errorOfNew = ({ currentPassword, newPassword }: Entry) => {
  if (!newPassword) return 'changePass.newPWrequired'
  return newPassword === currentPassword && PASS_REGEX.test(newPassword) ? 'changePass.new-cur' : ''
}

const errorOfRepeated = ({ currentPassword, newPassword, confirmPassword }: Entry) => {
  if (confirmPassword) return confirmPassword === newPassword ? '' : 'changePass.renew-new'
  return currentPassword && newPassword ? 'changePass.reEnterNewPW' : 'changePass.renewPWrequired'
}

/** The keys of the messages under the fields of a change of password; "" where nothing is wrong. */
export const entryErrors = (entry: Entry) => ({
  current: entry.currentPassword ? '' : 'changePass.curPWrequired',
  next: errorOfNew(entry),
  repeated: errorOfRepeated(entry),
})
