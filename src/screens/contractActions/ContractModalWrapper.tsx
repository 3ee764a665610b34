import { observer } from 'mobx-react-lite'
import { Suspense } from 'react'
import { later } from '@/components/layout/later'
import { useStore } from '@/core/storeContext'

const ContractActionDialogs = later(
  () => import('@/screens/contractActions/ContractActionDialogs'),
  'ContractActionDialogs',
)

/** Hosts the dialogs of every contract action. They are loaded with the first one. */
export const ContractModalWrapper = observer(() => {
  const { contractActionStore } = useStore()
  if (!contractActionStore.contract) return null
  return (
    <Suspense>
      <ContractActionDialogs />
    </Suspense>
  )
})
