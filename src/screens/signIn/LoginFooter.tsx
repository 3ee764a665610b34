/*
 * Closes the login screen with three help buttons and a line about the version. The guide opens as
 * a link, while the questions and the contact page are routes inside the app that need no sign-in.
 * The version line compares the installed version with `versionApp` from the login store, and as
 * an observer it changes by itself when that value arrives or is replaced.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { Image, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { Text } from '@/components/basics/Text'
import { getStoreUrl } from '@/core/build'
import { USER_GUIDE_URL } from '@/core/config'
import { AppColors, FontText, RouterName } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { responsiveFontSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { isLatest } from '@/core/versionCheck'
import { device } from '@/platform/device'
import { openUrl } from '@/platform/links'

/** Help for those who cannot sign in, and the app's version. */
export const LoginFooter = observer(() => {
  const navigation = useNavigation()
  // Handed to `isLatest` together with the version of the device, which is also the one displayed.
  // The result picks either a plain note or a link to the store page, whose address is looked up
  // on the tap.
  const { versionApp } = useStore().loginStore
  return (
    <View style={styles.footer}>
      <View style={styles.help}>
        <Help tx="loginScreen.userGuide" picture={Icons.BOOK} onPress={() => openUrl(USER_GUIDE_URL)} />
        <Help tx="loginScreen.faq" picture={Icons.QUESTION} onPress={() => navigation.navigate(RouterName.QUESTIONS)} />
        <Help
          tx="loginScreen.contactUs"
          picture={Icons.CONTACT}
          onPress={() => navigation.navigate(RouterName.CONTACT)}
        />
      </View>
      <View style={styles.version}>
        <Text tx="loginScreen.version" txOptions={{ version: device.appVersion }} style={styles.versionText} />
        {isLatest(device.appVersion, versionApp) ? (
          <Text tx="loginScreen.latest" style={styles.versionText} />
        ) : (
          <TouchableOpacity onPress={() => openUrl(getStoreUrl())} accessibilityRole="link">
            <HitArea />
            <Text tx="loginScreen.updateLatest" style={[styles.versionText, styles.update]} />
          </TouchableOpacity>
        )}
      </View>
    </View>
  )
})

/**
 * One column of the help row. Its `flex: 1` gives the buttons equal widths whatever the length of
 * their captions, which are centred and may wrap.
 */
const Help = ({ tx, picture, onPress }: { tx: string; picture: ImageSourcePropType; onPress: () => void }) => (
  <TouchableOpacity style={styles.helpButton} onPress={onPress} accessibilityRole="button">
    <Image source={picture} resizeMode="contain" style={styles.picture} />
    <Text tx={tx} style={styles.caption} />
  </TouchableOpacity>
)

/**
 * `flexGrow` on the footer and `marginTop: 'auto'` on the version line work together: spare height
 * goes between the help and the version, which pushes the latter to the bottom. Without spare
 * height the gap still separates them. The help row's margin of -12 takes back part of the padding
 * of 20, so it starts 8 from the footer's edge and leaves more room for captions.
 */
const styles = StyleSheet.create({
  footer: { flexGrow: 1, marginTop: verticalScale(24), paddingHorizontal: 20, gap: verticalScale(20) },
  help: { flexDirection: 'row', marginHorizontal: -12 },
  helpButton: { flex: 1, alignItems: 'center', gap: 6 },
  picture: { width: 30, height: 30 },
  caption: {
    textAlign: 'center',
    fontSize: responsiveFontSize(12),
    lineHeight: verticalScale(17),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textSoft,
  },
  version: { flexDirection: 'row', marginTop: 'auto', justifyContent: 'space-between', gap: 12 },
  versionText: {
    fontSize: responsiveFontSize(11),
    lineHeight: verticalScale(16),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
  update: { color: AppColors.textRed, textDecorationLine: 'underline' },
})
