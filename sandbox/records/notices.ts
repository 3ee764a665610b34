/** Questions and answers for people who can't sign in, not in the order of their categories. */
export const questions = () => [
  {
    id: 1,
    question: 'Ký hợp đồng trên điện thoại như thế nào?',
    answer: 'Mở hợp đồng chờ ký, chọn "Ký", chọn phương thức ký và xác nhận bằng mã OTP hoặc chứng thư số.',
    category: 'SIGN',
    categoryName: 'Ký hợp đồng',
  },
  {
    id: 2,
    question: 'Tôi quên mật khẩu thì phải làm gì?',
    answer: 'Chọn "Quên mật khẩu" ở màn hình đăng nhập, nhập email hoặc số điện thoại đã đăng ký để nhận mã OTP.',
    category: 'ACCOUNT',
    categoryName: 'Tài khoản',
  },
  {
    id: 3,
    question: 'Chữ ký điện tử có giá trị pháp lý không?',
    answer: 'Chữ ký số hợp lệ có giá trị như chữ ký tay và con dấu theo Luật Giao dịch điện tử.',
    category: 'SIGN',
    categoryName: 'Ký hợp đồng',
  },
  {
    id: 4,
    question: 'Vì sao tài khoản yêu cầu mã captcha?',
    answer: 'Sau nhiều lần nhập sai mật khẩu, hệ thống cần xác nhận người đang đăng nhập là quý khách.',
    category: 'ACCOUNT',
    categoryName: 'Tài khoản',
  },
  {
    id: 5,
    question: 'Tôi có thể huỷ hợp đồng đã gửi không?',
    answer: 'Người lập có thể huỷ luồng ký khi hợp đồng chưa hoàn thành. Lý do huỷ được gửi đến các bên.',
    category: 'SIGN',
    categoryName: 'Ký hợp đồng',
  },
]

/** Notices of customer care by user: `contract` has one, `editions` three, all others none. */
export const careNotices = () => {
  // The title has no field of its own: it is the bold first paragraph of the HTML in `content`.
  // The CMS number follows from the id, so notice 2 is 902, and ids must differ within a user's
  // list.
  const notice = (id: number, title: string, text: string, status: string) => ({
    id,
    idDetail: id,
    notificationCmsId: 900 + id,
    content: `<p><b>${title}</b></p><p>${text}</p>`,
    status,
  })
  // Made once per call and put in both lists below, so the two users hold the same object: a
  // change to it through one list shows in the other. The next call of `careNotices` starts
  // afresh.
  const maintenance = notice(
    1,
    'Bảo trì hệ thống',
    'Hệ thống tạm ngừng từ 23:00 đến 23:30 tối Chủ nhật để nâng cấp. Mong quý khách thông cảm.',
    '0',
  )
  // The keys are user ids, as strings. Looking up a user without notices gives undefined and not
  // an empty list, which the cast hides from the compiler. It also leaves `notificationCmsId` as
  // the one field that callers can see in the type.
  return {
    '2001': [maintenance],
    '2002': [
      maintenance,
      notice(2, 'Ký nhanh hơn', 'Quý khách có thể đặt phương thức ký mặc định trong phần Cài đặt.', '0'),
      notice(3, 'Lịch nghỉ lễ', 'Tổng đài chăm sóc khách hàng vẫn phục vụ 24/7 trong kỳ nghỉ lễ.', '1'),
    ],
  } as Record<string, { notificationCmsId: number }[]>
}
