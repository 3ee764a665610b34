import { EMAIL_REGEX1 } from '@/core/constants'

/** How a party can be reached. What is wrong is named by the key of its text. */

export const emailFault = (email: string, isRequired: boolean) => {
  if (!email) return isRequired ? 'addCustomer.emailError' : undefined
  return EMAIL_REGEX1.test(email) ? undefined : 'editContract.validateEmail'
}

const PHONE = /^(84|0)(\d{9,10})*$/

export const phoneFault = (phone: string) => {
  if (!phone) return 'addCustomer.phoneError'
  return PHONE.test(phone) ? undefined : 'editContract.validatePhone'
}
