// @vitest-environment happy-dom
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, it, vi } from 'vitest'
import { later } from '@/components/layout/later'
import { contractEdition, EditionContext, internalEdition } from '@/core/edition'
import { Store } from '@/core/store'
import { StoreContext } from '@/core/storeContext'
import { isLayerOpen } from '@/platform/layers'
import { ContractModalWrapper } from '@/screens/contractActions/ContractModalWrapper'

// Runs once for each edition, since the wrapper takes its actions from the edition in the context.
it.each([contractEdition, internalEdition])(
  'the dialogs come with the first screen, and whoever is faster finds it covered',
  async (edition) => {
    vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
    // Only a placeholder until load runs, when the promise's own resolve replaces it.
    let arrive = (_: { Dialogs: () => string }) => {}
    // The promise stays pending until arrive is called, which lets the test open a dialog while
    // its code is still on the way.
    const load = vi.fn(() => new Promise<{ Dialogs: () => string }>((resolve) => (arrive = resolve)))
    const store = new Store()
    const page = document.createElement('div')
    const root = createRoot(page)
    await act(async () =>
      root.render(
        <StoreContext.Provider value={store}>
          <EditionContext.Provider value={edition}>
            <ContractModalWrapper Dialogs={later(load, 'Dialogs')} />
          </EditionContext.Provider>
        </StoreContext.Provider>,
      ),
    )
    // Loading starts on mount, though no dialog is open yet, and must not cover the page.
    expect(load).toHaveBeenCalled()
    expect(isLayerOpen()).toBe(false)

    // The user is faster here: the dialog opens before its code has come, so Suspense shows the
    // loading layer.
    await act(async () => edition.stores(store).actions.open('refuseSign', { contract: { id: 1 } }))
    expect(isLayerOpen()).toBe(true)
    // Resolving the promise inside act lets React swap the loading layer for the dialog before the
    // text is read.
    await act(async () => arrive({ Dialogs: () => 'Lý do' }))
    expect(page.textContent).toBe('Lý do')
    // Takes the dialog down, so that it doesn't stay mounted into the next edition's run.
    await act(async () => root.unmount())
  },
)
