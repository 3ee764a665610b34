/*
 * Sets up PrimaryInput for a phone number. The caller's props are spread first, so the label, the
 * keyboard and the other settings made here win over the same ones passed in. The error look
 * follows from errorMessage, and an empty message counts as none. The +84 is drawn in front only
 * while the value has no country code of its own; it is never added to the value, so onChangeText
 * reports just what was typed.
 */
import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { Text } from '@/components/basics/Text'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale } from '@/core/scaling'
import { hasCountryCode } from '@/stores/signingMethods/phoneNumbers'

/** The phone number of a signing method. */
export const PhoneField = (field: ComponentProps<typeof PrimaryInput>) => (
  <PrimaryInput
    {...field}
    label={translate('addSignature.phoneNumber')}
    placeholder={translate('addSignature.enterPhone')}
    asterisk
    error={!!field.errorMessage}
    keyboardType="phone-pad"
    autoCorrect={false}
    prefixComponent={!hasCountryCode(field.value) && <Text text="+84" style={styles.prefix} />}
    testID="phone"
  />
)

const styles = StyleSheet.create({
  prefix: { ...texts.field, marginRight: horizontalScale(8), color: AppColors.textQuiet },
})
