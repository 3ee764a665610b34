import type { ConfigContext, ExpoConfig } from 'expo/config'

const LINKED_PAGES = ['/view-document', '/sign-confirm-document', '/sign-anonymous', '/reset-password', '/v/', '/s/']

/** Completes `app.json`: the phone hands links to these pages of the web portals to the app. */
export default ({ config }: ConfigContext): Partial<ExpoConfig> => {
  const hosts = process.env.EXPO_PUBLIC_PORTAL_HOSTS?.split(',') ?? []
  const data = hosts
    .filter((host: string) => host.trim())
    .flatMap((host: string) => LINKED_PAGES.map((pathPrefix) => ({ scheme: 'https', host: host.trim(), pathPrefix })))
  const intentFilters = [{ action: 'VIEW', autoVerify: true, data, category: ['BROWSABLE', 'DEFAULT'] }]
  return { ...config, android: { ...config.android, ...(data.length && { intentFilters }) } }
}
