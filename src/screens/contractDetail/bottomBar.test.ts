/*
 * Runs bottomBar on lists of offered titles and checks which land on the two buttons and which go
 * to the menu. Just the titles are compared, so icons and presses are dummies.
 */
import { expect, it } from 'vitest'
import { ListContractType } from '@/core/constants'
import { bottomBar } from '@/screens/contractDetail/bottomBar'

/**
 * Names and titles pair up by position, so both lists must keep the same order.
 */
const [cancelFlow, refuse, sign, forward, initial, edit, start, confirm] = [
  ...['cancelFlow', 'refuse', 'sign', 'forwardInitial', 'initial', 'editContract', 'doSigningFlow', 'signConfirmation'],
].map((name) => `shortenFunc.${name}`)
const again = 'listCustomerMenu.signAgain'
const cancelConfirm = 'listCustomerMenu.cancelSign'
const { PENDING_CONTRACT, MY_CREATED_CONTRACT } = ListContractType

it.each([
  { offered: [cancelFlow, refuse, sign, forward], left: refuse, right: sign, menu: [cancelFlow, forward] },
  // A refusal of its own kind shares the title of the one on the bar.
  { offered: [refuse, sign, initial, refuse], left: refuse, right: sign, menu: [initial] },
  { offered: [edit, start], left: edit, right: start, menu: [] },
  { offered: [cancelFlow, confirm], left: undefined, right: confirm, menu: [cancelFlow] },
  { offered: [cancelFlow, confirm, again], left: again, right: confirm, menu: [cancelFlow] },
  {
    offered: [cancelFlow, cancelConfirm, again],
    listType: MY_CREATED_CONTRACT,
    left: undefined,
    right: again,
    menu: [cancelFlow, cancelConfirm],
  },
])('places $offered', ({ offered, listType = PENDING_CONTRACT, left, right, menu }) => {
  const bar = bottomBar(
    offered.map((tx) => ({ tx, icon: 0, onPress: () => {} })),
    listType,
    false,
  )
  // A side without an action gives no button, so its undefined is dropped before comparing:
  // cancelFlow with confirm expects one button, confirm, and not a gap at the left.
  const buttons = [left, right].filter((it) => it !== undefined)
  expect([bar.buttons.map(({ tx }) => tx), bar.menu.map(({ tx }) => tx)]).toEqual([buttons, menu])
})
