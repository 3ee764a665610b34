import { CONFIGS, TAMIRO_ISSUER } from '@/core/config'

/** The remote-signing services that hold the users' cloud certificates. */
export type CloudCaProvider = 'VELUNA' | 'TAMIRO'

export const cloudCaProviders: Record<CloudCaProvider, { name: string; restUrl: string; deviceUrl: string }> = {
  VELUNA: { name: 'Veluna', restUrl: CONFIGS.VELUNA_BASE_URL_WITH_PORT, deviceUrl: CONFIGS.VELUNIA_BASE_URL },
  TAMIRO: { name: 'Tamiro', restUrl: CONFIGS.TAMIRO_BASE_URL, deviceUrl: CONFIGS.TAMIRO_BASE_URL_NATIVE },
}

/** The provider that an alias names, else Tamiro when a text about the certificate has its mark, else Veluna. */
export const providerOf = (alias: unknown, text: unknown, tamiroMark: string): CloudCaProvider => {
  const named = String(alias ?? '')
    .trim()
    .toUpperCase()
  if (named === 'TAMIRO' || named === 'VELUNA') return named
  return String(text ?? '')
    .toLowerCase()
    .includes(tamiroMark)
    ? 'TAMIRO'
    : 'VELUNA'
}

type Certificate = { alias?: string | null; issuedBy?: string | null }

export const normalizeCloudCAProviderAlias = ({ alias, issuedBy }: Certificate) =>
  providerOf(alias, issuedBy, TAMIRO_ISSUER)

export const getCloudCAProviderDisplayName = (certificate: Certificate) =>
  cloudCaProviders[normalizeCloudCAProviderAlias(certificate)].name
