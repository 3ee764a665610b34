/** The user's enterprise and its partners. */
export const enterprises = () => [
  {
    id: '1001',
    name: 'Công ty Cổ phần Thương mại Minh An',
    taxCode: '0109876543',
    enterpriseType: 20000,
    config: { enableHsm: true, isEnableEasyCa: true },
  },
  {
    id: '1002',
    name: 'Công ty TNHH Vận tải Sông Hồng',
    taxCode: '0201234567',
    enterpriseType: 20000,
    config: { enableHsm: false, isEnableEasyCa: false },
  },
]
