/*
 * Lists the attachments of the profile and shows a tapped one in a sheet, whose visibility is
 * local state.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { useStores } from '@/core/edition'
import { AttachedFiles } from '@/screens/customers/CustomerFiles'
import { FileSheet } from '@/screens/customers/ShownFile'

/** The papers of the profile. Each opens over what lists them. */
export const ProfileFilesInternal = observer(() => {
  const { profile } = useStores()
  const [isOpen, setOpen] = useState(false)
  const open = (index: number) => {
    // Loading isn't awaited, so the sheet opens at once and doesn't wait for the file.
    void profile.viewFile(index)
    setOpen(true)
  }
  return (
    <>
      <AttachedFiles files={profile.attachments} count={profile.attachments.length} onOpen={open} />
      <FileSheet isVisible={isOpen} onClose={() => setOpen(false)} />
    </>
  )
})
