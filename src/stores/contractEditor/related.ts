/*
 * The searches here find contracts to link and people, departments or partners to share with, and
 * give an empty list when the answer holds no data. Their results are shaped so that `requests.ts`
 * can send them without telling the kinds apart.
 */
import { ask, answered } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { ExternalPartnerPermission } from '@/core/constants'
import { joined } from '@/core/text'
import type { EditContractStore } from '@/stores/contractEditor/EditContractStore'
import type { ForwardTarget, Link, SharePartner } from '@/stores/contractEditor/types'

/** What belongs to a contract beside its files: other contracts, and those who get to see it. */

export const linkLabel = ({ code, name }: Link) => joined(code, name)

export const findLinks = async (nameOrCode: string) => {
  const url = AuthApis.filterContractByNameOrCode
  return (await answered(ask<Link[]>(url, { body: { nameOrCode } }))) ?? []
}

/**
 * The flag goes with the list: without it, `related` in `requests.ts` sends `dataDocumentParent`
 * empty.
 */
export const setLinks = (editor: EditContractStore, selectedLinkedContract: Link[]) =>
  editor.set({ selectedLinkedContract, needDataDocumentParent: true })

/** A user and a department may have the same number. */
export const targetKey = ({ type, id, receiveId, departmentId }: ForwardTarget) =>
  `${type}-${departmentId ?? id ?? receiveId}`

export const targetLabel = (it: ForwardTarget) =>
  it.type === 'USER' ? joined(it.fullName, it.email) : joined(it.departmentCode, it.departmentName)

/**
 * A department gets its `departmentId` as `id`, because `id` is what is later sent as `receiveId`
 * for both kinds.
 */
export const findTargets = async (text: string) =>
  ((await answered(ask<ForwardTarget[]>(AuthApis.userDepartment(text)))) ?? []).map((it) => ({
    ...it,
    id: it.type === 'USER' ? it.id : it.departmentId,
  }))

export const findPartners = async (text: string): Promise<SharePartner[]> =>
  ((await answered(ask<SharePartner[]>(AuthApis.searchEnterprise(text)))) ?? []).map((it) => {
    // The customer's id wins over the enterprise's, so customer 5 of enterprise 9 gets the key
    // external-5.
    const id = it.customerId ?? it.enterpriseId ?? undefined
    return { ...it, id, key: `external-${id}`, permission: ExternalPartnerPermission.FILE }
  })
