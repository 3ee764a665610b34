/*
 * Lists the signing flows of an enterprise and takes a chosen one into the contract. chooseFlow
 * loads the flow's parties and people, asks the service about its signers, and hands them to the
 * store's applyFlow in the shape that the editor uses. Nothing in the contract changes before all
 * checks have passed.
 */
import { ask, answered, needed } from '@/core/api/answers'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import { showDelayedToastCenter } from '@/core/toasts'
import type { EditContractStore } from '@/stores/contractEditor/EditContractStore'
import type { GivenParty } from '@/stores/contractEditor/parties'
import type { Signer } from '@/stores/contractEditor/types'

/** Signing flows that an enterprise has set up: who signs, and in which order. */

type Flow = { id: Id; procedureName?: string; status?: number; type?: number; enterpriseId?: Id; title: string }
type Person = Signer & { email?: string; phone?: string; customerId?: Id | null }
type FlowParty = GivenParty & { userId?: Id | null; email?: string; phone?: string }
type FlowDetail = { enterpriseSign: FlowParty[]; userSign: Person[] }

/**
 * Asks for everything as one page, so no caller has to page through results.
 */
const ALL = { page: 0, pageSize: 999_999_999 }

const search = <T>(url: string, body: object) => answered(ask<T>(url, { body: { ...ALL, ...body } }))

export const loadFlows = async (editor: EditContractStore): Promise<Flow[]> => {
  const { contractInfoEdit, contractEdit, contractTemplate, contractTemplateDetail } = editor
  // The enterprise comes from the contract itself, then from its list entry, then from the
  // template; the first that is neither null nor undefined counts.
  const flows = await search<Omit<Flow, 'title'>[]>(AuthApis.getAllFullSigning, {
    status: [1],
    type: [1],
    internalFlowNotEdit: contractTemplateDetail.internalFlowNotEdit,
    enterpriseId: contractEdit.enterpriseId ?? contractInfoEdit.enterpriseId ?? contractTemplate.enterpriseId,
  })
  return (flows ?? []).map((flow) => ({ ...flow, title: flow.procedureName ?? '' }))
}

/** The service's refusal when somebody in the flow can't sign any more. */
const refusalOf = async ({ enterpriseSign, userSign }: FlowDetail) => {
  // Entries with neither a user nor a customer, such as a party known by its enterprise alone, are
  // not checked. Parties are asked about by customer and people by user, with the other id set to
  // null.
  const signers = [
    ...enterpriseSign
      .filter((it) => it.userId || it.customerId)
      .map(({ customerId }) => ({ userId: null, customerId: customerId ?? undefined })),
    ...userSign.filter((it) => it.userId || it.customerId).map(({ userId }) => ({ userId, customerId: null })),
  ]
  // The checks run side by side. The refusal reported is the first in the order of the signers,
  // not the first to arrive, and one request that fails outright fails the whole choice.
  const replies = await Promise.all(signers.map((body) => ask(AuthApis.checkCustomerUser, { body })))
  return replies.find((it) => !it.success)
}

/** Takes the parties of a flow into the contract, and tells whether it could. Fails with a text for the user. */
export const chooseFlow = async (editor: EditContractStore, { id, status, type, enterpriseId }: Flow) => {
  const wanted = editor.loads.join()
  const body = { status: [status], type: [type], enterpriseId, id }
  const { enterpriseSign, userSign = [] } =
    (await search<Partial<FlowDetail>>(AuthApis.searchDetailProcedure, body)) ?? {}
  // Without parties it would only take away those that the contract has.
  const flow = { enterpriseSign: needed(enterpriseSign), userSign }
  const refusal = await refusalOf(flow)
  if (refusal) showDelayedToastCenter(refusal.message || i18n.t('common.systemError'))
  // The second condition covers an editor that was left or reopened during the checks: the flow
  // then belongs to an earlier visit.
  if (refusal || !wanted()) return false

  const own = editor.store.loginStore.enterpriseId
  const parties = flow.enterpriseSign.map((it) => ({
    ...it,
    enterpriseName: it.name,
    enterprisePhone: it.phone,
    enterpriseEmail: it.email,
    enterpriseCertificateNo: it.certificateNo ?? undefined,
    isCreatedSide: it.enterpriseId === own,
  }))
  // enterpriseSignId ties a person to their party, and applyFlow picks the own side's people with
  // the parties at hand.
  const people = flow.userSign.map((it) => ({
    ...it,
    enterpriseSignId: it.enterpriseId,
    userName: it.name,
    userEmail: it.email,
    userPhone: it.phone,
    isCreatedSide: it.enterpriseId === own,
  }))
  // Also clears the signature boxes placed so far, as they belonged to the earlier parties.
  editor.applyFlow(id, parties, people)
  return true
}
