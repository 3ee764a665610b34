import type { ConfigContext, ExpoConfig } from 'expo/config'

const LINKED_PAGES = ['/view-document', '/sign-confirm-document', '/sign-anonymous', '/reset-password', '/v/', '/s/']

/**
 * Completes `app.json`: which of the two apps is built, the pages of the web portals whose links the phone hands to the
 * app, and the Firebase project's file, which push messages need.
 */
export default ({ config }: ConfigContext): Partial<ExpoConfig> => {
  const hosts = process.env.EXPO_PUBLIC_PORTAL_HOSTS?.split(',') ?? []
  const data = hosts
    .filter((host: string) => host.trim())
    .flatMap((host: string) => LINKED_PAGES.map((pathPrefix) => ({ scheme: 'https', host: host.trim(), pathPrefix })))
  const intentFilters = [{ action: 'VIEW', autoVerify: true, data, category: ['BROWSABLE', 'DEFAULT'] }]
  const applicationId = process.env.EXPO_PUBLIC_APP_ID || process.env.EXPO_PUBLIC_CONTRACT_APP_ID
  const googleServicesFile = process.env.GOOGLE_SERVICES_FILE
  return {
    ...config,
    android: {
      ...config.android,
      ...(applicationId && { package: applicationId }),
      ...(data.length && { intentFilters }),
      ...(googleServicesFile && { googleServicesFile }),
    },
  }
}
