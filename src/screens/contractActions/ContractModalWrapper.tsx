import { observer } from 'mobx-react-lite'
import { lazy, Suspense } from 'react'
import { useStore } from '@/core/storeContext'

const ContractActionDialogs = lazy(() =>
  import('@/screens/contractActions/ContractActionDialogs').then((module) => ({
    default: module.ContractActionDialogs,
  })),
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
