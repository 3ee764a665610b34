/*
 * Turns the profile that the service sends into the flat form the user edits, and the edited form
 * back into an update. On the way in, the first address is flattened and two fields are renamed;
 * on the way out, both are undone, with the ids of the address taken from the stored profile. The
 * checks for customers' forms are reused, with some results replaced to suit a profile. The
 * functions keep no state, so the caller holds both the form and the stored profile.
 */
import type { Id } from '@/core/api/endpoints'
import { type Circumstances, formChecks, isGoodTaxCode, type Problems } from '@/stores/customers/checks'
import { type CustomerForm, formOf } from '@/stores/customers/form'
import { isPersonal } from '@/stores/customers/pictures'
import type { Customer } from '@/stores/customers/types'

/**
 * These fields lie directly on a customer, but one level down in a profile's addresses.
 */
type Place = Pick<Customer, 'isNewAddress' | 'cityId' | 'districtId' | 'wardId' | 'address'>

/** What the service knows about the signed-in user's enterprise, or about the person of a personal account. */
export type Profile = Omit<Customer, keyof Place | 'customerType' | 'representativeIssuedAt'> & {
  /**
   * Called `customerType` in the form, as `representativeIssuedOn` is called
   * `representativeIssuedAt` there; formOfProfile does the renaming.
   */
  enterpriseType?: Id
  representativeIssuedOn?: string
  /** The account can be used. */
  status?: boolean
  /** Only the first one is shown and changed. */
  addresses?: (Place & { id?: Id; enterpriseId?: Id })[]
}

export const formOfProfile = (profile: Profile) => {
  // Without an address all five are undefined, and formOf decides what an empty form holds. They
  // are set after the spread of the profile, so they win over anything of the same name in it.
  const { isNewAddress, cityId, districtId, wardId, address } = profile.addresses?.[0] ?? {}
  return formOf({
    ...profile,
    customerType: profile.enterpriseType,
    representativeIssuedAt: profile.representativeIssuedOn,
    ...{ isNewAddress, cityId, districtId, wardId, address },
  })
}

/** People have no tax code in the form, but one that the service would refuse must be seen to be corrected. */
export const showsTaxCode = (form: CustomerForm, stored: CustomerForm) =>
  !isPersonal(form.customerType) || !isGoodTaxCode(stored.taxCode)

/** The checks of the steps. */
export const profileChecks = (form: CustomerForm, circumstances: Circumstances): Problems[] => {
  // The order matters: the first entry belongs to the subject's step, the second to the contact's.
  // Name and kind only get another text where formChecks found a problem, because `&&` passes
  // undefined on. The tax code is judged afresh for people and enterprises alike, so
  // '0301234562-01' is refused and a missing code is not.
  const [subject, contact] = formChecks(form, circumstances)
  return [
    {
      ...subject,
      customerType: subject.customerType && 'editInformationCustomer.unknownKind',
      name: subject.name && !isPersonal(form.customerType) ? 'addCustomer.enterpriseError' : subject.name,
      taxCode: isGoodTaxCode(form.taxCode) ? undefined : 'addCustomer.taxCodePatternError',
    },
    contact,
  ]
}

type Owner = { enterpriseId: Id; tenantId: string }

/** What a verification sends to change the profile as well. */
export const profileUpdate = (form: CustomerForm, stored: Profile | null, { enterpriseId, tenantId }: Owner) => {
  // Decides whose birthday and sex are sent: the person's own, or those of the enterprise's
  // representative.
  const isPerson = isPersonal(form.customerType)
  // Blanks what only an enterprise has. A person whose form still holds the representative 'Bình'
  // sends ''.
  const ofEnterprise = <T>(value: T) => (isPerson ? '' : value)
  // Only the ids come from the stored address, the rest from the form. Under the new scheme the
  // district goes out as null even if the form still holds one, such as 11.
  const [address] = stored?.addresses ?? []
  return {
    id: enterpriseId,
    tenantId,
    name: form.name,
    taxCode: form.taxCode,
    certificateNo: form.certificateNo,
    birthday: isPerson ? form.birthday : form.representativeBirthday,
    sex: isPerson ? form.sex : form.representativeSex,
    issuedDate: form.issuedDate,
    issuedAt: form.issuedAt,
    addresses: [
      {
        isNewAddress: form.isNewAddress,
        id: address?.id ?? '',
        districtId: form.isNewAddress ? null : form.districtId,
        cityId: form.cityId,
        wardId: form.wardId,
        enterpriseId: address?.enterpriseId ?? '',
        address: form.address,
      },
    ],
    phone: form.phone,
    email: form.email,
    fax: form.fax,
    bankName: form.bankName,
    accountNumber: form.accountNumber,
    representative: ofEnterprise(form.representative),
    position: ofEnterprise(form.position),
    representativeIssuedDate: ofEnterprise(form.representativeIssuedDate),
    representativeIssuedOn: ofEnterprise(form.representativeIssuedAt),
    bankBranch: form.bankBranch,
    representativeCertificateNo: ofEnterprise(form.representativeCertificateNo),
    representativeCertificateId: ofEnterprise(form.representativeCertificateId),
  }
}

/**
 * Follows the return type of profileUpdate, so a field added there appears here by itself. These
 * two take their types from the profile instead of from the form.
 */
export type ProfileUpdate = Omit<ReturnType<typeof profileUpdate>, 'certificateNo' | 'taxCode'> &
  Pick<Profile, 'certificateNo' | 'taxCode'>
