/*
 * Checks that the approve action follows the entry of the approval and not that of a later
 * signature by the same user. With a certificate it must start signing, without one it must open
 * the dialog.
 */
import { expect, it, vi } from 'vitest'
import { ContractStatus, ContractUserRole } from '@/core/constants'
import { Store } from '@/core/store'
import { detailActions } from '@/screens/contractDetail/detailActions'

const { APPROVE, SIGN } = ContractUserRole
const [NOT_YET, WAITING] = [1, ContractStatus.PROCESSING]

it.each([
  ['in a dialog', false],
  ['by a signature', true],
])('somebody who approves a contract now and signs it later approves it %s', (_, byCertificate) => {
  const root = new Store()
  root.loginStore.set({ userId: '1' })
  // The two entries carry opposite flags, so deciding by the wrong one would swap the results.
  root.detailContractStore.set({
    contract: { id: 5, status: ContractStatus.PROCESSING },
    userSign: [
      { userId: '1', role: SIGN, status: NOT_YET, isSignDigitalCertificate: !byCertificate },
      { userId: '1', role: APPROVE, status: WAITING, isSignDigitalCertificate: byCertificate },
    ],
  })
  const begin = vi.spyOn(root.stepOneStore, 'getInfomationSign').mockResolvedValue(null)
  const actions = detailActions(root, { navigate: vi.fn() }, vi.fn())
  // If the action weren't offered, nothing would run, and both cases would fail below.
  actions.find(({ tx }) => tx === 'shortenFunc.approve')?.onPress()
  expect(begin).toHaveBeenCalledTimes(byCertificate ? 1 : 0)
  expect(root.contractActionStore.dialog).toBe(byCertificate ? undefined : 'approve')
})
