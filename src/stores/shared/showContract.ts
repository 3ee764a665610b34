import { RouterName } from '@/core/constants'
import { openScreens, replace, RootNavigation } from '@/core/navigationRef'
import { rootStore } from '@/core/root'
import type { Origin } from '@/stores/contractDetail/types'
import type { Contract } from '@/stores/contractList/types'
import { DIGITISED } from '@/stores/shared/messageTarget'
import { sessionEdition } from '@/stores/signIn/attempt'

/** Two names for one screen, which shows the selected contract: one above the other, both would show the same. */
const TWINS = { [RouterName.DETAIL_CONTRACT]: DIGITISED, [DIGITISED]: RouterName.DETAIL_CONTRACT } as const

export const showScreen = (name: string) => {
  const twin = name in TWINS && TWINS[name as keyof typeof TWINS]
  if (!twin || !openScreens().includes(twin)) return RootNavigation.globalNavigate(name)
  RootNavigation.globalNavigate(twin)
  replace(TWINS[twin])
}

/** Hands a contract from outside to the stores of the edition that the user works in. */
export const selectContract = (contract: Contract, origin: Origin) => {
  const root = rootStore()
  sessionEdition(root.loginStore).stores(root).list.setSelectedContract(contract, origin)
}
