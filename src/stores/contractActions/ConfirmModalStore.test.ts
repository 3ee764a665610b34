/*
 * Checks that a question runs one of its two answers at most once, and that an answer may itself
 * ask the next question. Each test makes a new observable store, opens a question, and compares
 * its getters and the calls of the callbacks.
 */
import { expect, it, vi } from 'vitest'
import { i18n } from '@/core/i18n'
import { observableStore } from '@/core/observableStore'
import { ConfirmModalStore } from '@/stores/contractActions/ConfirmModalStore'

it('runs the answer that was given, once, and nothing of the other', () => {
  const question = observableStore(new ConfirmModalStore())
  const [agree, refuse] = [vi.fn(), vi.fn()]
  const ask = () =>
    question.openModalWithIcon({ message: 'Xoá?', onConfirmCallback: agree, onCloseCallback: refuse, icon: 1 })

  ask()
  expect(question).toMatchObject({ isVisible: true, icon: 1, confirmText: i18n.t('common.agree') })
  question.confirm()
  // The first call has already taken the question away, so this one finds no callback and `agree`
  // stays at one call.
  question.confirm()
  expect([agree.mock.calls.length, refuse.mock.calls.length, question.isVisible]).toEqual([1, 0, false])
  ask()
  question.closeModal()
  expect([agree.mock.calls.length, refuse.mock.calls.length]).toEqual([1, 1])
})

it('lets an answer ask the next question, which keeps its own answer and shows nothing of the first', () => {
  const question = observableStore(new ConfirmModalStore())
  const second = vi.fn()
  question.openModalWithIcon({ message: 'A', icon: 1, onConfirmCallback: () => question.openModal('B', second) })
  question.confirm()
  expect(question).toMatchObject({ isVisible: true, message: 'B', confirmText: i18n.t('common.continue') })
  // The new question replaces the old one as a whole, so icon 1 is not carried over.
  expect(question.icon).toBeUndefined()
  question.confirm()
  expect(second).toHaveBeenCalledOnce()
})
