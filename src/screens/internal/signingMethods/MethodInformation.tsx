/*
 * Shows a method's details as labelled rows, and marks those that a renewal changes. Each row
 * carries the value from before and, where there can be one, the value now. A changed row shows
 * the old value struck through, an arrow and the new one in red, while the others show a single
 * value.
 */
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { useEdition } from '@/core/edition'
import { horizontalScale, verticalScale } from '@/core/scaling'
import type { RenewedMethod } from '@/stores/internal/signingMethods/types'

/**
 * A detail may be absent, and then its place is drawn as an empty text.
 */
type Value = string | null | undefined

/** What the provider has now of a method's certificate, beside what the service had. */
export const MethodInformation = ({ method: it }: { method: RenewedMethod }) => {
  const { text } = useEdition()
  // The account and the serial number have no third entry, so they are never marked as changed.
  // Dates are compared as formatted, so two that format alike count as unchanged. The label also
  // serves as the row's key and must stay unique.
  const rows: [label: string, before: Value, now?: Value][] = [
    ['easyCA.certificateName', it.oldIssuedBy, it.issuedBy],
    ['signingMethodVerify.account', it.cloudCaUsername],
    ['signingMethodVerify.serialNumber', it.serialNumber],
    ['signingMethodVerify.legalPaperNumber', it.oldTaxCode, it.taxCode],
    ['signingMethodVerify.validFrom', formatDate(it.oldActiveDate), formatDate(it.activeDate)],
    ['signingMethodVerify.validTo', formatDate(it.oldExpireDate), formatDate(it.expireDate)],
  ]
  // With before `A` and now `B` a row reads `A → B`; with `A` twice it reads `A`. An empty `now`
  // leaves `A` unmarked too, and an empty `before` gives an arrow with only the new value after
  // it.
  return (
    <View style={styles.card} testID="renewal">
      {rows.map(([label, before, now]) => (
        <View key={label} style={styles.row}>
          <Text text={text(label)} style={styles.label} />
          {now && now !== before ? (
            <Text style={styles.value}>
              <Text text={before ?? ''} style={styles.old} />
              {' → '}
              <Text text={now} style={styles.now} />
            </Text>
          ) : (
            <Text text={before ?? ''} style={styles.value} />
          )}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { padding: horizontalScale(12), borderRadius: 12, backgroundColor: AppColors.color_FFFFFF },
  row: { flexDirection: 'row', gap: horizontalScale(12), paddingVertical: verticalScale(5) },
  label: { ...texts.body, width: horizontalScale(112), color: AppColors.textQuiet },
  value: { ...texts.body, flex: 1 },
  old: { textDecorationLine: 'line-through' },
  now: { color: AppColors.textRed },
})
