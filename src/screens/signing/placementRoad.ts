import { CERTIFICATE_TYPE, PermissionConfig, SIGNING_METHOD } from '@/core/constants'

const { OTP, EKYC, NO_IMAGE } = SIGNING_METHOD

type Signer = {
  userType: number
  /** The kind of the chosen method. */
  method?: number
  /** The contract asks for an identity check when this is 1 or 2. */
  ekycSupportConfig: number | string
  /** The kind of the signer's identity paper. */
  certificateId?: number
}

/** The step that follows the placement. Without one the signature is given at once. */
export const nextStep = ({ userType, method, ekycSupportConfig, certificateId }: Signer) => {
  if (userType !== PermissionConfig.USER_CUSTOMER_PERSON) return undefined
  const isChecked = [1, 2].includes(Number(ekycSupportConfig))
  if (method === EKYC) return 'SignEkyc'
  if (method === OTP) return isChecked && certificateId !== CERTIFICATE_TYPE.OTHER ? 'EkycSupport' : 'StepFour'
  return method === NO_IMAGE && isChecked ? 'EkycSupport' : undefined
}
