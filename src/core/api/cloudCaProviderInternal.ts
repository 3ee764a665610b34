import { cloudCaProviders, providerOf } from '@/core/api/cloudCaProvider'

/** The internal edition knows a certificate's provider by its name alone. */
export const normalizeCloudCAProviderAlias = (alias?: string | null, hint?: string | null) =>
  providerOf(alias, hint, 'tamiro')

export const getCloudCABaseUrl = (alias?: string | null) =>
  cloudCaProviders[normalizeCloudCAProviderAlias(alias)].restUrl

export const getCloudCANativeBaseUrl = (alias?: string | null) =>
  cloudCaProviders[normalizeCloudCAProviderAlias(alias)].deviceUrl

export const getCloudCAProviderLabel = (alias?: string | null) =>
  cloudCaProviders[normalizeCloudCAProviderAlias(alias)].name
