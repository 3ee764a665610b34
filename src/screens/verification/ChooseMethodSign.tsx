import { PlainStep } from '@/screens/verification/PlainStep'

export const ChooseMethodSign = PlainStep
