/*
 * Loads, finds and saves the partners with whom a contract is shared. Saved shares and search
 * results both become a `Share`, whose `key` lets `canSave` compare an edited list with the saved
 * one in whatever order they stand. `saveShares` sends the complete list, and rejects when the
 * service doesn't carry it out.
 */
import { answered, ask, submit } from '@/core/api/answers'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { ExternalPartnerPermission } from '@/core/constants'
import { i18n } from '@/core/i18n'
import { nothingAsNull } from '@/core/nulls'
import { showToastSuccess } from '@/core/toasts'
import type { ContractActionStore } from '@/stores/contractActions/ContractActionStore'
import { carriedOut, followUp } from '@/stores/contractActions/followUp'

type Partner = { customerId?: Id | null; enterpriseId?: Id | null }
type FoundPartner = Partner & { name?: string | null; email?: string | null; phone?: string | null }
type SavedShare = Partner & {
  id: number
  receiveName?: string | null
  receiveEmail?: string | null
  receivePhone?: string | null
  permission: ExternalPartnerPermission
}

/** A partner with whom a contract is shared. The `key` tells partners apart, wherever the record comes from. */
export type Share = FoundPartner & {
  /**
   * Customer 70 gives `customer-70` and enterprise 70 gives `enterprise-70`. The request gets a
   * different key, made in `saveShares`.
   */
  key: string
  /** The number of the saved share; a partner that was just found has none yet. */
  id: number | null
  permission: ExternalPartnerPermission
}

/** A customer and an enterprise may have the same number. */
const keyOf = ({ customerId, enterpriseId }: Partner) =>
  customerId ? `customer-${customerId}` : `enterprise-${enterpriseId}`

/**
 * The service calls the fields `receiveName` and so on; they are copied to the names that a found
 * partner has, so both kinds can stand in one list.
 */
export const shareFromService = (saved: SavedShare): Share => ({
  ...saved,
  name: saved.receiveName,
  email: saved.receiveEmail,
  phone: saved.receivePhone,
  key: keyOf(saved),
})

/**
 * `id` is set after the spread and stays null, which marks the share as not saved yet. It starts
 * with the `FILE` permission.
 */
export const shareWithFound = (found: FoundPartner): Share => ({
  ...found,
  id: null,
  key: keyOf(found),
  permission: ExternalPartnerPermission.FILE,
})

/** A list without partners can't be saved. */
export const canSave = (shares: Share[], saved: Share[]) =>
  shares.length > 0 &&
  (shares.length !== saved.length ||
    shares.some((share) => saved.find((it) => it.key === share.key)?.permission !== share.permission))

/**
 * An answer without data counts as a contract that is shared with nobody; a failed request rejects
 * instead.
 */
export const loadShares = async (contractId: Id) => {
  const saved = await answered(ask<SavedShare[]>(AuthApis.getContractSharePartnerByContractId(contractId)))
  return (saved ?? []).map(shareFromService)
}

export const findPartners = async (text: string) =>
  ((await answered(ask<FoundPartner[]>(AuthApis.searchEnterprise(text)))) ?? []).map(shareWithFound)

export const saveShares = async (store: ContractActionStore, shares: Share[]) => {
  const { contract, onSuccess } = store
  // Taken before the request, so that a late answer doesn't close a dialog opened since.
  const isOpen = store.openings.join()
  const contractId = contract?.id
  // `key` comes after the spread and replaces the local one: customer 70 is sent as `external-70`,
  // not `customer-70`.
  const contractSharePartners = shares.map((share) => ({
    ...nothingAsNull(share),
    contractId,
    key: `external-${share.customerId ?? share.enterpriseId}`,
  }))
  const body = { contractId, contractSharePartners }
  // A rejection leaves the dialog open and skips both the toast and the callback.
  await carriedOut(store, contract, submit(AuthApis.createOrUpdateContractSharePartner, { body }))
  showToastSuccess(i18n.t('shortenFunc.shareContractSuccess'))
  if (isOpen()) store.close()
  await followUp(onSuccess, { contract })
}
