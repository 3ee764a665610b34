import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useStores } from '@/core/edition'

/** The store of a change of password, its entry empty each time the screen comes into view. */
export const useChangePassword = () => {
  const { changePassword } = useStores()
  useFocusEffect(
    useCallback(() => {
      changePassword.resetChangePassword()
      void changePassword.loadCommonPasswords()
    }, [changePassword]),
  )
  return changePassword
}
