import { providerOf } from '@/core/api/cloudCaProvider'

/** The internal edition knows a certificate's provider by its name alone. */
export const normalizeCloudCAProviderAlias = (alias?: string | null, hint?: string | null) =>
  providerOf(alias, hint, 'tamiro')
