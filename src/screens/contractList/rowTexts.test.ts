/*
 * Checks the title, subtitle, time and status of a row for several lists, with complete and with
 * missing data. The first three are compared with finished Vietnamese text, so the translations
 * are tested along with the rules; the status is compared with its key.
 */
import { describe, expect, it } from 'vitest'
import { ListContractType } from '@/core/constants'
import { rowStatus, rowSubtitle, rowTime, rowTitle } from '@/screens/contractList/rowTexts'

const { MY_CREATED_CONTRACT, MY_RECEIVED_CONTRACT, NEGOTIATE_CONTRACT, SHARED_FROM_PARTNER, DIGITAL_CONTRACT } =
  ListContractType
/**
 * The two names differ, so the expected line shows which of them a list prefers.
 */
const contract = { id: 1, name: 'Thuê kho', createdUser: 'An', senderName: 'Bình' }

describe('the texts of a row', () => {
  it('puts the code before the name', () => {
    expect(rowTitle({ ...contract, code: 'HĐ-1' })).toBe('#HĐ-1 - Thuê kho')
    // An empty code must leave neither the # nor the dash behind.
    expect(rowTitle({ ...contract, code: '' })).toBe('Thuê kho')
  })

  it.each([
    [MY_CREATED_CONTRACT, 'Người gửi: An'],
    [MY_RECEIVED_CONTRACT, 'Người gửi: Bình'],
    [ListContractType.NEED_CONFIRMATIOM_CONTRACT, 'Người ký: An'],
    [SHARED_FROM_PARTNER, ''],
  ])('list %i names "%s"', (listType, expected) => {
    expect(rowSubtitle(contract, listType)).toBe(expected)
    // Without a name the label has to go as well.
    expect(rowSubtitle({ id: 1 }, listType)).toBe('')
  })

  // In the second row the unreadable received time still wins: the valid creation time isn't tried
  // after it.
  it.each([
    [MY_CREATED_CONTRACT, { createdTime: '2026-03-05T09:07:00' }, '09:07 | 05/03/2026'],
    [MY_CREATED_CONTRACT, { receivedTime: 'soon', createdTime: '2026-03-05T09:07:00' }, '-- | --'],
    [MY_CREATED_CONTRACT, {}, '-- | --'],
    [DIGITAL_CONTRACT, { expireDate: '2027-01-31' }, 'Ngày hết hạn: 31/01/2027'],
    [DIGITAL_CONTRACT, {}, 'Ngày hết hạn: Không xác định'],
  ])('list %i with %o says "%s"', (listType, dates, expected) => {
    expect(rowTime({ id: 1, ...dates }, listType)).toBe(expected)
  })

  it("tells the contract's own status while it is negotiated", () => {
    // Only the list differs between the two checks: cStatus 1 is told in the first, status 4 in
    // the second.
    expect(rowStatus({ id: 1, status: 4, cStatus: 1 }, NEGOTIATE_CONTRACT)).toBe('listContract.draft')
    expect(rowStatus({ id: 1, status: 4, cStatus: 1 }, MY_CREATED_CONTRACT)).toBe('listContract.completed')
  })
})
