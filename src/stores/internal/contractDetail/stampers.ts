import { submit } from '@/core/api/answers'
import { AuthApisInternal, type Id } from '@/core/api/endpoints'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { showToastSuccess } from '@/core/toasts'
import { carriedOut, carriedOutOrTold } from '@/stores/contractActions/followUp'
import type { FlowUser } from '@/stores/contractDetail/types'
import type { detailContractStoreInternal } from '@/stores/internal/contractDetail/detailContractStoreInternal'

type Detail = detailContractStoreInternal

/** The document goes its way again: there is nothing left to do here. */
const end = (detail: Detail, isOpen: () => boolean, done: string) => {
  showToastSuccess(i18n.t(done))
  if (isOpen()) detail.setNavigateContractWaitSign(true)
}

/** Asks another user for the stamp. Fails with a text for the dialog. */
export const changeStamper = async (detail: Detail, { userId: userIdOld }: FlowUser, userIdNew: Id) => {
  const isOpen = detail.whileOpen()
  const { contract } = detail
  const body = { contractId: contract.id, userIdNew, userIdOld }
  await carriedOut(detail, contract, submit(AuthApisInternal.changeMarkerUser, { body }))
  end(detail, isOpen, 'detailContract.changeUserMarkerSuccess')
}

/** Goes on without somebody's stamp. */
export const skipStamper = (detail: Detail, { userId: userIdOld }: FlowUser) =>
  busy(async () => {
    const isOpen = detail.whileOpen()
    const { contract } = detail
    const body = { contractId: contract.id, userIdOld }
    const request = submit(AuthApisInternal.skipMarkerUser, { body })
    if (await carriedOutOrTold(detail, contract, request)) end(detail, isOpen, 'detailContract.skipUserMarkerSuccess')
  })
