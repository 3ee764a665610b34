import type { Ref } from 'react'
import type { Point, Size } from '@/platform/pdfGeometry'

/** A face in the camera's picture. */
export type Face = {
  /** On the screen, in the window's units. */
  bounds: Point & Size
  /** How far the head is turned, in degrees: above 0 to the person's own right. */
  yawAngle: number
  /** From 0 to 1. Missing or below 0: the detector can't tell. */
  leftEyeOpenProbability?: number
  rightEyeOpenProbability?: number
}

/** The part of a photograph to keep, in its pixels, and the size that this part is fitted into. */
export type PhotoCrop = {
  offset: Point
  size: Size
  displaySize: Size
  resizeMode: 'contain'
  format: 'png'
}

/** It lives in memory alone: nothing of a face or a paper is written to the phone. */
export type Photograph = Size & {
  /** The wanted part, in Base64. */
  crop: (crop: PhotoCrop) => Promise<string>
  /** All of it, in Base64. */
  read: () => Promise<string>
}

export type CameraViewHandle = {
  /** What the screen shows of the camera's picture. */
  takeSnapshot: () => Promise<Photograph>
  /** A photograph by the camera itself, which takes longer. */
  takePhoto: (flash: 'on' | 'off') => Promise<Photograph>
}

export type CameraViewProps = {
  ref: Ref<CameraViewHandle>
  position: 'front' | 'back'
  isLampOn: boolean
  /** Learns what faces there are, a few times a second. Only with it are faces looked for. */
  onFaces?: (faces: Face[]) => void
}
