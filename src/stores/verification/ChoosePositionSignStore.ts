import { SignPositionTypes } from '@/core/constants'
import { busy } from '@/core/dialogs'
import { placeAt, type Sheet, SIGNATURE_BOX } from '@/core/pageGeometry'
import { screenHeight, screenWidth } from '@/core/scaling'
import { showToastError, showToastInfo } from '@/core/toasts'
import type { Point } from '@/platform/pdfGeometry'
import { EditionStore } from '@/stores/shared/EditionStore'
import { formatPhoneNumber } from '@/stores/signingMethods/phoneNumbers'
import { CertificateHome } from '@/stores/verification/ChooseMethodSignStore'
import { ProofType, sendProof } from '@/stores/verification/proof'

/** Where the box waits for the user, from the top left corner of the view. */
const START: Point = { x: screenWidth / 3, y: screenHeight / 4 }

/** Where the user signs the terms of a verification, and the signature itself, which proves who they are. */
export class ChoosePositionSignStore extends EditionStore {
  /** 0 until the terms show, and when they can't be shown. */
  pageNumber = 0
  currentPageNumber = 1
  /** The top left corner of the signature's box, in units of the page. */
  position?: Point = undefined
  /** Nobody has moved the box yet. */
  isAtStart = true

  /** Where the terms have room for the user's signature. */
  protected get signingPage() {
    return 3
  }

  /** The terms close. They open on their first page, with the box at its start. */
  refreshChoosePosition() {
    this.pageNumber = 0
    this.currentPageNumber = 1
    this.position = undefined
  }

  setPageNumber(count: number) {
    this.pageNumber = count
  }

  /** Turns to the page, or to the last one when there are fewer. */
  setCurrentPageNumber(page: number) {
    this.currentPageNumber = Math.max(1, Math.min(page, this.pageNumber))
  }

  goToSigningPage() {
    this.setCurrentPageNumber(this.signingPage)
  }

  /** The page is seen. Above a keyboard its view may be too small for the usual place. */
  putAtStart(sheet: Sheet) {
    const { x, y } = sheet.paper
    this.position = placeAt(START, sheet) ?? { x, y }
    this.isAtStart = true
  }

  /** The user lets go of the box, whose corner is at this point of the view. Beside the page it can't stay. */
  caculatePosition(corner: Point, sheet: Sheet) {
    const place = placeAt(corner, sheet)
    if (place) {
      this.position = place
      this.isAtStart = false
    } else {
      showToastInfo(this.edition.text('stepThree.dragRequired'))
      this.putAtStart(sheet)
    }
  }

  /** Says what keeps the terms from being signed. */
  protected tellWhatIsMissing() {
    if (!this.place) showToastError(this.edition.text('stepThree.errorFile'))
    return !this.place
  }

  /** The certificate signs the terms, which decides the verification. */
  async handleSignature() {
    if (this.tellWhatIsMissing()) return undefined
    const { chooseMethod, choosePhoto } = this.siblings
    const { apis, text } = this.edition
    const { serialNumber, itemProvider: providerName, credentialId, cloudCaUserId } = chooseMethod
    const listSignPosition = [this.place]
    const signature = { serialNumber, base64SignImage: choosePhoto.picture }
    const isOnSim = chooseMethod.valueIndex === CertificateHome.SIM_CA
    const proof = isOnSim
      ? {
          type: ProofType.simCA,
          url: apis.verifySimCA,
          body: { listSignPosition, phoneNumber: formatPhoneNumber(chooseMethod.phoneNumber), ...signature },
        }
      : {
          type: ProofType.cloudCA,
          url: apis.cloudCa_sign_ekyc,
          body: { listSignPosition, ...signature, providerName, credentialId, cloudCaUserId },
        }
    return busy(() => sendProof(this, proof), text('stepThree.signRequired'))
  }

  /** As the service takes it; nothing while no page shows. */
  private get place() {
    const { position, currentPageNumber: page } = this
    if (!this.pageNumber || !position) return undefined
    return {
      stampPositionLeft: position.x,
      stampPositionTop: position.y,
      positionX: position.x,
      positionY: position.y,
      pageIndex: page,
      pdfSrc: {},
      pageNumber: page,
      signType: SignPositionTypes.COMBINE,
      type: 'single',
      widthRectangle: SIGNATURE_BOX.width,
      heightRectangle: SIGNATURE_BOX.height,
      zoom: 100,
    }
  }
}
