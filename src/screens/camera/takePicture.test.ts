/*
 * Runs takePicture with a fake camera whose snapshot can be whole, impossible to crop, unreadable
 * or missing altogether. Each row is tried twice, without a flash and with 'on', because only the
 * second call may fall back to takePhoto.
 */
import { expect, it } from 'vitest'
import { takePicture } from '@/screens/camera/takePicture'

/**
 * Stands in for a failing crop, read and snapshot alike, so each fallback is reached by a
 * rejection.
 */
const fails = async () => Promise.reject(new Error('Out of memory'))
/**
 * The name leads the data, so 'screen/…' proves that the snapshot was used and 'on/…' the photo.
 * The data prefix and the line break must be gone from the result.
 */
const photograph = (name: string, { crops = true, reads = true } = {}) => ({
  width: 1080,
  height: 2220,
  crop: crops ? async () => `data:image/png;base64,${name}/frame` : fails,
  read: reads ? async () => `${name}/\nwhole` : fails,
})
/**
 * The photograph is three times this size both ways, 1080 to 360 and 2220 to 740.
 */
const screen = { width: 360, height: 740 }
const frame = { left: 20, top: 116, width: 320, height: 507 }

it.each([
  ['what the frame shows', photograph('screen'), 'screen/frame', 'screen/frame'],
  ['all of it when nothing can be cut out', photograph('screen', { crops: false }), 'screen/whole', 'screen/whole'],
  ['another one when it is lost', photograph('screen', { crops: false, reads: false }), undefined, 'on/frame'],
  ['another one when there is none', undefined, undefined, 'on/frame'],
])('gives %s', async (_case, snapshot, face, paper) => {
  // Without a flash the rejection reaches the caller, and the catch below turns it into undefined
  // to compare with face.
  const camera = {
    takeSnapshot: async () => snapshot ?? fails(),
    takePhoto: async (flash: string) => photograph(flash),
  }
  expect(await takePicture(camera, screen, frame).catch(() => undefined)).toBe(face)
  expect(await takePicture(camera, screen, frame, 'on')).toBe(paper)
})
