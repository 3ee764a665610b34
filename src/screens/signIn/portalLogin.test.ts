import { expect, it } from 'vitest'
import { isPortalLogin } from '@/screens/signIn/portalLogin'

it.each([
  ['https://portal.example/enterprise-login', true],
  ['https://portal.example/vi/enterprise-login/?token=1', true],
  ['https://portal.example/sign-anonymous/k/ten/1?from=/enterprise-login', false],
  ['https://portal.example/view-document/1#/enterprise-login', false],
  ['https://portal.example/enterprise-login-help', false],
])('%s is the sign-in of the portal: %s', (url, isLogin) => {
  expect(isPortalLogin(url)).toBe(isLogin)
})
