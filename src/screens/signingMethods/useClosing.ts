import { StackActions, useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'

/** Closes a form that was saved. What a message has opened over it stays, which `goBack` would close instead. */
export const useClosing = () => {
  const navigation = useNavigation()
  return useCallback(() => navigation.dispatch((state) => ({ ...StackActions.pop(), target: state.key })), [navigation])
}
