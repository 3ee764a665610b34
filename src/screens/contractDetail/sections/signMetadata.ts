import { translate } from '@/core/i18n'

/** The keys of the methods' names. */
export const METHODS: Record<number, string> = {
  0: 'detailContract.sign_hsm',
  1: 'detailContract.sign_usb_token',
  2: 'detailContract.sign_sim_ca',
  3: 'detailContract.sign_otp',
  6: 'detailContract.sign_no_cert',
  10: 'detailContract.sign_cloud_ca',
  11: 'easyCA.signEasyCA',
  31: 'detailContract.sign_otp_ekyc',
  32: 'detailContract.sign_otp_ekyc_advanced',
  61: 'detailContract.sign_no_cert_ekyc',
  62: 'detailContract.sign_no_cert_ekyc_advanced',
}

/** The name of a signing method. Some codes have none. */
export const convertSignType = (method?: number | null, names = METHODS) =>
  method != null && names[method] ? translate(names[method]) : ''

const LABELS = {
  issuedTo: 'detailContract.nameSub',
  serialNumber: 'detailContract.serialNumber',
  certificateNo: 'detailContract.numberOfPaper',
  phoneNumber: 'detailContract.phoneNumber',
}

/** What the service recorded of a signature; nothing when there is no readable record. */
export const readSignMetadata = (json?: string | null) => {
  try {
    const record = JSON.parse(json ?? '')
    return Object.entries(LABELS)
      .filter(([field]) => record[field] && String(record[field]).trim())
      .map(([field, labelTx]) => ({ labelTx, value: String(record[field]) }))
  } catch {
    return undefined
  }
}
