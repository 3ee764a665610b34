import type { Face } from '@/platform/CameraView.types'
import {
  FACE_EYE_CLOSED_MAX,
  FACE_OVERLAY_INSET,
  FACE_YAW_THRESHOLD_DEG,
  type Frame,
} from '@/screens/camera/ekycCaptureGeometry'

/** What shows that there is a person before the camera and no photograph, in the order in which it is asked for. */
export const ACTIONS = ['blink', 'turnRight', 'turnLeft'] as const

export type Action = (typeof ACTIONS)[number]

const isInside = ({ bounds }: Face, { left, top, width, height }: Frame) => {
  const x = bounds.x + bounds.width / 2
  const y = bounds.y + bounds.height / 2
  return (
    x >= left + FACE_OVERLAY_INSET &&
    x <= left + width - FACE_OVERLAY_INSET &&
    y >= top + FACE_OVERLAY_INSET &&
    y <= top + height - FACE_OVERLAY_INSET
  )
}

const isClosed = (probability = -1) => probability >= 0 && probability < FACE_EYE_CLOSED_MAX

const isDoing: Record<Action, (face: Face) => boolean> = {
  blink: (face) => isClosed(face.leftEyeOpenProbability) && isClosed(face.rightEyeOpenProbability),
  turnRight: ({ yawAngle }) => yawAngle > FACE_YAW_THRESHOLD_DEG,
  turnLeft: ({ yawAngle }) => yawAngle < -FACE_YAW_THRESHOLD_DEG,
}

/** The actions done so far, with those that the first of the faces is doing. The same list when nothing is new. */
export const addActions = (done: readonly Action[], [face]: Face[], frame: Frame) => {
  if (!face || !isInside(face, frame)) return done
  const more = ACTIONS.filter((action) => !done.includes(action) && isDoing[action](face))
  return more.length ? [...done, ...more] : done
}
