/*
 * Builds the certificate holder's details, which a form then shows and sends, from a profile or an
 * order. For a profile, the names of the places are joined into the old address, and its ward or
 * city is then looked up at the service to get the contact address. For an order, the fields that
 * it carries are laid over an existing holder, even when they are empty: an order without an
 * e-mail leaves an empty text, not the profile's address. The name, the certificate number, the
 * issue date and the old address still come from the holder.
 */
import { ask } from '@/core/api/answers'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { isValidDate, parseRobust } from '@/core/dates'
import { nameOf } from '@/core/ids'
import { logError } from '@/platform/monitoring'
import type { OrderFile, ProfileAttachment } from '@/stores/registerVeluna/pictures'
import type { Identification } from '@/stores/registerVeluna/types'
import type { AddressStore, ContactAddress } from '@/stores/shared/AddressStore'

type ProfileAddress = {
  address?: string | null
  cityId?: Id | null
  districtId?: Id | null
  wardId?: Id | null
  /** Of the country's new division. */
  isNewAddress?: boolean
}

/** The enterprise's profile, whose holder gets the certificate. */
export type EnterpriseProfile = {
  [Field in 'name' | 'certificateNo' | 'issuedAt' | 'email' | 'phone']?: string | null
} & {
  /**
   * These dates may come as text or number; `dateOf` brings both to a `Date` or to nothing.
   */
  [Field in 'issuedDate' | 'expiryDate' | 'birthday']?: string | number | null
} & {
  certificateId?: number | null
  /** True for a man. */
  sex?: boolean | null
  addresses?: ProfileAddress[] | null
  attachments?: ProfileAttachment[] | null
}

/** What an order keeps of the form that it was made from. */
export type OrderMetadata = {
  /**
   * Of the codes for `sex`, M and F are understood; a missing or other code gives an empty text.
   */
  [Field in 'sex' | 'contactEmail' | 'telMobile' | 'contactAddress' | 'issuedAt' | 'shortAddress']?: string | null
} & {
  /**
   * `holderOfOrder` turns this and `idIssueExpire` into text before parsing, whether they come as
   * number or text; null becomes an empty text.
   */
  birthDate?: Id | null
  idIssueExpire?: Id | null
  customerCityId?: Id
  customerWardId?: Id
  productOffering?: { id: Id }
  customerFile?: OrderFile[]
}

/**
 * The same object is handed out each time, so replace it in a holder and don't write into it: a
 * change would show in later empty addresses too.
 */
const NO_ADDRESS: ContactAddress = { fullAddress: '', shortAddress: '' }

/**
 * What can't be read as a date becomes undefined, which the form reports as missing for the
 * birthday and the expiry date.
 */
const dateOf = (value: unknown) => {
  const date = parseRobust(value)
  return isValidDate(date) ? date : undefined
}

/**
 * Null and undefined give an empty text: a woman is stated by an explicit false, not by a missing
 * value.
 */
const sexOf = (isMale?: boolean | null) => (isMale ? 'Nam' : isMale === false ? 'Nữ' : '')

/**
 * Empty parts leave no stray comma: 'Số 1', undefined and 'Hà Nội' give 'Số 1, Hà Nội'.
 */
const inOneText = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join(', ')

type Mapping = { province?: Id; provinceName?: string; areaCode?: Id; precinctName?: string }

/**
 * A refusal, an empty list and an error all end in undefined, so a failed lookup doesn't keep the
 * holder from being built.
 */
const findNewPlace = async (areaCode: Id) => {
  try {
    const url = AuthApis.mappingArea(String(areaCode))
    const reply = await ask<{ _return?: { lstProductSpecCharDTOs?: Mapping[] } }>(url)
    // Where the service names several places for one area, the first is taken.
    return reply.success ? reply.data?._return?.lstProductSpecCharDTOs?.[0] : undefined
  } catch (error) {
    logError(error, 'Place in the new division')
    return undefined
  }
}

/** The user types an address of the new division; one of the former division is carried over as far as possible. */
const contactAddressOf = async (
  { address, cityId, wardId, isNewAddress }: ProfileAddress,
  oldAddress: string,
): Promise<ContactAddress> => {
  if (isNewAddress) return NO_ADDRESS
  const shortAddress = address ?? ''
  // The ward is the more exact of the two. With the city alone the province can still be carried
  // over, but the ward id stays undefined and the form asks for the address to be completed.
  const areaCode = wardId || cityId
  // Without an area there is nothing to look up: the old text stays, but without ids, so the form
  // won't accept it as it is.
  if (!areaCode) return { fullAddress: oldAddress, shortAddress }
  const place = await findNewPlace(areaCode)
  // The street goes too, so the form finds the contact address empty and not half filled.
  if (!place) return NO_ADDRESS
  return {
    fullAddress: inOneText(shortAddress, place.precinctName, place.provinceName),
    customerCityId: place.province,
    customerWardId: wardId ? place.areaCode : undefined,
    shortAddress,
  }
}

/**
 * Takes the place names from the catalogue as it stands at the call; it doesn't wait for the
 * catalogue to load.
 */
export const holderOf = async (profile: EnterpriseProfile, catalogue: AddressStore): Promise<Identification> => {
  // The first address counts. Without one, the empty object lets the steps below run, and no
  // lookup is sent.
  const address = profile.addresses?.[0] ?? {}
  const fullAddress = inOneText(
    address.address,
    nameOf(catalogue.wards, address.wardId),
    nameOf(catalogue.districts, address.districtId),
    nameOf(catalogue.provinces, address.cityId),
  )
  // The result is ready once the lookup for the contact address has ended.
  return {
    name: profile.name ?? '',
    certificateId: profile.certificateId ?? undefined,
    certificateNo: profile.certificateNo ?? '',
    issuedDate: dateOf(profile.issuedDate),
    expiryDate: dateOf(profile.expiryDate),
    issuedAt: profile.issuedAt ?? '',
    birthday: dateOf(profile.birthday),
    sex: sexOf(profile.sex),
    oldAddress: address.isNewAddress ? '' : fullAddress,
    contactAddress: await contactAddressOf(address, fullAddress),
    phoneNumber: profile.phone ?? '',
    email: profile.email ?? '',
  }
}

/** What was sent with the order takes the place of what the profile says. */
export const holderOfOrder = (holder: Identification | undefined, order: OrderMetadata): Identification => ({
  name: '',
  certificateNo: '',
  oldAddress: '',
  ...holder,
  sex: sexOf({ M: true, F: false }[order.sex ?? '']),
  birthday: dateOf(String(order.birthDate ?? '')),
  expiryDate: dateOf(String(order.idIssueExpire ?? '')),
  email: order.contactEmail ?? '',
  phoneNumber: order.telMobile ?? '',
  issuedAt: order.issuedAt ?? '',
  contactAddress: {
    fullAddress: order.contactAddress ?? '',
    customerCityId: order.customerCityId,
    customerWardId: order.customerWardId,
    shortAddress: order.shortAddress ?? '',
  },
})
