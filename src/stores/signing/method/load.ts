/*
 * Gathers all that decides how a contract can be signed and settles which method the signing step
 * starts with. loadMethods is the way in: it begins a visit, runs the readers side by side, and
 * each of them writes its part to the store. Only when all have answered are the listed methods
 * sorted by the rules and the identity paper found there. Then what the user had chosen, the
 * default certificate or the store's own choice is taken, in that order. The result is a method
 * only when a default certificate is ready to sign unseen, otherwise null.
 */
import { showMessage } from '@/core/alerts'
import { ask } from '@/core/api/answers'
import { type ApiReply, withQuery } from '@/core/api/client'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { SIGNING_METHOD } from '@/core/constants'
import { restoreFirstValues } from '@/core/observableStore'
import { logError } from '@/platform/monitoring'
import {
  isIdentityUnsupported,
  type ServiceRules,
  signsDigitised,
  usableMethods,
} from '@/stores/signing/method/methods'
import type { StepOneStore } from '@/stores/signing/StepOneStore'
import type { SigningMethodGroup, SigningMethodItem } from '@/stores/signing/types'

/** Reads what the choice of a signing method needs. What comes for an earlier visit is dropped. */

/** The kinds that the service lists, one by one. */
const KINDS = ['CLOUD_CA', 'SIM_CA', 'EASY_CA', 'OTP']

/**
 * The visit is joined before the request goes out, so the check after the wait tells whether the
 * visit that asked is still the current one. Undefined therefore means a dropped answer, while a
 * refusal by the service comes back as a reply.
 */
const read = async <T>(store: StepOneStore, url: string) => {
  const wanted = store.loads.join()
  const reply = await ask<T>(url)
  return wanted() ? reply : undefined
}

export const groupsOf = (replies: ApiReply<SigningMethodGroup[]>[]) => {
  // One success is enough: two refusals beside replies with two groups and one group give three
  // groups. A success without data adds nothing.
  if (replies.some((it) => it.success)) return replies.flatMap((it) => (it.success && it.data) || [])
  // With nothing but refusals the first one speaks for all, and its code travels on the error. The
  // list must hold at least one reply.
  const { message, code } = replies[0]
  throw Object.assign(new Error(message), { code })
}

export const listMethods = async ({ store }: StepOneStore) => {
  const { enterpriseId } = store.loginStore
  return groupsOf(
    await Promise.all(KINDS.map((kind) => ask<never>(AuthApis.getSigningMethodByType(enterpriseId, kind)))),
  )
}

/** Gives what is to be said of a refusal. */
export const loadRules = async (store: StepOneStore, contractId: Id) => {
  const { edition, siblings, isApproveContract } = store
  const url = isApproveContract
    ? edition.apis.getServiceTypeByContractIdForApprove(contractId)
    : withQuery(edition.apis.getServiceTypeByContractId(contractId), siblings.detail.isSignConfirm ? { role: 6 } : null)
  const reply = await read<ServiceRules>(store, url)
  // A dropped answer gives undefined just as a success does, and leaves the store as it is.
  if (!reply) return undefined
  store.set({ lacksRules: !reply.success })
  if (!reply.success) return reply.message || edition.text('common.systemError')
  const { allowOtp, allowImage, allowEkyc, allowAdvancedEkyc, ekycSupportConfig, ...rules } = reply.data ?? {}
  store.set({
    allowOtp,
    allowImage,
    allowEkyc,
    allowAdvancedEkyc,
    ekycSupportConfig: ekycSupportConfig ?? 0,
    checkOtp: !!rules.checkOtp,
    // An approval may come from anybody at the party.
    checkCertNumber: !isApproveContract && !!rules.checkCertNumber,
    checkName: !isApproveContract && !!rules.checkName,
  })
  return undefined
}

const loadPaper = async (store: StepOneStore, contractId: Id) => {
  const reply = await read<{ certificateId?: number }>(store, store.edition.apis.getDetailCustomer(contractId))
  // A refusal clears the paper's kind, so that one read earlier can't go on limiting the methods.
  if (reply) store.set({ certificateId: reply.success ? reply.data?.certificateId : undefined })
}

export const loadLatest = async (store: StepOneStore) => {
  try {
    const reply = await read<SigningMethodItem>(store, AuthApis.getCertificateLatest)
    if (reply?.success && reply.data) store.set({ dataInformationPTK: reply.data })
  } catch (error) {
    // The latest method is only a hint for the first choice, so its failure must not reject the
    // joint wait in loadMethods.
    logError(error, 'Latest signing method')
  }
}

