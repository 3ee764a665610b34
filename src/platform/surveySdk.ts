import type { SurveySdk } from '@/platform/surveySdk.types'

/** The Android build has no survey component, and nobody is asked there. */
export const surveySdk: SurveySdk | undefined = undefined
