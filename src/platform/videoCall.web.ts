import { showAlert } from '@/platform/alert'
import type { VideoCall } from '@/platform/videoCall.types'

/** A call that ends as whoever tries the app says. What came of it is the service's to tell. */
export const videoCall: VideoCall | undefined = {
  start: () =>
    new Promise((resolve, reject) =>
      showAlert('Cuộc gọi video', 'Nhân viên đang đối chiếu khuôn mặt và giấy tờ của bạn.', [
        { text: 'Mất kết nối', onPress: () => reject(new Error('The call was cut off')) },
        { text: 'Kết thúc cuộc gọi', onPress: resolve },
      ]),
    ),
}
