import { StackActions, useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import type { StyleProp, ViewStyle } from 'react-native'
import { OutlinedButton } from '@/components/basics/buttonKit'
import { useQuestion } from '@/components/dialogs/useQuestion'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'

type Props = { asksFirst?: boolean; buttonStyles?: StyleProp<ViewStyle> }

/**
 * Leads back to the profile that is edited, when the verification is to change it; belongs into the button bar of a
 * step. `asksFirst` where the step would lose what the user has done.
 */
export const UpdateProfileButton = observer(({ asksFirst, buttonStyles }: Props) => {
  const { profile } = useStores()
  const navigation = useNavigation()
  const { ask, question } = useQuestion()
  if (!profile.dataUnidentifiedObject) return null

  const edit = () => navigation.dispatch(StackActions.popTo('EditProfile'))
  const askFirst = () =>
    ask({
      title: translate('verifyEKYC.notification'),
      message: translate('verifyEKYC.titleNotificationUpdate'),
      cancelText: translate('verifyEKYC.cancel'),
      confirmText: translate('verifyEKYC.confirm'),
      onConfirm: edit,
    })
  return (
    <>
      <OutlinedButton
        label={translate('editInformationCustomer.updateCustomerProfile')}
        onPressed={asksFirst ? askFirst : edit}
        buttonStyles={buttonStyles}
        textStyle={{ color: AppColors.textRed }}
        testID="edit-again"
      />
      {question}
    </>
  )
})
