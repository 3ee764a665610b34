import { PlainStep } from '@/screens/verification/PlainStep'

export const ChoosePositionSign = PlainStep
