import { tellFailure } from '@/core/api/answers'
import type { Destination } from '@/core/constants'
import { busy, ModalController } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { openScreens, type Navigation } from '@/core/navigationRef'
import type { Store } from '@/core/store'

/** What leads from the detail into other screens: signing, confirming, editing. */

/**
 * Goes where `prepare` says, unless the contract has been left meanwhile: another one, which a notification may have
 * opened, must not be signed or edited in its place.
 */
const leadOn = async (
  { detailContractStore: detail }: Store,
  navigation: Navigation,
  prepare: () => Promise<Destination>,
  onFailure: (error: unknown) => void,
) => {
  const isOpen = detail.whileOpen()
  try {
    const destination = await busy(prepare)
    if (isOpen()) navigation.navigate(...destination)
  } catch (error) {
    onFailure(error)
  }
}

const tellSigning = (error: unknown) => void tellFailure(error, 'Start of signing', 'common.systemError')

/** Starts at the choice of a method, or at the signature's place for those who have a default method. */
export const signContract = (store: Store, navigation: Navigation, isApproveDocument = false) =>
  leadOn(
    store,
    navigation,
    async () => {
      const { stepOneStore, viewFileStore, detailContractStore } = store
      stepOneStore.setIsApproveContract(isApproveDocument)
      detailContractStore.setIsSignConfirm(false)
      viewFileStore.setNoteSign('')
      const method = await stepOneStore.getInfomationSign(true, detailContractStore.contract.id)
      if (method && stepOneStore.isCertificateDefault) {
        return ['StepThree', { isApproveDocument, isDefaultCertificate: true }]
      }
      return ['StepOne', { isApproveDocument, isShowNoteSign: !isApproveDocument }]
    },
    tellSigning,
  )

/** The signature that a contract waiting for confirmation needs. */
export const confirmContract = (store: Store, navigation: Navigation) =>
  leadOn(
    store,
    navigation,
    async () => {
      const { stepOneStore, viewFileStore, detailContractStore } = store
      stepOneStore.setIsApproveContract(false)
      viewFileStore.setNoteSign('')
      detailContractStore.setIsSignConfirm(true)
      await stepOneStore.getInfomationSign(true, detailContractStore.contract.id)
      return ['StepTwoConfirmation']
    },
    tellSigning,
  )

/** A contract that the editor could not take whole stays closed to it: saving would lose the rest. */
export const editContract = async (store: Store, navigation: Navigation) => {
  const { detailContractStore: detail } = store
  const { contract, contractInfo, contractTemplate } = detail
  if (!contractTemplate && contract.typeId !== 1) {
    return ModalController.showModal(translate('editContract.templateRemoved'))
  }
  // The detail offers to read them again.
  if (detail.signersMissing) return ModalController.showModal(translate('detailContract.signersNotLoaded'))
  await leadOn(
    store,
    navigation,
    async () => {
      await detail.setSelectedContractEdit(contract, contractInfo, contractTemplate)
      return ['EditContract', { fromViewFile: openScreens().at(-1) === 'ViewFile' }]
    },
    (error) => void tellFailure(error, 'Start of editing'),
  )
}
