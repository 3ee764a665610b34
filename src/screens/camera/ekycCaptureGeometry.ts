import type { PhotoCrop } from '@/platform/CameraView.types'
import type { Point, Size } from '@/platform/pdfGeometry'

/** Where the frames of the identity cameras lie on the screen, and which part of a photograph they show. */

/** A head that is turned further than this has turned. */
export const FACE_YAW_THRESHOLD_DEG = 38
/** An eye that is less open than this is closed. */
export const FACE_EYE_CLOSED_MAX = 0.32
/** The middle of a face has to stay this far from the edges of its frame. */
export const FACE_OVERLAY_INSET = 12

/** An identity card's format, held upright. */
const CCCD_MASK_RATIO = 1.585772508336421
const LARGE_SCREEN = 600

type Room = { margin: number; widest: number; above: number }

const LARGE: Room = { margin: 96, widest: 360, above: 280 }

export type CardFrame = { maskWidth: number; maskHeight: number; topOffset: number; leftOffset: number }

const cardFrame =
  (small: Room) =>
  (width: number, height: number): CardFrame => {
    const { margin, widest, above } = Math.min(width, height) >= LARGE_SCREEN ? LARGE : small
    const maskWidth = Math.min(width - margin, widest, (height - above) / CCCD_MASK_RATIO)
    const maskHeight = maskWidth * CCCD_MASK_RATIO
    return { maskWidth, maskHeight, topOffset: (height - maskHeight) / 2, leftOffset: (width - maskWidth) / 2 }
  }

export const getCccdMaskRectVerifyEkyc = cardFrame({ margin: 40, widest: 340, above: 200 })

export const getCccdMaskRectEkycSupport = cardFrame({ margin: 48, widest: 300, above: 240 })

export type Frame = { left: number; top: number } & Size

/** The face's frame between the bands at the top and at the bottom. */
export const getFaceOverlayRect = (width: number, height: number, topInset: number, bottomInset: number): Frame => {
  const room = height - topInset - bottomInset
  return { left: width * 0.025, top: topInset + room * 0.1, width: width * 0.95, height: room * 0.8 }
}

/** The part of a photograph that a frame shows. The preview is filled by the photograph, whose edges may be cut off. */
export const mapViewRectToPhotoCrop = (
  photoWidth: number,
  photoHeight: number,
  viewWidth: number,
  viewHeight: number,
  { left, top, width, height }: Frame,
): PhotoCrop => {
  const isTurned = photoWidth > photoHeight !== viewWidth > viewHeight
  const [across, down] = isTurned ? [photoHeight, photoWidth] : [photoWidth, photoHeight]
  const scale = Math.max(viewWidth / across, viewHeight / down)
  const inPhoto = (length: number) => Math.round(length / scale)
  const offset: Point = {
    x: Math.round((across - viewWidth / scale) / 2 + left / scale),
    y: Math.round((down - viewHeight / scale) / 2 + top / scale),
  }
  return {
    offset,
    size: { width: inPhoto(width), height: inPhoto(height) },
    displaySize: { width, height },
    resizeMode: 'contain',
    format: 'png',
  }
}

/** The Base64 of a picture, without the head of a data address and without line breaks. */
export const sanitizeBase64 = <T>(value: T) =>
  typeof value === 'string'
    ? value
        .trim()
        .replace(/^data:image\/[\w+.-]+;base64,(?=[^])/i, '')
        .replace(/\s/g, '')
    : value
