import type { RouteParams } from '@/core/constants/routes'

declare global {
  namespace ReactNavigation {
    // Makes `useNavigation` check the routes that it opens.
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends RouteParams {}
  }
}
