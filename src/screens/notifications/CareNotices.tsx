/*
 * Ends a set of notices with a close button and, where it applies, a box that stops them from
 * coming back. Ticking only changes local state; the choice is stored when the user closes.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { ModalLoading } from '@/components/dialogs/Loading'
import { translate } from '@/core/i18n'
import { hideForGood, type CareNotice } from '@/stores/home/careNotices'

/** Closes the notices; a user who ticks the box is not shown them again. */
export const CareNoticesFooter = ({ notices, onClose }: { notices: CareNotice[]; onClose: () => void }) => {
  const [isTicked, setTicked] = useState(false)
  const [isBusy, setBusy] = useState(false)
  // One notice with status `'0'` is enough to offer the box, which then covers the whole set.
  const mayHide = notices.some(({ status }) => status === '0')
  // `onClose` comes last because it may remove this footer. With the box ticked, it waits behind
  // the loading overlay until the choice has been stored; otherwise it runs at once.
  const close = async () => {
    if (isTicked && mayHide) {
      setBusy(true)
      await hideForGood(notices)
      setBusy(false)
    }
    onClose()
  }
  return (
    <View style={styles.footer}>
      {mayHide && (
        <CommonCheckBox
          label={translate('notification.doNotRepeat')}
          isChecked={isTicked}
          onPress={() => setTicked(!isTicked)}
        />
      )}
      <View style={styles.row}>
        <FilledButton label={translate('alert.close')} onPressed={() => void close()} testID="close-notices" />
      </View>
      <ModalLoading isShow={isBusy} />
    </View>
  )
}

const styles = StyleSheet.create({
  footer: { gap: 16, paddingTop: 16 },
  row: { flexDirection: 'row' },
})
