import { tellFailure } from '@/core/api/answers'
import { ApiRequest } from '@/core/api/client'
import { FILE_MARKS, saveDownload } from '@/core/api/download'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { safeFileName } from '@/core/contractFiles'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { joined } from '@/core/text'
import { showToastError, showToastSuccess } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import type { RowActions } from '@/stores/contract/contractList/RowActions'
import type { Contract } from '@/stores/contract/contractList/types'

export const deleteDigitalContract = async (list: RowActions, contractId: Id) => {
  if (list.isLoadingSign || !contractId) return
  await list.act(async () => {
    const reply = await ApiRequest(AuthApis.deleteDigitalContract(contractId))
    if (!reply.success) return list.alertError(reply)
    const tell = () => showToastSuccess(i18n.t('listContract.deleteContractSuccess'))
    const isInDetail = list.isDeleteInDetailDigitalContract
    if (isInDetail) {
      tell()
      list.set({ isLoadingSign: false, isSuccessDelete: true, isDeleteInDetailDigitalContract: false })
    }
    await list.comp()
    if (!isInDetail) tell()
  })
}

export const activateDigitalContract = async (list: RowActions, contractId: Id) => {
  if (list.isLoadingSign || !contractId) return
  await list.act(async () => {
    const reply = await ApiRequest(AuthApis.activeDigitalContract(contractId))
    if (!reply.success) return list.alertError(reply)
    await list.comp()
    showToastSuccess(i18n.t('listContract.activeContractSuccess'))
  })
}

const saveZip = async ({ id }: Contract, name: string) => {
  const zip = { url: AuthApis.downLoadFileDigitatContract(id), mark: FILE_MARKS.zip }
  try {
    await saveDownload(zip, name, 'application/zip')
    showToastSuccess(i18n.t('notification.downloadSuccessful'))
  } catch (error) {
    logError(error, 'Contract zip')
    showToastError(i18n.t('notification.downloadFail'))
  }
}

/** The overlay stands only until the download has begun; how it ended is told whenever that is. */
export const downloadDigitalContract = async (contract: Contract) => {
  const title = joined(contract.code, contract.name)
  try {
    const service = await busy(() => ApiRequest(AuthApis.getTotalCapacity))
    if (!service.success) return
    void saveZip(contract, safeFileName(`${title}.zip`))
  } catch (error) {
    await tellFailure(error, 'Contract zip')
  }
}
