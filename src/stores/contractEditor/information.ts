/*
 * Works out from the editor's state how the contract's code is shown, what is wrong with the
 * entered information, and which texts need trimming. `codeOf` decides whether the code is
 * numbered, locked or still to come, and `codeFault` follows it so that users are not blamed for a
 * code they can't type. `faultsOf` only reads, whereas `refreshCode` and `tidy` write to the
 * editor.
 */
import { AccountType } from '@/core/constants'
import { isSameOrAfterDay, isValidDate, parseRobust } from '@/core/dates'
import type { EditContractStore } from '@/stores/contractEditor/EditContractStore'
import { convertConfigAutoNumber } from '@/stores/contractEditor/form/preset'
import { ownParty, partnersIn } from '@/stores/contractEditor/parties'

type Editor = EditContractStore

/** Only attested enterprises choose whether the trade authority certifies a contract. */
export const choosesCertification = ({ store }: Editor) =>
  store.loginStore.enterpriseType === AccountType.AUTHENTICATION

/** How the code stands. One that the service will number shows nothing until then. */
export const codeOf = (editor: Editor) => {
  const { contractEdit, contractTemplateDetail, serviceType, refreshOnAutoNumber, isNew, isFromFile } = editor
  const isOfTemplate = !!contractTemplateDetail.isOnAutoNumber
  const isOfService = !isNew && !!serviceType.isOnAutoNumber
  const isNumbered = isOfTemplate || isOfService
  // A stored numbered contract shows its code until a refresh is asked for. From then on it counts
  // as still to come, the text is empty and `canRefresh` is false, so a second refresh isn't
  // offered.
  const isToCome = isNumbered && (isNew || refreshOnAutoNumber)
  return {
    text: isToCome ? '' : (contractEdit.code ?? ''),
    isLocked: isOfTemplate || (isFromFile && isOfService),
    isToCome,
    canRefresh: isNumbered && !isToCome,
    noteTx: isNumbered ? (isToCome ? 'editContract.warningAutoCode' : 'editContract.warningAutoCodeLock') : undefined,
  }
}

/** Asks for a new number. */
export const refreshCode = (editor: Editor) => {
  // The code is stored although `codeOf` shows none, because the flag set with it turns `isToCome`
  // on.
  const code = convertConfigAutoNumber(editor.contractTemplateDetail.configAutoNumber)
  editor.set({ refreshOnAutoNumber: true, contractEdit: { ...editor.contractEdit, code } })
}

const codeFault = (editor: Editor) => {
  const { isLocked, isToCome } = codeOf(editor)
  const { code } = editor.contractEdit
  if (isLocked || isToCome) return undefined
  if (!code) return 'editContract.validateMaHd'
  return code.includes(' ') ? 'editContract.validateMaHdHaveSpace' : undefined
}

/**
 * Partners and certification go together: without the tick there may be no partners, and with it
 * there must be at least one as well as the own party.
 */
const partiesFault = (editor: Editor) => {
  if (!choosesCertification(editor)) return undefined
  const partners = partnersIn(editor.enterpriseSignEdit)
  if (!editor.contractEdit.isConfirmBCT) return partners.length ? 'editContract.validateUnConfirmBCT' : undefined
  return partners.length && ownParty(editor.enterpriseSignEdit) ? undefined : 'editContract.validateConfirmBCT'
}

/**
 * Text that is no valid date is not past, so an empty date passes, and so does today.
 */
const isPast = (text: string) => {
  const date = parseRobust(text)
  return isValidDate(date) && !isSameOrAfterDay(date, new Date())
}

/** What is wrong with the contract's information, by field: keys of texts. */
export const faultsOf = (editor: Editor) => ({
  code: codeFault(editor),
  parties: partiesFault(editor),
  template: editor.contractTemplate.code === '' && !editor.isFromFile ? 'editContract.validateTemplateHd' : undefined,
  name: editor.contractEdit.name ? undefined : 'editContract.validateNameHd',
  expiredDate: isPast(editor.expiredDate) ? 'editContract.validateDateEpried' : undefined,
})

/**
 * Follows the members of `faultsOf`, so a new check there widens this type by itself.
 */
export type InformationFault = keyof ReturnType<typeof faultsOf>

/** Takes the blanks around the texts away, as leaving their fields does. */
export const tidy = (editor: Editor) => {
  // Empty members are skipped, so nothing is written for a text that was never entered.
  for (const member of ['code', 'name', 'summary'] as const) {
    const text = editor.contractEdit[member]
    if (text) editor.changeContract({ [member]: text.trim() })
  }
}
