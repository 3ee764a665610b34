/*
 * Shows a floating button that asks the store for the enterprise's resources, with a spinner in
 * its place during the request. Each request gets a `wanted` function from `Latest`, which the
 * store receives too. Losing focus cancels the request and brings the button back.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { needsConnection } from '@/core/alerts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Latest } from '@/core/latest'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'

/** Begins a new contract, once the service has told that the enterprise may create one. Who leaves wants none. */
export const CreateButton = () => {
  const { listContractStore: list } = useStore()
  // The initialiser makes one `Latest` per mounted button, which all renders share.
  const [checks] = useState(() => new Latest())
  const [isChecking, setChecking] = useState(false)
  // Nothing happens on focus; the inner function is the cleanup, run on blur and on unmounting. It
  // must reset the spinner itself, since `create` leaves the state alone once its request is no
  // longer wanted.
  useFocusEffect(
    useCallback(
      () => () => {
        checks.cancel()
        setChecking(false)
      },
      [checks],
    ),
  )
  const create = async () => {
    // Comes before `begin`, so without a connection no request starts and no spinner shows.
    if (!(await needsConnection())) return
    const wanted = checks.begin()
    setChecking(true)
    await list.getEnterpriseResource(wanted)
    if (wanted()) setChecking(false)
  }
  return isChecking ? (
    <View style={styles.button}>
      <ActivityIndicator color={AppColors.color_FFFFFF} testID="checking-packages" />
    </View>
  ) : (
    <IconButton
      icon={Icons.FILE_PLUS}
      tintColor={AppColors.color_FFFFFF}
      iconStyle={perfectSize(24, 24)}
      label={translate('listContract.addNewContractFromTemplate')}
      style={styles.button}
      onPress={create}
      testID="create-contract-fab"
    />
  )
}

/**
 * The spinner's view uses the same style, so it takes the button's exact place.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: horizontalScale(16),
    bottom: verticalScale(24),
    width: horizontalScale(56),
    height: horizontalScale(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: horizontalScale(28),
    backgroundColor: AppColors.primaryColor,
    boxShadow: '0 4px 12px rgba(16, 24, 40, 0.25)',
    elevation: 6,
  },
})
