/*
 * Turns the list's filter into labelled chips, leaving out each part that is not set. Choices are
 * looked up in the constant tables and translated, dates are joined into one range, and the `key`
 * tells which part of the filter a chip stands for.
 */
import { ContractMethodType, DocumentForm, NegotiateType } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { i18n } from '@/core/i18n'
import type { ContractListFilter, CurrentFilterItem } from '@/stores/contractList/types'

type Choices = Record<string, { value: string | number | null; label: string }>

/**
 * Only null means that nothing is chosen, so a choice of 0 is still looked up. A value that the
 * table lacks gives undefined, and so no chip.
 */
const labelOf = (choices: Choices, chosen: string | number | null) => {
  const choice = chosen === null ? undefined : Object.values(choices).find(({ value }) => value === chosen)
  return choice && i18n.t(choice.label)
}

/**
 * An open side shows the pattern instead: a start date alone gives that day followed by ' -
 * dd/mm/yyyy'.
 */
const side = (date: unknown) => (date ? formatDate(date) : 'dd/mm/yyyy')

/** What the list is narrowed to, besides its status. */
export const filterChips = (filter: ContractListFilter): CurrentFilterItem[] => {
  const { dateStart, dateEnd } = filter
  // Kept apart so that a missing label is tested before the word is added; joined directly, it
  // would read 'undefined …'.
  const isNegotiated = labelOf(NegotiateType, filter.negotiate)
  const chips: [CurrentFilterItem['key'], string | undefined][] = [
    ['date', dateStart || dateEnd ? `${side(dateStart)} - ${side(dateEnd)}` : undefined],
    ['method', labelOf(ContractMethodType, filter.currentCreatedMethod)],
    ['negotiate', isNegotiated && `${isNegotiated} ${i18n.t('listContract.negotiate')}`],
    ['documentForm', labelOf(DocumentForm, filter.documentForm)],
  ]
  return chips.flatMap(([key, label]) => (label ? [{ key, label }] : []))
}
