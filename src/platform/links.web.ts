import type { Links } from '@/platform/links.types'

export const openUrl: Links['openUrl'] = async (url) => {
  if (/^https?:/i.test(url)) window.open(url, '_blank', 'noopener')
  // No other scheme: an address may come from another user, and "javascript:" would run inside the app.
  else if (/^(tel|mailto|geo):/i.test(url)) window.location.assign(url)
  else return false
  return true
}

export const dial: Links['dial'] = (phone) => openUrl(`tel:${encodeURIComponent(phone)}`)

let launchLink: string | null = globalThis.location?.href ?? null

export const getLaunchLink: Links['getLaunchLink'] = async () => {
  const link = launchLink
  launchLink = null
  return link
}

/** A new address loads the page anew. */
export const onLink: Links['onLink'] = () => () => undefined
