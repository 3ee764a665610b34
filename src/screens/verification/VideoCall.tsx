/*
 * Offers a video call to users whose photographs were not accepted, and shows how it ended.
 * VideoCall picks one of three pages from two flags of the videoCall store: Before until the call
 * has ended, then Failed or Ended. All three are built on Page and observe the stores themselves.
 * From Ended, the answer goes through useProof, which opens the success screen; Failed leads out
 * of the verification.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useLayoutEffect } from 'react'
import { Image, type ImageSourcePropType, ScrollView, StyleSheet } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { Icons, Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { UpdateProfileButton } from '@/screens/verification/UpdateProfileButton'
import { useProof } from '@/screens/verification/useProof'

/** The service doesn't know the user's paper. */
const UNKNOWN_PAPER = '0x002440'

/**
 * Both props are translation keys, giving a line such as "- name: text" with the name emphasised.
 * The dash stands in braces because JSX would drop its trailing space at the line end.
 */
const Road = ({ name, text }: { name: string; text: string }) => (
  <Text style={styles.message}>
    {'- '}
    <Text tx={name} style={styles.name} />
    {`: ${translate(text)}`}
  </Text>
)

const UpdateRoad = () => (
  <Road name="editInformationCustomer.updateCustomerProfile" text="editInformationCustomer.textUpdate" />
)

type PageProps = { title: string; picture: ImageSourcePropType; buttons: ReactNode; children: ReactNode }

/**
 * The buttons sit outside the scroll view, so they stay in reach however long the text is.
 */
const Page = ({ title, picture, buttons, children }: PageProps) => (
  <>
    <ScrollView contentContainerStyle={styles.content}>
      <Text tx={title} style={styles.title} accessibilityRole="header" />
      <Image source={picture} resizeMode="contain" style={perfectSize(140, 140)} />
      {children}
    </ScrollView>
    <ButtonBar>{buttons}</ButtonBar>
  </>
)

/** The last step for those whose photographs did not do: the service's staff look at them in a video call. */
export const VideoCall = observer(() => {
  const { videoCall } = useStores()
  // A layout effect runs before the screen is painted. Whatever comp returns is handed to React as
  // the cleanup, so it has to be a function or undefined.
  useLayoutEffect(() => videoCall.comp(), [videoCall])
  // isVerifyFail counts only once the call has ended; until then Before is shown whatever its
  // value.
  if (!videoCall.isEndCallVideo) return <Before />
  return videoCall.isVerifyFail ? <Failed /> : <Ended />
})

const Before = observer(() => {
  const { profile, pickPhotoVerify, videoCall } = useStores()
  const reason = pickPhotoVerify.codeEkyc === UNKNOWN_PAPER ? 'verifyFailNonExist' : 'verifyFailMss1'
  return (
    <Page
      title="verifyEKYC.verifyFail"
      picture={Pictures.ic_verify_fail}
      buttons={
        <>
          <UpdateProfileButton />
          <FilledButton label="Video call" onPressed={videoCall.onPressCallVideo} testID="video-call" />
        </>
      }
    >
      <Text tx={`verifyEKYC.${reason}`} style={styles.message} />
      {!!profile.dataUnidentifiedObject && <UpdateRoad />}
    </Page>
  )
})

const Ended = observer(() => {
  const { videoCall } = useStores()
  const { prove } = useProof()
  // prove ignores a second press while the first is still being answered, and 'verified' opens
  // VerifySuccess. Should isVerifyFail turn true meanwhile, VideoCall replaces this page with
  // Failed.
  const showOutcome = () => void prove(videoCall.onPressContinue)
  return (
    <Page
      title="verifyEKYC.verifyCompleted"
      picture={Icons.ICON_CONTACT}
      buttons={<FilledButton label={translate('common.continue')} onPressed={showOutcome} testID="call-outcome" />}
    >
      <Text tx="verifyEKYC.verifyCompletedMss" style={styles.message} />
    </Page>
  )
})

const Failed = observer(() => {
  const store = useStore()
  const { profile, videoCall } = useStores()
  const navigation = useNavigation()
  const isVerified = store.loginStore.isVerify === true
  // For a verified user, pop(2) removes this screen and the one beneath it. The other way goes
  // back to VerifySubject by name, however many screens lie above it.
  const leave = () => navigation.dispatch(isVerified ? StackActions.pop(2) : StackActions.popTo('VerifySubject'))
  // Without a changed profile only the verification can have failed, so isVerified isn't asked.
  // With one, a verified user reads updateFailed and one not yet verified updateAndVerifyFailed,
  // as both goals were missed.
  const [title, message] = !profile.dataUnidentifiedObject
    ? ['verifyEKYC.verifyFail', 'verifyEKYC.authenticationFailMss']
    : isVerified
      ? ['editInformationCustomer.updateFailed', 'editInformationCustomer.contentUpdateFailed']
      : ['editInformationCustomer.updateAndVerifyFailed', 'editInformationCustomer.contentUpdateAndVerifyFailed']
  return (
    <Page
      title={title}
      picture={Pictures.ic_verify_fail}
      buttons={
        <>
          <UpdateProfileButton />
          <FilledButton label={translate('common.end')} onPressed={leave} testID="end-verification" />
        </>
      }
    >
      <Text tx={message} style={styles.message} />
      {!!profile.dataUnidentifiedObject && (
        <>
          <Road name="common.end" text="editInformationCustomer.textEndVideoCall" />
          <UpdateRoad />
        </>
      )}
      {!!videoCall.messageVerifyFail && (
        <Text style={styles.reason}>
          <Text tx="verifyEKYC.reasonRefuse" />
          {videoCall.messageVerifyFail}
        </Text>
      )}
    </Page>
  )
})

/**
 * flexGrow lets content fill the scroll view, so a short page is centred, yet still allows a long
 * one to outgrow it and scroll.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: verticalScale(16),
    padding: horizontalScale(24),
  },
  title: { ...texts.title, textAlign: 'center' },
  message: { ...texts.message, textAlign: 'center' },
  name: { ...texts.strong, color: AppColors.textRed },
  reason: { ...texts.strong, ...texts.heading, textAlign: 'center' },
})