/** Tells whether the numbers have come. */
export const loadIdentityChecks = async (store: StepOneStore, contractId: Id) => {
  type Left = { quantityEkyc?: number; quantityAdvancedEkyc?: number }
  const reply = await read<Left>(store, store.edition.apis.amountEkyc(contractId))
  if (!reply?.success || !reply.data) return false
  const { quantityEkyc, quantityAdvancedEkyc } = reply.data
  store.set({ quantityEkyc, quantityAdvancedEkyc })
  return true
}

/**
 * The default certificate signs unseen when its PIN is known. Tells whether it fits the signing party: otherwise
 * another method is chosen.
 */
const takeDefault = (store: StepOneStore, method: SigningMethodItem) => {
  const isUnsupported = isIdentityUnsupported(store, store.certificateId)
  // The method is picked before the check, since misfitAs is given none. For a digitised contract
  // it is picked without its picture, while lastestSigningMethod below keeps the method whole.
  store.handleOnclickItem(store.siblings.detail.isDigitised ? { ...method, imagePath: '' } : method)
  const isMisfit = !!store.misfitAs(true)
  const lacksPin = method.typeCertificate === SIGNING_METHOD.EASY_CA && !method.pin
  store.set({
    lastestSigningMethod: method,
    isCertificateDefault: !isMisfit && !lacksPin,
    isShowModalEkyc: store.hasNoIdentityCheckLeft,
    disableButtonSign: isUnsupported,
    isShowModalNotSupport: isUnsupported,
  })
  // A missing PIN is no misfit: the certificate stays chosen, but isCertificateDefault is false,
  // so loadMethods gives null.
  return !isMisfit
}

/** An EasyCA certificate comes with its PIN when the service keeps that, but what the user has typed stands. */
const withPin = (method: SigningMethodItem, before: SigningMethodItem[]) => {
  const typed = before.find((it) => it.pin && it.idDetail === method.idDetail)
  return typed ? { ...method, pin: typed.pin, isSavePin: typed.isSavePin } : { ...method, isSavePin: !!method.pin }
}

export const loadMethods = async (store: StepOneStore, isFresh: boolean, contractId: Id) => {
  if (isFresh) {
    // isApproveContract has to outlast the reset, because loadRules picks its request by it.
    restoreFirstValues(store, { except: ['isApproveContract'] })
    restoreFirstValues(store.siblings.stepTwo)
  }
  // The visit has to begin before the readers start, as each of them joins the current one.
  const wanted = store.loads.begin()
  store.set({
    dataInformationPTK: undefined,
    isApproveWithoutSignature: false,
    fileId: contractId,
    quantityEkyc: undefined,
    quantityAdvancedEkyc: undefined,
  })
  store.handleCheckIsApproveWithoutSignature()
  const [groups, hasHsm, refusal] = await Promise.all([
    store.listMethods(),
    store.checkShowHSM(),
    loadRules(store, contractId),
    loadPaper(store, contractId),
    store.loadLatest(),
    loadIdentityChecks(store, contractId).catch((error) => logError(error, 'Identity checks left')),
  ])
  // From here on the lists and the choice are written, so an outdated visit has to stop first.
  if (!wanted()) return null
  if (refusal) showMessage(refusal)

  const { isDigitised } = store.siblings.detail
  const methods = usableMethods(groups, {
    rules: store,
    certificateId: store.certificateId,
    isDigitised,
    isPerson: store.isPerson,
    hasHsm,
    hasEasyCa: store.offersEasyCa && store.siblings.enterprise.getEnterpriseConfig()?.isEnableEasyCa === true,
  })
  // The old EasyCA list is taken before the new lists replace it, otherwise the typed PINs would
  // be lost. A fresh visit carries none over.
  const typed = isFresh ? [] : store.listEasyCA
  store.set(methods)
  store.listEasyCA = store.listEasyCA.map((it) => withPin(it, typed))

  // Whoever has added a method on the way keeps what they had chosen, and with it the look of their signature.
  const chosen = isFresh ? undefined : store.chosenMethod
  if (chosen) {
    store.handleOnclickItem(chosen)
    store.set({ lastestSigningMethod: chosen })
    return null
  }

  const byDefault = store.allSigningMethod.find(
    (it) => it.defaultCertificate && (!isDigitised || signsDigitised(it.typeCertificate)),
  )
  // takeDefault already changes the choice and the dialogs, so mayTakeDefault is asked before it.
  // After a misfit the choice falls through to setDefaultSignMethod.
  if (byDefault && store.mayTakeDefault && takeDefault(store, byDefault)) {
    return store.isCertificateDefault ? byDefault : null
  }
  store.setDefaultSignMethod()
  return null
}
