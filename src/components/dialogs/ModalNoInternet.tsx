/*
 * Tells that there is no connection; as no `onDismiss` is passed on, its button is the one way to
 * reach `onClose`.
 */
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { translate } from '@/core/i18n'

export const ModalNoInternet = ({ modalVisible, onClose }: { modalVisible: boolean; onClose: () => void }) => (
  <MessageDialog
    isVisible={modalVisible}
    title={translate('alert.alert')}
    message={translate('common.noInternetConnection')}
    buttonText={translate('contractResult.close')}
    onClose={onClose}
    testID="no-internet"
  />
)
