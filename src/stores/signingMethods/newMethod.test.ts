/*
 * Checks the registration request that creationOf builds for each of the four kinds of method. The
 * runs share one form and, except for OTP, one renewed certificate, so a difference between two
 * requests comes from the kind. The expected requests and certificate details are put together
 * from the shared pieces below, where a later spread or key replaces an earlier one.
 */
import { expect, it } from 'vitest'
import { creationOf } from '@/stores/signingMethods/newMethod'
import type { MethodKind, PickedCertificate } from '@/stores/signingMethods/types'

/**
 * The two pairs of dates differ, so the expected detail shows which was taken: CloudCA registers
 * the new pair, EasyCA the old one although isExtend is true, and SimCA neither.
 */
const certificate: PickedCertificate = {
  id: 1,
  certificateName: 'Minh Anh',
  serialNumber: '5404',
  taxCode: '0109',
  activeDate: '2024-01-01T00:00:00Z',
  expireDate: '2025-01-01T00:00:00Z',
  activeDateNew: '2025-01-01T00:00:00Z',
  expireDateNew: '2026-01-01T00:00:00Z',
  isExtend: true,
  cloudCaUserId: 'minhanh',
  credentialId: 'c1',
  issuedBy: 'CA',
  signAlgo: 'RSA',
  certRawdata: 'MII',
  phoneNumber: '84912345678',
  pin: '1234',
  isSavePin: true,
  issuedTo: 'Minh Anh',
}
const nothing = {
  serialNumber: '',
  issuedTo: '',
  distinguishedName: '',
  issuedBy: '',
  certRawdata: '',
  activeDate: null,
  expireDate: null,
  taxCode: '',
  imagePath: '/a.png',
  signAlgo: '',
  taxcodeCertno: '',
  cloudCaUserId: '',
  credentialId: '',
  providerName: '',
}
/**
 * Name, dates and tax code stay blank here. For SimCA they are expected blank although the
 * certificate has them.
 */
const facts = {
  ...nothing,
  serialNumber: '5404',
  issuedBy: 'CA',
  certRawdata: 'MII',
  signAlgo: 'RSA',
  credentialId: 'c1',
}
const everyKind = { enterpriseId: '1001', lstUserIdManagement: ['7'] }
/**
 * The provider is the form's, since the certificate brings none of its own.
 */
const certified = { ...everyKind, id: 1, filePath: '', fileName: '', providerName: 'VELUNA', providerId: 1 }

it.each<[MethodKind, object, object]>([
  [
    'CloudCA',
    {
      ...certified,
      typeCertificate: 10,
      phoneNumber: '',
      isSync: true,
      cloudCaUsername: 'minhanh',
      credentialId: 'c1',
    },
    {
      ...facts,
      issuedTo: 'Minh Anh',
      activeDate: '2025-01-01T00:00:00.000Z',
      expireDate: '2026-01-01T00:00:00.000Z',
      taxCode: '0109',
      taxcodeCertno: '0109',
    },
  ],
  [
    'SimCA',
    { ...certified, typeCertificate: 2, phoneNumber: '84912345678', cloudCaUsername: 'minhanh', credentialId: 'c1' },
    { ...facts, cloudCaUserId: 'minhanh' },
  ],
  ['OTP', { ...everyKind, typeCertificate: 3, phoneNumber: '84987654321', imagePath: '/a.png' }, nothing],
  [
    'EasyCA',
    { ...certified, typeCertificate: 11, phoneNumber: '84912345678', pin: '1234', isSavePin: true, serial: '5404' },
    {
      ...facts,
      issuedTo: 'Minh Anh',
      activeDate: '2024-01-01T00:00:00.000Z',
      expireDate: '2025-01-01T00:00:00.000Z',
      cloudCaUserId: undefined,
    },
  ],
])('a method of kind %s is registered with what the service wants to know of it', (kind, request, detail) => {
  // This phone number differs from the certificate's 84912345678 and may turn up for OTP alone.
  const form = {
    kind,
    certificate: kind === 'OTP' ? undefined : certificate,
    phoneNumber: '84987654321',
    provider: { id: 1, name: 'VELUNA' },
    isAutoSync: true,
    managerIds: ['7'],
    imagePath: '/a.png',
  }
  // toEqual treats an undefined key as a missing one, so EasyCA's cloudCaUserId may be either.
  expect(creationOf(form, '1001')).toEqual({ ...request, digitalCertificateDetail: [detail] })
})
