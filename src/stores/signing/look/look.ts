import { ImageSignature, SIGNATURE_RATIO, SignaturePosition, SignatureType } from '@/core/constants'

type ValueOf<T> = T[keyof T]

/** What the system's signature can show, in the order of the service's settings. */
export const LOOK_KEYS = [
  'isNameOfSigning',
  'isGreenTick',
  'isPhoneNumber',
  'isDateAndTime',
  'isEnterPosition',
  'isAddressSigner',
  'isShowSignature',
  'isMail',
  'isShowCustomSymbol',
  'isShowOrganizationName',
] as const
export type LookKey = (typeof LOOK_KEYS)[number]

/** What the user types for it. */
export type TypedTexts = { position: string; address: string; customSymbol: string; organizationName: string }

/** The user's settings as the service keeps them. It answers switches as texts, some as flags. */
export type SavedLook = {
  [key in
    | 'issuedTo'
    | 'tick'
    | 'phone'
    | 'dateTime'
    | 'position'
    | 'address'
    | 'signatureImage'
    | 'email'
    | 'customSymbol'
    | 'organizationName'
    | 'isDraw']?: boolean | string | null
} & {
  [key in
    | 'positionDetail'
    | 'addressDetail'
    | 'customSymbolDetail'
    | 'organizationNameDetail'
    | 'signatureImageBase64'
    | 'signatureRatio'
    | 'signaturePosition'
    | 'contentPosition'
    | 'signature'
    | 'fontFamily'
    | 'fontSize'
    | 'fontWeight'
    | 'fontStyle'
    | 'emailDetail']?: string | null
}

/** The part of the step-two store that a signing method, or another user, starts afresh. */
export const freshLook = () => ({
  dataConfig: LOOK_KEYS.map((key) => ({ key: key as LookKey, value: false })),
  dataEnter: { position: '', address: '', customSymbol: '', organizationName: '' } as TypedTexts,
  dataSignInfoConfig: undefined as SavedLook | undefined,
  /** The picture that is saved with the settings, in Base64 like the ones that the user adds. */
  imageSignatureFromSever: undefined as string | undefined,
  drawSignatureImage: undefined as string | undefined,
  signatureImage: undefined as string | undefined,
  signatureType: SignatureType.DRAW as ValueOf<typeof SignatureType>,
  /** Shares of the picture and the text. */
  signatureRatio: SIGNATURE_RATIO[0] as string,
  /** Where the picture stands beside the text. */
  signaturePosition: SignaturePosition.LEFT as ValueOf<typeof SignaturePosition>,
  alignContentPosition: SignaturePosition.LEFT as ValueOf<typeof SignaturePosition>,
  /** The system that vouches for a signature by one-time password. */
  nameSystemCTS: '',
  timeSign: '',
})

export type Look = ReturnType<typeof freshLook>

const SAVED_AS: Record<LookKey, keyof SavedLook> = {
  isNameOfSigning: 'issuedTo',
  isGreenTick: 'tick',
  isPhoneNumber: 'phone',
  isDateAndTime: 'dateTime',
  isEnterPosition: 'position',
  isAddressSigner: 'address',
  isShowSignature: 'signatureImage',
  isMail: 'email',
  isShowCustomSymbol: 'customSymbol',
  isShowOrganizationName: 'organizationName',
}

const isOn = (value: unknown) => String(value) === 'true'

/** Ticked by itself: on digitised contracts always, elsewhere when the signature would be blank. */
const BASICS: LookKey[] = ['isNameOfSigning', 'isDateAndTime']

const ONLY_DIGITISED: LookKey[] = ['isShowCustomSymbol', 'isShowOrganizationName']

/** What this signature can show: the phone belongs to one-time passwords, two lines to digitised contracts. */
export const availableKeys = (isOtp: boolean, isDigitised: boolean) =>
  LOOK_KEYS.filter((key) => (isOtp || key !== 'isPhoneNumber') && (isDigitised || !ONLY_DIGITISED.includes(key)))

export const isLocked = (key: LookKey, isDigitised: boolean) => isDigitised && BASICS.includes(key)

const isOneOf = <T extends string>(values: Record<string, T>, value?: string | null): value is T =>
  Object.values<unknown>(values).includes(value)

