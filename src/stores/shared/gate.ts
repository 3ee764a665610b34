import { action, observable, when } from 'mobx'
import { type RouteName, RouterName } from '@/core/constants'
import { Latest } from '@/core/latest'
import { openScreens } from '@/core/navigationRef'
import { rootStore } from '@/core/root'
import { isLayerOpen, isQuiet } from '@/platform/layers'
import { firstDuty } from '@/stores/shared/firstDuty'
import { sessionEdition } from '@/stores/signIn/attempt'

/**
 * The one gate for whatever opens a screen without the screen in front having asked for it: messages, links, rows of
 * the notification list, notices.
 *
 * - `openWhenFree(open)` for what the user has tapped. It opens now, or when the user is done with what comes first:
 *   a duty of the sign-in, a dialog, a signing, a form. Select the contract inside `open`, never before.
 * - `whenFree(show)` for what shows by itself. It gives a function that calls it off.
 *
 * Dialogs and wizards have nothing to do for it. Every screen holds the gate while it is open, except those below; on
 * them a text that is being written does, see `draftBegun`.
 */

/** Screens to look at things, where nothing is lost when another one opens. */
const READING: ReadonlySet<string> = new Set<RouteName>([
  'contract',
  RouterName.LIST_CONTRACT,
  'StatisticalScreen',
  RouterName.NOTIFICATION,
  RouterName.DETAIL_CONTRACT,
  'DetailContractDigitization',
  'DetailVerify',
  'ViewFile',
  'StepOneConfirmation',
  RouterName.VIEW_CONTRACT_FILE,
  RouterName.VIEW_CONTRACT_FILE_INTERNAL,
  RouterName.VIEW_FULL_DOCUMENT,
  RouterName.VIEW_ATTACHMENT,
  RouterName.VIEW_ATTACHMENT_INTERNAL,
  RouterName.VIEW_CONTRACT_LINKED,
  'ListCustomerMenu',
  'DetailCustomer',
  'ViewFileCustomer',
  'DetailProfile',
  'QuillonInfomation',
  'linkAccountGoogleScreen',
  RouterName.LINKED_ACCOUNT_MANAGEMENT,
  'CertificateDefault',
  'ListSignature',
])

const drafts = observable.set<symbol>()

/** Something is written on a screen that is otherwise only read. It holds the gate until the returned function runs. */
export const draftBegun = action(() => {
  const draft = Symbol()
  drafts.add(draft)
  return action(() => void drafts.delete(draft))
})

const isUndisturbed = () => {
  const { loginStore } = rootStore()
  // It is loading while the user signs in.
  const isSettled = !firstDuty(loginStore) && !loginStore.loading
  return isSettled && !isLayerOpen() && !drafts.size && openScreens().every((name) => READING.has(name))
}

const isFree = () => isUndisturbed() && openScreens().length > 0

/** Between two dialogs of a journey there is a moment without any. */
const afterQuiet = (mayOpen: () => boolean, open: () => void) => when(() => mayOpen() && isQuiet(), open)

export const whenFree = (show: () => void) => afterQuiet(isFree, show)

const openings = new Latest()

type Opening = (wanted: () => boolean) => void

const openOnce = (mayOpen: () => boolean, open: Opening) => {
  const isLast = openings.begin()
  const { loginStore } = rootStore()
  const { userId } = loginStore
  const edition = sessionEdition(loginStore)
  const isSameSession = () => userId === loginStore.userId && edition === sessionEdition(loginStore)
  // What was asked for before the sign-in is for whoever signs in.
  const wanted = () => isLast() && (!userId || isSameSession())
  const isOpen = mayOpen()
  afterQuiet(mayOpen, () => wanted() && open(wanted))
  return isOpen
}

/**
 * The last one asked for counts, and only for the user who asked, in the edition they were in. Says whether it opens
 * now; otherwise tell the user that it will. `wanted` is for an `open` that loads something: it turns false when
 * something else is asked for meanwhile.
 */
export const openWhenFree = (open: Opening) => openOnce(isFree, open)

/** The same for a page that needs no sign-in. */
export const openForAnybody = (open: Opening) => openOnce(isUndisturbed, open)
