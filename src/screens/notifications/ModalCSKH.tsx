type Props = { dataInfo: object[]; onClose: () => void }

/** One notice of the customer care. */
export const ModalCSKH = (_props: Props) => null
