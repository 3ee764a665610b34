// @vitest-environment happy-dom
import {
  BaseNavigationContainer,
  createNavigatorFactory,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native'
import { act, type ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, it, vi } from 'vitest'
import { EditionContext, internalEdition } from '@/core/edition'
import { Store } from '@/core/store'
import { StoreContext } from '@/core/storeContext'
import { StepThree } from '@/screens/signing/StepThree'
import { leaveSigning } from '@/stores/signing/leaving'

// Without a factory, the module's functions become mocks that do nothing and count their calls, so
// leaveSigning can be counted without leaving anything.
vi.mock('@/stores/signing/leaving')
vi.mock('@/components/dialogs/MessageDialog', () => ({ MessageDialog: () => null }))
// Reduces the placement to one button that passes a click to onBack. Without an onBack the click
// does nothing, which is what the second case relies on.
vi.mock('@/screens/signing/Placement', () => ({
  Placement: ({ onBack }: { onBack?: () => void }) => <button onClick={onBack} />,
}))

/**
 * The smallest navigator that gives StepThree a real route with params: it draws the routes of a
 * StackRouter one after another, without native views.
 */
const Stack = createNavigatorFactory(({ children }: { children: ReactNode }) => {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, { children })
  return <NavigationContent>{state.routes.map(({ key }) => descriptors[key].render())}</NavigationContent>
})()

// The last value is the number of calls after both ways back were tried: with a default
// certificate, the click and the key each leave once, which makes 2; otherwise neither may leave,
// which makes 0.
it.each([
  ['past the choice of a method that a default certificate has spared the user', true, 2],
  ['to the step before', false, 0],
])('leads back %s', async (_, isDefaultCertificate, times) => {
  // Tells React that act is in use here; it would warn otherwise.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  const page = document.body.appendChild(document.createElement('div'))
  const root = createRoot(page)
  // Awaiting act lets the effects finish, so the key handler is in place before Escape is sent.
  await act(async () =>
    root.render(
      <StoreContext.Provider value={new Store()}>
        <EditionContext.Provider value={internalEdition}>
          <BaseNavigationContainer>
            <Stack.Navigator>
              <Stack.Screen name="StepThree" component={StepThree} initialParams={{ isDefaultCertificate }} />
            </Stack.Navigator>
          </BaseNavigationContainer>
        </EditionContext.Provider>
      </StoreContext.Provider>,
    ),
  )
  page.querySelector('button')?.click()
  window.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }))
  expect(leaveSigning).toHaveBeenCalledTimes(times)
  // Takes the tree down, with its handlers, before the next case sends its own key.
  await act(async () => root.unmount())
})
