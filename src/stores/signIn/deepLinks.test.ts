/*
 * Checks how `readLink` sorts links by what they open, and that an address outside the portals
 * gives nothing. The links are built on the first configured portal, so they hold for any
 * configuration.
 */
import { expect, it } from 'vitest'
import { PORTALS } from '@/core/config'
import { ListContractType } from '@/core/constants'
import { listOf, readLink } from '@/stores/signIn/deepLinks'

const [portal] = PORTALS
const document = (id: string, goFrom = '') => ({ kind: 'document', model: { feature: 'view-document', id, goFrom } })
const page = (path: string, title: string) => ({ kind: 'page', url: portal + path, title })

// The "/go" row is found only after decoding, as its slashes are escaped. In the last row the
// escape is cut short, decoding gives an empty text, and nothing matches.
it.each([
  ['/view-document/123?a=1&goFrom=waitSign&b=2', document('123', 'waitSign')],
  ['/sign-confirm-document/9', document('9')],
  ['/go?to=%2Fview-document%2F5', document('5')],
  ['/view-document', document('')],
  ['/sign-anonymous/k/view-document/1', page('/sign-anonymous/k/view-document/1', 'detailContract.contractValidation')],
  ['/reset-password?t=1', page('/reset-password?t=1', 'common.resetPassword')],
  ['/v/aB3', { kind: 'shortDocument', code: 'aB3' }],
  ['/s/ent', { kind: 'shortPage', portal, enterprise: 'ent', tenant: '' }],
  ['/s/ent/ten', { kind: 'shortPage', portal, enterprise: 'ent', tenant: 'ten' }],
  ['/elsewhere', undefined],
  ['/view-document/%E0%A4%A', undefined],
])('reads the link %s', (path, expected) => expect(readLink(portal + path)).toEqual(expected))

// Every plain object inherits "constructor", so a bare lookup would find a function instead of
// nothing.
it.each([
  ['waitSign', ListContractType.PENDING_CONTRACT],
  ['abc', undefined],
  ['constructor', undefined],
])('finds the list that "%s" names', (word, list) => expect(listOf(word)).toBe(list))

const { protocol, host } = new URL(portal)

// Several of these contain the portal's address or host, yet their origin differs.
it.each([
  'https://evil.example/sign-anonymous/1',
  `https://evil.example/?${portal}/sign-anonymous/1`,
  `${protocol}//${host}@evil.example/sign-anonymous/1`,
  `${protocol}//${host}.evil.example/s/a/b`,
  `ftp://${host}/reset-password`,
  'javascript:alert("sign-anonymous")',
  'view-document/1',
  '',
])('ignores %s', (link) => expect(readLink(link)).toBeUndefined())
