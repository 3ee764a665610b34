/*
 * Checks which actions `addActions` reads from the reported faces, first one report at a time from
 * an empty list, then over several reports in a row.
 */
import { expect, it } from 'vitest'
import type { Face } from '@/platform/CameraView.types'
import { type Action, addActions } from '@/screens/camera/liveness'

const frame = { left: 10, top: 200, width: 300, height: 400 }
/**
 * The bounds are built around the given middle, as only the middle is compared with the frame. By
 * default it is the frame's own centre.
 */
const face = (yawAngle: number, eyes: [number?, number?] = [0.9, 0.9], [x, y] = [160, 400]): Face => ({
  bounds: { x: x - 50, y: y - 60, width: 100, height: 120 },
  yawAngle,
  leftEyeOpenProbability: eyes[0],
  rightEyeOpenProbability: eyes[1],
})

// The limits themselves don't count as an action: 38 is no turn and 0.32 no closed eye. For the
// place they do: 10 + 12 = 22 is still inside, 21 is not. Of two faces only the first is looked
// at.
it.each<[string, Face[], Action[]]>([
  ['nobody', [], []],
  ['open eyes', [face(0)], []],
  ['closed eyes', [face(0, [0.31, 0.31])], ['blink']],
  ['eyes that are nearly closed', [face(0, [0.32, 0.31])], []],
  ['eyes that cannot be told', [face(0, [-1, undefined])], []],
  ['a head at the threshold', [face(38), face(50)], []],
  ['a head turned right', [face(38.1)], ['turnRight']],
  ['a head turned left with closed eyes', [face(-39, [0, 0])], ['blink', 'turnLeft']],
  ['a face at the edge of the frame', [face(50, [], [22, 212])], ['turnRight']],
  ['a face beyond the edge', [face(50, [], [21, 212])], []],
])('%s', (_, faces, actions) => expect(addActions([], faces, frame)).toEqual(actions))

it('counts each action once, in any order', () => {
  // The repeated left turn adds nothing, and the result keeps the order of doing, not that of
  // `ACTIONS`.
  const seen = [-50, -50, 50].map((yaw) => [face(yaw)])
  expect(seen.reduce<readonly Action[]>((done, faces) => addActions(done, faces, frame), [])).toEqual([
    'turnLeft',
    'turnRight',
  ])
})
