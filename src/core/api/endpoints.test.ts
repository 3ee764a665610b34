/*
 * Checks the builders of addresses with input that would change an address if it went in raw, such
 * as slashes, question marks, ampersands and dot parts. Also pins down the dashboard's query and
 * the host of each edition.
 */
import { expect, it } from 'vitest'
import { AuthApis, AuthApisInternal, segment } from '@/core/api/endpoints'
import { CONFIGS } from '@/core/config'

it('keeps ids and typed texts inside their place in an address', () => {
  const paths = [
    AuthApis.getInfomationAcceptSign('../digital/delete/55'),
    AuthApis.getOtpCode(7, '+84 912?x=1'),
    AuthApis.userDepartment('Kế toán & thuế'),
    AuthApis.downloadFileNegotiate('2024/báo giá.pdf'),
  ].map((url) => url.replace(CONFIGS.API_PREFIX_TEST, ''))

  expect(paths).toEqual([
    '/contract/detail/..%2Fdigital%2Fdelete%2F55',
    '/digital-signature/otp/generate-transaction/7/%2B84%20912%3Fx%3D1',
    '/common/auto-complete/sign/contract-share/user-department?filter=K%E1%BA%BF%20to%C3%A1n%20%26%20thu%E1%BA%BF',
    '/contract/download-file-negotiate/2024/b%C3%A1o%20gi%C3%A1.pdf',
  ])
  // Encoding leaves dots as they are, so a lone `..` has to be refused instead, also as one part
  // of a longer path.
  expect(() => segment('..')).toThrow()
  expect(() => AuthApis.downloadFileNegotiate('../digital/delete/55')).toThrow()
})

it('asks for the dashboard with the dates that are given', () => {
  const query = (url: string) => url.split('?')[1]
  expect(query(AuthApis.getUserDashboard())).toBe('isFromApp=true&overviewTabList=false')
  // The missing end date leaves no `toDate` at all, neither an empty one nor the text `undefined`.
  expect(query(AuthApis.getUserDashboard('2024-01-01', undefined, true))).toBe(
    'isFromApp=true&fromDate=2024-01-01&overviewTabList=true',
  )
})

it('sends each edition to its own host', () => {
  expect(AuthApis.viewFile(1)).toBe(`${CONFIGS.API_PREFIX_TEST}/file/view/contract-files/1`)
  expect(AuthApisInternal.viewFile(1)).toBe(`${CONFIGS.PRODUCT}/file/view/contract-files/1`)
  expect(AuthApisInternal.getListEntepriseUserSign(1)).toMatch(/-v3$/)
})
