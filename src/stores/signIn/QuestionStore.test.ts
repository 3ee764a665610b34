/*
 * Runs the question store against a fake service whose reply, held under the empty key, each test
 * can replace. Every test starts with a fresh store that has already loaded the four questions, so
 * a later call to getQuestions acts as a reload.
 */
import { beforeEach, expect, it } from 'vitest'
import { answers, LOST, refused, serve } from '@/core/api/testService'
import { i18n } from '@/core/i18n'
import { observableStore } from '@/core/observableStore'
import { QuestionStore } from '@/stores/signIn/QuestionStore'

const questions = [
  { id: 1, question: 'Đổi mật khẩu ở đâu?', answer: 'Trong phần Cài đặt', category: 'B', categoryNamr: 'Tài khoản' },
  { id: 2, question: 'Ký thế nào?', answer: 'Bằng mã OTP', category: 'A' },
  { id: 3, question: 'Quên mật khẩu?', answer: 'Lấy lại bằng mã OTP', category: 'B', categoryName: 'Khác' },
  { id: 4, question: 'Khác', answer: '' },
]
let store: QuestionStore
const shown = () => store.filteredQuestionsData.map(({ id }) => id)

beforeEach(async () => {
  store = observableStore(new QuestionStore())
  serve({ '': questions })
  await store.open()
})

// Category B takes its label from question 1, although question 3 names it differently; A has no
// name and shows its id. Question 4 has no category and adds none.
it('names each category after its first question', () => {
  expect(store.categories.map(({ label }) => label)).toEqual([i18n.t('question.allCategories'), 'Tài khoản', 'A'])
})

it('finds questions and answers without accents, within the category', () => {
  store.setSearchText('MAT KHAU')
  expect(shown()).toEqual([1, 3])
  store.setSearchText('otp')
  expect(shown()).toEqual([2, 3])
  store.setSelectedCategory('B')
  expect(shown()).toEqual([3])
})

it('keeps the list of the last load when another one fails, and says why', async () => {
  answers[''] = refused('Đang bảo trì')
  await store.getQuestions()
  expect(store).toMatchObject({ error: 'Đang bảo trì', isLoading: false })
  answers[''] = LOST
  await store.getQuestions()
  expect(store.error).toBe(i18n.t('question.loadQuestionsGenericError'))
  expect(shown()).toHaveLength(4)

  // A successful reply without data empties the list and is no error, yet the three categories
  // stay.
  answers[''] = null
  await store.getQuestions()
  expect(store.error).toBeNull()
  expect(shown()).toEqual([])
  expect(store.categories).toHaveLength(3)
})
