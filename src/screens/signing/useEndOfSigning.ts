import { useEffect } from 'react'
import { useStores } from '@/core/edition'

/** For a route that signs: whatever was begun there ends with it. */
export const useEndOfSigning = () => {
  const { viewFile } = useStores()
  useEffect(() => () => viewFile.resetAfterClose(), [viewFile])
}
