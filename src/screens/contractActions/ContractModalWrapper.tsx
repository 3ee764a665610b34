/** Hosts the dialogs of every contract action. */
export const ContractModalWrapper = () => null
