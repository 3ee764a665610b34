import { useEffect, useRef, useState } from 'react'

/** Finds at each change of the text; an answer to an older text is dropped. */
export const useFound = <T>(text: string, find: (text: string) => Promise<T[]>) => {
  const [found, setFound] = useState<T[]>([])
  const [isSearching, setSearching] = useState(false)
  const latestFind = useRef(find)
  useEffect(() => {
    latestFind.current = find
  })
  const wanted = text.trim()
  useEffect(() => {
    let isLatest = true
    const show = (items: T[]) => {
      if (!isLatest) return
      setFound(items)
      setSearching(false)
    }
    if (wanted) {
      setSearching(true)
      latestFind.current(wanted).then(show, () => show([]))
    } else {
      show([])
    }
    return () => {
      isLatest = false
    }
  }, [wanted])
  return { found, isSearching }
}
