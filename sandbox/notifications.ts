/*
 * Keeps notifications about contracts and serves them to their users, under a different base path
 * on each host. `keepMessage` puts a new one at the front, so lists come newest first, and the
 * handlers filter by the signed-in user. Notices in `careNotices` are kept apart, by user id.
 */
import { page } from './contractList'
import { documentId } from './records/documents'
import { notificationOf } from './records/notifications'
import type { Feature, PushMessage } from './service'
import type { World } from './world'

export const keepMessage = (world: World, { userId, contractId }: PushMessage) => {
  // The message may name the contract by its plain number or by its document id, so both forms are
  // compared as text.
  const isMeant = ({ id }: { id: number }) => String(id) === contractId || documentId(id) === contractId
  const digitised = world.digitised.find(isMeant)
  const contract = digitised ?? world.contracts.find(isMeant)
  // A message whose contract is not found is dropped silently.
  if (contract) world.notifications.unshift(notificationOf(userId, contract, !!digitised))
}

export const notifications: Feature = ({ both, contract, internal }) => {
  for (const [host, base] of [
    [contract, '/notification'],
    [internal, '/notification/mobile'],
  ] as const) {
    host.get(`${base}/lasted`, ({ world, user }) => ({
      totalUnread: world.notifications.filter((it) => it.userId === user.userId && !it.status).length,
    }))

    host.post(base, ({ world, user, body }) => {
      // Only `isRead: false` narrows the list to unread ones; true or a missing value returns all.
      const found = world.notifications.filter(
        (it) => it.userId === user.userId && (body.isRead !== false || !it.status),
      )
      return { totalRow: found.length, dataRow: page(found, body) }
    })

    host.get(`${base}/status/:id`, ({ world, user, params }) => {
      const read = world.notifications.find((it) => it.userId === user.userId && String(it.id) === params.id)
      if (read) read.status = true
    })

    host.post(`${base}/read-all`, ({ world, user }) => {
      for (const it of world.notifications) if (it.userId === user.userId) it.status = true
    })
  }

  both.get('/notification/delete/:id', ({ world, user, params }) => {
    // Assigns a new array, so code elsewhere must read `world.notifications` afresh instead of
    // holding on to it.
    world.notifications = world.notifications.filter((it) => it.userId !== user.userId || String(it.id) !== params.id)
  })

  contract.get('/notification/show-notification', ({ world, user }) => world.careNotices[user.userId] ?? [])

  contract.post('/notification/save-none-display', ({ world, user, body }) => {
    const notices = world.careNotices[user.userId] ?? []
    world.careNotices[user.userId] = notices.filter((it) => !body.notificationCmsIds.includes(it.notificationCmsId))
  })
}
