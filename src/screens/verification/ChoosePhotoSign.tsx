import { PlainStep } from '@/screens/verification/PlainStep'

export const ChoosePhotoSign = PlainStep
