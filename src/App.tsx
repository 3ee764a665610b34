import { Text } from 'react-native'
import { store } from '@/core/store'
import { StoreContext } from '@/core/storeContext'

export const App = () => (
  <StoreContext.Provider value={store}>
    <Text>Parvela</Text>
  </StoreContext.Provider>
)
