import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { Suspense, useEffect, type ReactElement } from 'react'
import { LoadingView } from '@/components/dialogs/Loading'
import { ErrorBoundary } from '@/components/layout/ErrorBoundary'
import { replace } from '@/core/navigationRef'
import { wait } from '@/core/wait'
import { STANDARD, type Route } from '@/navigation/screens'

const Stack = createNativeStackNavigator()

/** Waits for the code of a screen, and keeps a screen that cannot be drawn from taking the app with it. */
const screenLayout = ({
  children,
  navigation,
}: {
  children: ReactElement
  navigation: { canGoBack: () => boolean; goBack: () => void }
}) => (
  <ErrorBoundary onLeave={() => (navigation.canGoBack() ? navigation.goBack() : replace('login'))}>
    <Suspense fallback={<LoadingView />}>{children}</Suspense>
  </ErrorBoundary>
)

/** The screen in front comes first. What does not come now is asked for again when its screen opens. */
const loadAhead = async (loads: Props['loadFirst'][]) => {
  await wait(500)
  for (const load of loads) await load?.().catch(() => undefined)
}

type Props = {
  routes: Route[]
  initialRouteName: string
  /** The first screen is there: the code of the others may come. */
  mayLoadAhead?: boolean
  /** Comes before the code of the other screens. */
  loadFirst?: () => Promise<unknown>
}

export const StackOf = ({ routes, initialRouteName, mayLoadAhead = true, loadFirst }: Props) => {
  useEffect(() => {
    if (mayLoadAhead) void loadAhead([loadFirst, ...routes.map(({ screen }) => screen.load)])
  }, [routes, mayLoadAhead, loadFirst])
  return (
    <Stack.Navigator initialRouteName={initialRouteName} screenLayout={screenLayout}>
      {routes.map(({ name, screen, options = STANDARD }) => (
        <Stack.Screen key={name} name={name} component={screen} options={options} />
      ))}
    </Stack.Navigator>
  )
}
