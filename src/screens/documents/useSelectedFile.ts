import { useState } from 'react'

/** Which of some files is read, and at which page. Another file begins at its first one. */
export const useSelectedFile = (initialIndex = 0, initialPage = 1) => {
  const [selectedFileIndex, setSelectedFileIndex] = useState(initialIndex)
  const [page, setPage] = useState(initialPage)
  const selectFile = (index: number) => {
    setSelectedFileIndex(index)
    setPage(1)
  }
  return { selectedFileIndex, selectFile, page, setPage }
}
