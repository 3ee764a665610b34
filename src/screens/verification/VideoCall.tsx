import { PlainStep } from '@/screens/verification/PlainStep'

export const VideoCall = PlainStep
