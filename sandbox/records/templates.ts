/** The kinds of contract that can be written from a template. The last one is closed to the users. */
export const templates = () =>
  [
    'Hợp đồng lao động',
    'Hợp đồng thuê văn phòng',
    'Hợp đồng mua bán hàng hoá',
    'Hợp đồng dịch vụ (mẫu 2.0)',
    'Biên bản thanh lý',
    'Quyết định bổ nhiệm',
  ].map((name, i, all) => ({
    id: 501 + i,
    code: `MAU${i + 1}`,
    name,
    enterpriseId: '1001',
    isOpen: i < all.length - 1,
  }))
