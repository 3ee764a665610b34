import { type Feature, refuse } from './service'

export const common: Feature = ({ both }) => {
  both.open.post('/common/app-param', ({ body, world }) => {
    const value = world.parameters[body.code]
    return value === undefined ? refuse('0x00404', 'Không tìm thấy tham số.') : { code: body.code, value }
  })

  both.post('/firebase/register-device', () => null)
}
