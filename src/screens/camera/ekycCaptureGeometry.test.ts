/*
 * Pins the numbers of the capture geometry: the card's frame on five screens, the face's frame,
 * and the part of a photograph that each covers. The crops are worked out from frames that the
 * tested functions return, so a change to a frame shows up there too. The last group covers the
 * cleaning of Base64 text.
 */
import { describe, expect, it } from 'vitest'
import {
  getCccdMaskRectEkycSupport,
  getCccdMaskRectVerifyEkyc,
  getFaceOverlayRect,
  mapViewRectToPhotoCrop,
  sanitizeBase64,
} from '@/screens/camera/ekycCaptureGeometry'

/**
 * Two digits allow a difference of less than 0.005, so the tables can hold rounded numbers.
 */
const near = (values: object) =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, expect.closeTo(value, 2)]))
const card = (maskWidth: number, maskHeight: number, topOffset: number, leftOffset: number) =>
  near({ maskWidth, maskHeight, topOffset, leftOffset })

describe('the frame of an identity card', () => {
  // Each of the three limits decides somewhere: for verification the margin on the phone (360 - 40
  // = 320), the widest card on the wide phone (340), and the height on the low one (400 / 1.5858 =
  // 252.24). From a shorter side of 600 on, both functions use the same room, so the last two rows
  // have equal columns.
  it.each([
    ['a phone', 360, 740, card(320, 507.447, 116.276, 20), card(300, 475.732, 132.134, 30)],
    ['a wide phone', 411, 891, card(340, 539.163, 175.919, 35.5), card(300, 475.732, 207.634, 55.5)],
    ['a low phone', 400, 600, card(252.243, 400, 100, 73.879), card(227.019, 360, 120, 86.491)],
    ['a tablet', 800, 1280, card(360, 570.878, 354.561, 220), card(360, 570.878, 354.561, 220)],
    ['a low tablet', 600, 800, card(327.916, 520, 140, 136.042), card(327.916, 520, 140, 136.042)],
  ])('fits %s', (_, width, height, verification, signing) => {
    expect(getCccdMaskRectVerifyEkyc(width, height)).toEqual(verification)
    expect(getCccdMaskRectEkycSupport(width, height)).toEqual(signing)
  })
})

describe('the part of a photograph that a frame shows', () => {
  const face = getFaceOverlayRect(360, 740, 200, 100)
  const { maskWidth: width, maskHeight: height, topOffset: top, leftOffset: left } = getCccdMaskRectVerifyEkyc(360, 740)

  // For the first row the scale is the larger of 360 / 1080 and 740 / 1920, about 0.3854. The
  // screen then shows 934 of the 1080 pixels across, which cuts 73 off each side, and x is 73 + 9
  // / 0.3854, about 96.
  it.each([
    ['the face', 1080, 1920, face, { x: 96, y: 633 }, { width: 887, height: 913 }],
    [
      'the face, when the sides are named the other way round',
      1920,
      1080,
      face,
      { x: 96, y: 633 },
      { width: 887, height: 913 },
    ],
    ['the face on a small photograph', 480, 640, face, { x: 92, y: 211 }, { width: 296, height: 304 }],
    ['the card', 1080, 1920, { left, top, width, height }, { x: 125, y: 302 }, { width: 830, height: 1317 }],
  ])('is found for %s', (_, photoWidth, photoHeight, frame, offset, size) => {
    const displaySize = { width: frame.width, height: frame.height }
    expect(mapViewRectToPhotoCrop(photoWidth, photoHeight, 360, 740, frame)).toEqual({
      offset,
      size,
      displaySize,
      resizeMode: 'contain',
      format: 'png',
    })
  })

  it('is the frame between the bands', () => expect(face).toEqual({ left: 9, top: 244, width: 342, height: 352 }))
})

describe('the text of a picture', () => {
  // A head is removed only if it names an image and something follows it, be it a line break. The
  // last two rows therefore keep theirs.
  it.each([
    [undefined, undefined],
    [' DATA:IMAGE/JPEG;BASE64,/9j/ 4AA\nQ ', '/9j/4AAQ'],
    ['data:image/svg+xml;base64,\nPHN2', 'PHN2'],
    ['iVBO\r\nRw0K\n', 'iVBORw0K'],
    ['data:image/png;base64,', 'data:image/png;base64,'],
    ['data:application/pdf;base64,JV BE', 'data:application/pdf;base64,JVBE'],
  ])('%j becomes %j', (text, bare) => expect(sanitizeBase64(text)).toBe(bare))
})
