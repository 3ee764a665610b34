/*
 * Checks what the user has entered about the certificate holder and names the fault of each field
 * by its translation key. `faultsOf` gathers the results of the small checks, with undefined for a
 * field in order, and `firstFault` picks the first field that has a key.
 */
import { EMAIL_REGEX } from '@/core/constants'
import type { Identification, IdentityPictures } from '@/stores/registerVeluna/types'

export type HolderForm = Identification & IdentityPictures

const LEAST_AGE = 14

/** Whoever gets a paper has to be old enough on the day it is issued. */
const isOldEnough = ({ birthday, issuedDate }: HolderForm) => {
  // A missing date is no matter of age: `birthdayFault` reports a missing birthday itself, and a
  // paper without an issue date passes.
  if (!birthday || !issuedDate) return true
  // Born on 15 June 2010 means of age from 15 June 2024, that day included. A birthday on 29
  // February moves to 1 March, as 14 years later there is no such day.
  const cameOfAge = new Date(birthday.getFullYear() + LEAST_AGE, birthday.getMonth(), birthday.getDate())
  return issuedDate >= cameOfAge
}

const emailFault = (email: string) => {
  if (!email) return 'addCustomer.emailError'
  return EMAIL_REGEX.test(email) ? undefined : 'addCustomer.emailPatternError'
}

/**
 * Digits alone pass, from 1 to 20 of them; a plus sign or a blank is a fault.
 */
const phoneFault = (phoneNumber: string) => {
  if (!phoneNumber) return 'addSignature.requiredPhoneNumber'
  return /^[0-9]{1,20}$/.test(phoneNumber) ? undefined : 'addSignature.validatePhoneNumber'
}

const addressFault = ({ customerCityId, customerWardId, shortAddress }: HolderForm['contactAddress']) => {
  // `fullAddress` isn't looked at: an address in words without its ids is still incomplete.
  if (customerCityId && customerWardId && shortAddress) return undefined
  // Nothing filled in asks for an address; a city and street without a ward asks for a correction.
  const isEmpty = !customerCityId && !customerWardId && !shortAddress
  return isEmpty ? 'addSignature.pleaseEnterContactAddress' : 'addSignature.validateContactAddress'
}

const issuerFault = (issuedAt: string) => {
  // Blanks at the ends don't count, just as `orderOf` cuts them off before sending: 50 letters
  // between blanks pass.
  const { length } = issuedAt.trim()
  if (!length) return 'addSignature.issuedIsRequired'
  return length > 50 ? 'addSignature.issuedAtMax50' : undefined
}

const birthdayFault = (form: HolderForm) => {
  if (!form.birthday) return 'listCustomerMenu.requiredDateOfBirth'
  return isOldEnough(form) ? undefined : 'listCustomerMenu.lessThan14Years'
}

/** The key of what is wrong with each field, in the order of the screen. */
export const faultsOf = (form: HolderForm) => ({
  fontId: form.fontId ? undefined : 'listCustomerMenu.errorFontId',
  backId: form.backId ? undefined : 'listCustomerMenu.errorBackId',
  face: form.face ? undefined : 'listCustomerMenu.errorBusiness',
  birthday: birthdayFault(form),
  expiryDate: form.expiryDate ? undefined : 'listCustomerMenu.requiredExpired',
  issuedAt: issuerFault(form.issuedAt),
  contactAddress: addressFault(form.contactAddress),
  phoneNumber: phoneFault(form.phoneNumber),
  email: emailFault(form.email),
})

/**
 * The keys keep the order in which `faultsOf` writes them, so moving a field there changes which
 * fault `firstFault` finds.
 */
export type HolderFaults = ReturnType<typeof faultsOf>

/** The field that keeps the user from going on: the uppermost on the screen. */
export const firstFault = (faults: HolderFaults) =>
  (Object.keys(faults) as (keyof HolderFaults)[]).find((field) => faults[field])
