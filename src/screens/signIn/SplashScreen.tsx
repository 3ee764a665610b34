/*
 * Shows an animated logo while the app gets ready, then gives way to the login. One effect runs it
 * all: it removes the stored token, requests the parameters, plays the animation and waits for
 * both the requests and a minimum time. The last sign-in option is then read from storage and may
 * change the login's first form. Work that the login need not wait for starts after the switch.
 */
import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useEffect, useState } from 'react'
import { ActivityIndicator, Animated, Image, StatusBar, StyleSheet, View } from 'react-native'
import { isInternalApp } from '@/core/build'
import { CONFIGS } from '@/core/config'
import { AppColors, LOGIN_SCREENS, type RouteParams } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { screenHeight, screenWidth } from '@/core/scaling'
import { storage, StorageKeys } from '@/core/storage'
import { useStore } from '@/core/storeContext'

/**
 * In milliseconds. The logo takes 1000 to appear, so it stands in full for at least about 500.
 */
const SHOWN_AT_LEAST = 1500

/** The first screen of every run. It leaves once its parameters are in and its logo has been seen. */
export const SplashScreen = () => {
  const { loginStore } = useStore()
  const navigation = useNavigation<NativeStackNavigationProp<RouteParams>>()
  // Kept in state with an initialiser, so that every render uses the same Animated.Value and the
  // animation is not cut off.
  const [appearing] = useState(() => new Animated.Value(0))

  useEffect(() => {
    let isShown = true
    const minimum = new Promise((over) => setTimeout(over, SHOWN_AT_LEAST))
    // allSettled does not reject when a request fails, so a failed one cannot hold the user here.
    // It still waits for the slowest to end.
    const read = () =>
      Promise.allSettled([
        loginStore.getCommonAppParam(),
        loginStore.getCommonAppParamKeyGG(),
        loginStore.getNumberOfContractCache(),
      ])
    // Every start signs in anew, and the service would refuse the parameters to a token that has expired meanwhile.
    const parameters = storage.remove(CONFIGS.QUILLON_TOKEN_KEY).then(read)
    Animated.timing(appearing, { toValue: 1, duration: 1000, useNativeDriver: true }).start()

    const leave = async () => {
      // The later of the two decides: parameters in after 400 ms mean leaving at 1500, and after
      // 3000 ms at about 3000.
      await Promise.all([minimum, parameters])
      const lastSignIn = await storage.load<number>(StorageKeys.LOGIN_OPTION)
      // Asked after the last await, since the screen may be gone by then and must no longer
      // navigate.
      if (!isShown) return
      // Set before the navigation, so the login opens on this form at once. Any other stored
      // value, or none, leaves the current form as it is.
      if (lastSignIn === 2) loginStore.setCurrentScreen(LOGIN_SCREENS.LOGIN_SSO)
      // replace takes this screen off the stack, so going back from the login does not return to
      // it.
      navigation.replace('login')
      void loginStore.getReleaseVersion()
      void loginStore.getMigrationInfo()
    }
    void leave()
    // Stops neither the timer nor the requests; it only keeps leave from acting on their end.
    return () => {
      isShown = false
    }
  }, [appearing, loginStore, navigation])

  // Only opacity and scale are animated, which the native driver supports. It would refuse layout
  // properties such as width or top.
  const logo = {
    opacity: appearing,
    transform: [{ scale: appearing.interpolate({ inputRange: [0, 1], outputRange: [0.3, 1] }) }],
  }
  return (
    <View style={styles.screen} testID="splash">
      <StatusBar backgroundColor={AppColors.primaryColor} barStyle="light-content" />
      <Image source={Icons.SPLASH_SCREEN_BACKGROUND} resizeMode="stretch" style={styles.background} />
      <Animated.View style={[styles.logo, logo]}>
        {isInternalApp() ? (
          <Image
            source={Icons.ICON_ORBANIX_CONTRACT}
            resizeMode="contain"
            tintColor="#FFFFFF"
            style={styles.internalLogo}
          />
        ) : (
          <Image source={Icons.SPLASH_SCREEN_ICON} />
        )}
      </Animated.View>
      <View style={styles.busy}>
        <ActivityIndicator size="large" color={AppColors.color_FFFFFF} />
      </View>
    </View>
  )
}

/**
 * The positions follow the height of the screen: at 800 the logo starts 120 from the top and the
 * box of the spinner ends 80 above the bottom.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.primaryColor },
  background: { position: 'absolute', width: screenWidth, height: screenHeight },
  logo: { position: 'absolute', top: screenHeight * 0.15, left: 16 },
  internalLogo: { width: 220, height: 139 },
  busy: {
    position: 'absolute',
    bottom: screenHeight * 0.1,
    alignSelf: 'center',
    width: 160,
    height: 160,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
