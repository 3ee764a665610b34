import { beforeEach, expect, it } from 'vitest'
import { answers, hold, LOST, refused, sent, serve } from '@/core/api/testService'
import { Store } from '@/core/store'
import { toasts } from '@/core/toasts'

const VELUNA = { id: 1, name: 'VELUNA' }
const TAMIRO = { id: 2, name: 'TAMIRO' }
const found = (serialNumber: string) => ({ serialNumber, expireDate: '2099-01-01T00:00:00Z' })

let root: Store

beforeEach(() => {
  toasts.hide()
  root = new Store()
  root.loginStore.set({ userId: '1', enterpriseId: '9' })
  serve({ 'get-cloud-ca-providers': [VELUNA, TAMIRO], 'get-cert-cloud-ca': [found('T1')] })
})

const pick = async () => {
  await root.listItemCTSStore.getItemCloudCA()
  root.listItemCTSStore.handleOnclickItem(root.listItemCTSStore.dataCloudCa[0])
}

it('registers a certificate at the provider that has it, whatever is chosen afterwards', async () => {
  const { addNewSignatureStore: form, listItemCTSStore: lookup } = root
  await form.compAddNewSignature()
  const arrive = hold('get-cloud-ca-providers')
  const late = form.getCloudCAProvider()
  form.setItemProvider(TAMIRO)
  await pick()
  arrive([VELUNA, TAMIRO])
  await late
  expect(form.itemProvider).toEqual(TAMIRO)

  form.setItemProvider(VELUNA)
  expect(lookup).toMatchObject({ dataCloudCa: [], isContinue: false })
  await form.save()
  expect(sent('/create')).toMatchObject([{ providerName: 'TAMIRO', providerId: 2 }])
})

it('has a sign-in approved where its certificate was found, however late the providers come', async () => {
  const { listItemCTSStore: lookup } = root
  await lookup.getCertCloundCA()
  expect(lookup).toMatchObject({ providerName: 'VELUNA', dataCloudCa: [{}] })
  const arrive = hold('get-cloud-ca-providers')
  const late = lookup.findProvider()
  lookup.setProviderName('TAMIRO')
  await lookup.getCertCloundCA()
  arrive([VELUNA, TAMIRO])
  await late
  lookup.handleOnclickItem(lookup.dataCloudCa[0])
  expect(lookup.dataCloudCaSelected?.cloudCaProviderName).toBe('TAMIRO')
})

it('tells of a picture that could not be kept, and renews no method without it', async () => {
  const { addNewSignatureStore: form } = root
  answers['image-mobile-certificate'] = refused('Ảnh quá lớn')
  await form.compAddNewSignature()
  await pick()
  form.setPicture('PNG')
  await form.save()
  expect(form.createSuccess).toBe(true)
  expect(toasts.current).toMatchObject({ type: 'error', text2: 'Ảnh quá lớn.' })

  await form.compAddNewSignature({ imagePath: 'OLD', providerId: 2, providerName: 'TAMIRO' } as never)
  await form.save()
  expect(sent('/create')).toHaveLength(1)
})

it('loses nothing by a tap on the kind that is chosen, nor digits of a pasted number', async () => {
  const { addNewSignatureStore: form, listItemCTSStore: lookup } = root
  await form.compAddNewSignature()
  await pick()
  form.setItemTypeCertificate('CloudCA')
  expect(form.itemCertificateRegistry?.serialNumber).toBe('T1')

  form.setItemTypeCertificate('SimCA')
  lookup.setPhoneNumber('\u202a+84 912 345 678\u202c')
  await lookup.getCertificateSimCA()
  expect(sent('get-certificate-simca/9/84912345678')).toHaveLength(1)
  lookup.setPhoneNumber('0912 345 678 901')
  expect(lookup).toMatchObject({ isValidateGetList: false, errorText: expect.stringContaining('điện thoại') })
})

it('tells why a phone whose code was right became no method', async () => {
  const { addNewSignatureStore: form } = root
  answers['/create'] = refused('Đã đăng ký')
  await form.compAddNewSignature()
  form.setItemTypeCertificate('OTP')
  form.setPhoneNumberOTP('0912345678')
  await form.save()
  form.setOTPCode('1234')
  await form.createMethodSignatureOtp()
  expect(form).toMatchObject({ createSuccess: false, isShowPopupConfirmOTP: false })
  expect(toasts.current).toMatchObject({ type: 'error', text2: 'Đã đăng ký.' })
})

it('leads to the list of methods when nobody tells whether the new one is there', async () => {
  const { addNewSignatureStore: form } = root
  answers['/create'] = LOST
  await form.compAddNewSignature()
  await pick()
  await form.save()
  expect(form.createSuccess).toBe(true)
  expect(toasts.current).toMatchObject({ type: 'info', text2: expect.stringContaining('Chưa rõ kết quả') })
})
