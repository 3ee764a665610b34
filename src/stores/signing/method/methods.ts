import { CERTIFICATE_TYPE, SIGNING_METHOD } from '@/core/constants'
import type { SignData, SigningMethodGroup, SigningMethodItem } from '@/stores/signing/types'

const { HSM, USB_TOKEN, SIM_CA, OTP, NO_IMAGE, EKYC, CLOUD_CA, EASY_CA } = SIGNING_METHOD

/** What a contract allows its signer. A switch that the service doesn't send forbids nothing. */
export type ServiceRules = {
  allowOtp?: boolean
  allowImage?: boolean
  allowEkyc?: boolean
  allowAdvancedEkyc?: boolean
  /** The certificate's tax code, its name or the phone for the code has to be the signing party's. */
  checkCertNumber?: boolean
  checkName?: boolean
  checkOtp?: boolean
  /** An identity check goes with a one-time password: 1 the plain one, 2 the advanced one. */
  ekycSupportConfig?: number
}

/** The user's methods by kind. */
export type MethodLists = {
  dataCASign: SigningMethodItem[]
  dataCloudCA: SigningMethodItem[]
  dataSimCA: SigningMethodItem[]
  dataOtp: SigningMethodItem[]
  listEasyCA: SigningMethodItem[]
  /** Pictures without a certificate. */
  dataKV: SigningMethodItem[]
  dataEkyc: SigningMethodItem[]
}

const LIST_OF: Record<number, keyof MethodLists> = {
  [HSM]: 'dataCASign',
  [SIM_CA]: 'dataSimCA',
  [OTP]: 'dataOtp',
  [NO_IMAGE]: 'dataKV',
  [EKYC]: 'dataEkyc',
  [CLOUD_CA]: 'dataCloudCA',
  [EASY_CA]: 'listEasyCA',
}

/** Signing with identity photographs: no certificate stands behind it. */
const BY_IDENTITY: SigningMethodGroup = {
  type: EKYC,
  listCert: [{ id: EKYC, idDetail: EKYC, typeCertificate: EKYC, certificateStatus: 0, isDeleted: false }],
}

/** The contract wants an identity check, and the customer's paper can't be checked. */
export const isIdentityUnsupported = ({ ekycSupportConfig }: ServiceRules, certificateId?: number) =>
  (ekycSupportConfig === 1 || ekycSupportConfig === 2) && certificateId === CERTIFICATE_TYPE.OTHER

export type Circumstances = {
  rules: ServiceRules
  /** Of the customer's identity paper. */
  certificateId?: number
  isDigitised: boolean
  isPerson: boolean
  /** The enterprise may sign with its hardware module, and with EasyCA. */
  hasHsm: boolean
  hasEasyCa: boolean
}

/** Tells whether a digitised contract takes signatures of this kind. */
export const signsDigitised = (kind: number) => kind === CLOUD_CA || kind === SIM_CA

/** Sorts what the service lists into what the user may sign this contract with. Kinds it doesn't list stay out. */
export const usableMethods = (groups: SigningMethodGroup[], circumstances: Circumstances): Partial<MethodLists> => {
  const { rules, certificateId, isDigitised, isPerson, hasHsm, hasEasyCa } = circumstances
  const isUnsupported = isIdentityUnsupported(rules, certificateId)
  const mayIdentify =
    (rules.allowEkyc || rules.allowAdvancedEkyc) && isPerson && certificateId !== CERTIFICATE_TYPE.OTHER

  const isUsable = ({ type }: SigningMethodGroup) => {
    if (isDigitised ? !signsDigitised(type) : type === USB_TOKEN) return false
    if (type === HSM) return hasHsm
    if (type === OTP) return rules.allowOtp !== false && !isUnsupported
    if (type === NO_IMAGE) return rules.allowImage !== false && !isUnsupported
    return type !== EASY_CA || hasEasyCa
  }
  const usable = [...groups.filter(isUsable), ...(mayIdentify ? [BY_IDENTITY] : [])]
  return Object.fromEntries(
    usable.flatMap(({ type, listCert }) => (LIST_OF[type] ? [[LIST_OF[type], listCert ?? []]] : [])),
  )
}

/** The method to start with when no default certificate signs. */
export const firstMethod = (lists: MethodLists, latest: SigningMethodItem | undefined, prefersOtp: boolean) => {
  const { dataCASign, dataCloudCA, dataSimCA, dataOtp, listEasyCA } = lists
  const all = [dataCASign, dataCloudCA, dataSimCA, dataOtp, listEasyCA].flat()
  const liked = latest ? all.find((it) => it.idDetail === latest.idDetail) : (prefersOtp ? dataOtp : dataCloudCA)[0]
  return liked ?? all[0]
}

