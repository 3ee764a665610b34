/*
 * Draws one signing method as a card whose rows depend on its kind, with a lock button behind it
 * that a swipe uncovers. The card keeps no state: the parent says whether the row is open and
 * receives every tap through a callback. The fields of the method decide which controls exist, and
 * isLockedForGood takes away both synchronising and unlocking. Throughout, isDeleted is what marks
 * a method as locked.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { CardButton } from '@/components/basics/CardButton'
import { HitArea } from '@/components/basics/HitArea'
import { StateSwitch } from '@/components/basics/StateSwitch'
import { Text } from '@/components/basics/Text'
import { InfoRow } from '@/components/layout/InfoRow'
import { SwipeRow } from '@/components/layout/SwipeRow'
import { texts } from '@/components/styles/texts'
import { AppColors, SIGNING_METHOD } from '@/core/constants'
import { readable } from '@/core/contrast'
import { formatDate } from '@/core/dates'
import { useEdition } from '@/core/edition'
import { Icons, Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { MethodStatus } from '@/screens/signingMethods/MethodStatus'
import {
  CERTIFICATE_STATUS,
  colorInList,
  getSignMethodByTypeCertificate,
  isLockedForGood,
} from '@/stores/signingMethods/signingMethodConstants'
import type { SigningMethod } from '@/stores/signingMethods/types'

type Props = {
  item: SigningMethod
  /** The button behind the row shows. */
  isOpen: boolean
  /**
   * The row doesn't open by itself: the parent has to store the value reported here and pass it
   * back as isOpen.
   */
  onSwipe: (isOpen: boolean) => void
  onPressItem: () => void
  /**
   * Called by the button behind the row, for locking and unlocking alike. The callback isn't told
   * which, so the parent has to go by the item's own state.
   */
  onChangeLock: () => void
  /** Asks the provider for the certificate as it is now. */
  openMenu: () => void
  /**
   * Left out, the account name and the switch for automatic synchronising are not drawn. They also
   * need a CLOUD_CA method, so for other kinds passing it changes nothing.
   */
  onAutoSync?: () => void
}

/** A signing method in the list. Swiped to the left, it can be locked and unlocked. */
export const ItemSignMethod = ({ item, isOpen, onSwipe, onPressItem, onChangeLock, openMenu, onAutoSync }: Props) => {
  const { text } = useEdition()
  // An OTP method is known by its phone number, which moves into the heading. The separate phone
  // and expiry rows are therefore drawn for the other kinds only.
  const isOtp = item.typeCertificate === SIGNING_METHOD.OTP
  const isCloudCa = item.typeCertificate === SIGNING_METHOD.CLOUD_CA
  // The link to synchronise needs four things at once: a CLOUD_CA method, a certificate no longer
  // WAITING, no lock, and no lock for good. A waiting CLOUD_CA method thus shows its other rows
  // but no link.
  const isIssued = item.certificateStatus !== CERTIFICATE_STATUS.WAITING
  // The heading falls back to the text for an empty value when this is missing or an empty string.
  // An OTP method without a phone number shows that text even if it has a taxCode, since only the
  // one field is looked at.
  const identity = isOtp ? item.phoneNumber : item.taxCode
  // The card is tappable as a whole but set to accessible={false}, because an accessible parent
  // would merge its children into one element for screen readers. The CardButton around the
  // heading repeats onPressItem, so opening the method stays reachable, and the link and the
  // switch can be focused separately.
  return (
    <SwipeRow isOpen={isOpen} onChange={onSwipe} width={100} action={<LockButton item={item} onPress={onChangeLock} />}>
      <TouchableOpacity
        style={styles.card}
        onPress={onPressItem}
        activeOpacity={0.9}
        accessible={false}
        testID={`method-${item.id}`}
      >
        <View style={styles.head}>
          <CardButton onPress={onPressItem}>
            <Text numberOfLines={3} style={texts.heading}>
              {text(isOtp ? 'listSigningMethod.mobileNumber' : 'listSigningMethod.taxcode/idcard').trim()}
              {` ${identity || text('listSigningMethod.empty')}`}
            </Text>
          </CardButton>
          {isCloudCa && isIssued && !item.isDeleted && !isLockedForGood(item) && (
            <TouchableOpacity
              style={styles.synchronise}
              onPress={openMenu}
              accessibilityRole="button"
              testID={`synchronise-${item.id}`}
            >
              <HitArea />
              <Image source={Icons.REFRESH} tintColor={AppColors.color_EE0033} style={perfectSize(14, 14)} />
              <Text tx="listSigningMethod.synchronized" style={styles.link} />
            </TouchableOpacity>
          )}
        </View>
        <InfoRow label={text('listSigningMethod.issuedTo')} value={item.issuedTo} />
        {!isOtp && (
          <>
            <InfoRow label={text('listSigningMethod.mobileNumber2')} value={item.phoneNumber} />
            <InfoRow label={text('listSigningMethod.validTo')} value={formatDate(item.expireDate)} />
          </>
        )}
        <InfoRow
          label={text('listSigningMethod.signingMethod2')}
          value={getSignMethodByTypeCertificate(item.typeCertificate)}
        />
        {isCloudCa && (
          <>
            <InfoRow
              label={text('listSigningMethod.saveSessionSign')}
              value={text(item.hasTransSaved ? 'common.yes' : 'common.no')}
            />
            {onAutoSync && (
              <>
                <InfoRow label={text('listSigningMethod.account')} value={item.cloudCaUsername} />
                <View style={styles.sync}>
                  <Text tx="listSigningMethod.auto_async" style={styles.syncLabel} />
                  <StateSwitch
                    isOn={item.isSync === true}
                    onPress={onAutoSync}
                    label={text('listSigningMethod.auto_async')}
                    testID={`auto-sync-${item.id}`}
                  />
                </View>
              </>
            )}
          </>
        )}
        <View style={styles.foot}>
          <MethodStatus method={item} color={colorInList(item)} />
          <Image source={Icons.CHEVRON_RIGHT} tintColor={AppColors.color_6B7280} style={perfectSize(20, 20)} />
        </View>
      </TouchableOpacity>
    </SwipeRow>
  )
}

