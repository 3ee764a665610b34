import { ScrollView } from 'react-native'
import { HtmlText } from '@/components/basics/HtmlText'
import { Dialog } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { translate } from '@/core/i18n'
import { screenHeight } from '@/core/scaling'
import { CareNoticesFooter } from '@/screens/notifications/CareNotices'
import type { CareNotice } from '@/stores/home/careNotices'

/** One notice of the customer care, over the tabs. */
export const ModalCSKH = ({ notice, onClose }: { notice: CareNotice; onClose: () => void }) => (
  <Dialog isVisible testID="care-notice">
    <DialogHeader title={translate('notification.notification')} onClose={onClose} />
    <ScrollView style={{ maxHeight: screenHeight - 300, marginTop: 12 }}>
      <HtmlText html={notice.content} />
    </ScrollView>
    <CareNoticesFooter notices={[notice]} onClose={onClose} />
  </Dialog>
)
