/*
 * Checks two things: how `i18n` finds and fills in a text, and whether the language tables agree
 * with each other and with the keys the source names. The tests share one `i18n` object and its
 * loaded tables, so the tables are loaded once up front, while language and storage are reset
 * before each test. The Vietnamese table is the reference that the others are measured against.
 * Vitest's `vi` is imported as `mock`, because `vi` is that table here.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { beforeAll, beforeEach, expect, it, vi as mock } from 'vitest'
import { i18n, type Texts } from '@/core/i18n'
import { en } from '@/core/i18n/en'
import { es } from '@/core/i18n/es'
import { ja } from '@/core/i18n/ja'
import { vi } from '@/core/i18n/vi'
import { zh } from '@/core/i18n/zh'
import { keyValue } from '@/platform/keyValue'

/** Every text of a table, by its full key. */
const flat = (table: Texts, prefix = ''): Record<string, string> =>
  Object.assign(
    {},
    ...Object.entries(table).map(([name, text]) =>
      typeof text === 'string' ? { [prefix + name]: text } : flat(text, `${prefix}${name}.`),
    ),
  )

const vietnamese = flat(vi)
/**
 * Sorted, because a translation may put its placeholders in another order: "{{b}} {{a}}" gives
 * "{{a}},{{b}}". One that is used twice counts twice, and a text without any gives "".
 */
const placeholders = (text: string) => (text.match(/\{\{\w+\}\}/g) ?? []).sort().join()

// Setting `locale` loads nothing by itself: without this, a lookup in "zh" would quietly read
// Vietnamese. `load` is bound to its object, so it can be handed to `map` as it is.
beforeAll(() => Promise.all(['en', 'es', 'ja', 'zh'].map(i18n.load)))

beforeEach(() => {
  localStorage.clear()
  i18n.locale = 'vi'
})

// The less obvious rows: "zh" lacks `common.reload` and "xx" has no table, so both fall back to
// Vietnamese. A key that stops at a group gives "", and so does `constructor`, since only a
// table's own names count. A value goes in literally: "$&" is not read as a replacement pattern,
// and a "{{version}}" inside it is not filled in again. A marker without a value stays.
it.each([
  ['zh', 'common.close', {}, '关闭'],
  ['zh', 'common.reload', {}, 'Tải lại'],
  ['xx', 'common.close', {}, 'Đóng'],
  ['vi', 'notification.weekday.sunday', {}, 'Chủ nhật'],
  ['vi', 'notification.weekday', {}, ''],
  ['vi', 'mainContract.&', {}, ' & '],
  ['vi', 'common.constructor', {}, ''],
  ['en', 'loginScreen.version', { version: '$&{{version}}', other: 1 }, 'Version v$&{{version}}'],
  ['en', 'loginScreen.version', {}, 'Version v{{version}}'],
])('in %s, %s with %o reads "%s"', (locale, key, options, text) => {
  i18n.locale = locale
  expect(i18n.t(key, options)).toBe(text)
})

it('starts in the stored language, and stores Vietnamese at the first start', async () => {
  await i18n.restore()
  expect([i18n.locale, await keyValue.getItem('defaultLanguage')]).toEqual(['vi', 'vi'])

  // The second start finds a stored value and must take it over the default.
  await keyValue.setItem('defaultLanguage', 'es')
  await i18n.restore()
  expect(i18n.locale).toBe('es')
})

it('starts in Vietnamese and stores nothing when the stored language cannot be read', async () => {
  // Only the read within `restore` fails. The real method has to be back before the last line,
  // which reads the storage itself to show that nothing was written.
  const read = mock.spyOn(keyValue, 'getItem').mockRejectedValueOnce(new Error('unreadable'))
  await i18n.restore()
  read.mockRestore()
  expect([i18n.locale, await keyValue.getItem('defaultLanguage')]).toEqual(['vi', null])
})

it('has a Vietnamese and an English text for every key', () => {
  // Finds keys written out whole between two quotes of the same kind: a group of the Vietnamese
  // table, then one or two names, as in 'notification.weekday.sunday'. A key put together from
  // pieces, such as `home.${name}`, does not match and goes unchecked.
  const key = new RegExp(`(['"\`])((?:${Object.keys(vi).join('|')})\\.[\\w&/-]+(?:\\.[\\w-]+)?)\\1`, 'g')
  const named = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .flatMap((file) => [...readFileSync(join('src', file), 'utf8').matchAll(key)].map((match) => match[2]))
  const english = flat(en)
  // Without this, a scan that found no keys would still let the test pass on the table's own ones.
  expect(named).not.toEqual([])
  const wanted = new Set([...named, ...Object.keys(vietnamese)])
  expect([...wanted].filter((name) => !vietnamese[name] || !english[name])).toEqual([])
})

it.each(Object.entries({ en, es, ja, zh }))(
  '%s translates Vietnamese texts, with the same placeholders',
  (_, table) => {
    // A key unknown to the Vietnamese table is compared with "{{missing}}", so it is reported even
    // when its text has no placeholder. Keys that a translation lacks are not reported, for they
    // fall back.
    const wrong = Object.entries(flat(table)).filter(
      ([name, text]) => placeholders(text) !== placeholders(vietnamese[name] ?? '{{missing}}'),
    )
    expect(wrong).toEqual([])
  },
)

it('Vietnamese texts put their tone marks alike, as in "huỷ", "hoá", "khoá"', () => {
  // Matches a tone mark on the first of the two vowels when no letter follows: "hóa" is reported,
  // "hoá" is not. After "q" nothing is reported.
  const older = /(?<!q)([òóỏõọ][ae]|[ùúủũụ]y)(?!\p{L})/iu
  expect(Object.values(vietnamese).filter((text) => older.test(text))).toEqual([])
})

it.each(['vi', 'en', 'zh', 'es'])('in %s, the actions that menus tell apart by their text differ', (locale) => {
  i18n.locale = locale
  const titles = [
    'shortenFunc.cancelFlow',
    'shortenFunc.refuse',
    'shortenFunc.refuse2',
    'shortenFunc.refuse3',
    'shortenFunc.refuseToInitial',
    'shortenFunc.sign',
    'shortenFunc.approve',
    'shortenFunc.initial',
    'shortenFunc.forwardInitial',
    'shortenFunc.editContract',
    'shortenFunc.doSigningFlow',
    'shortenFunc.signatureProcess',
    'shortenFunc.signConfirmation',
    'shortenFunc.contractForwarding',
    'listCustomerMenu.cancelSign',
    'listCustomerMenu.signAgain',
    'shortenFunc.signInternal',
    'shortenFunc.approveInternal',
    'shortenFunc.contractForwardingInternal',
    'shortenFunc.oxDoSigningFlow',
    'home.refuseToSetup',
    'progressContract.refuseToIssueNumber',
    'detailContract.changeCreatedSide',
    'detailContract.changeMarker',
    'detailContract.addUserMarker',
  ].map((title) => i18n.t(title))
  // Keeps each title that already stood earlier in the list. Two keys without any text would both
  // read "" and be reported as well.
  expect(titles.filter((title, position) => titles.indexOf(title) !== position)).toEqual([])
})
