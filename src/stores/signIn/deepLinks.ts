import { PORTALS } from '@/core/config'
import { DEEPLINK, ListContractType } from '@/core/constants'

/** A document that a link names. */
export type DeepLinkModel = { feature: typeof DEEPLINK.VIEW_DOCUMENT; id: string; goFrom: string }

export type Link =
  | { kind: 'page'; url: string; title: string }
  | { kind: 'document'; model: DeepLinkModel }
  /** Short forms, which the service expands. */
  | { kind: 'shortDocument'; code: string }
  | { kind: 'shortPage'; portal: string; enterprise: string; tenant: string }

const LIST_OF: Record<string, number> = {
  [DEEPLINK.MINE]: ListContractType.MY_CREATED_CONTRACT,
  [DEEPLINK.WAITSIGN]: ListContractType.PENDING_CONTRACT,
  [DEEPLINK.WAITAPPROVE]: ListContractType.APPROVAL_WAITING_CONTRACT,
  [DEEPLINK.WAITINITIAL]: ListContractType.KY_NHAY_CONTRACT,
  [DEEPLINK.WAITCONFIRM]: ListContractType.NEED_CONFIRMATIOM_CONTRACT,
  [DEEPLINK.NEGOTIATE]: ListContractType.NEGOTIATE_CONTRACT,
  [DEEPLINK.SHARE]: ListContractType.SHARED_FROM_PARTNER,
}

/** The list that a linked document came from, when the word is a known one. */
export const listOf = (goFrom: string) => (Object.hasOwn(LIST_OF, goFrom) ? LIST_OF[goFrom] : undefined)

/**
 * An address of the service's own web portals, and nothing for any other: links come from anywhere, and these pages get
 * keys to contracts.
 */
const portalAddress = (link: string): URL | undefined => {
  try {
    const address = new URL(link)
    return PORTALS.includes(address.origin) ? address : undefined
  } catch {
    return undefined
  }
}

const after = (link: string, word: string) => link.match(new RegExp(`${word}/([^?]*)`))?.[1]

/** Which document a link names, and the list that it stood in. The link has no percent signs left. */
export const documentOf = (link: string): DeepLinkModel => ({
  feature: DEEPLINK.VIEW_DOCUMENT,
  id: after(link, DEEPLINK.VIEW_DOCUMENT) ?? after(link, DEEPLINK.SIGN_CONFIRM_DOCUMENT) ?? '',
  goFrom: link.match(/[?&]goFrom=([^&]*)/)?.[1] ?? '',
})

/** What a link asks for; nothing when it is none of ours. */
export const readLink = (link: string): Link | undefined => {
  const address = portalAddress(unescape(link))
  if (!address) return undefined
  const url = address.href
  if (url.includes(DEEPLINK.SIGN_ANONYMOUS)) return { kind: 'page', url, title: 'detailContract.contractValidation' }
  if (url.includes(DEEPLINK.RESET_PASS)) return { kind: 'page', url, title: 'common.resetPassword' }

  const decoded = decode(url)
  if (decoded.includes(DEEPLINK.VIEW_DOCUMENT) || decoded.includes(DEEPLINK.SIGN_CONFIRM_DOCUMENT))
    return { kind: 'document', model: documentOf(decoded) }
  const [, code] = decoded.split(DEEPLINK.SIGN_ANONYMOUS_SHORTLINK_V)
  if (code) return { kind: 'shortDocument', code }
  if (!decoded.includes(DEEPLINK.SIGN_ANONYMOUS_SHORTLINK_S)) return undefined
  const [, , , , enterprise = '', tenant = ''] = decoded.split('/')
  return { kind: 'shortPage', portal: address.origin, enterprise, tenant }
}

/** Some senders hand the address over as it stands in JSON. */
const unescape = (link: string): string => orNothing(() => JSON.parse(`"${link}"`))

/** Links and pages from outside may hold a "%" that stands for nothing. */
export const decode = (text: string) => orNothing(() => decodeURIComponent(text))

const orNothing = (read: () => string) => {
  try {
    return read()
  } catch {
    return ''
  }
}
