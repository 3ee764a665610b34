import { PlainStep } from '@/screens/verification/PlainStep'

export const PickPhotoVerify = PlainStep
