import { useNavigation, useRoute } from '@react-navigation/native'
import type { RouteOf } from '@/core/constants'

/** The way from a step that has a route of its own to the contract's pages. */
export const useRouteToPlacement = () => {
  const { params } = useRoute<RouteOf<'StepOne'>>()
  const navigation = useNavigation()
  const { menuCollapse, menuExpand, fileName, backListWaitSign, backDetailCT, backViewFile, isApproveDocument } = params
  const from = { backListWaitSign, backDetailCT, backViewFile }
  return () => navigation.navigate('StepThree', { menuCollapse, menuExpand, fileName, ...from, isApproveDocument })
}
