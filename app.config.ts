import type { ConfigContext, ExpoConfig } from 'expo/config'

const LINKED_PAGES = ['/view-document', '/sign-confirm-document', '/sign-anonymous', '/reset-password', '/v/', '/s/']

/**
 * Completes `app.json`: the phone hands links to these pages of the web portals to the app, and push messages need the
 * Firebase project's file.
 */
export default ({ config }: ConfigContext): Partial<ExpoConfig> => {
  const hosts = process.env.EXPO_PUBLIC_PORTAL_HOSTS?.split(',') ?? []
  const data = hosts
    .filter((host: string) => host.trim())
    .flatMap((host: string) => LINKED_PAGES.map((pathPrefix) => ({ scheme: 'https', host: host.trim(), pathPrefix })))
  const intentFilters = [{ action: 'VIEW', autoVerify: true, data, category: ['BROWSABLE', 'DEFAULT'] }]
  const googleServicesFile = process.env.GOOGLE_SERVICES_FILE
  return {
    ...config,
    android: {
      ...config.android,
      ...(data.length && { intentFilters }),
      ...(googleServicesFile && { googleServicesFile }),
    },
  }
}
