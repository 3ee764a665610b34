// @vitest-environment happy-dom
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, it, vi } from 'vitest'
import { Store } from '@/core/store'
import { StoreContext } from '@/core/storeContext'
import { FormFieldView } from '@/screens/contractEditor/FormFieldView'
import { chooseOption } from '@/stores/contractEditor/form/edit'
import type { FormField } from '@/stores/contractEditor/form/types'

// The date and select fields are replaced by nothing, as the test needs only the number's input.
vi.mock('@/components/forms/DateField', () => ({ DateField: () => null }))
vi.mock('@/components/forms/SelectField', () => ({ SelectField: () => null }))

/**
 * Whatever its type, a field starts with '1.500,5', where the dot groups thousands and the comma
 * marks the decimals.
 */
const field = (code: string, type: string, from: string, config: object, data: object[]) =>
  ({
    fieldConfig: { fieldConfigId: code, code, type: { code: type }, dataType: { code: from }, ...config },
    data,
    value: '1.500,5',
  }) as FormField

it('an amount that is being typed gives way to the one that another choice brings', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  const store = new Store()
  const { editContractStrore: editor } = store
  const kinds = [{ id: 2, value: 'Ô tô', code: 'C' }]
  // `parent_code` refers to the `code` of a kind, not to its `id`: choosing id 2 means code 'C',
  // which leads to the price 2000.5.
  const prices = [{ id: 9, value: '2000.5', parent_code: 'C' }]
  editor.changeContract({
    fields: [
      field('kind', 'combobox', 'select', {}, kinds),
      field('price', 'number', 'ref', { relatedFieldCode: 'kind' }, prices),
    ],
  })
  const [kind, price] = editor.form.fields
  const page = document.body.appendChild(document.createElement('div'))
  // Only the price is drawn; the kind exists in the store alone.
  await act(async () =>
    createRoot(page).render(
      <StoreContext.Provider value={store}>
        <FormFieldView field={price} fault={{}} />
      </StoreContext.Provider>,
    ),
  )
  const input = page.querySelector('input')!
  // With the focus the input shows the plain number, so '1.500,5' becomes '1500.5'.
  await act(async () => input.focus())
  expect(input.value).toBe('1500.5')
  // The focus is still in the input here, which is the case under test: the new price has to
  // replace the text being edited.
  await act(async () => editor.editForm((form) => chooseOption(form, kind, 2)))
  expect(input.value).toBe('2000.5')
})
