import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { ModalNotifyChangePassword } from '@/components/dialogs/ModalNotifyChangePassword'
import { storage } from '@/core/storage'

type Props = { isExpired: boolean; isVerifySubject?: boolean }

/** Covers the tabs of a user whose password has expired, and leads to the change of password. */
export const ExpiredPassword = ({ isExpired, isVerifySubject }: Props) => {
  const navigation = useNavigation()
  const [isOpen, setOpen] = useState(false)
  useEffect(() => {
    if (isExpired) setOpen(true)
  }, [isExpired])

  const changePassword = () => {
    navigation.navigate('ChangePassword', { isDisableBtn: true, isVerifySubject })
    void storage.save('CPWBack', 'home')
    setOpen(false)
  }
  return <ModalNotifyChangePassword isVisible={isOpen} onPressAgree={changePassword} />
}
