import { type Feature, refuse } from './service'

export const common: Feature = ({ both, contract }) => {
  both.open.post('/common/app-param', ({ body, world }) => {
    const value = world.parameters[body.code]
    return value === undefined ? refuse('0x00404', 'Không tìm thấy tham số.') : { code: body.code, value }
  })

  both.post('/firebase/register-device', () => null)

  both.get('/common/cities-redis', ({ world }) => world.addresses.cities)
  both.get('/common/districts-redis', ({ world }) => world.addresses.districts)
  both.get('/common/wards-redis', ({ world }) => world.addresses.wards)

  contract.open.get('/common/get-faq', ({ world }) => world.questions)

  /** Short links hold the number of their contract. */
  contract.open.post('/anonymous/full-url-sign', ({ body }) => {
    const id = /\d+/.exec(body.shortLink)?.[0]
    return id
      ? `https://parvela.example/view-document/${id}?goFrom=waitSign`
      : refuse('0x00404', 'Liên kết không còn hiệu lực.')
  })

  contract.open.post('/anonymous/hash-key-sign-anonymous', ({ body }) => ({
    hashKey: body.enterpriseIdEncode,
    tenantId: body.tenantIdEncode || 'parvela',
    contractIdAndContractEnterpriseIdEncode: Buffer.from('101-1001').toString('base64url'),
  }))
}
