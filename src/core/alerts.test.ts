/*
 * Runs the same two checks on four ways of telling the user something. Each row of the table pairs
 * a function that tells with one that reads back what was told last.
 */
import { expect, it, vi } from 'vitest'
import { showMessage } from '@/core/alerts'
import { DialogService, ModalController } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { lastWord } from '@/core/lastWord'
import { showToastError, toasts } from '@/core/toasts'
import { showAlert } from '@/platform/alert'

const host = { show: vi.fn(), hide: vi.fn() }
DialogService.register({ current: host })
ModalController.setModalRef({ current: host })

/**
 * The toast's closing full stop is cut off, so that one expected text fits every row.
 */
const WAYS: [string, (message?: string) => void, () => string | undefined][] = [
  ['the system dialog', showMessage, () => vi.mocked(showAlert).mock.lastCall?.[1]],
  ['a toast', showToastError, () => toasts.current?.text2?.replace(/\.$/, '')],
  [
    "the app's dialog",
    (message?: string) => DialogService.show({ message }),
    () => host.show.mock.lastCall?.[0].message,
  ],
  ['the alert', ModalController.showModal, () => host.show.mock.lastCall?.[0]],
]

it.each(WAYS)('a refusal without words gets some in %s', (_, tell, told) => {
  for (const nothing of [undefined, '']) {
    tell(nothing)
    expect(told()).toBe(i18n.t('common.systemError'))
    DialogService.resetShowingState()
  }
})

// 'Before' has to be told first: a swallowed message shows only as the older text still being the
// last. The flag goes back before the check, so a failure can't leave it set.
it.each(WAYS)('the end of a session is not told a second time as a failure in %s', (_, tell, told) => {
  tell('Before')
  DialogService.resetShowingState()
  lastWord.isSpoken = true
  tell('Because of it')
  lastWord.isSpoken = false
  expect(told()).toBe('Before')
})
