/*
 * Turns the look chosen in step two into one flat request body and posts it as the user's saved
 * signature settings. `saveAppearance` decides whether there is anything to save, `lookOf` builds
 * the body and `fontOf` supplies its font part. Nothing is returned to the caller, and a failed
 * request does not reject.
 */
import { showMessage } from '@/core/alerts'
import { SignatureType } from '@/core/constants'
import { logError } from '@/platform/monitoring'
import { post } from '@/stores/signing/engine/service'
import type { LookKey } from '@/stores/signing/look/look'
import type { StepTwoStore } from '@/stores/signing/StepTwoStore'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

/** What the user can't change here stays as it is. */
const fontOf = ({ letters, dataSignInfoConfig: saved }: StepTwoStore) =>
  letters
    ? {
        fontFamily: 'Roboto',
        fontWeight: letters.isBold ? 'bold' : '',
        fontStyle: letters.isItalic ? 'italic' : '',
      }
    : { fontFamily: saved?.fontFamily, fontSize: saved?.fontSize, fontWeight: saved?.fontWeight }

/** The service keeps switches as texts. */
const lookOf = (look: StepTwoStore, isDigitised: boolean) => {
  const isShown = (key: LookKey) => String(look.shownKeys.includes(key))
  // Gives a switch and its text: a shown position 'Director' becomes `position: 'true'`,
  // `positionDetail: 'Director'`; a hidden one becomes 'false' and '', even if text is still
  // entered. The comparison with 'true' is needed because the string 'false' is truthy.
  const withDetail = (field: keyof StepTwoStore['dataEnter'], key: LookKey) => ({
    [field]: isShown(key),
    [`${field}Detail`]: isShown(key) === 'true' ? look.dataEnter[field] : '',
  })

  // Without a picture, both image keys are left out rather than sent empty.
  return {
    issuedTo: isShown('isNameOfSigning'),
    tick: isShown('isGreenTick'),
    phone: isShown('isPhoneNumber'),
    dateTime: isShown('isDateAndTime'),
    email: isShown('isMail'),
    ...withDetail('position', 'isEnterPosition'),
    ...withDetail('address', 'isAddressSigner'),
    ...fontOf(look),
    signatureRatio: look.signatureRatio,
    signaturePosition: look.signaturePosition,
    contentPosition: look.alignContentPosition,
    isDraw: String(look.signatureType === SignatureType.DRAW),
    signatureImage: isShown('isShowSignature'),
    ...(look.picture && { signatureImageBase64: look.picture, signatureImageName: `signature_${Date.now()}.jpg` }),
    ...(isDigitised && {
      ...withDetail('customSymbol', 'isShowCustomSymbol'),
      ...withDetail('organizationName', 'isShowOrganizationName'),
      type: 'DIGITAL',
    }),
  }
}

/** The system's own signature will look the same the next time. What could not be read is not written over. */
export const saveAppearance = async (store: ViewFile_Store) => {
  const { detail, stepTwo } = store.siblings
  if (!store.isClickSystemImage || !store.imagePathPush || !stepTwo.isLookKnown) return
  try {
    const reply = await post(store.edition.apis.saveUserConfig, lookOf(stepTwo, detail.isDigitised))
    // A refusal is shown to the user, while a thrown error is only logged.
    if (!reply.success) showMessage(reply.message)
  } catch (error) {
    logError(error, 'Look of the signature')
  }
}
