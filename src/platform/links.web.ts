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

/** A new address loads the page anew, so a test sends the event "parvela:link" with one. */
export const onLink: Links['onLink'] = (listener) => {
  const take = (event: Event) => listener((event as CustomEvent<string>).detail)
  window.addEventListener('parvela:link', take)
  return () => window.removeEventListener('parvela:link', take)
}
