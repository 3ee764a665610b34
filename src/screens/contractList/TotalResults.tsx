/*
 * Two one-line summaries for a contract list: one for a search or filter, one for digitised
 * contracts. Each returns null while it has nothing to tell, so a caller can render it without a
 * check of its own. Both set their figures in bold through Bold; the first cuts a translated
 * sentence at its placeholders, the second builds its sentence from a repeated group of label,
 * count and size.
 */
import { StyleSheet } from 'react-native'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { useEdition } from '@/core/edition'
import { formatCurrency } from '@/core/format'
import { translate } from '@/core/i18n'
import { responsiveFontSize, verticalScale } from '@/core/scaling'
import type { DigitalCapacity } from '@/stores/contractList/types'

type SearchProps = { total: string; keySearch: string; hasFilter: boolean }

/** How many contracts a search or filter has found. */
export const TotalSearchResult = ({ total, keySearch, hasFilter }: SearchProps) => {
  if (!hasFilter && !keySearch) return null
  // The keys must equal the placeholder names in both translations, since the names found there
  // are looked up here.
  const values: Record<string, string> = { total, keySearch }
  // Split at its placeholders, the sentence has their names at the odd places.
  const parts = translate(hasFilter ? 'listContract.filterResult' : 'listContract.searchResult').split(/\{\{(\w+)\}\}/)
  // A sentence "a {{total}} b" becomes 'a ', 'total', ' b': index 1 is odd, so it is replaced by
  // the bold value, and the rest stays plain.
  return (
    <Text style={styles.line} testID="total-result">
      {parts.map((part, i) => (i % 2 ? <Bold key={i} text={values[part]} /> : part))}
    </Text>
  )
}

/** How many digitised contracts there are, and how much room they take. */
export const TotalDigitalResult = ({ info }: { info?: DigitalCapacity }) => {
  const { text } = useEdition()
  if (!info) return null
  const { totalContractsActive, totalContractsInactive, capacityContractsActive, capacityContractsInactive } = info
  const group = (nameTx: string, count?: number, capacity?: number) => (
    <>
      {text(nameTx)} (<Bold text={String(formatCurrency(count))} />) - {storageSize(capacity)}
    </>
  )
  // The double negation keeps a count of 0 from being printed as text; the inactive group and its
  // comma then disappear together.
  return (
    <Text style={styles.line} numberOfLines={2} testID="total-result">
      {translate('other.founded').trim()}{' '}
      {group('listContract.activeContract', totalContractsActive, capacityContractsActive)}
      {!!totalContractsInactive && (
        <>, {group('listContract.inActiveContract', totalContractsInactive, capacityContractsInactive)}</>
      )}
    </Text>
  )
}

const Bold = ({ text }: { text: string }) => <Text text={text} style={styles.bold} />

const MB = 1024 ** 2
const GB = 1024 ** 3

/**
 * From a tenth of a GB upwards the size is given in GB: 200 MB is 0.195 of a GB and reads "0.195
 * GB", while 50 MB is 0.049 and reads "50.000 MB". A missing size reads "0.000 MB".
 */
const storageSize = (bytes = 0) =>
  bytes / GB >= 0.1 ? `${(bytes / GB).toFixed(3)} GB` : `${(bytes / MB).toFixed(3)} MB`

const styles = StyleSheet.create({
  line: {
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.text,
  },
  bold: { fontFamily: FontText.ROBOTO_BOLD },
})
