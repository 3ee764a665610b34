import type { Feature } from './service'

export const settings: Feature = ({ both }) => {
  both.get('/user-config/transaction-veluna', ({ world, user }) => ({
    receiveUserConfigTransactionVeluna: { value: world.keptSigningSessions.has(user.userId) },
  }))

  both.post('/user-config/transaction-veluna', ({ world, user, body }) => {
    if (body.value) world.keptSigningSessions.add(user.userId)
    else world.keptSigningSessions.delete(user.userId)
  })
}
