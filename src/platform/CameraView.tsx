/*
 * Shows the live camera and gives pictures to the parent through its ref. One output at most is
 * attached at a time: the face detector when `onFaces` is given, otherwise the one for photos.
 * Faces go from the detector through `onScreen` to the parent. Snapshots and photos both end in
 * `photograph`, which encodes nothing until it is asked to crop or read.
 */
import { useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react'
import { AppState, StyleSheet } from 'react-native'
import type { Image } from 'react-native-nitro-image'
import { Camera, type CameraOutput, type CameraRef, useCameraDevice, usePhotoOutput } from 'react-native-vision-camera'
import {
  createFaceDetectorOutput,
  type Face,
  transformFacesToPreviewCoordinates,
} from 'react-native-vision-camera-face-detector'
import { toBase64 } from '@/platform/base64'
import type { CameraViewProps, Photograph } from '@/platform/CameraView.types'
import { logError } from '@/platform/monitoring'
import { useEffectEvent } from '@/platform/useEffectEvent'

const encode = async (image: Image, format: 'jpg' | 'png') =>
  toBase64((await image.toEncodedImageDataAsync(format, 100)).buffer)

const photograph = (image: Image): Photograph => ({
  width: image.width,
  height: image.height,
  crop: async ({ offset: { x, y }, size, displaySize, format }) => {
    // The crop takes edges, not a size: an x of 100 and a width of 300 end at 400.
    const part = await image.cropAsync(x, y, x + size.width, y + size.height)
    // The smaller ratio makes the part fit both ways and keep its proportions. A part of 1000 by
    // 500 for a display of 400 by 400 has ratios 0.4 and 0.8, so it becomes 400 by 200. A part
    // smaller than the display is enlarged.
    const scale = Math.min(displaySize.width / size.width, displaySize.height / size.height)
    return encode(await part.resizeAsync(size.width * scale, size.height * scale), format)
  },
  read: () => encode(image, 'jpg'),
})

const DETECTOR = {
  cameraFacing: 'front',
  performanceMode: 'accurate',
  runClassifications: true,
  runLandmarks: true,
  minFaceSize: 0.22,
  autoMode: true,
  onError: (error: Error) => logError(error, 'Face detector'),
} as const

/** The detector gets the picture as others see the user, whose right is on its left. */
const onScreen = (faces: Face[], camera: CameraRef) => {
  try {
    return transformFacesToPreviewCoordinates(faces, camera).map((face) => ({ ...face, yawAngle: -face.yawAngle }))
  } catch {
    // Nothing is on the screen yet.
    return []
  }
}

/** Another app may need the camera while this one is in the background. */
const useIsInFront = () => {
  // The listener tells only of later changes, so the first value is read directly.
  const [state, setState] = useState(AppState.currentState)
  useEffect(() => {
    const subscription = AppState.addEventListener('change', setState)
    return () => subscription.remove()
  }, [])
  return state === 'active'
}

/** Fills the screen with what the camera sees. A phone without such a camera shows nothing. */
export const CameraView = ({ ref, position, isLampOn, onFaces }: CameraViewProps) => {
  const device = useCameraDevice(position)
  const isActive = useIsInFront()
  const camera = useRef<CameraRef>(null)
  const photos = usePhotoOutput({ containerFormat: 'jpeg' })
  // A yes or no instead of the function itself, so a parent that passes a new `onFaces` on each
  // render does not cause a new detector.
  const looksForFaces = !!onFaces
  const tell = useEffectEvent((faces: Face[]) => {
    // The conversion needs the mounted camera, so faces that arrive without one are dropped.
    if (camera.current) onFaces?.(onScreen(faces, camera.current))
  })
  const [detector, setDetector] = useState<CameraOutput>()
  useEffect(() => {
    if (!looksForFaces) return
    setDetector(createFaceDetectorOutput({ ...DETECTOR, onFacesDetected: (faces) => tell(faces) }))
    return () => setDetector(undefined)
  }, [looksForFaces])
  const output = looksForFaces ? detector : photos
  // Until the effect has made the detector, the list is empty. Keeping the same array between
  // renders spares the camera a new set of outputs each time.
  const outputs = useMemo(() => (output ? [output] : []), [output])

  // Without a list of dependencies the handle is renewed after each render, so `takePhoto` sees
  // the present `device`.
  useImperativeHandle(ref, () => ({
    async takeSnapshot() {
      if (!camera.current) throw new Error('There is no camera')
      return photograph(await camera.current.takeSnapshot())
    },
    async takePhoto(flash) {
      // A flash is asked for only where the device has one; elsewhere the mode is `off`.
      const photo = await photos.capturePhoto({ flashMode: device?.hasFlash ? flash : 'off' }, {})
      try {
        return photograph(await photo.toImageAsync())
      } finally {
        // Frees the native photo even when the conversion throws. The `await` above makes sure
        // that the image is finished first.
        photo.dispose()
      }
    },
  }))

  // Comes after all the hooks, whose order must not depend on whether a device was found.
  if (!device) return null
  return (
    <Camera
      ref={camera}
      style={StyleSheet.absoluteFill}
      device={device}
      isActive={isActive}
      torchMode={isLampOn && device.hasTorch ? 'on' : 'off'}
      outputs={outputs}
      // The screen stands upright however the phone is held over a paper.
      orientationSource="interface"
      onError={(error) => logError(error, 'Camera')}
    />
  )
}