/** The record that the signing requests are made from. */
export const signDataOf = ({ imagePath, ...method }: SigningMethodItem): SignData => ({
  ...method,
  digitalCertificateId: method.id,
  digitalCertificateDetailId: method.idDetail,
  base64Image: imagePath ?? '',
  isSavePin: method.isSavePin ?? false,
})

/** The party that signs, as the contract names it. */
export type SigningParty = { enterpriseName?: string; enterprisePhone?: string; enterpriseCertificateNo?: string }

/** What the contract demands of a method and this one doesn't have. */
export type Misfit = 'taxCode' | 'name' | 'phone'

const localPhone = (phone?: string) => phone?.replace(/^84/, '0')

/** A default certificate signs unseen, so its name has to be the party's to the letter. */
export const misfitOf = (
  method: SignData,
  party: SigningParty,
  { allowOtp, checkCertNumber, checkName, checkOtp }: ServiceRules,
  isDefault = false,
): Misfit | undefined => {
  const { typeCertificate: kind, issuedTo, taxCode, phoneNumber } = method
  if (kind === OTP) {
    const isOther = checkOtp && localPhone(phoneNumber) !== party.enterprisePhone
    return isOther || (isDefault && allowOtp === false) ? 'phone' : undefined
  }
  if (kind !== HSM && kind !== SIM_CA && kind !== CLOUD_CA) return undefined

  const written = (name?: string) => (isDefault || kind === HSM ? name : name?.toLowerCase())
  const misfits: (Misfit | false | undefined)[] = [
    checkCertNumber && taxCode !== party.enterpriseCertificateNo && 'taxCode',
    checkName && written(issuedTo) !== written(party.enterpriseName) && 'name',
  ]
  if (kind === HSM) misfits.reverse()
  return misfits.find(Boolean) || undefined
}

export const misfitText = (misfit: Misfit, phone: string, text: (key: string) => string) =>
  ({
    taxCode: text('stepOne.checkValidateSignCheckMST'),
    name: text('stepOne.checkValidateSignName'),
    phone: text('stepOne.checkValidateSignPhone1') + phone + text('stepOne.checkValidateSignPhone2'),
  })[misfit]

/** A kind of methods as the user sees it in the list. */
export type ShownGroup = {
  kind: number
  titleKey: string
  methods: SigningMethodItem[]
  /** The identity checks that come before such a signature are used up. */
  isLocked: boolean
}

type Viewer = ServiceRules & {
  isPerson: boolean
  offersEasyCa: boolean
  hasNoIdentityCheckLeft: boolean
  isApproveWithoutSignature: boolean
  lastestSigningMethod?: SigningMethodItem
}

/** For users who have nothing else to sign this contract with, or when one of them was chosen for the user. */
export const IN_RESERVE: number[] = [HSM, NO_IMAGE, EKYC]

export const shownGroups = (lists: MethodLists, viewer: Viewer): ShownGroup[] => {
  const group = (kind: number, titleKey: string, isShown = true, isLocked = false): ShownGroup => ({
    kind,
    titleKey,
    methods: isShown ? lists[LIST_OF[kind]] : [],
    isLocked,
  })
  const { isPerson } = viewer
  const isLocked = isPerson && viewer.hasNoIdentityCheckLeft
  const isChecked = isPerson && !!viewer.ekycSupportConfig
  /** An approval without a signature is given at once, so nobody could be asked for a code or photographs. */
  const hasOwnStep = (kind: number) => kind === OTP || kind === EKYC || (kind === NO_IMAGE && isChecked)
  const groups = [
    group(HSM, 'listSigningMethod.hsm'),
    group(CLOUD_CA, 'listSigningMethod.cloudCA'),
    group(SIM_CA, 'listSigningMethod.simCA'),
    group(
      OTP,
      isChecked ? 'stepOne.ekycSupOtp' : 'listSigningMethod.otp',
      isPerson && viewer.allowOtp === true,
      isLocked,
    ),
    group(EASY_CA, 'easyCA.signEasyCA', viewer.offersEasyCa),
    group(NO_IMAGE, isChecked ? 'detailContract.sign_no_cert_ekyc' : 'detailContract.sign_no_cert', true, isLocked),
    group(EKYC, viewer.allowEkyc ? 'viewCamera.signEkyc' : 'viewCamera.signEkycAdvance'),
  ].filter(({ kind, methods }) => methods.length && !(viewer.isApproveWithoutSignature && hasOwnStep(kind)))
  const chosen = viewer.lastestSigningMethod?.typeCertificate
  const usual = groups.filter(({ kind }) => !IN_RESERVE.includes(kind) || kind === chosen)
  return usual.some((it) => !it.isLocked) ? usual : groups
}
