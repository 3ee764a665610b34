/*
 * Lists the accounts held by the `links` store and starts the linking or unlinking of the one
 * tapped. A linked account leads to the app's shared confirm modal, another to the password prompt
 * drawn here. Either way the store does the work and already knows which account is meant, because
 * the tap records it first.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { LoadingView } from '@/components/dialogs/Loading'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { RefreshControl } from '@/platform/RefreshControl'
import { ItemLinkedAccount } from '@/screens/settings/ItemLinkedAccount'
import { PasswordPrompt } from '@/screens/settings/PasswordPrompt'
import type { LinkedAccountInfo } from '@/stores/settings/LinkAccountStore'

/** The accounts elsewhere that the user may sign in with: linked after the password, unlinked after a question. */
export const LinkAccountManagementScreen = observer(() => {
  const { links } = useStores()
  const { confirmModalStore } = useStore()
  const navigation = useNavigation()
  // Kept here because the wording depends on the row that was tapped. It is empty until the first
  // tap on an account without a link, and is set before the prompt can appear.
  const [question, setQuestion] = useState('')
  useEffect(() => void links.getInfoLinked(), [links])

  // The account must be recorded before anything is opened: neither `unlinkAccount` nor
  // `validatePassword` is told by this screen which one is meant. An `email` of '' sets
  // `msgCfLink` as the question and opens the prompt, while any other address asks `msgCfUnlink`
  // and needs no password here.
  const change = ({ type, name, email, msgCfLink, msgCfUnlink }: LinkedAccountInfo) => {
    links.setCurrentCredential(type, name)
    if (email)
      return confirmModalStore.openModalWithIcon({
        message: msgCfUnlink,
        confirmText: translate('common.confirm'),
        onConfirmCallback: links.unlinkAccount,
      })
    setQuestion(msgCfLink)
    links.setShowValidatePassModal(true)
  }
  // Pulling down passes `true` to `getInfoLinked`, unlike the load on mount. `keepsRefused` leaves
  // a refused password in the field to be corrected.
  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate('setting.linkedAccount')} onBackPress={navigation.goBack} />
      <ScrollView
        contentContainerStyle={styles.rows}
        refreshControl={
          <RefreshControl
            refreshing={links.isRefresh}
            onRefresh={() => void links.getInfoLinked(true)}
            colors={[AppColors.primaryColor]}
          />
        }
      >
        {links.linkedAccountInfoList.map((account) => (
          <ItemLinkedAccount key={account.type} account={account} onPress={() => change(account)} />
        ))}
      </ScrollView>
      {links.isShowValidatePassModal && (
        <PasswordPrompt
          question={question}
          error={links.messageValidatePassFailed}
          keepsRefused
          onCancel={() => links.setShowValidatePassModal(false)}
          onConfirm={links.validatePassword}
          testID="confirm-link"
        />
      )}
      {links.isLoading && <LoadingView />}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F7F8FA },
  rows: { flexGrow: 1, padding: 16 },
})
