/*
 * Answers lookups from the world's parameters, addresses and questions, and builds the values for
 * opening a contract from a link. Most of it hands stored data on unchanged; the work lies in
 * mapping a former area to a present one by name.
 */
import { type Feature, refuse } from './service'

/**
 * Cuts off the first word, the kind of place, so that "Xã Tân Phú" and "Phường Tân Phú" both
 * compare as "Tân Phú".
 */
const bareName = (ward?: { name: string }) => ward?.name.replace(/^\S+ /, '')

export const common: Feature = ({ both, contract }) => {
  both.open.post('/common/app-param', ({ body, world }) => {
    // Only undefined counts as missing, so a parameter that is empty, zero or false is still
    // answered.
    const value = world.parameters[body.code]
    return value === undefined ? refuse('0x00404', 'Không tìm thấy tham số.') : { code: body.code, value }
  })

  both.post('/firebase/register-device', () => null)

  both.get('/common/cities-redis', ({ world }) => world.addresses.cities)
  both.get('/common/districts-redis', ({ world }) => world.addresses.districts)
  both.get('/common/wards-redis', ({ world }) => world.addresses.wards)

  /** Where a province or ward of the former division belongs now, as far as its name has stayed. */
  both.get('/common/mapping-area', ({ host, world, query }) => {
    const { cities, wards } = world.addresses
    // The code may mean a ward or a city. A ward is tried first and leads to its city; without
    // one, the code itself is taken as the city's id.
    const ward = wards.find((it) => String(it.id) === query.areaCode)
    const old = cities.find((it) => String(it.id) === String(ward?.cityId ?? query.areaCode))
    const city = cities.find((it) => it.isNew && it.name === old?.name)
    // For a code that meant a city there is no ward name to compare, so the answer names the
    // province and leaves the ward fields undefined.
    const place = wards.find((it) => it.cityId === city?.id && bareName(it) === bareName(ward))
    const found = { province: city?.id, provinceName: city?.name, areaCode: place?.id, precinctName: place?.name }
    const answer = { lstProductSpecCharDTOs: city ? [found] : [] }
    // The internal host gets the bare answer, other hosts get it wrapped in _return.
    return host === 'internal' ? answer : { _return: answer }
  })

  contract.open.get('/common/get-faq', ({ world }) => world.questions)

  /** Short links hold the number of their contract. */
  contract.open.post('/anonymous/full-url-sign', ({ body }) => {
    // Takes the first run of digits, so "/s/101?v=2" gives 101.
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
