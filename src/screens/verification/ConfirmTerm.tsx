import { PlainStep } from '@/screens/verification/PlainStep'

export const ConfirmTerm = PlainStep
