import { expect, it } from 'vitest'
import { captchaTokenOf, isPortalLogin } from '@/screens/signIn/portalLogin'

it.each([
  ['https://portal.example/enterprise-login', true],
  ['https://portal.example/vi/enterprise-login/?token=1', true],
  ['https://portal.example/sign-anonymous/k/ten/1?from=/enterprise-login', false],
  ['https://portal.example/view-document/1#/enterprise-login', false],
  ['https://portal.example/enterprise-login-help', false],
])('%s is the sign-in of the portal: %s', (url, isLogin) => {
  expect(isPortalLogin(url)).toBe(isLogin)
})

it.each([
  ['https://portal.example/mobile-captcha?width=300&token=early', undefined],
  ['https://portal.example/enterprise-login?token=a%2Fb%3D', 'a/b='],
  ['https://portal.example/enterprise-login?token=&lang=vi&token=t1#done', 't1'],
  ['https://portal.example/#/enterprise-login?token=t1', 't1'],
  ['https://portal.example/?next=enterprise-login&token=t1', 't1'],
  ['https://portal.example/enterprise-login?mytoken=t1', null],
  ['https://portal.example/enterprise-login?token=%E1%', null],
])('the captcha hands over with %s: %s', (url, token) => {
  expect(captchaTokenOf(url)).toBe(token)
})
