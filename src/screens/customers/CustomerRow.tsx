/*
 * Draws one customer as a card: a head with an optional check box, the name and an optional menu
 * button, then labelled rows of details. It holds no state and asks no store; the caller passes
 * the mark and the handlers, and a handler left out takes its control or its action away.
 */
import { StyleSheet, TouchableHighlight, View } from 'react-native'
import { CardButton } from '@/components/basics/CardButton'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { InfoRow } from '@/components/layout/InfoRow'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { rowCard } from '@/screens/contractList/ContractCard'
import type { Customer } from '@/stores/customers/types'

type Props = {
  customer: Customer
  /**
   * Shown as it is, so the caller must already have turned the customer's type into a readable
   * name.
   */
  kind: string
  /**
   * Has no effect unless onMark is given, since the check box is drawn only then.
   */
  isMarked: boolean
  /** Without it the customer can't be marked. */
  onMark?: () => void
  /** Without it there is nothing to be done with the customer. */
  onMenu?: () => void
  /** Without it the customer is only listed. */
  onPress?: () => void
}

/**
 * With accessible off, the card isn't read as one element, so a screen reader can reach the check
 * box, the name and the menu separately; the name repeats onPress for that reason. The customer
 * code row depends on the key being present, not on its value: an empty code still gets a row, a
 * customer without the key gets none.
 */
export const CustomerRow = ({ customer, kind, isMarked, onMark, onMenu, onPress }: Props) => (
  <TouchableHighlight
    style={styles.card}
    underlayColor={AppColors.color_selected}
    onPress={onPress}
    accessible={false}
    testID={`customer-${customer.id}`}
  >
    <View>
      <View style={styles.head}>
        {onMark && (
          <CommonCheckBox
            name={customer.name ?? ''}
            isChecked={isMarked}
            onPress={onMark}
            containerStyle={styles.mark}
          />
        )}
        <CardButton onPress={onPress}>
          <Text text={customer.name ?? ''} numberOfLines={2} style={texts.heading} />
        </CardButton>
        {onMenu && (
          <IconButton
            icon={Icons.THREE_DOT_VERTICAL}
            tintColor={AppColors.color_4C515B}
            iconStyle={perfectSize(20, 20)}
            label={translate('listContract.selectFunction')}
            onPress={onMenu}
            testID="customer-menu"
          />
        )}
      </View>
      <InfoRow label={translate('listCustomerMenu.legalPaperNumber')} value={customer.certificateNo} />
      {'customerCode' in customer && (
        <InfoRow label={translate('listCustomerMenu.customerID')} value={customer.customerCode} />
      )}
      <InfoRow label={translate('listCustomerMenu.email')} value={customer.email} />
      <InfoRow label={translate('listCustomerMenu.mobile')} value={customer.phone} />
      <InfoRow label={translate('listCustomerMenu.customerType')} value={kind} />
    </View>
  </TouchableHighlight>
)

/**
 * The mark's negative margin cancels its left padding (4 - 4 = 0), so the box keeps the card's
 * edge while its padded area reaches beyond it.
 */
const styles = StyleSheet.create({
  card: rowCard,
  head: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8), marginBottom: verticalScale(4) },
  mark: { padding: horizontalScale(4), marginLeft: -horizontalScale(4) },
})
