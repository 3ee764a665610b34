/*
 * Moves the editor from the contract's information to the template's form, with the customers'
 * records filled in. It loads the form, collects the ids of the customers that matter, fetches
 * their records, corrects them with the parties' contact details and writes them into the fields.
 * After each wait it checks that the editor is still on the same visit and otherwise stops without
 * changing the store.
 */
import { ask, answered, tellFailure } from '@/core/api/answers'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { busy } from '@/core/dialogs'
import type { EditContractStore } from '@/stores/contractEditor/EditContractStore'
import { recompute } from '@/stores/contractEditor/form/computed'
import { chooseCustomer } from '@/stores/contractEditor/form/edit'
import { mapDataDefault } from '@/stores/contractEditor/form/preset'
import { type ContractForm, flat, type PartyRecord, sourceOf, TypeInput } from '@/stores/contractEditor/form/types'
import { loadForm } from '@/stores/contractEditor/load'
import { partnersIn, withRankedSteps } from '@/stores/contractEditor/parties'
import type { SigningParty } from '@/stores/contractEditor/types'

type Customer = PartyRecord & { id: Id; name: string; phone?: string; email?: string }

const customerFields = ({ fields }: Pick<ContractForm, 'fields'>) =>
  flat(fields).filter((it) => sourceOf(it) === TypeInput.CUSTOMER)

/**
 * Returns the records in the order of the ids, drops ids without a record and puts the first
 * record nobody asked for in front. For ids c1, c2 and a reply of c2, x, c1 the result is x, c1,
 * c2.
 */
const loadCustomers = async (ids: Id[]) => {
  if (!ids.length) return []
  const url = AuthApis.getInfoListCustomer
  const found = (await answered(ask<Customer[]>(url, { body: ids }))) ?? []
  const asked = ids.map((id) => found.find((it) => it.id === id)).filter((it) => !!it)
  const unasked = found.find((it) => !asked.includes(it))
  return unasked ? [unasked, ...asked] : asked
}

/** What the user has put right about a party also holds for its customer's record. */
const corrected = (customer: Customer, partners: SigningParty[]): Customer => {
  const party = partners.find((it) => it.customerId === customer.id)
  return {
    ...customer,
    phone: party?.enterprisePhone ?? customer.phone,
    email: party?.enterpriseEmail ?? customer.email,
  }
}

/** Customer fields that a new holder has emptied get the holder's name, and with it all that the form shows of them. */
const fillCustomers = (form: ContractForm) => {
  mapDataDefault(form.fields, form.customers)
  for (const field of customerFields(form)) {
    const customer = form.customers.find(({ id }) => id === field.valueId)
    if (!customer) continue
    // A field that still has text just gets the current name, which leaves its dependent fields as
    // they are.
    if (field.value) field.value = customer.name
    else chooseCustomer(form, field, field.valueId as Id)
  }
  // Comes last because computed fields read the values set above.
  recompute(form)
}

/** Brings together what the template's form needs, and leads on to it. */
const gather = async (editor: Editor) => {
  const wanted = editor.loads.join()
  await loadForm(editor)
  if (!wanted()) return
  editor.set({ enterpriseSignEdit: withRankedSteps(editor.enterpriseSignEdit) })

  const partners = partnersIn(editor.enterpriseSignEdit)
  const partnerIds = partners.map(({ customerId }) => customerId)
  const chosen = customerFields(editor.form)
    .map(({ valueId }) => valueId as Id)
    .filter((id) => !partnerIds.includes(id))
  // The Set keeps a customer who is both a partner and in the form from being asked for twice;
  // empty ids are dropped.
  const ids = new Set([...editor.firstCustomerIds, ...chosen, ...partnerIds].filter((id) => !!id) as Id[])
  const customers = await loadCustomers([...ids])
  if (!wanted()) return
  // Must precede editForm, since the form takes its customers from this list.
  editor.set({ listCustomerFullInfo: customers.map((it) => corrected(it, partners)) })
  editor.editForm(fillCustomers)
  // The step changes after everything is filled, so a failure leaves the user where they were.
  editor.set({ currentPosition: 1 })
}

type Editor = EditContractStore

export const getInfoListCustomer = (editor: Editor) =>
  busy(() => gather(editor)).catch((error) => tellFailure(error, 'Customers of a contract'))
