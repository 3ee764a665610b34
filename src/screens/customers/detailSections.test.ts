/*
 * Checks which sections and rows `detailSections` gives for persons and enterprises, and which of
 * them depend on the address scheme and on having accounts.
 */
import { expect, it } from 'vitest'
import { detailSections } from '@/screens/customers/detailSections'

/**
 * Both paper lists use id 5 under different names, so the name found shows which list was read.
 */
const named = [{ id: 1, name: 'Một' }]
const catalogues = {
  kinds: [{ id: 10000, name: 'Cá nhân' }],
  papers: [{ id: 5, name: 'Giấy phép' }],
  personalPapers: [{ id: 5, name: 'Căn cước' }],
  provinces: named,
  districts: named,
  wards: named,
}
/**
 * Translation gives back the key, so results don't depend on a language. `facts` merges the rows
 * of all sections, and where a label occurs twice the later row wins: for an enterprise, the kind
 * of paper is that of the representative.
 */
const told = (customer: object, hasAccounts = true) => {
  const { before, after } = detailSections({ id: 1, ...customer }, catalogues, hasAccounts, (key) => key)
  const titles = (sections: typeof before) => sections.map(({ title }) => title.replace('listCustomerMenu.', ''))
  const facts = Object.fromEntries([...before, ...after].flatMap(({ rows }) => rows))
  return { before: titles(before), after: titles(after), facts }
}

// Ids are given as strings here while the catalogues have numbers, so both must match.
it('tells of a person and of an enterprise what each has, in their order', () => {
  const person = told({ customerType: '10000', certificateId: '5', birthday: '05/11/1990', cityId: '1' })
  expect(person.before).toEqual(['customerInformation', 'contact', 'billingInformation'])
  expect(person.facts).toMatchObject({
    'listCustomerMenu.customerType': 'Cá nhân',
    'listCustomerMenu.kindOfPaper': 'Căn cước',
    'listCustomerMenu.dateOfBirth': '05/11/1990',
    'listCustomerMenu.sex': undefined,
    'listCustomerMenu.province': 'Một',
  })
  // `sex: false` is a real answer and must not be taken for a missing one.
  const enterprise = told({ customerType: 10001, sex: false, representative: 'Lan' })
  expect([enterprise.before, enterprise.after]).toEqual([
    ['customerInformation', 'verifyRepresenInfo', 'billingInformation'],
    ['contact'],
  ])
  expect(enterprise.facts['listCustomerMenu.sex']).toBe('listCustomerMenu.feMale')
})

it('leaves out districts in the new scheme, and accounts for enterprises that are not verified', () => {
  // Leaving out `hasAccounts` passes `undefined`, which falls back to the default `true` of
  // `told`.
  const labels = (customer: object, hasAccounts?: boolean) => Object.keys(told(customer, hasAccounts).facts)
  expect(labels({ isNewAddress: true })).not.toContain('listCustomerMenu.district')
  expect(labels({})).toEqual(expect.arrayContaining(['listCustomerMenu.district', 'listCustomerMenu.account']))
  expect(labels({}, false)).not.toContain('listCustomerMenu.account')
})
