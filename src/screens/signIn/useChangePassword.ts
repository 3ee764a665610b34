import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useEdition } from '@/core/edition'
import { useStore } from '@/core/storeContext'

/** The store of a change of password, its entry empty each time the screen comes into view. */
export const useChangePassword = () => {
  const { changePassword } = useEdition().stores(useStore())
  useFocusEffect(
    useCallback(() => {
      changePassword.resetChangePassword()
      void changePassword.loadCommonPasswords()
    }, [changePassword]),
  )
  return changePassword
}
