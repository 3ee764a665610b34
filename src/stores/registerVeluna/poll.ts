import { ask } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { Run } from '@/core/run'
import { logError } from '@/platform/monitoring'
import type { OrderStatus } from '@/stores/registerVeluna/types'

const EVERY = 2000
const CHECKS = 30

export type OrderState = { status: OrderStatus; cancelReason?: string | null }
type PollEnd = { kind: 'answered'; order: OrderState } | { kind: 'noAnswer' } | { kind: 'left' }
export type OrderPoll = Run<{ enterpriseId: string; orderId: string }, PollEnd>

const check = async (poll: OrderPoll) => {
  try {
    const url = AuthApis.getStatusVelunaRegister
    const reply = await ask<OrderState>(url, {
      body: poll.facts,
      requests: poll.requests,
    })
    if (reply.success) poll.finish(reply.data ? { kind: 'answered', order: reply.data } : { kind: 'noAnswer' })
  } catch (error) {
    if (!poll.isOver) logError(error, 'Status of the Veluna order')
    poll.finish({ kind: 'noAnswer' })
  }
}

/** A check that takes long doesn't hold up the next one. A refusal is no end: the service may answer the next time. */
const checkAgainAndAgain = async (poll: OrderPoll) => {
  for (let checks = 0; checks < CHECKS && (await poll.pause(EVERY)); checks++) void check(poll)
  if (await poll.pause(EVERY)) poll.finish({ kind: 'noAnswer' })
}

/** Asks how an order stands until the service tells. An empty `orderId` means the enterprise's current order. */
export const pollOrder = (facts: OrderPoll['facts'], onEnd: (end: PollEnd) => void): OrderPoll => {
  const poll: OrderPoll = new Run(facts, onEnd)
  void checkAgainAndAgain(poll)
  return poll
}
