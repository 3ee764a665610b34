// @vitest-environment happy-dom
import {
  BaseNavigationContainer,
  createNavigationContainerRef,
  createNavigatorFactory,
  StackRouter,
  useNavigationBuilder,
  type ParamListBase,
} from '@react-navigation/native'
import { act, type ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, it, vi } from 'vitest'
import { useClosing } from '@/screens/signingMethods/useClosing'

/**
 * A bare stack navigator that renders each route in the state, not just the top one. The form has
 * to be mounted even under another screen, or its hook would not run and there would be nothing to
 * close.
 */
const Stack = createNavigatorFactory(({ children }: { children: ReactNode }) => {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, { children })
  return <NavigationContent>{state.routes.map(({ key }) => descriptors[key].render())}</NavigationContent>
})()

// Each case gives the screens above the form and the routes that must be left.
it.each([
  ['alone', [], ['List']],
  ['under a document that a message opened', ['Document'], ['List', 'Document']],
])('closes a form that was saved, %s', async (_, above, left) => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  // Filled when Form renders, so the test can call from outside what the hook returned inside the
  // navigator.
  let close = () => {}
  const Form = () => {
    close = useClosing()
    return null
  }
  const Other = () => null
  const ref = createNavigationContainerRef<ParamListBase>()
  // In the second case the routes are List, Form, Document with index 2. Closing must take Form
  // out of the middle; merely going back would drop Document and leave List, Form.
  const routes = ['List', 'Form', ...above].map((name) => ({ name }))
  await act(async () =>
    createRoot(document.createElement('div')).render(
      <BaseNavigationContainer ref={ref} initialState={{ index: routes.length - 1, routes }}>
        <Stack.Navigator>
          <Stack.Screen name="List" component={Other} />
          <Stack.Screen name="Form" component={Form} />
          <Stack.Screen name="Document" component={Other} />
        </Stack.Navigator>
      </BaseNavigationContainer>,
    ),
  )
  // Run inside act so that the navigation state has settled before it is read.
  await act(async () => close())
  expect(ref.getRootState()?.routes.map(({ name }) => name)).toEqual(left)
})