/**
 * The settings that the service keeps for the user, or what a new user starts with. Something of it is `available`; the
 * rest waits for a method that can show it.
 */
export const lookOf = (saved: SavedLook | undefined, available: LookKey[], isDigitised: boolean): Partial<Look> => {
  const ticked = LOOK_KEYS.filter((key) => isLocked(key, isDigitised) || isOn(saved?.[SAVED_AS[key]]))
  const shown = ticked.some((key) => available.includes(key)) ? ticked : [...ticked, ...BASICS]
  const dataConfig = LOOK_KEYS.map((key) => ({ key, value: shown.includes(key) }))
  if (!saved) return { dataConfig }

  const { signatureRatio, signaturePosition, contentPosition } = saved
  return {
    dataConfig,
    dataSignInfoConfig: saved,
    dataEnter: {
      position: saved.positionDetail ?? '',
      address: saved.addressDetail ?? '',
      customSymbol: saved.customSymbolDetail ?? '',
      organizationName: saved.organizationNameDetail ?? '',
    },
    ...(shown.includes('isShowSignature') && {
      signatureType: isOn(saved.isDraw) ? SignatureType.DRAW : SignatureType.UPLOAD,
      imageSignatureFromSever: saved.signatureImageBase64 || undefined,
    }),
    ...(SIGNATURE_RATIO.some((it) => it === signatureRatio) && { signatureRatio: signatureRatio! }),
    ...(isOneOf(SignaturePosition, signaturePosition) && { signaturePosition }),
    ...(isOneOf(SignaturePosition, contentPosition) && { alignContentPosition: contentPosition }),
    nameSystemCTS: saved.signature ?? '',
  }
}

/** The picture beside the text: the user's own, or the saved one while it is of the chosen kind. */
export const pictureOf = (look: Look) => {
  const { signatureType, drawSignatureImage, signatureImage, imageSignatureFromSever, dataSignInfoConfig } = look
  const isDrawn = signatureType === SignatureType.DRAW
  const own = isDrawn ? drawSignatureImage : signatureImage
  return own || (isOn(dataSignInfoConfig?.isDraw) === isDrawn ? imageSignatureFromSever : undefined)
}

const TEXT_OF = {
  isEnterPosition: 'position',
  isAddressSigner: 'address',
  isShowCustomSymbol: 'customSymbol',
  isShowOrganizationName: 'organizationName',
} as const satisfies { [key in LookKey]?: keyof TypedTexts }

export type TypedKey = keyof typeof TEXT_OF

export const textOf = (key: LookKey): keyof TypedTexts | undefined => TEXT_OF[key as TypedKey]

/** What is ticked and has no text. */
export const missingTexts = (shown: LookKey[], texts: TypedTexts) =>
  shown.filter((key) => {
    const field = textOf(key)
    return field && !texts[field].trim()
  })

/** Where a signature's picture comes from: the method, the phone, the drawing pad, or the system makes it of text. */
export const SOURCE = { REGISTERED: 0, UPLOADED: 1, DRAWN: 2, SYSTEM: 3 } as const
export type Source = ValueOf<typeof SOURCE>

const ALLOWED_AS = [
  [ImageSignature.SYSTEM, SOURCE.SYSTEM],
  [ImageSignature.UPLOAD, SOURCE.UPLOADED],
  [ImageSignature.DRAW_NEW, SOURCE.DRAWN],
] as const

/** The sources that the user chooses from. The maker of a contract may leave their customers only some. */
export const offeredSources = (isDigitised: boolean, isRestricted: boolean, allowed: readonly string[]): Source[] => {
  if (isDigitised) return [SOURCE.SYSTEM]
  const all = ALLOWED_AS.map(([, source]) => source)
  const some = ALLOWED_AS.flatMap(([name, source]) => (allowed.includes(name) ? [source] : []))
  return isRestricted && some.length ? some : all
}

/** A method's own picture is used as if the user had uploaded it. */
export const firstSource = (offered: Source[], hasPicture: boolean) => {
  const liked = hasPicture ? [SOURCE.UPLOADED, SOURCE.SYSTEM] : [SOURCE.SYSTEM, SOURCE.UPLOADED]
  return liked.find((it) => offered.includes(it)) ?? offered[0]
}
