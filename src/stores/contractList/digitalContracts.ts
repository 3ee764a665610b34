/*
 * Activates a digitised contract, or saves one as a zip file. Both run inside the list's `act`,
 * ask the service first and stop at a refusal. After a success only activation reloads the list; a
 * download leaves it as it is.
 */
import { ApiRequest } from '@/core/api/client'
import { FILE_MARKS, saveDownload } from '@/core/api/download'
import type { Id } from '@/core/api/endpoints'
import { safeFileName } from '@/core/contractFiles'
import { i18n } from '@/core/i18n'
import { joined } from '@/core/text'
import { showToastError, showToastSuccess } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import { tellRefusal } from '@/stores/contractList/refusals'
import type { Contract } from '@/stores/contractList/types'
import type { ContractLists } from '@/stores/shared/ContractLists'

export const activateDigitalContract = (list: ContractLists, contractId: Id) =>
  list.act(async (reload) => {
    const reply = await ApiRequest(list.edition.apis.activeDigitalContract(contractId))
    if (!reply.success) return tellRefusal(reply, reload)
    showToastSuccess(list.edition.text('listContract.activeContractSuccess'))
    reload()
  })

/**
 * Turns a failure into a log entry and a toast instead of rejecting, because its caller does not
 * wait for it and could not catch an error.
 */
const saveZip = async (url: string, name: string) => {
  try {
    await saveDownload({ url, mark: FILE_MARKS.zip }, name, 'application/zip')
    showToastSuccess(i18n.t('notification.downloadSuccessful'))
  } catch (error) {
    logError(error, 'Contract zip')
    showToastError(i18n.t('notification.downloadFail'))
  }
}

/** The overlay stands only until the download has begun; how it ended is told whenever that is. */
export const downloadDigitalContract = (list: ContractLists, { id, code, name }: Contract) =>
  list.act(async (reload) => {
    const { apis } = list.edition
    // Only `success` is read from this reply: a refusal ends the action before the file is
    // requested.
    const service = await ApiRequest(apis.getTotalCapacity)
    if (!service.success) return tellRefusal(service, reload)
    // Without an `await` the callback given to `act` ends while the file is still on its way. The
    // extension is added first, so `safeFileName` gets the whole file name.
    void saveZip(apis.downLoadFileDigitatContract(id), safeFileName(`${joined(code, name)}.zip`))
  })
