const UNREADABLE = 'Không đọc được số tiền này!'

const DIGITS = ['', 'một', 'hai', 'ba', 'bốn', 'năm', 'sáu', 'bảy', 'tám', 'chín']
const SCALES = ['', 'nghìn', 'triệu', 'tỷ', 'nghìn tỷ', 'triệu tỷ']

/** The last digit, which sounds different behind some tens. */
const unit = (tens: number, units: number) => {
  if (tens >= 2 && units === 1) return 'mốt'
  return tens >= 1 && units === 5 ? 'lăm' : DIGITS[units]
}

const belowHundred = (tens: number, units: number) => [
  ['lẻ', 'mười'][tens] ?? `${DIGITS[tens]} mươi`,
  unit(tens, units),
]

/** The words of up to three digits. Zeros in front count: "005" is a part of a longer number. */
const group = (digits: string) => {
  const [units, tens, hundreds] = [...digits].reverse().map(Number)
  if (tens === undefined) return [DIGITS[units]]
  const rest = digits.endsWith('00') ? [] : belowHundred(tens, units)
  return hundreds === undefined ? rest : [DIGITS[hundreds] || 'không', 'trăm', ...rest]
}

const groupsOf = (digits: string) => digits.match(/\d{1,3}(?=(\d{3})*$)/g) ?? []

/** A shown number in Vietnamese words, without its decimals: "1.005" is "Một nghìn không trăm lẻ năm". */
export const convertToVietnamText = (text: string) => {
  const [whole] = text.replaceAll('.', '').replace('-', '').split(',')
  const amount = Number(whole)
  if (Number.isNaN(amount) || amount >= 1e18) return UNREADABLE
  if (!amount) return 'Không'

  const groups = groupsOf(String(amount))
  const words = groups.flatMap((digits, index) =>
    digits === '000' ? [] : [...group(digits), SCALES[groups.length - 1 - index]],
  )
  const sentence = [text.trim().startsWith('-') && 'âm', ...words].filter(Boolean).join(' ')
  return sentence.charAt(0).toUpperCase() + sentence.slice(1)
}

export const isUnreadable = (words = '') => words.startsWith(UNREADABLE)
