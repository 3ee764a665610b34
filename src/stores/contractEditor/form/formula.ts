/*
 * Turns a template's formula into the text that its field shows, or into the failure value.
 * References become plain numbers first; the text is then cut into tokens, put into postfix order
 * and calculated on a stack. A missing operand turns into NaN and travels to the end, where one
 * check refuses it. The date calls are answered before any of this.
 */
import { handleFormat, plainNumber, rounded } from '@/stores/contractEditor/form/numbers'
import { findField, type FormField, TypeInput } from '@/stores/contractEditor/form/types'

const FAILED = TypeInput.VALUE_EXECEPTION

type Operator = { precedence: number; apply: (a: number, b: number) => number }

const operators: Record<string, Operator | undefined> = {
  '+': { precedence: 1, apply: (a, b) => a + b },
  '-': { precedence: 1, apply: (a, b) => a - b },
  '*': { precedence: 2, apply: (a, b) => a * b },
  '/': { precedence: 2, apply: (a, b) => a / b },
  '%': { precedence: 2, apply: (a, b) => a * (b / 100) },
  '^': { precedence: 3, apply: (a, b) => a ** b },
}

const isOperand = (token: string) => /^-?\d+(\.\d+)?$/.test(token)

/** A "%" right behind a number means hundredths. */
const handlePercent = (text: string) => text.replace(/(\d+)%/g, '$1/100')

/**
 * The capture group keeps operators and brackets as tokens. "%" does not separate, so it is an
 * operator only between brackets, as in (200)%(10); "50 %" stays one token, which is dropped.
 */
const tokensOf = (text: string) =>
  handlePercent(text)
    .split(/([-+*/^()])/)
    .map((token) => token.trim())
    .filter(Boolean)

/** Puts every operator behind its operands. Whatever is neither is left out. */
const infixToPostfix = (tokens: string[]) => {
  const output: string[] = []
  const stack: string[] = []
  for (const token of tokens) {
    const operator = operators[token]
    if (isOperand(token)) output.push(token)
    else if (token === '(') stack.push(token)
    else if (token === ')') {
      while (stack.length && stack.at(-1) !== '(') output.push(stack.pop()!)
      stack.pop()
    } else if (operator) {
      // Equal precedence pops too, which makes 7-2-1 equal 4. An open bracket or an empty stack
      // counts as 0 and ends the loop.
      while ((operators[stack.at(-1) ?? '']?.precedence ?? 0) >= operator.precedence) output.push(stack.pop()!)
      stack.push(token)
    }
  }
  return [...output, ...stack.reverse()]
}

/** A missing operand makes the result no number, and so does an open bracket. */
const evaluatePostfix = (tokens: string[]) => {
  const values: number[] = []
  for (const token of tokens) {
    if (isOperand(token)) values.push(Number(token))
    else {
      // The right operand lies on top, so it is popped first.
      const [b = NaN, a = NaN] = [values.pop(), values.pop()]
      values.push(operators[token]?.apply(a, b) ?? NaN)
    }
  }
  return values.at(-1) ?? NaN
}

const calculate = (expression: string) => {
  const result = handleFormat(String(rounded(evaluatePostfix(infixToPostfix(tokensOf(expression))))))
  // Also refuses what String writes for 10/0 or 10^22, as neither is plain digits.
  return /^[+-]?\d+([.,]\d+)?$/.test(plainNumber(result)) ? result : FAILED
}

const today: Record<string, ((date: Date) => number) | undefined> = {
  'day(today())': (date) => date.getDate(),
  'month(today())': (date) => date.getMonth() + 1,
  'year(today())': (date) => date.getFullYear(),
}

/**
 * The value of a formula over the fields as they stand: "=<A>*2" with A holding 1.234 gives 2.468. It fails on a field
 * under a warning.
 */
export const getValueOfFormula = (formula: string, fields: FormField[]): string => {
  if (!formula) return ''
  const text = formula.replace('=', '').trim()
  const ofToday = today[text.toLowerCase()]
  if (ofToday) return String(ofToday(new Date()))

  let isReadable = true
  const expression = text.replace(/<([^>]+)>/g, (reference, code: string) => {
    const field = findField(fields, code)
    // The reference stays in the text, is dropped as a token, and leaves its operator without an
    // operand.
    if (!field) return reference
    if (field.isShowWarning) isReadable = false
    const value = plainNumber(String(field.value || '0')).replace(/^\./, '0.')
    // A bare minus would be split off as an operator, so -5 goes in as (0-5).
    return Number(value) < 0 ? `(0-${value.replace('-', '')})` : value
  })
  return isReadable ? calculate(expression) : FAILED
}
