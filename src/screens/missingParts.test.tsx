// @vitest-environment happy-dom
import { act, type ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, it, vi } from 'vitest'
import { InternalForwardSelectedItem } from '@/components/identity/InternalForwardSelectedItem'
import { Store } from '@/core/store'
import { StoreContext } from '@/core/storeContext'
import { ChangeConfirmer } from '@/screens/contractActions/ChangeConfirmer'
import { ModalConfirmSign } from '@/screens/signing/ModalConfirmSign'

// There is no native safe area in the test's DOM, so the insets are fixed at zero.
vi.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }))

const nothing = () => {}
/**
 * One store serves all rows. The contract and the colleague are set up here with some fields left
 * out, so the components must fall back on a name or a phone number.
 */
const store = new Store()
store.detailContractStore.set({ contract: { id: 1, name: 'Thuê kho' } })
store.contractActionStore.signProcessAgainUserConfirm = { id: 12, name: 'Ánh', phone: '0987000013' }

it.each<[string, ReactNode, string]>([
  ['contract without a code', <ModalConfirmSign onClose={nothing} onConfirm={nothing} />, 'Thuê kho'],
  ['colleague without an email', <ChangeConfirmer />, '0987000013'],
  [
    'department without a code',
    <InternalForwardSelectedItem item={{ type: 'DEPARTMENT', departmentName: 'Kế toán' }} />,
    'Kế toán',
  ],
])('a %s is named by what there is', async (_, element, expected) => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  // The container is attached to the document because the texts are looked up there, not in the
  // root.
  const root = createRoot(document.body.appendChild(document.createElement('div')))
  await act(async () => root.render(<StoreContext.Provider value={store}>{element}</StoreContext.Provider>))
  // Only elements without children count, so a match is the whole text of one element and not a
  // part of its parent's joined text.
  const texts = Array.from(document.querySelectorAll('*'))
    .filter((it) => !it.children.length)
    .map((it) => it.textContent)
  expect(texts).toContain(expected)
  // Unmounting empties the container, so the next row cannot find this row's texts.
  await act(async () => root.unmount())
})
