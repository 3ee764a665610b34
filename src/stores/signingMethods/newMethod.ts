import type { Id } from '@/core/api/endpoints'
import { SIGNING_METHOD } from '@/core/constants'
import { toISODate } from '@/core/dates'
import type { MethodKind, PickedCertificate, Provider, Synchronisation } from '@/stores/signingMethods/types'

/** What the user has filled in for a new signing method. */
export type NewMethod = {
  kind: MethodKind
  certificate?: PickedCertificate
  /** Of a method that signs with one-time passwords. */
  phoneNumber: string
  provider?: Provider
  isAutoSync: boolean
  managerIds: Id[]
  /** Where the service keeps the picture of the signature. */
  imagePath: string | null
}

const CODES = {
  CloudCA: SIGNING_METHOD.CLOUD_CA,
  SimCA: SIGNING_METHOD.SIM_CA,
  OTP: SIGNING_METHOD.OTP,
  EasyCA: SIGNING_METHOD.EASY_CA,
} satisfies Record<MethodKind, number>

const NO_CERTIFICATE = {
  serialNumber: '',
  issuedTo: '',
  distinguishedName: '',
  issuedBy: '',
  certRawdata: '',
  activeDate: null as string | null,
  expireDate: null as string | null,
  taxCode: '' as string | null,
  signAlgo: '',
  taxcodeCertno: '',
  cloudCaUserId: '',
  credentialId: '',
  providerName: '',
}

/** Writes a date as the service reads it, or nothing when there is none. */
type WriteDate = (date: unknown) => string | null

/** A renewed certificate is registered with the dates that it has now. */
const datesOf = (it: PickedCertificate, write: WriteDate) => ({
  activeDate: it.activeDate ? write(it.isExtend ? it.activeDateNew : it.activeDate) : null,
  expireDate: it.expireDate ? write(it.isExtend ? it.expireDateNew : it.expireDate) : null,
})

/** What the service wants to know of the certificate, by the kind of method. */
const detailOf = (kind: MethodKind, it: PickedCertificate, write: WriteDate) => {
  const facts = {
    ...NO_CERTIFICATE,
    serialNumber: it.serialNumber,
    distinguishedName: it.distinguishedName ?? '',
    issuedBy: it.issuedBy ?? '',
    certRawdata: it.certRawdata ?? '',
    signAlgo: it.signAlgo ?? '',
    taxcodeCertno: it.taxcodeCertno ?? '',
    credentialId: it.credentialId ?? '',
    providerName: it.providerName ?? '',
  }
  if (kind === 'SimCA') return { ...facts, cloudCaUserId: it.cloudCaUserId ?? '' }
  if (kind === 'EasyCA') {
    const dates = { activeDate: write(it.activeDate), expireDate: write(it.expireDate) }
    return { ...facts, ...dates, issuedTo: it.issuedTo, cloudCaUserId: undefined }
  }
  return {
    ...facts,
    ...datesOf(it, write),
    issuedTo: it.certificateName ?? '',
    certRawdata: it.certRawdata,
    taxCode: it.taxCode ?? null,
    taxcodeCertno: it.taxCode ?? '',
    providerName: '',
  }
}

const ofKind = ({ kind, certificate, provider, isAutoSync, phoneNumber }: NewMethod) => {
  if (kind === 'OTP') return { phoneNumber }
  const { id: providerId, name: providerName } = certificate?.provider ?? provider ?? {}
  const withCertificate = {
    id: certificate?.id,
    phoneNumber: kind === 'CloudCA' ? '' : certificate?.phoneNumber,
    filePath: '',
    fileName: '',
    providerName,
    providerId,
  }
  if (kind === 'EasyCA') {
    const { pin, isSavePin, serialNumber } = certificate ?? {}
    return { ...withCertificate, pin, isSavePin, serial: serialNumber }
  }
  return {
    ...withCertificate,
    cloudCaUsername: certificate?.cloudCaUserId ?? '',
    credentialId: certificate?.credentialId ?? '',
    ...(kind === 'CloudCA' && { isSync: isAutoSync }),
  }
}

/** The request to register the method. What has no value is left out of it. */
export const creationOf = (form: NewMethod, enterpriseId: Id, write: WriteDate = toISODate) => {
  const { kind, certificate, managerIds, imagePath } = form
  const detail = kind === 'OTP' || !certificate ? NO_CERTIFICATE : detailOf(kind, certificate, write)
  return {
    ...ofKind(form),
    ...(kind === 'OTP' && { imagePath }),
    enterpriseId,
    typeCertificate: CODES[kind],
    lstUserIdManagement: managerIds,
    digitalCertificateDetail: [{ ...detail, imagePath }],
  }
}

/** The certificate of a registered method, as its provider has it now. */
export const renewedCertificate = (record: Synchronisation, position: number): PickedCertificate => {
  const { credentialId, distinguishedName, signAlgo, subjectDN, certRawdata } =
    record.digitalCertificateDetail?.[0] ?? {}
  return {
    id: position,
    certificateName: record.issuedTo ?? undefined,
    serialNumber: record.serialNumber ?? '',
    taxCode: record.taxCode,
    activeDate: record.activeDate,
    expireDate: record.expireDate,
    activeDateNew: record.activeDateNew,
    expireDateNew: record.expireDateNew,
    isUsed: record.isUsed ?? false,
    cloudCaUserId: record.cloudCaUsername ?? undefined,
    issuedBy: record.issuedBy,
    isExtend: true,
    ...{ credentialId, distinguishedName, signAlgo, subjectDN, certRawdata },
  }
}
