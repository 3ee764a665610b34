import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { Text } from '@/components/basics/Text'
import { ModalLanguageSelection } from '@/components/dialogs/ModalLanguageSelection'
import { isInternalApp } from '@/core/build'
import { AppColors, FontText, SUPPORTED_LANGUAGES } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, screenHeight, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { diagonalGradient } from '@/platform/gradient'

export const LoginHeader = observer(() => {
  const { language, setLanguage } = useStore().loginStore
  const [isChoosing, setChoosing] = useState(false)
  const current = SUPPORTED_LANGUAGES.find(({ code }) => code === language) ?? SUPPORTED_LANGUAGES[0]
  return (
    <View style={styles.band}>
      <View style={styles.background} />
      <View style={styles.row}>
        <Image
          source={isInternalApp() ? Icons.ICON_ORBANIX_CONTRACT : Icons.ICON_PARVELA}
          resizeMode="contain"
          tintColor={AppColors.color_FFFFFF}
          style={isInternalApp() ? styles.internalLogo : styles.logo}
        />
        <TouchableOpacity
          style={styles.language}
          onPress={() => setChoosing(true)}
          accessibilityRole="button"
          testID="language"
        >
          <HitArea />
          <Image source={current.flag} style={styles.flag} />
          <Text text={current.shortName} style={styles.languageName} />
          <Image source={Icons.ARROW_DOWN} tintColor={AppColors.color_FFFFFF} style={styles.arrow} />
        </TouchableOpacity>
      </View>
      <ModalLanguageSelection
        isVisible={isChoosing}
        currentLanguage={language}
        onLanguageSelect={setLanguage}
        onClose={() => setChoosing(false)}
      />
    </View>
  )
})

/** How far the card reaches up into the band. */
export const OVERLAP = verticalScale(84)

const styles = StyleSheet.create({
  band: { minHeight: screenHeight * 0.27, paddingBottom: OVERLAP + 12 },
  background: {
    position: 'absolute',
    width: '100%',
    height: '130%',
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
    ...diagonalGradient(AppColors.color_FF565E, AppColors.color_DC262F),
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: verticalScale(54),
    marginHorizontal: horizontalScale(20),
  },
  logo: perfectSize(93, 70),
  internalLogo: perfectSize(110, 70),
  language: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    paddingHorizontal: 8,
    borderRadius: 20,
    gap: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.25)',
  },
  flag: { width: 26, height: 26, borderRadius: 13, borderWidth: 2, borderColor: AppColors.color_FFFFFF },
  languageName: {
    fontSize: responsiveFontSize(13),
    fontFamily: FontText.ROBOTO_BOLD,
    color: AppColors.color_FFFFFF,
  },
  arrow: { width: 14, height: 14 },
})
