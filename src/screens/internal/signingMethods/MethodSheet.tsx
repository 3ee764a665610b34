/*
 * Shows one signing method in a sheet, which is visible exactly while there is an `item`. The
 * content is a component of its own so that its page store lives only as long as one opening.
 */
import { useState } from 'react'
import { Sheet } from '@/components/dialogs/Sheet'
import { translate } from '@/core/i18n'
import { observableStore } from '@/core/observableStore'
import { useStore } from '@/core/storeContext'
import { MethodDetail } from '@/screens/signingMethods/MethodDetail'
import { type PageOptions, SigningMethodPageInternal } from '@/stores/internal/signingMethods/SigningMethodPageInternal'
import type { SigningMethod } from '@/stores/signingMethods/types'

type Props = PageOptions & { item?: SigningMethod; onClose: () => void }

/** A signing method over the list that it was tapped in. There is none while `item` is missing. */
export const MethodSheet = ({ item, ...content }: Props) => (
  <Sheet
    isVisible={!!item}
    title={translate('detailSigningMethod.detailSigningMethod')}
    onClose={content.onClose}
    testID="method-sheet"
  >
    {item && <Opened item={item} {...content} />}
  </Sheet>
)

/**
 * The page keeps the item and options of its first render. The caller must clear `item` between
 * two methods, as that unmounts this component and lets the next one build a new page.
 */
const Opened = ({ item, onClose, ...options }: Props & { item: SigningMethod }) => {
  const root = useStore()
  const [page] = useState(() => observableStore(new SigningMethodPageInternal(root, item, options)))
  return <MethodDetail page={page} onSaved={onClose} />
}
