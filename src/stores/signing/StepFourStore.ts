import { showMessage } from '@/core/alerts'
import { ask, submit, tellFailure } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import { Latest } from '@/core/latest'
import { showToastError, showToastInfo } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import type { Refusal } from '@/stores/contractList/types'
import { EditionStore } from '@/stores/shared/EditionStore'
import { chooseMethodAgain, leaveContract, returnToContract } from '@/stores/signing/leaving'
import type { OtpPosition } from '@/stores/signing/types'

type Refused = {
  /** What is said in place of the service's words. */
  tx?: string
  /** Where it leads once it has been read. */
  way?: (siblings: StepFourStore['siblings']) => void
  isMethodSpent?: boolean
}

const REFUSALS: Record<string, Refused> = {
  '0x005204': { tx: 'stepFour.messageNotSendOTP', way: leaveContract },
  '0x002200': { way: leaveContract },
  '0x00123': { way: returnToContract },
  '0x001709': { way: returnToContract },
  '0x002013': { tx: 'stepFour.messageNotResend', way: chooseMethodAgain, isMethodSpent: true },
  '0x002006': { way: chooseMethodAgain, isMethodSpent: true },
  '0x002008': { way: chooseMethodAgain, isMethodSpent: true },
  '0x002226': { way: chooseMethodAgain },
  '0x002128': { tx: 'stepFour.notEnoughMoney' },
}

const LONGEST_CODE = 10

/** The step that signs with a one-time password. */
export class StepFourStore extends EditionStore {
  fileId: Id = ''
  /** Where the code goes. */
  phoneNumber = ''
  otpCode = ''
  errorOTP = false
  isLoadingSign = false
  showModalSign = false

  /** The last code that was asked for is on its way. An earlier one may still sign. */
  isCodeSent = false
  /** By this the service knows the code that it sent for this contract. */
  otpTransaction = ''
  /** The boxes that it was asked for. */
  signPositionsOTP: OtpPosition[] = []

  private codes = new Latest()

  set(fields: Partial<StepFourStore>) {
    Object.assign(this, fields)
  }

  /** The step opens for a contract: nothing of the last one is signed or cancelled with it. */
  async comp(contractId: Id) {
    this.codes.cancel()
    this.set({
      fileId: contractId,
      phoneNumber: this.siblings.stepOne.dataSign.phoneNumber?.replace(/^0/, '84') ?? '',
      otpTransaction: '',
      signPositionsOTP: [],
      showModalSign: false,
    })
    await this.getOtpCodeResend(true)
  }

  /** Asks for a code by SMS. The first time it also looks whether the contract can still be signed. */
  async getOtpCodeResend(isFirst = false) {
    const wanted = this.codes.begin()
    this.set({ otpCode: '', errorOTP: false, isCodeSent: false, isLoadingSign: true })
    try {
      if (isFirst) await this.getInfomationAcceptSign(wanted)
      if (wanted()) await this.getOtpCode(wanted)
    } catch (error) {
      if (wanted()) await tellFailure(error, 'One-time password')
    } finally {
      if (wanted()) this.setIsLoadingSign(false)
    }
  }

  private async getInfomationAcceptSign(wanted: () => boolean) {
    const reply = await ask(this.edition.apis.getInfomationAcceptSign(this.fileId))
    if (!reply.success && wanted()) showMessage(reply.message)
  }

  private async getOtpCode(wanted: () => boolean) {
    const { stepOne, viewFile } = this.siblings
    const signPositions = viewFile.signPositionsOTP
    const reply = await ask<string>(this.edition.apis.getOtpCode(this.fileId, this.phoneNumber), {
      body: { signMethod: stepOne.dataSign.typeCertificate, signPositions },
    })
    if (!wanted()) return
    if (!reply.success) return this.tellRefusal(reply, wanted)
    if (!reply.data) return showMessage(this.edition.text('stepFour.messageNotSendOTP'))
    this.set({ otpTransaction: reply.data, signPositionsOTP: signPositions, isCodeSent: true })
  }

  private tellRefusal({ code, message }: Refusal, wanted: () => boolean) {
    const { tx, way, isMethodSpent } = REFUSALS[code ?? ''] ?? {}
    showMessage(tx ? this.edition.text(tx) : message, () => {
      if (!way || !wanted()) return
      way(this.siblings)
      const { stepOne } = this.siblings
      if (isMethodSpent && !stepOne.isCertificateDefault) void stepOne.compRefreshStepOne(this.fileId)
    })
  }

  /** Hands the typed code to the signing engine. */
  handleSignature() {
    const { otpCode, otpTransaction, siblings, edition } = this
    if (!otpCode) {
      this.setErrorOtp(true)
      return showToastInfo(edition.text('stepFour.enterOTPRequired'))
    }
    if (otpCode.length > LONGEST_CODE) return showToastInfo(edition.text('stepFour.OTPRequired'))
    if (!otpTransaction) return showToastError(edition.text('stepFour.messageNotSendOTP'))
    return siblings.viewFile.handleSignatureOTPImage(Number.parseInt(otpCode, 10), otpTransaction)
  }

  /** The user goes back: the code that was sent signs nothing any more. */
  async onCancelOTP() {
    const { siblings, otpTransaction: transactionId } = this
    this.codes.cancel()
    this.setClearOTP()
    siblings.viewFile.resetOTPSigningStates()
    if (!transactionId) return
    this.otpTransaction = ''
    const { typeCertificate, phoneNumber, digitalCertificateId, digitalCertificateDetailId } = siblings.stepOne.dataSign
    await submit(this.edition.apis.cancelSign, {
      body: {
        transactionId,
        userCancel: true,
        signMethod: typeCertificate,
        contractId: this.fileId,
        mainContractAttachments: [],
        digitalCertificateDetailId,
        digitalCertificateId,
        phoneNumber,
      },
    }).catch((error) => logError(error, 'Cancelled one-time password'))
  }

  /** The session is over. */
  end() {
    this.otpTransaction = ''
  }

  onChangeTextOTP(code: string) {
    this.otpCode = code
    this.errorOTP = !code
  }

  setClearOTP() {
    this.otpCode = ''
    this.errorOTP = true
  }

  setErrorOtp(isWrong: boolean) {
    this.errorOTP = isWrong
  }

  setIsLoadingSign(isBusy: boolean) {
    this.isLoadingSign = isBusy
  }

  setShowModalSign(isShown: boolean) {
    this.showModalSign = isShown
  }
}
