import type { ConfigContext, ExpoConfig } from 'expo/config'
import { withAndroidStyles } from 'expo/config-plugins'

const LINKED_PAGES = ['/view-document', '/sign-confirm-document', '/sign-anonymous', '/reset-password', '/v/', '/s/']

/** The app has one look. In the dark mode of the phone, texts without a colour of their own would turn white. */
const withLightTheme = (config: ExpoConfig) =>
  withAndroidStyles(config, (file) => {
    const theme = file.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme')
    if (!theme) throw new Error('The Android project has no theme of that name.')
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar'
    return file
  })

/**
 * Completes `app.json`: which of the two apps is built, the pages of the web portals whose links the phone hands to the
 * app, and the Firebase project's file, which push messages need.
 */
export default ({ config }: ConfigContext) => {
  const hosts = process.env.EXPO_PUBLIC_PORTAL_HOSTS?.split(',') ?? []
  const data = hosts
    .filter((host: string) => host.trim())
    .flatMap((host: string) => LINKED_PAGES.map((pathPrefix) => ({ scheme: 'https', host: host.trim(), pathPrefix })))
  const intentFilters = [{ action: 'VIEW', autoVerify: true, data, category: ['BROWSABLE', 'DEFAULT'] }]
  const applicationId = process.env.EXPO_PUBLIC_APP_ID || process.env.EXPO_PUBLIC_CONTRACT_APP_ID
  const googleServicesFile = process.env.GOOGLE_SERVICES_FILE
  return withLightTheme({
    ...(config as ExpoConfig),
    android: {
      ...config.android,
      ...(applicationId && { package: applicationId }),
      ...(data.length && { intentFilters }),
      ...(googleServicesFile && { googleServicesFile }),
    },
  })
}
