import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect } from 'react'
import type { BackKeyHandler, OnBackKey } from '@/platform/backKey.types'
import { useEffectEvent } from '@/platform/useEffectEvent'

/** Screens further down the stack stay mounted: their handlers are passed over until they are in front again. */
export const backKeyHook = (onBackKey: OnBackKey) => (handler: BackKeyHandler) => {
  const navigation = useContext(NavigationContext)
  const press = useEffectEvent(() => (navigation?.isFocused() ?? true) && handler())
  useEffect(() => onBackKey(() => press()), [])
}
