/*
 * Turns the raw content of a notification into the text a user reads, and a time into the heading
 * of its day. A table gives each known type a converter, built by one of a few factories: some
 * fill translated phrases into the content, others put values from the content into a translated
 * text. convertNotificationContent looks the converter up and is where failures end, so converters
 * may simply throw on malformed content.
 */
import {
  formatDate,
  formatDateTimeFull,
  getEndOfIsoWeek,
  getStartOfIsoWeek,
  isSameOrAfterDay,
  isSameOrBeforeDay,
  isToday,
  parseRobust,
} from '@/core/dates'
import { formatNumber } from '@/core/format'
import { i18n } from '@/core/i18n'
import { logError } from '@/platform/monitoring'

/**
 * The words of notifications. The service writes names, numbers and times into the content and marks with {0}, {1} …
 * where phrases of the user's language go. For some types it is the other way round: the content goes into a translated
 * text.
 */

const word = (name: string, values?: object) =>
  i18n.t(name.includes('.') ? name : `notificationContent.${name}`, values)

/**
 * A slot beyond the given phrases becomes empty: with one phrase, "{0}{1}" keeps only the first.
 * The replacement is a function, so a "$" in a phrase stays literal.
 */
const fill = (template: string, phrases: string[]) =>
  template.replace(/\{(\d+)\}/g, (_, slot: string) => phrases[Number(slot)] ?? '')

/** What follows the first {0} is meant for other clients. */
const cut = (text: string) => text.replace(/(\{0\}).*/s, '$1')

type Convert = (content: string, createdTime?: unknown) => string

/**
 * The position of a name is the number of its slot. Names are translated on each conversion, not
 * when the table is built, so the text follows the current language.
 */
const phrases =
  (...names: string[]): Convert =>
  (content) =>
    fill(
      content,
      names.map((name) => word(name)),
    )

/**
 * Cutting has to come first, since filling removes the {0} that marks the place. A slot ahead of
 * {0} survives the cut: "{1}A {0}" with one name loses {1} and ends with the phrase.
 */
const cutPhrases =
  (...names: string[]): Convert =>
  (content) =>
    phrases(...names)(cut(content))

/**
 * Breaks become newlines before the trim, so those at either end vanish and the inner ones stay.
 */
const lines =
  (...names: string[]): Convert =>
  (content) =>
    phrases(...names)(content.replaceAll('<br>', '\n')).trim()

/** A reason that follows {1} is shown on a line of its own, or not at all. */
const withoutTail =
  (...names: string[]): Convert =>
  (content) => {
    // Everything after the first {1}; later ones are joined back in. "A {0} Huy {1} Sai giá" gives
    // " Sai giá", which is then taken out of the filled text.
    const tail = content.split('{1}').slice(1).join('{1}')
    const text = phrases(...names)(content).trim()
    return tail ? text.replace(tail, '') : text
  }

/**
 * Here the content is the value: it goes into slot {0} of the translated text, after `shown` has
 * formatted it, as 1250000 becomes 1,250,000 for type 79.
 */
const within =
  (name: string, shown: (content: string) => string | number = String): Convert =>
  (content) =>
    fill(word(name), [String(shown(content))])

/**
 * The content is a JSON object whose fields are the named values of the translation.
 */
const named =
  (name: string): Convert =>
  (content) =>
    word(name, JSON.parse(content))

/** Each line is a list of labels, and of values that begin with "=". */
const report =
  (...rows: string[][]): Convert =>
  (content, createdTime) => {
    // Content may be the JSON literal null, which parses without an error but has no fields to
    // read.
    const values = JSON.parse(content) ?? {}
    const valueOf = (name: string) => {
      if (name === 'createdTime') return formatDateTimeFull(createdTime)
      // A missing count reads as 0, any other missing value as nothing; the name's ending decides.
      return values[name] ?? (name.endsWith('Amount') ? 0 : '')
    }
    const part = (it: string) => (it.startsWith('=') ? valueOf(it.slice(1)) : word(it))
    return rows.map((row) => row.map(part).join(' ')).join('\n')
  }

/**
 * Gives one flat row, so start and end share a line of the report.
 */
