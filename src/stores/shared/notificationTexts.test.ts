/*
 * Checks the wording of notifications per type, and the headings of days, against the app's real
 * Vietnamese texts and a fixed clock.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { convertNotificationContent, formatNotificationDateHeader } from '@/stores/shared/notificationTexts'

beforeEach(() => {
  // Months count from 0, so this is Wednesday 23 December 2026. Its ISO week starts on Monday the
  // 21st, which is why the 21st gets a weekday and the 20th doesn't.
  vi.useFakeTimers({ now: new Date(2026, 11, 23, 10) })
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * With one time and one date the end stays empty. Type 77 reads counters 4 and 5 as success and
 * failure; type 99 reads 4, 5 and 6 as total, success and failure.
 */
const report = 'Từ 08:00:00 01/12/2026 + {4}: 20 + {5}: 18 + { 6 }: 2'
const batch = '{"startHour":"08:00","startDate":"01/12/2026","totalAmount":3,"successAmount":2}'

it.each([
  [2, 'Hợp đồng A {0} phần thừa', 'Hợp đồng A đang chờ bạn ký'],
  [2, '{1}A {0}', 'A đang chờ bạn ký'],
  [95, '<br>Hợp đồng A<br>{0}<br>', 'Hợp đồng A\nđang chờ bạn thương thảo'],
  [61, 'A {0} Huy {1} Sai giá', 'A đã bị từ chối bởi Huy (xem lý do trong chi tiết)'],
  [41, '31/12/2026', 'Dịch vụ của doanh nghiệp sẽ hết hạn vào ngày 31/12/2026'],
  [79, '1250000', 'Phí chứng thực: 1,250,000 đồng'],
  [88, 'ds.xlsx', 'Tệp ds.xlsx đã được xử lý lúc 22/12/2026 08:05:00'],
  [77, report, 'Xử lý hàng loạt từ 08:00:00 ngày 01/12/2026 đến  ngày : 20 thành công, 18 thất bại.'],
  [99, report, 'Xử lý hàng loạt từ 08:00:00 ngày 01/12/2026 đến  ngày : tổng số 20, 18 thành công, 2 thất bại.'],
  [84, '{"startHour', ''],
  [107, 'A {0}', ''],
  [2, null, ''],
  [55, null, ''],
])('type %s with %j reads %j', (type, content, text) => {
  expect(convertNotificationContent(content, type, '2026-12-22T08:05:00')).toBe(text)
})

// The missing endHour and endDate become empty strings, hence the double and the trailing space;
// the missing amounts become 0.
it('reports a batch line by line, with nothing for what is missing', () => {
  expect(convertNotificationContent(batch, 56)).toBe(
    [
      'Yêu cầu gửi lúc 08:00 ngày 01/12/2026 để ký hàng loạt đã hoàn tất lúc  ngày ',
      'Kết quả:',
      'Tổng số: 3',
      'Thành công: 2',
      'Thất bại: 0',
      'Đã huỷ: 0',
      'Vui lòng kiểm tra danh sách để biết chi tiết.',
    ].join('\n'),
  )
})

it.each([
  ['2026-12-23T08:00:00', 'Hôm nay'],
  ['2026-12-21T23:59:00', 'Thứ 2, 21/12/2026'],
  ['2026-12-20T23:59:00', '20/12/2026'],
  [null, ''],
])('%s stands under %j', (time, title) => {
  expect(formatNotificationDateHeader(time)).toBe(title)
})
