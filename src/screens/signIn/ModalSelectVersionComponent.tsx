import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { Text } from '@/components/basics/Text'
import { Dialog } from '@/components/dialogs/Dialog'
import { Tooltip } from '@/components/forms/Tooltip'
import { AppColors, EDITION_NAMES, FontText, SCOPE_TYPES } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { ModalHeading } from '@/screens/signIn/ModalHeading'
import { UsernameHints } from '@/screens/signIn/UsernameHints'

type Props = {
  isShowModalSelectVersion: boolean
  changeModalSelectVersion: (isShown: boolean) => void
  /** Gives up the sign-in that waits for the choice. */
  closeModal?: () => void
  /** In the settings: the choice is for later sign-ins. */
  isSelectAgainVersion: boolean
}

const EDITIONS = [
  { scopeType: SCOPE_TYPES.PARVELA, description: 'loginScreen.electronicContractAuthentication' },
  { scopeType: SCOPE_TYPES.QUILLON, description: 'loginScreen.electronicContract' },
  { scopeType: SCOPE_TYPES.TESSARO, description: 'loginScreen.tessaroSign' },
]

export const ModalSelectVersionComponent = ({ isShowModalSelectVersion, ...rest }: Props) => {
  const [isRemembered, setRemembered] = useState(false)
  return (
    <Dialog isVisible={isShowModalSelectVersion} testID="editions">
      <Choice {...rest} isRemembered={isRemembered} setRemembered={setRemembered} />
    </Dialog>
  )
}

type ChoiceProps = Omit<Props, 'isShowModalSelectVersion'> & {
  isRemembered: boolean
  setRemembered: (isRemembered: boolean) => void
}

const Choice = observer((props: ChoiceProps) => {
  const { changeModalSelectVersion, closeModal, isSelectAgainVersion, isRemembered, setRemembered } = props
  const { defaultScopeType, setDefaultScope } = useStore().loginStore
  const [chosen, setChosen] = useState<number>(defaultScopeType || SCOPE_TYPES.TESSARO)
  const hide = () => changeModalSelectVersion(false)
  const cancel = () => {
    closeModal?.()
    hide()
  }
  return (
    <>
      <ModalHeading
        title="loginScreen.userVersion"
        message={isSelectAgainVersion ? 'loginScreen.warningSelectChangeMode' : 'loginScreen.warningModalSelectVersion'}
        onClose={hide}
      />
      <ScrollView style={styles.list} contentContainerStyle={styles.editions}>
        {EDITIONS.map(({ scopeType, description }) => (
          <TouchableOpacity
            key={scopeType}
            style={[styles.edition, scopeType === chosen && styles.chosen]}
            onPress={() => setChosen(scopeType)}
            accessibilityRole="radio"
            aria-checked={scopeType === chosen}
            testID={`edition-${scopeType}`}
          >
            <View style={styles.words}>
              <View style={styles.nameRow}>
                <Text text={EDITION_NAMES[scopeType]} style={styles.name} />
                <Tooltip width={0.8} pictureSize={64}>
                  <UsernameHints />
                </Tooltip>
              </View>
              <Text tx={description} style={styles.description} />
            </View>
            <Image source={scopeType === chosen ? Icons.ICON_CHECKED : Icons.ICON_UNCHECKED} style={styles.mark} />
          </TouchableOpacity>
        ))}
      </ScrollView>
      {!isSelectAgainVersion && (
        <View style={styles.rememberBox}>
          <CommonCheckBox
            label={translate('loginScreen.rememberSelect')}
            isChecked={isRemembered}
            onPress={() => setRemembered(!isRemembered)}
            containerStyle={styles.rememberRow}
            labelStyle={styles.remember}
          />
          <Text tx="loginScreen.warningSelect" style={styles.hint} />
        </View>
      )}
      <View style={styles.buttons}>
        <OutlinedButton label={translate('biometrics.cancel')} onPressed={cancel} />
        <FilledButton
          label={translate('listContract.confirm')}
          onPressed={() => setDefaultScope(chosen, isSelectAgainVersion, isRemembered)}
          testID="confirm-edition"
        />
      </View>
    </>
  )
})

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  editions: { gap: verticalScale(10) },
  edition: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: horizontalScale(14),
    borderWidth: 1,
    borderRadius: 12,
    borderColor: AppColors.color_E5E7EB,
    backgroundColor: AppColors.color_FFFFFF,
  },
  chosen: { borderColor: AppColors.primaryColor, backgroundColor: AppColors.color_FFF7F9 },
  words: { flex: 1, gap: verticalScale(2) },
  nameRow: { zIndex: 1, flexDirection: 'row', alignItems: 'center' },
  name: {
    fontSize: responsiveFontSize(15),
    lineHeight: verticalScale(22),
    fontFamily: FontText.ROBOTO_BOLD,
    color: AppColors.text,
  },
  description: {
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
  mark: { width: 22, height: 22, marginLeft: horizontalScale(12) },
  rememberBox: { marginTop: verticalScale(16) },
  rememberRow: { zIndex: 1 },
  remember: { fontSize: responsiveFontSize(14), lineHeight: verticalScale(20) },
  hint: {
    marginTop: verticalScale(4),
    marginLeft: horizontalScale(26),
    fontSize: responsiveFontSize(12),
    lineHeight: verticalScale(17),
    fontFamily: FontText.ROBOTO_REGULAR_ITALIC,
    color: AppColors.textQuiet,
  },
  buttons: { flexDirection: 'row', marginTop: verticalScale(20), gap: horizontalScale(10) },
})
