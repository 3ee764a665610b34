import { expect, it, vi } from 'vitest'
import { observableStore } from '@/core/observableStore'
import type { Store } from '@/core/store'
import { signContract } from '@/screens/contractDetail/journeys'
import { DetailContract_Store } from '@/stores/contractDetail/DetailContract_Store'

it.each([
  ['leads to signing', false, 1],
  ['leads nowhere once another contract has been opened', true, 0],
])('%s', async (_, openedMeanwhile, calls) => {
  const detailContractStore = observableStore(new DetailContract_Store({} as Store))
  const getInfomationSign = async () => {
    if (openedMeanwhile) detailContractStore.setSelectedContract({ id: 2 })
    return null
  }
  const stepOneStore = { setIsApproveContract: vi.fn(), getInfomationSign }
  const store = { detailContractStore, stepOneStore, viewFileStore: { setNoteSign: vi.fn() } }
  const navigate = vi.fn()
  await signContract(store as unknown as Store, { navigate })
  expect(navigate).toHaveBeenCalledTimes(calls)
})
