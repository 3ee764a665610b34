import { decode } from '@/stores/signIn/deepLinks'

/** Tells the page of the portal's own sign-in by its path. Links to other pages may name it in what they pass on. */
export const isPortalLogin = (url: string) => /^[^?#]*\/enterprise-login(?![^/?#])/.test(url)

/**
 * What the captcha's page hands over with its address: `null` when it was solved without a token, and nothing before it
 * is solved. The portal may route by the address's fragment, so both may stand behind a "#".
 */
export const captchaTokenOf = (url: string) => {
  if (!url.includes('enterprise-login')) return undefined
  const [, token = ''] = /[?&]token=([^&#]+)/.exec(url) ?? []
  return decode(token) || null
}
