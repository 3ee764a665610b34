/*
 * Shows the user's name, the enterprise if one is given, and the edition, which doubles as the
 * button for changing it. Whether the sheet is open is local state; the edition itself belongs to
 * the login store. A choice in the sheet closes it and goes to `loginStore.changeMode`, and the
 * header redraws when the store's values change.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { Text } from '@/components/basics/Text'
import { HeaderBand } from '@/components/layout/HeaderBand'
import { AppColors, EDITION_NAMES, FontText, SCOPE_TYPES } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { ModalTypeAccount } from '@/screens/settings/ModalTypeAccount'

/** Who is signed in, and in which edition. Users of several editions move between them here. */
export const SettingsHeader = observer(({ enterpriseName }: { enterpriseName?: string }) => {
  const { loginStore } = useStore()
  const [isOpen, setOpen] = useState(false)
  const { fullName, scopeTypes, currentScopeType, isLoginSSo } = loginStore
  // Moving takes more than one edition and a sign-in whose `isLoginSSo` is not 2. Two editions
  // with a value of 2 give false, and so does a single edition with any value. The edition is then
  // plain text: the press is disabled and the arrow is missing.
  const mayMove = scopeTypes.length > 1 && isLoginSSo !== 2
  // With `isLoginSSo` at 2 the name shown is that of TESSARO, whatever `currentScopeType` holds.
  // An edition that is null or undefined falls back to the name under 0 when it is drawn.
  const edition = isLoginSSo === 2 ? SCOPE_TYPES.TESSARO : currentScopeType
  return (
    <>
      <HeaderBand>
        <Image source={Icons.AVATAR} style={perfectSize(48, 48)} />
        <View style={styles.texts}>
          <Text text={fullName} numberOfLines={1} adjustsFontSizeToFit style={styles.name} testID="full-name" />
          {!!enterpriseName && <Text text={enterpriseName} numberOfLines={1} style={styles.enterprise} />}
          <TouchableOpacity
            style={styles.edition}
            disabled={!mayMove}
            onPress={() => setOpen(true)}
            accessibilityRole="button"
            testID="edition"
          >
            <HitArea />
            <Text text={EDITION_NAMES[edition ?? 0]} style={styles.editionName} />
            {mayMove && (
              <Image source={Icons.CHEVRON_DOWN} tintColor={AppColors.color_FFFFFF} style={perfectSize(16, 16)} />
            )}
          </TouchableOpacity>
        </View>
      </HeaderBand>
      <ModalTypeAccount
        isVisible={isOpen}
        setIsVisible={setOpen}
        changeMode={(scopeType) => {
          // The sheet does not close itself after a choice, so it is closed here, before the
          // change starts. `changeMode` is not awaited: the sheet goes away however long the
          // change takes.
          setOpen(false)
          void loginStore.changeMode(scopeType)
        }}
      />
    </>
  )
})

/**
 * `alignSelf: 'flex-start'` keeps the edition button as wide as its text and arrow; without it the
 * button would stretch across the column, and a tap on the empty space beside it would open the
 * sheet.
 */
const styles = StyleSheet.create({
  texts: { flex: 1, marginLeft: horizontalScale(12) },
  name: { fontSize: responsiveFontSize(18), fontFamily: FontText.ROBOTO_BOLD, color: AppColors.color_FFFFFF },
  enterprise: { fontSize: responsiveFontSize(13), color: AppColors.color_FFFFFF },
  edition: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4, paddingVertical: 4 },
  editionName: { fontSize: responsiveFontSize(14), fontFamily: FontText.ROBOTO_MEDIUM, color: AppColors.color_FFFFFF },
})
