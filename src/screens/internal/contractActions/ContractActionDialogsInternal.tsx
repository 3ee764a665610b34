import { FlowReasonsInternal } from '@/screens/internal/contractActions/FlowReasonsInternal'

/** Each dialog is drawn while its flag in the internal edition's `ContractActionStore` is set. */
export const ContractActionDialogsInternal = () => <FlowReasonsInternal />