const made = (label: string, middle: string[], day: string) => [
  ...[label, '=startHour', day, '=startDate'],
  ...[...middle, '=endHour', day, '=endDate'],
]
/**
 * Gives a row per count, to be spread into the arguments of `report`. The row for cancelled items
 * exists only if its label is passed.
 */
const counts = (total: string, success: string, fail: string, cancelled?: string) => [
  [total, '=totalAmount'],
  [success, '=successAmount'],
  [fail, '=failAmount'],
  ...(cancelled ? [[cancelled, '=cancelAmount']] : []),
]

/** Picks times, dates and counts out of a written report: "+ {4}: 12" is the fourth counter. */
const written =
  (name: string, [total, success, fail]: (number | undefined)[]): Convert =>
  (content) => {
    // The first time and date found are the start, the second the end, so their order in the
    // content matters.
    const [startHour = '', endHour = ''] = content.match(/\b\d{1,2}:\d\d:\d\d\b/g) ?? []
    const [startDate = '', endDate = ''] = content.match(/\b\d\d\/\d\d\/\d{4}\b/g) ?? []
    // An undefined counter makes the pattern look for "{undefined}", which finds nothing and gives
    // "0". Backslashes are doubled because the pattern is built from a string.
    const count = (counter?: number) => content.match(`\\+\\s*\\{\\s*${counter}\\s*\\}:\\s*(\\d+)`)?.[1] ?? '0'
    const amounts = { totalAmount: count(total), successAmount: count(success), failAmount: count(fail) }
    return word(name, { startHour, endHour, startDate, endDate, ...amounts })
  }

/**
 * Both ends are included: from 1 to 9 gives nine names.
 */
const nth = (name: string, from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, i) => `${name}_${from + i}`)

/**
 * The order of names within a row is the order of slots, not of their suffixes. For type 8, slot 2
 * reads notifi_3_8 and slot 8 reads notifi_3_7; type 75 has no suffix 3, so its slot 3 reads
 * notifi_75_4. Adding or moving a name shifts all slots after it.
 */