/**
 * Label and picture name the action to come, not the present state: with isDeleted true the button
 * reads unlock. The testID stays the same in both states.
 */
const LockButton = ({ item, onPress }: { item: SigningMethod; onPress: () => void }) => {
  const isForGood = isLockedForGood(item)
  // Being locked for good is tested first, since such a method may have isDeleted set too. It gets
  // grey and a disabled button; otherwise isDeleted gives blue for unlocking, and an open method
  // gets the primary colour for locking.
  const color = isForGood ? AppColors.color_898E99 : item.isDeleted ? AppColors.color_1677FF : AppColors.primaryColor
  return (
    <TouchableOpacity
      style={[styles.lock, { backgroundColor: readable(color) }]}
      onPress={onPress}
      disabled={isForGood}
      accessibilityRole="button"
      testID={`lock-${item.id}`}
    >
      <Image
        source={item.isDeleted ? Pictures.unlock : Icons.IC_INTERNAL}
        tintColor={AppColors.color_FFFFFF}
        style={perfectSize(22, 22)}
      />
      <Text tx={`listSigningMethod.${item.isDeleted ? 'unlock' : 'lock'}`} style={styles.lockText} />
    </TouchableOpacity>
  )
}

/**
 * The lock style's left margin of 8 keeps the coloured button apart from the card, and is taken
 * out of the width of 100 given to SwipeRow.
 */
const styles = StyleSheet.create({
  card: { padding: horizontalScale(12), borderRadius: 12, backgroundColor: AppColors.color_FFFFFF },
  head: { flexDirection: 'row', gap: horizontalScale(8), marginBottom: verticalScale(4) },
  synchronise: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(4) },
  link: { ...texts.body, color: AppColors.textRed, textDecorationLine: 'underline' },
  sync: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12), paddingVertical: verticalScale(4) },
  syncLabel: { ...texts.body, width: horizontalScale(112), color: AppColors.textQuiet },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: verticalScale(6) },
  lock: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: verticalScale(4),
    marginLeft: 8,
    borderRadius: 12,
  },
  lockText: { ...texts.heading, color: AppColors.color_FFFFFF },
})
