/**
 * The build's settings. `.env.example` lists them all; what is missing or empty falls back to the local service.
 * Each variable is written out in full, because the bundler puts its value in place of exactly that text.
 */

const REMOTE_SIGNING_PATH = '/oxss/service/ras/v1'

/**
 * The local service stands in for each host on a port of its own, counted from the first. In a browser the first is the
 * port that the page came from; an Android emulator reaches this machine by 10.0.2.2, and "npm run android" makes it
 * the phone's own address.
 */
const localService = (offset: number) => {
  if (process.env.EXPO_OS !== 'web')
    return `http://${process.env.EXPO_PUBLIC_LOCAL_HOST || '10.0.2.2'}:${8080 + offset}`
  const { protocol, hostname, port } = globalThis.location ?? new URL('http://localhost:8080')
  const first = Number(port || (protocol === 'https:' ? 443 : 80))
  return `${protocol}//${hostname}:${first + offset}`
}

export const CONFIGS = {
  /** Base address of the contract editions' API. */
  API_PREFIX_TEST: process.env.EXPO_PUBLIC_CONTRACT_API || `${localService(0)}/quillon-web-api/api`,
  /** Base address of the internal edition's API. */
  PRODUCT: process.env.EXPO_PUBLIC_INTERNAL_API || `${localService(1)}/quillon-web-api/api`,
  /** Where the session token is stored. */
  QUILLON_TOKEN_KEY: 'QUILLON_TOKEN_KEY',
  SHOW_DEBUG_BUTTON: process.env.EXPO_PUBLIC_DEBUG_BUTTON === 'true',
  VELUNIA_BASE_URL: process.env.EXPO_PUBLIC_VELUNA_DEVICE || localService(2),
  VELUNA_BASE_URL_WITH_PORT: process.env.EXPO_PUBLIC_VELUNA_API || localService(2) + REMOTE_SIGNING_PATH,
  TAMIRO_BASE_URL: process.env.EXPO_PUBLIC_TAMIRO_API || localService(3) + REMOTE_SIGNING_PATH,
  TAMIRO_BASE_URL_NATIVE: process.env.EXPO_PUBLIC_TAMIRO_DEVICE || localService(3),
}

/** A word, in small letters, that the issuer of every Tamiro certificate has in its name. */
export const TAMIRO_ISSUER = (process.env.EXPO_PUBLIC_TAMIRO_ISSUER || 'tamiro').toLowerCase()

/** The app's OAuth client at the remote-signing services. */
export const VELUNA_CONFIG = {
  GRANT_TYPE: 'client_credentials',
  CLIENT_ID: process.env.EXPO_PUBLIC_VELUNA_CLIENT_ID || 'parvela-mobile',
  CLIENT_SECRET: process.env.EXPO_PUBLIC_VELUNA_CLIENT_SECRET || '',
}

export const VIDEO_CALL_CONFIG = {
  /** The video-call service's credential, in Base64. */
  CONFIG: process.env.EXPO_PUBLIC_VIDEO_CALL_CONFIG || '',
}

/** The survey that follows a successful signing. */
export const SURVEY_SDK_CONFIG = {
  BASE_URL: process.env.EXPO_PUBLIC_SURVEY_URL || `${localService(0)}/survey`,
  API_KEY: process.env.EXPO_PUBLIC_SURVEY_API_KEY || '',
  APP_NAME: 'Parvela',
  CHANNEL_SURVEY: 'APP',
  SURVEY_NAME: 'Khảo sát PARVELA',
  SURVEY_TYPE: '17',
  SURVEY_TYPE_OR_BUSINESS_ID: '8983',
  TYPE_SURVEY: 1,
  IS_SURVEY_TYPE_NORMAL: false,
  TYPE_POPUP: true,
  MAIN_COLOR_HEX: '#EE0033',
  SYSTEM_ERROR: 'He thong ban. Quy khach vui long thu lai sau',
}

export const APPLICATION_IDS = {
  CONTRACT: process.env.EXPO_PUBLIC_CONTRACT_APP_ID || 'com.orbanix.parvela',
  INTERNAL: process.env.EXPO_PUBLIC_INTERNAL_APP_ID || 'com.orbanix.parvela.internal',
}

const portalHosts = process.env.EXPO_PUBLIC_PORTAL_HOSTS

/** The service's web portals. The app follows links to these and to no others. */
export const PORTALS = portalHosts
  ? portalHosts.split(',').map((host: string) => `https://${host.trim().toLowerCase()}`)
  : [new URL(localService(0)).origin]

/** The web page that explains the app. */
export const USER_GUIDE_URL = process.env.EXPO_PUBLIC_USER_GUIDE || `${localService(0)}/user-guide`

/** The app's web client at Google, for when the service names none. */
export const WEB_CLIENT_ID = process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID || ''

/** Where a Google account's token is exchanged for one that the contract service trusts. */
export const IDENTITY_SERVICE = process.env.EXPO_PUBLIC_IDENTITY_SERVICE || `${localService(0)}/identity`

/** Who develops the app. */
export const DEVELOPMENT_UNIT = process.env.EXPO_PUBLIC_DEVELOPMENT_UNIT || 'Orbanix'

/** Where people who need help reach the company; the texts of the contact screen show the same. */
export const SUPPORT = {
  HOTLINE: process.env.EXPO_PUBLIC_SUPPORT_HOTLINE || '18001234',
  /** For the company's own staff. */
  INTERNAL_HOTLINE: process.env.EXPO_PUBLIC_INTERNAL_HOTLINE || '18005678',
  EMAIL: process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'hotro@parvela.example',
  /** Latitude and longitude. */
  OFFICE: process.env.EXPO_PUBLIC_OFFICE_LOCATION || '21.0313,105.8412',
}
