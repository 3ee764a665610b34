import { expect, it, vi } from 'vitest'
import { showMessage } from '@/core/alerts'
import { DialogService, ModalController } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { showToastError, toasts } from '@/core/toasts'
import { showAlert } from '@/platform/alert'

const host = { show: vi.fn(), hide: vi.fn() }
DialogService.register({ current: host })
ModalController.setModalRef({ current: host })

it.each([
  ['the system dialog', showMessage, () => vi.mocked(showAlert).mock.lastCall?.[1]],
  ['a toast', showToastError, () => toasts.current?.text2?.replace(/\.$/, '')],
  [
    "the app's dialog",
    (message?: string) => DialogService.show({ message }),
    () => host.show.mock.lastCall?.[0].message,
  ],
  ['the alert', ModalController.showModal, () => host.show.mock.lastCall?.[0]],
])('a refusal without words gets some in %s', (_, tell, told) => {
  for (const nothing of [undefined, '']) {
    tell(nothing)
    expect(told()).toBe(i18n.t('common.systemError'))
    DialogService.resetShowingState()
  }
})
