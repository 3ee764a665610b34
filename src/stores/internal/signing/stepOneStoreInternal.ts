import { ask, ifKnown } from '@/core/api/answers'
import { AuthApisInternal, type Id } from '@/core/api/endpoints'
import { groupsOf } from '@/stores/signing/method/load'
import { StepOneStore } from '@/stores/signing/StepOneStore'
import type { SigningMethodGroup } from '@/stores/signing/types'

/** The choice of a method in the internal edition, where any of the user's certificates signs any document. */
export class stepOneStoreInternal extends StepOneStore {
  /** The document whose methods the next step takes over. */
  private handedOver?: Id = undefined

  /** Its enterprise types are others. */
  get offersEasyCa() {
    return false
  }

  /** It can be switched off while somebody is signing, so nothing that was read before counts. */
  async checkShowHSM() {
    const { enterpriseId } = this.store.loginStore
    if (!enterpriseId) return false
    const url = AuthApisInternal.ENTERPRISE_CONFIG(enterpriseId)
    const config = await ifKnown(ask<{ enableHsm?: boolean }>(url))
    return config?.enableHsm === true
  }

  misfitAs() {
    return undefined
  }

  async listMethods() {
    const url = AuthApisInternal.getInfomationSignV2 + this.store.loginStore.enterpriseId
    return groupsOf([await ask<SigningMethodGroup[]>(url)])
  }

  async loadLatest() {}

  /** What a press on the document has read is enough for the step that it opens. */
  handOver(documentId: Id) {
    this.handedOver = documentId
  }

  /** Tells whether a step that opens has its methods already. */
  takeOver(documentId: Id) {
    const isRead = this.handedOver === documentId
    this.handedOver = undefined
    return isRead
  }

  /** The user could sign, but by nothing of these kinds. Without a signature to see the other kinds can't either. */
  needsOtherSteps(kinds: readonly number[]) {
    const { shownGroups, isApproveWithoutSignature } = this
    return !isApproveWithoutSignature && !!shownGroups.length && !shownGroups.some(({ kind }) => kinds.includes(kind))
  }

  /** The service may list a certificate once for each way to it. */
  get shownGroups() {
    return super.shownGroups.map((group) => ({
      ...group,
      methods: group.methods.filter((it, i, all) => all.findIndex(({ id }) => id === it.id) === i),
    }))
  }

  /** The user's entry in the flow says whether their signature is seen. */
  handleCheckIsApproveWithoutSignature() {
    this.isApproveWithoutSignature = this.store.detailContractStoreInternal.signsUnseen
  }

  /** A default certificate goes first, then what signs fastest. Whoever may have no identity check left chooses. */
  setDefaultSignMethod() {
    const { dataCASign, dataCloudCA, dataSimCA, dataOtp } = this
    const isHeldBack = this.isPerson && this.needsIdentityCheck && !this.identityChecksLeft
    const byDefault = [...dataSimCA, ...dataCloudCA].find((it) => it.defaultCertificate)
    const method = isHeldBack ? undefined : (byDefault ?? [...dataCASign, ...dataCloudCA, ...dataSimCA, ...dataOtp][0])
    this.lastestSigningMethod = method
    if (method) this.handleOnclickItem(method)
    else this.index = ''
  }
}
