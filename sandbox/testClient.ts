/*
 * Calls the service in memory and unpacks its replies, so that a test works with plain data.
 * signIn trades a password for a ticket and the ticket for a token, which stays on the client;
 * later calls send that token and decode their replies with it.
 */
import { decodeReply } from '../src/core/api/reply'
import { createService, type HostName } from './service'

/** A service of its own for each test, called without a port, as the app would call it. */
export const newClient = () => {
  const service = createService()
  const client = {
    service,
    token: '',
    call: async (path: string, body?: object, host: HostName = 'contract') => {
      const { token } = client
      const response = await service[host].request(`/quillon-web-api/api${path}`, {
        method: body ? 'POST' : 'GET',
        body: JSON.stringify(body),
        headers: { Authorization: `Bearer ${token}`, 'X-Device-ID': 'phone' },
      })
      const text = await response.text()
      const envelope = JSON.parse(decodeReply(text, token))
      // The envelope carries its data as JSON within JSON, hence the second parse; empty data
      // stays as it came.
      return { status: response.status, text, ...envelope, data: envelope.data && JSON.parse(envelope.data) }
    },
    signIn: async (username: string, host: HostName = 'contract') => {
      // The ticket comes from the contract host whatever the host asked for; only its exchange
      // goes to the chosen one.
      const ticket = await client.call('/auth/request-ticket', { username, password: 'Parvela@123', deviceId: 'phone' })
      const { data } = await client.call('/auth/verify-ticket', { authCode: ticket.data.authCode }, host)
      client.token = data.token
      return data
    },
    control: (path: string, body?: object) =>
      service.contract.request(`/_sandbox/${path}`, body && { method: 'POST', body: JSON.stringify(body) }),
  }
  return client
}
