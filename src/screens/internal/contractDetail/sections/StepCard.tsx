import type { ReactNode } from 'react'
import { ExpandableCard } from '@/components/layout/ExpandableCard'
import { PersonHeader } from '@/components/layout/PersonHeader'
import { getInternalStatusColor } from '@/core/statusWordsInternal'
import { STEP } from '@/screens/contractDetail/sections/progress'
import { METHODS } from '@/screens/contractDetail/sections/signMetadata'
import { SignMetadataView } from '@/screens/contractDetail/sections/SignMetadataView'
import type { FlowUser } from '@/stores/contractDetail/types'

/** What a header needs to show a word of the internal edition in its colours. */
export const badge = (word: string) => ({ statusText: word, statusColors: getInternalStatusColor(word) })

type Props = {
  name?: string
  /** The key of how far they have come. */
  word: string
  showAvatar?: boolean
  openAtStart?: boolean
  aside?: ReactNode
  children?: ReactNode
}

/** Somebody with a part in the document's flow; a tap tells more of them. */
export const StepCard = ({ name, word, showAvatar, ...card }: Props) => (
  <ExpandableCard header={<PersonHeader name={name?.trim()} showAvatar={showAvatar} {...badge(word)} />} {...card} />
)

const METHODS_INTERNAL = { ...METHODS, 11: 'detailContract.sign_on_corvane' }

/** How somebody signed, once they have. */
export const SignedWith = ({
  entry: { status, signMethod, signMetadata },
}: {
  entry: Pick<FlowUser, 'status' | 'signMethod' | 'signMetadata'>
}) => (
  <SignMetadataView
    signMetadata={signMetadata}
    signMethod={status === STEP.DONE ? signMethod : null}
    methods={METHODS_INTERNAL}
  />
)
