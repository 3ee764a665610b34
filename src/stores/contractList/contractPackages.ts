/*
 * Asks the service which packages the enterprise has, then either opens the template modal on the
 * list or shows why no contract can be created. `packageProblem` turns the reply into a
 * translation key or nothing, and `checkPackages` acts on it, calling `wanted` once the answer is
 * in so that one no longer wanted shows nothing.
 */
import { ask, tellFailure } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { ModalController } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import type { Packages } from '@/stores/contractEditor/limits'
import type { ListContractStore } from '@/stores/contractList/ListContractStore'

const USED_UP = 'listContract.warningMessageDocumentExpired'
const EXPIRED = 'listContract.warningMessageDocumentCreationFailed'

/** Why no contract can be created, or nothing when one can. `isExpire…` says that a package is still valid. */
export const packageProblem = (packages: Packages) => {
  const { isBuy10MB, isBuy1MB, isQuantity10MB, isQuantity1MB, isExpire10MB, isExpire1MB } = packages
  // Quantity is checked before validity, so a package that is both used up and out of date gives
  // USED_UP; EXPIRED needs some quantity left.
  const single = (isLeft?: boolean, isValid?: boolean) => (!isLeft ? USED_UP : isValid ? undefined : EXPIRED)
  if (isBuy10MB && isBuy1MB) {
    if (!isQuantity10MB && !isQuantity1MB) return isExpire10MB === isExpire1MB ? USED_UP : undefined
    return isQuantity10MB && isQuantity1MB && !isExpire10MB && !isExpire1MB ? EXPIRED : undefined
  }
  if (isBuy10MB) return single(isQuantity10MB, isExpire10MB)
  if (isBuy1MB) return single(isQuantity1MB, isExpire1MB)
  // A missing flag is not `false`, so an empty reply names no problem here.
  return [isBuy10MB, isBuy1MB, isExpire10MB, isExpire1MB].every((it) => it === false) ? USED_UP : undefined
}

export const checkPackages = async (list: ListContractStore, wanted: () => boolean) => {
  // Read before the request, so that a refusal passes on the list type held at the start, even if
  // the user has switched lists since.
  const { listType } = list
  try {
    const reply = await ask<Packages>(AuthApis.getEnterpriseResource())
    if (!wanted()) return
    if (!reply.success) return list.tellRefusal(reply, () => void list.compRefreshWaitSign(listType))
    const problem = packageProblem(reply.data ?? {})
    if (problem) ModalController.showModal(i18n.t(problem))
    else list.setShowModalTemplate(true)
  } catch (error) {
    if (wanted()) await tellFailure(error, 'Contract packages')
  }
}
