/** Tells the page of the portal's own sign-in by its path. Links to other pages may name it in what they pass on. */
export const isPortalLogin = (url: string) => /^[^?#]*\/enterprise-login(?![^/?#])/.test(url)
