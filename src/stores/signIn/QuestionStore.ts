/*
 * Loads the questions, derives the category choices from them and filters the list by category and
 * search text. Opening resets the filters and starts a load, whose outcome is either a list or an
 * error text. A failed load leaves the earlier list and categories in place. The filtered list is
 * computed from the current fields, so changing a filter needs no new request.
 */
import { runInAction } from 'mobx'
import { ask, failureText } from '@/core/api/answers'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import { Latest } from '@/core/latest'
import { removeVietnameseAccents } from '@/core/text'

export type Question = {
  id: Id
  question?: string
  answer?: string
  category?: Id
  categoryName?: string
  /** The service's second field for the same name. */
  categoryNamr?: string
}

type Category = { id: Id; label: string }

const ALL = 'all'

const categoriesOf = (questions: Question[]) => {
  const named = new Map<Id, Category>()
  for (const { category, categoryName, categoryNamr } of questions) {
    // The first question of a category decides its label, and the map keeps the order in which
    // categories first appear. Questions without a category are reachable only under the "all"
    // choice.
    if (category && !named.has(category))
      named.set(category, { id: category, label: categoryName || categoryNamr || String(category) })
  }
  return [{ id: ALL, label: i18n.t('question.allCategories') }, ...named.values()]
}

/** The frequently asked questions, with their search. */
export class QuestionStore {
  questionsList: Question[] = []
  categories: Category[] = []
  isLoading = false
  error: string | null = null
  searchText = ''
  selectedCategory: Id = ALL
  /** The questions whose answer is open, by their id. */
  expandedItems: Record<Id, boolean> = {}
  private loads = new Latest()

  get filteredQuestionsData() {
    const wanted = removeVietnameseAccents(this.searchText)
    const holds = (text?: string) => removeVietnameseAccents(text).includes(wanted)
    // Both conditions must hold: the category, compared strictly so that 1 and '1' differ, and a
    // match in the question or the answer.
    return this.questionsList.filter(
      ({ category, question, answer }) =>
        (this.selectedCategory === ALL || this.selectedCategory === category) && (holds(question) || holds(answer)),
    )
  }

  /** Every visit starts afresh. */
  open() {
    this.selectedCategory = ALL
    this.searchText = ''
    this.expandedItems = {}
    return this.getQuestions()
  }

  async getQuestions() {
    const wanted = this.loads.begin()
    this.isLoading = true
    this.error = null
    const outcome = await this.load()
    // An overtaken load must not touch isLoading or the list, since both now belong to the newer
    // load.
    if (!wanted()) return
    // Code after an await is outside the action that began it, so the changes need one of their
    // own.
    runInAction(() => {
      this.isLoading = false
      // A string can only be a failure here, because success gives an array, even an empty one.
      if (typeof outcome === 'string') this.error = outcome
      else this.setQuestionsList(outcome)
    })
  }

  /** The questions, or the text that says why there are none. */
  private async load() {
    try {
      const reply = await ask<Question[]>(AuthApis.getQuestions)
      return reply.success ? (reply.data ?? []) : reply.message || i18n.t('question.loadQuestionsError')
    } catch (error) {
      return failureText(error, 'question.loadQuestionsGenericError')
    }
  }

  setQuestionsList(questions: Question[]) {
    this.questionsList = questions
    if (questions.length) this.categories = categoriesOf(questions)
  }

  setSearchText(text: string) {
    this.searchText = text
  }

  setSelectedCategory(id: Id) {
    this.selectedCategory = id
  }

  toggleExpanded(id: Id) {
    // A new object replaces the old one; an id not seen before counts as closed, so its first
    // toggle opens it.
    this.expandedItems = { ...this.expandedItems, [id]: !this.expandedItems[id] }
  }
}
