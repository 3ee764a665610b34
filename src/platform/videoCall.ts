import type { VideoCall } from '@/platform/videoCall.types'

/** The Android build has no component for the staff's video calls. */
export const videoCall: VideoCall | undefined = undefined
