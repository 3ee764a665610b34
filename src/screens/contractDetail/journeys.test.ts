import { expect, it, vi } from 'vitest'
import type { Store } from '@/core/store'
import { signContract } from '@/screens/contractDetail/journeys'

it.each([
  ['leads to signing', 0, 1],
  ['leads nowhere once another contract has been opened', 1, 0],
])('%s', async (_, openedMeanwhile, calls) => {
  const detailContractStore = { contract: { id: 1 }, selections: 1 }
  const getInfomationSign = async () => {
    detailContractStore.selections += openedMeanwhile
    return null
  }
  const store = { detailContractStore, stepOneStore: { setIsApproveContract: vi.fn(), getInfomationSign } }
  const navigate = vi.fn()
  await signContract(store as unknown as Store, { navigate })
  expect(navigate).toHaveBeenCalledTimes(calls)
})
