/*
 * Joins the shared list of default methods to a sheet that shows the one tapped. The tapped method
 * is held here, and its presence is what opens the sheet.
 */
import { useState } from 'react'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { MethodSheet } from '@/screens/internal/signingMethods/MethodSheet'
import { DefaultMethods } from '@/screens/signingMethods/CertificateDefault'
import type { SigningMethod } from '@/stores/signingMethods/types'

/** Chooses the method that signs when the user chooses none. */
export const CertificateDefaultInternal = () => {
  const { certificateDefaultStoreInternal: list } = useStore()
  const [opened, setOpened] = useState<SigningMethod>()
  // Closing also reloads the list, without waiting for it, so the sheet disappears at once and the
  // rows follow.
  const close = () => {
    setOpened(undefined)
    void list.onRefresh()
  }
  return (
    <>
      <DefaultMethods onOpen={setOpened} cancelText={translate('verifyCTS.ignore')} />
      <MethodSheet item={opened} isToLookAt onClose={close} />
    </>
  )
}
