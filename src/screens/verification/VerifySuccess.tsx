/*
 * Tells the user that a proof of identity was accepted and leads on from there.
 * loginStore.isVerify and profile.dataUnidentifiedObject together select one of three sets of text
 * keys, while isVerify alone selects the way on. ProofAccepted draws the page and leaves the route
 * to the profile to its caller through onShowProfile; VerifySuccess supplies that route. Both ways
 * on replace the navigation stack, so going back can't return to the proof.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { Image, StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { useBackKey } from '@/platform/backKey'

/**
 * The sentence on the page is put together from message, then place in bold, then end. For
 * 'verified' that is successfullyVerified, goToHomePage and successfullyVerified1. A space is
 * added only before end, so one before place has to come with the translation of message.
 */
const HOME = { place: 'goToHomePage', end: 'successfullyVerified1', button: 'goToHomePageNew' }

/** The keys of the texts, by what has succeeded. */
const TEXTS = {
  updated: {
    title: 'updateVerify',
    message: 'updateSuccessfullyVerified',
    place: 'viewInfo',
    end: 'successfullyVerified3',
    button: 'viewInfo',
  },
  verifiedAndUpdated: {
    title: 'verifyAndUpdateVerify',
    message: 'verifyAndUpdatesuccessfullyVerified',
    ...HOME,
  },
  verified: { title: 'verifySuccess', message: 'successfullyVerified', ...HOME },
}

type Props = {
  /** Leaves everything behind for the profile that has changed. */
  onShowProfile: () => void
}

/** The end of every proof of identity. The only way on is home, or back to the profile that has changed. */
export const ProofAccepted = observer(({ onShowProfile }: Props) => {
  const store = useStore()
  const { profile, verifySubject } = useStores()
  const navigation = useNavigation()
  const wasVerified = store.loginStore.isVerify === true
  // The order counts: a user who was verified before gets 'updated' whether or not
  // dataUnidentifiedObject is set. Otherwise a set object gives 'verifiedAndUpdated' and an unset
  // one 'verified'.
  const result = wasVerified ? 'updated' : profile.dataUnidentifiedObject ? 'verifiedAndUpdated' : 'verified'
  const { title, message, place, end, button } = TEXTS[result]
  const text = (key: string) => translate(`verifySuccess.${key}`)

  // Serves the button and the back key alike, so a newly verified user reaches finish by either.
  // True is what React Native's back handling takes as a press already dealt with.
  const goOn = () => {
    if (wasVerified) onShowProfile()
    else {
      navigation.reset({ index: 0, routes: [{ name: 'contract' }] })
      verifySubject.finish()
    }
    return true
  }
  useBackKey(goOn)

  return (
    <View style={styles.screen}>
      <View style={styles.content}>
        <Text text={text(title)} style={styles.title} accessibilityRole="header" />
        <Image source={Pictures.imageUser} resizeMode="contain" style={perfectSize(250, 200)} />
        <Text style={styles.message}>
          {text(message)}
          <Text text={text(place)} style={styles.place} /> {text(end)}
        </Text>
      </View>
      <ButtonBar>
        <FilledButton label={text(button)} onPressed={goOn} testID="verified" />
      </ButtonBar>
    </View>
  )
})

export const VerifySuccess = () => {
  const navigation = useNavigation()
  // Index 1 puts DetailProfile in front and keeps 'contract' beneath it to go back to. The index
  // has to be adjusted if routes change.
  const routes = [{ name: 'contract' }, { name: 'DetailProfile' }] as const
  return <ProofAccepted onShowProfile={() => navigation.reset({ index: 1, routes: [...routes] })} />
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_FFFFFF },
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: verticalScale(24),
    padding: horizontalScale(24),
  },
  title: { ...texts.title, textAlign: 'center', fontSize: responsiveFontSize(20), color: AppColors.textRed },
  message: { ...texts.message, textAlign: 'center' },
  place: { fontFamily: FontText.ROBOTO_BOLD, color: AppColors.textRed },
})
