/*
 * Plays a camera in the browser with drawn scenes: a card on a table for the back, a person for
 * the front. A timer, which runs only while `onFaces` is given, reports the current look as a face
 * and then moves on to the next; the same look draws the person, so picture and report agree.
 * Photographs aren't taken from the screen: the scene is drawn anew on a canvas, where the person
 * looks ahead with open eyes.
 */
import { useEffect, useImperativeHandle, useState } from 'react'
import { useWindowDimensions } from 'react-native'
import type { Face, CameraViewProps, Photograph } from '@/platform/CameraView.types'
import { useEffectEvent } from '@/platform/useEffectEvent'

/**
 * A window of 390 by 844 gives a photograph of 1170 by 2532 pixels, and `crop` counts in those.
 */
const PIXELS_PER_POINT = 3
const FRAMES_PER_SECOND = 5

type Look = Partial<Face>

const AHEAD: Look = { yawAngle: 0, leftEyeOpenProbability: 0.95, rightEyeOpenProbability: 0.95 }
const BLINK: Look = { leftEyeOpenProbability: 0.05, rightEyeOpenProbability: 0.05 }
const [RIGHT, LEFT]: Look[] = [{ yawAngle: 45 }, { yawAngle: -45 }]

/** Somebody who does what the app asks for, again and again. */
const WILLING = [AHEAD, AHEAD, BLINK, AHEAD, RIGHT, RIGHT, AHEAD, LEFT, LEFT]

/** A test sets another list: "camera.faces" in the local storage. In an empty one nobody is before the camera. */
const storedLooks = () => JSON.parse(localStorage.getItem('camera.faces') ?? 'null') as Look[] | null

/**
 * The escaping is needed: the "#" of a colour would otherwise end the address. `photograph` scales
 * from the width and height given here.
 */
const svg = (drawing: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 390 844" width="390" height="844" preserveAspectRatio="xMidYMid slice">${drawing}</svg>`,
  )}`

const person = ({ yawAngle = 0, leftEyeOpenProbability = 1 }: Look) => {
  // The left eye's value sets both eyes. At 45 degrees the features move 40.5 units to the right,
  // at -45 as far to the left.
  const eye = leftEyeOpenProbability < 0.5 ? 1.5 : 8
  return svg(`<path fill="#c9d6df" d="M0 0h390v844H0z"/><path fill="#3d5a80" d="M20 844c0-170 70-230 175-230s175 60 175 230z"/>
    <path fill="#d9a27e" d="M160 540h70v90c0 30-70 30-70 0z"/><ellipse cx="195" cy="462" rx="88" ry="112" fill="#e8b796"/>
    <path fill="#2b2320" d="M102 456c-8-90 40-126 93-126s101 36 93 126c-10-50-40-66-93-66s-83 16-93 66z"/>
    <g transform="translate(${yawAngle * 0.9})" fill="#2b2320"><ellipse cx="162" cy="455" rx="9" ry="${eye}"/>
    <ellipse cx="228" cy="455" rx="9" ry="${eye}"/><path fill="none" stroke="#b97f5e" stroke-width="4" d="M195 468l-7 32h12"/>
    <path fill="none" stroke="#a8433f" stroke-width="5" stroke-linecap="round" d="M168 526q27 16 54 0"/></g>`)
}

/** A card on a table, upright as its frame is. */
const PAPER = svg(`<path fill="#8d7b68" d="M0 0h390v844H0z"/><g transform="translate(332 205) rotate(90)">
  <rect width="434" height="274" rx="14" fill="#d8eef0"/><g fill="#1f2937" font-family="sans-serif">
  <text x="150" y="44" font-size="20" font-weight="bold">GIẤY TỜ MẪU</text><path fill="#9ca3af" d="M24 70h100v130H24z"/>
  <path fill="#f3f4f6" d="M34 200c0-70 80-70 80 0z"/><circle cx="74" cy="115" r="26" fill="#f3f4f6"/>
  <path stroke="#9ca3af" stroke-width="8" d="M150 86h220M150 116h170M150 146h240M150 176h130"/></g></g>`)

const drawn = (width: number, height: number, paint: (context: CanvasRenderingContext2D) => void) => {
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  const context = canvas.getContext('2d')
  if (context) paint(context)
  return canvas
}

const photograph = async (scene: string, view: { width: number; height: number }): Promise<Photograph> => {
  const picture = new Image()
  picture.src = scene
  await picture.decode()
  const [width, height] = [view.width * PIXELS_PER_POINT, view.height * PIXELS_PER_POINT]
  // Covers the photograph as `objectFit: 'cover'` does the screen. A window of 400 by 800 wants
  // 1200 by 2400 pixels: of the ratios 3.08 and 2.84 the larger gives 1200 by 2597, and the 197
  // too many are cut off evenly above and below.
  const scale = Math.max(width / picture.width, height / picture.height)
  const [across, down] = [picture.width * scale, picture.height * scale]
  const photo = drawn(width, height, (context) =>
    context.drawImage(picture, (width - across) / 2, (height - down) / 2, across, down),
  )
  return {
    width,
    height,
    async crop({ offset: { x, y }, size, displaySize }) {
      // Fits the part without padding: 300 by 200 into 600 by 600 takes the smaller ratio, 2, and
      // gives a picture of 600 by 400.
      const fit = Math.min(displaySize.width / size.width, displaySize.height / size.height)
      const [across, down] = [size.width * fit, size.height * fit]
      return drawn(across, down, (context) =>
        context.drawImage(photo, x, y, size.width, size.height, 0, 0, across, down),
      ).toDataURL('image/png')
    },
    read: async () => photo.toDataURL('image/jpeg'),
  }
}

/** A picture in place of what a camera would see. */
export const CameraView = ({ ref, position, isLampOn, onFaces }: CameraViewProps) => {
  const window = useWindowDimensions()
  const [looks] = useState(() => storedLooks() ?? WILLING)
  const [frame, setFrame] = useState(0)
  // With an empty list the index is NaN and the look undefined: no face is reported, though the
  // front picture still shows the person.
  const look = looks[frame % looks.length]

  // A flag, because an owner may pass a new function with each render, which would start the timer
  // over.
  const looksForFaces = !!onFaces
  const tell = useEffectEvent(() => {
    const [width, height] = [180, 220]
    const bounds = { x: (window.width - width) / 2, y: window.height / 2 + 50 - height / 2, width, height }
    onFaces?.(look ? [{ bounds, yawAngle: 0, ...look }] : [])
  })
  useEffect(() => {
    if (!looksForFaces) return
    const timer = setInterval(() => {
      tell()
      setFrame((count) => count + 1)
    }, 1000 / FRAMES_PER_SECOND)
    return () => clearInterval(timer)
  }, [looksForFaces])

  const scene = position === 'back' ? PAPER : person(look ?? AHEAD)
  const take = () => photograph(position === 'back' ? PAPER : person(AHEAD), window)
  // Without a list of dependencies the handle is renewed with each render, so it photographs the
  // current position and window size.
  useImperativeHandle(ref, () => ({ takeSnapshot: take, takePhoto: take }))

  return (
    <img
      src={scene}
      alt=""
      data-testid={`camera-${position}`}
      style={{
        position: 'absolute',
        width: '100%',
        height: '100%',
        objectFit: 'cover',
        filter: isLampOn ? 'brightness(1.25)' : undefined,
      }}
    />
  )
}
