/*
 * Sorts out which found certificates can be used and numbers them as rows.
 */
import { formatDateYYYYMMDD } from '@/core/dates'
import type { CertificateRow, FoundCertificate } from '@/stores/signingMethods/types'

/** Used certificates are taken, unless they were renewed since. */
export const mayBePicked = ({ isUsed, isExtend }: FoundCertificate) => !isUsed || isExtend === true

/**
 * Whole days are compared: one that expires later today is refused.
 */
export const isValidTomorrow = ({ expireDate }: FoundCertificate) =>
  formatDateYYYYMMDD(expireDate) > formatDateYYYYMMDD(new Date())

/**
 * Ids start at 0; no answer gives no rows.
 */
export const certificateRows = (found?: FoundCertificate[] | null): CertificateRow[] =>
  (found ?? []).map((it, id) => ({ ...it, id }))
