import { useFocusEffect, useRoute } from '@react-navigation/native'
import { reaction } from 'mobx'
import { useCallback, useEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import { CONFIGS } from '@/core/config'
import type { RouteOf, RouteParams } from '@/core/constants'
import { storage } from '@/core/storage'
import type { ListContractStore } from '@/stores/contractList/ListContractStore'
import type { Period } from '@/stores/contractList/types'

type ListParams = NonNullable<RouteParams['ListContract']>

/** Gives the home tab its list back. After the end of a session nothing is loaded any more. */
const giveBack = async (list: ListContractStore, { previousListType, previousFilter, searchValue }: ListParams) => {
  if (!previousFilter || !previousListType) return
  // A text that was typed last must not be searched for on the home tab.
  list.setClearInputSearch()
  const isSignedIn = !!(await storage.loadString(CONFIGS.QUILLON_TOKEN_KEY))
  list.setSearchValue(searchValue ?? '')
  list.setFilterContract(previousFilter)
  if (isSignedIn) await list.onChangedContractType(previousListType)
  else list.setListType(previousListType)
}

/**
 * Loads the list when its screen opens. It stands as it was when the user comes back from a contract, unless they have
 * changed it.
 * The home tab and a list opened on top of it show the same store.
 */
export const useOpenedList = (list: ListContractStore) => {
  const { params } = useRoute<RouteOf<'/home' | 'ListContract'>>()
  const [opened] = useState<ListParams>(params ?? {})
  const isFromMainDashboard = opened.fromMainDashboard === true
  const [firstDates, setFirstDates] = useState<Period>({ dateStart: opened.dateStart, dateEnd: opened.dateEnd })

  useEffect(() => {
    list.setClearInputSearch()
    void list.comp(opened)
    return () => {
      if (isFromMainDashboard) void giveBack(list, opened)
    }
  }, [list, opened, isFromMainDashboard])

  // A link or a message may have named another list for the contract that it opened.
  useFocusEffect(
    useCallback(() => {
      if (list.isOutdated) void list.reopen()
    }, [list]),
  )

  // Once the user has taken the period back, a reset of the filter doesn't bring it up again.
  useEffect(
    () =>
      reaction(
        () => !list.filter.dateStart && !list.filter.dateEnd,
        (isWithoutDates) => isWithoutDates && setFirstDates({}),
      ),
    [list],
  )

  // A hidden keyboard leaves the focus in the search box.
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', Keyboard.dismiss)
    return () => subscription.remove()
  }, [])

  return { isFromMainDashboard, firstDates }
}