const byTypes: [types: number[], convert: Convert][] = [
  [[2], cutPhrases('notifi_1')],
  [[4], cutPhrases('notifi_2')],
  [[7], lines(...nth('notifi_3', 0, 7))],
  [[8], lines(...['0', '1', '8', '3', '4', '5', '6', '9', '7'].map((n) => `notifi_3_${n}`))],
  [[10], cutPhrases('notifi_0')],
  [[15, 35], cutPhrases('notifi_7')],
  [[16], cutPhrases('notifi_6')],
  [[17], cutPhrases('notifi_11')],
  [[18, 27], cutPhrases('notifi_7_1')],
  [[19, 31], cutPhrases('notifi_15')],
  [[20, 26], cutPhrases('notifi_6_1')],
  [[21, 29], cutPhrases('notifi_6_2')],
  [[22, 30], cutPhrases('notifi_7_2')],
  [[23], cutPhrases('notifi_8')],
  [[24, 32], cutPhrases('notifi_8_1')],
  [[25, 33], cutPhrases('notifi_8_2')],
  [[34], cutPhrases('notifi_16')],
  [[36], cutPhrases('notifi_17_1')],
  [[37], cutPhrases('notifi_17_2')],
  [[38], cutPhrases('notifi_18')],
  [[39], phrases('notifi_39_1')],
  [[40], cutPhrases('notifi_20', 'notifi_20_1')],
  [[41], within('notifi_21')],
  [[42], within('notifi_22')],
  [[43, 44, 45, 46, 47, 48, 57, 58, 106], within('notifi_23')],
  [[49, 50, 51, 52, 53, 54, 59, 60, 105], within('notifi_24')],
  [
    [55],
    report(
      made('notifi_25_0', ['notifi_25_2_0', 'notifi_25_2_3'], 'notifi_25_1'),
      ['notifi_25_3'],
      ...counts('notifi_25_4', 'notifi_25_5', 'notifi_25_6'),
      ['notifi_25_9'],
    ),
  ],
  [
    [56],
    report(
      made('notifi_25_0', ['notifi_25_2_1', 'notifi_25_2_3'], 'notifi_25_1'),
      ['notifi_25_3'],
      ...counts('notifi_25_4', 'notifi_25_5', 'notifi_25_6', 'notifi_25_7'),
      ['notifi_25_9'],
    ),
  ],
  [[61], withoutTail('notifi_61_1', 'notifi_61_2')],
  [[62], within('notifi_62_1')],
  [[63], within('notifi_63_1')],
  [[64], withoutTail('notifi_64_1', 'notifi_64')],
  [[65], phrases('notifi_27_1', 'notifi_27_2')],
  [[66], cutPhrases('notifi_27_1', 'notifi_27_2')],
  [[67], cutPhrases('notifi_67')],
  [[68, 69], cutPhrases('notifi_68')],
  [[70], phrases('notifi_70_1')],
  [[71], lines(...nth('notifi_71', 1, 9))],
  [[73], phrases('notifi_6_2', 'detailContract.resonRefusal')],
  [[75], lines(...nth('notifi_75', 0, 2), ...nth('notifi_75', 4, 7))],
  [[76], lines(...nth('notifi_76', 0, 8))],
  [[77], written('notifi_77', [undefined, 4, 5])],
  [[79], within('notifi_79', formatNumber)],
  [[80], within('notifi_80', formatNumber)],
  [[82, 83], phrases('notifi_82_1', 'notifi_82_2')],
  [
    [84],
    report(
      made('notifi_84_1', ['notifi_84_3'], 'notifi_3_1'),
      ['notifi_84_2'],
      ...counts('notifi_85_2', 'notifi_85_3', 'notifi_85_4'),
      ['notifi_9', '=createdTime'],
    ),
  ],
  [
    [85],
    report(
      made('notifi_85_7', ['notifi_85_6'], 'notifi_3_1'),
      ['notifi_85_1'],
      ...counts('notifi_85_2', 'notifi_85_3', 'notifi_85_4', 'notifi_85_5'),
      ['notifi_9', '=createdTime'],
    ),
  ],
  [[86], named('notifi_86')],
  [[87], named('notifi_87')],
  [[88], (fileName, createdTime) => word('notifi_88', { fileName, date: formatDateTimeFull(createdTime) })],
  [[90], lines('notifi_90_5', 'notifi_3_1', 'notifi_3_2', ...nth('notifi_90', 1, 4), 'clickToView')],
  [[92], named('notifi_92')],
  [[95], lines('notifi_95')],
  [[96], lines('notifi_96')],
  [[97], lines('notifi_97')],
  [[98], lines('notifi_98')],
  [[99], written('notifi_99', [4, 5, 6])],
  [[103], lines('notifi_103_1', 'notifi_103_2')],
]
/**
 * One entry per type number; if a type stood in two rows, the later row would win.
 */
const converters = new Map(byTypes.flatMap(([types, convert]) => types.map((type) => [type, convert] as const)))

/** What the user reads of a notification; nothing of one whose type is unknown or whose content is broken. */
export const convertNotificationContent = (content: unknown, type: number, createdTime?: unknown) => {
  try {
    // Content that arrives already parsed is turned back into JSON, because the converters take
    // text and some parse it themselves.
    const text = content && typeof content === 'object' ? JSON.stringify(content) : String(content ?? '')
    return (text && converters.get(type)?.(text, createdTime)) || ''
  } catch (error) {
    // One broken notification is logged and reads as empty, so it can't break the list around it.
    logError(error, `Notification of type ${type}`)
    return ''
  }
}

/**
 * Monday comes first, which the index computed below relies on.
 */
const WEEKDAYS = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday']

/** The title of a day: today, a weekday of this week, or the date alone. */
export const formatNotificationDateHeader = (time: unknown) => {
  const date = formatDate(time)
  if (!date) return ''
  if (isToday(time)) return i18n.t('notification.today')
  if (!isSameOrAfterDay(time, getStartOfIsoWeek()) || !isSameOrBeforeDay(time, getEndOfIsoWeek())) return date
  // getDay counts from Sunday as 0. Adding 6 modulo 7 moves Monday from 1 to 0 and Sunday from 0
  // to 6.
  return `${i18n.t(`notification.weekday.${WEEKDAYS[(parseRobust(time).getDay() + 6) % 7]}`)}, ${date}`
}
