/*
 * Lays out a profile with its facts, papers and buttons around the loading state of the profile
 * store. Mounting calls comp, and what appears then follows from the store's error, shown and
 * isShowLoading. These are tested separately, so an error can stand above a profile that is
 * already there. Papers and buttons are handed in as elements, so a caller can change them without
 * repeating the loading and the retry.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, type ComponentProps, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { RetryView } from '@/components/basics/RetryView'
import { Text } from '@/components/basics/Text'
import { LoadingView } from '@/components/dialogs/Loading'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { ProfileFacts } from '@/screens/profile/ProfileFacts'

/**
 * The types of wording and personTx are taken from ProfileFacts, which they are passed on to, so
 * they follow any change there.
 */
type Props = Pick<ComponentProps<typeof ProfileFacts>, 'wording' | 'personTx'> & {
  /** Key of a text above the profile. */
  noteTx?: string
  /** The papers. */
  files: ReactNode
  /** There are none while the profile is unknown. */
  buttons: ReactNode
}

/** The profile of the account's holder with its papers, loaded when it opens. */
export const ProfileContent = observer(({ wording, personTx, noteTx, files, buttons }: Props) => {
  const { profile } = useStores()
  // Runs on mount and again only if the store instance changes. A retry calls the same comp.
  useEffect(() => {
    void profile.comp()
  }, [profile])
  // The button bar stands outside the scroll view, so it stays in place while the profile scrolls.
  return (
    <View style={styles.screen}>
      {profile.error && <RetryView message={profile.error} onRetry={() => void profile.comp()} />}
      {profile.shown && (
        <>
          <ScrollView style={styles.fill} contentContainerStyle={styles.content}>
            {noteTx && <Text tx={noteTx} style={styles.note} />}
            <ProfileFacts form={profile.shown} wording={wording} personTx={personTx} />
            {files}
          </ScrollView>
          <ButtonBar>{buttons}</ButtonBar>
        </>
      )}
      {profile.isShowLoading && <LoadingView />}
    </View>
  )
})

/** The way back from the profile, and into its editor. */
export const ProfileButtons = ({ onBack }: { onBack: () => void }) => {
  // The editor's route is fixed here, while the way back is the caller's to choose.
  const navigation = useNavigation()
  return (
    <>
      <OutlinedButton label={translate('common.back')} onPressed={onBack} />
      <FilledButton
        label={translate('editInformationCustomer.updateCustomerProfile')}
        onPressed={() => navigation.navigate('EditProfile')}
        testID="edit-profile"
      />
    </>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F4F4F4 },
  fill: { flex: 1 },
  content: { padding: horizontalScale(16), gap: verticalScale(10) },
  note: { ...texts.message, textAlign: 'center' },
})
