/*
 * Shows an alert that code outside React opens through `ModalController`. The effect hands over
 * `show` and `hide` once, and they work on this component's state.
 */
import { useEffect, useState } from 'react'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { ModalController } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { permissions } from '@/platform/permissions'

/** Shows what `ModalController` is asked for. Its button can lead on to the app's system settings. */
export const ModalAlert = () => {
  const [visible, setVisible] = useState(false)
  const [message, setMessage] = useState('')
  const [opensSettings, setOpensSettings] = useState(false)

  useEffect(() => {
    ModalController.setModalRef({
      current: {
        // Without a text the message that stands there is kept. The settings flag is set anew by
        // each call, so it never carries over from an earlier alert.
        show: (text?: string, openSettingsOnClose = false) => {
          if (text) setMessage(text)
          setOpensSettings(openSettingsOnClose)
          setVisible(true)
        },
        hide: () => {
          setVisible(false)
          setMessage('')
        },
      },
    })
  }, [])

  const close = () => {
    ModalController.hideModal()
    // Reads the value of this render, so the reset that follows does not affect it.
    if (opensSettings) void permissions.openSettings()
    setOpensSettings(false)
  }
  return (
    <MessageDialog
      isVisible={visible}
      title={translate('alert.alert')}
      message={message}
      buttonText={translate('contractResult.close')}
      onClose={close}
      testID="alert-modal"
    />
  )
}
