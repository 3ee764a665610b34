/*
 * Starts a call by storing a random id in world.videoCalls, with the edited profile if one was
 * posted. Asking for the status is what verifies the user and writes that profile, so the first
 * question already brings the final answer.
 */
import { randomUUID } from 'node:crypto'
import { type Feature, refuse } from './service'
import { verify } from './verification'

const VERIFIED = 1

/** The staff verify whoever calls, and take over what was edited in the profile. */
export const videoCalls: Feature = ({ both }) => {
  both.get('/verify-enterprise/ipcc/init-video-call', ({ world }) => {
    const callId = randomUUID()
    world.videoCalls.set(callId, undefined)
    return callId
  })

  both.post('/verify-enterprise/ipcc/init-video-call', ({ world, body: { actionCode: _, ...edited } }) => {
    const callId = randomUUID()
    world.videoCalls.set(callId, edited)
    return callId
  })

  both.get('/verify-enterprise/ipcc/get-status-verify/:id', ({ world, user, params }) => {
    // Asked with has, because a call begun by GET is stored with undefined as its profile.
    if (!world.videoCalls.has(params.id)) refuse('0x002441', 'Không tìm thấy cuộc gọi.')
    verify(world, user, world.videoCalls.get(params.id))
    return { statusVerify: VERIFIED, descVerify: null }
  })
}
