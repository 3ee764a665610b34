/** Splits every run of digits into groups of three, from its right end. */
const grouped = (digits: string, separator: string) => digits.replace(/\B(?=(\d{3})+(?!\d))/g, separator)

type Amount = number | string | null | undefined

/** Nothing at all is shown as the number 0. */
export const formatCurrency = (value: Amount) => (value ? grouped(String(value), '.') : 0)

export const formatPrice = (value: Amount) => (value ? grouped(String(Number(value)), '.') : 0)

export const formatNumber = (value: Amount) => (value ? grouped(String(Number(value)), ',') : 0)

/** A count or a page in two digits: "07", "12". Nothing at all is shown as the number 0. */
export const convertNumber = (count?: number | null) => (!count ? 0 : count < 10 ? `0${count}` : count)

const KB = 1024
const MB = KB * 1024
const GB = MB * 1024

/** A storage size: "1,023.999 KB". It never claims more than there is. */
export const formatData = (bytes: Amount) => {
  const size = Number(bytes)
  if (Number.isNaN(size)) return '0'
  const [unit, name] = size >= GB ? [GB, 'GB'] : size >= MB ? [MB, 'MB'] : size >= KB ? [KB, 'KB'] : [1, 'Byte']
  const [whole, ...decimals] = String(Math.floor((size * 1000) / unit) / 1000).split('.')
  return `${[grouped(whole, ','), ...decimals].join('.')} ${name}`
}

/** The size of a file in a list: "1.5 Kb". */
export const formatFileSize = (bytes: number | null | undefined) => {
  if (!bytes) return '0 B'
  if (bytes >= GB) return `${(bytes / GB).toFixed(1)} Gb`
  if (bytes >= MB) return `${(bytes / MB).toFixed(1)} Mb`
  if (bytes >= KB) return `${(bytes / KB).toFixed(1)} Kb`
  return `${bytes} B`
}

/** The size of a download under way, more exact the larger it is. */
export const convertBytesToDisplay = (bytes: number) => {
  if (bytes < KB) return { value: bytes, unit: 'Bytes' }
  if (bytes < MB) return { value: (bytes / KB).toFixed(0), unit: 'KB' }
  if (bytes < GB) return { value: (bytes / MB).toFixed(2), unit: 'MB' }
  return { value: (bytes / GB).toFixed(3), unit: 'GB' }
}
