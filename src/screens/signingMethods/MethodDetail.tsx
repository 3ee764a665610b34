/*
 * Loads one signing method and draws its rows, managers, picture and buttons. The
 * SigningMethodPage store holds the data and the rules: its offers say which parts appear, its
 * rows which fields, and its methods do the saving. The components here keep next to nothing
 * themselves, apart from the PIN being typed. Changes to the lock, the managers, the picture and
 * the saved session are asked about before the store is called; the PIN is saved directly.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, TouchableOpacity, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FilledButton } from '@/components/basics/buttonKit'
import { HitArea } from '@/components/basics/HitArea'
import { IconButton } from '@/components/basics/IconButton'
import { RetryView } from '@/components/basics/RetryView'
import { Text } from '@/components/basics/Text'
import { PickedPicture, ShownPicture } from '@/components/forms/PickedPicture'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { InfoRow } from '@/components/layout/InfoRow'
import { RevealingScroll } from '@/components/layout/RevealingScroll'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { texts } from '@/components/styles/texts'
import { needsConnection, showMessage } from '@/core/alerts'
import { AppColors } from '@/core/constants'
import { readable } from '@/core/contrast'
import { useEdition } from '@/core/edition'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { RefreshControl } from '@/platform/RefreshControl'
import { MethodStatus } from '@/screens/signingMethods/MethodStatus'
import { SignManagerInput } from '@/screens/signingMethods/SignManagerInput'
import { useMethodQuestion } from '@/screens/signingMethods/useMethodQuestion'
import { returnColorByStatus } from '@/stores/signingMethods/signingMethodConstants'
import type { SigningMethodPage } from '@/stores/signingMethods/SigningMethodPage'

/**
 * onSaved is for an owner that wants to act after saving. MethodScreen passes none, so there the
 * page simply stays open.
 */
type ContentProps = {
  page: SigningMethodPage
  /** The managers are saved. */
  onSaved?: () => void
}

/** One signing method: its certificate, who manages it, its picture, and whether it can be signed with. */
export const MethodDetail = observer(({ page, onSaved }: ContentProps) => {
  const { detail, offers } = page
  const ask = useMethodQuestion()
  // Loads on mount, and again if another page is passed in. Pulling down and the retry button call
  // the same method.
  useEffect(() => void page.getDetailSinature(), [page])
  // Detail is tested before the error, so an error alone doesn't replace data that is already
  // there. Without data, an error gives the view to retry and no error gives the spinner.
  if (!detail)
    return page.error ? (
      <RetryView message={page.error} onRetry={page.getDetailSinature} />
    ) : (
      <ActivityIndicator size="large" color={AppColors.primaryColor} style={styles.fill} />
    )
  // The picture section has three outcomes: with offers.picture it can be changed, without it an
  // existing imagePath is only shown, and with neither the section is absent. Clearing needs
  // offers.deletion as well; otherwise onClear is undefined.
  return (
    <>
      <RevealingScroll
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl refreshing={page.isRefreshing} onRefresh={page.getDetailSinature} />}
      >
        <View style={styles.card}>
          {page.rows.map((row) => (
            <DetailRow key={row.tx} page={page} row={row} />
          ))}
        </View>
        {offers.managers && (
          <SignManagerInput
            editor={page}
            label={translate('detailSigningMethod.signingMethodManager')}
            isEditable={page.isEditable}
          />
        )}
        {(offers.picture || !!detail.imagePath) && (
          <View style={styles.section}>
            <Text tx="detailSigningMethod.sigPhoto" style={texts.heading} />
            {offers.picture ? (
              <PickedPicture
                source={page}
                picture={detail.imagePath}
                onChange={(choose) => ask({ message: translate('alert.changeImage'), canDismiss: true }, choose)}
                onClear={
                  offers.deletion
                    ? () => ask({ message: translate('alert.deleteSign'), canDismiss: true }, page.deleteImage)
                    : undefined
                }
              />
            ) : (
              <ShownPicture picture={detail.imagePath ?? ''} />
            )}
          </View>
        )}
      </RevealingScroll>
      {offers.buttons && <Buttons page={page} onSaved={onSaved} />}
    </>
  )
})

/** The same on a screen of its own. */
export const MethodScreen = ({ page }: PageProps) => (
  <View style={[styles.screen, { paddingBottom: useKeyboard() }]}>
    <CommonAppbar title={translate('detailSigningMethod.detailSigningMethod')} />
    <MethodDetail page={page} />
  </View>
)

type PageProps = Pick<ContentProps, 'page'>

/**
 * Turns one entry of page.rows into its control by its type. PIN, TRANG_THAI and SAVE_SESSION get
 * special treatment, and any other type becomes a plain label with its value.
 */
const DetailRow = observer(({ page, row }: PageProps & { row: SigningMethodPage['rows'][number] }) => {
  // The hooks have to stay above the early returns below, as React needs them called in the same
  // order on each render.
  const ask = useMethodQuestion()
  const { text } = useEdition()
  const label = text(row.tx)
  if (row.type === 'PIN') return <PinField page={page} label={label} />
  // The status is drawn from page.detail and not from row.value, so this row follows the loaded
  // method itself.
  if (row.type === 'TRANG_THAI')
    return (
      <View style={styles.row}>
        <Text text={label} style={styles.label} />
        {page.detail && <MethodStatus method={page.detail} color={returnColorByStatus(page.detail)} />}
      </View>
    )
  if (row.type !== 'SAVE_SESSION') return <InfoRow label={label} value={row.value} />
  // Without issuedTo the text would end in a space, which the trim below removes.
  const question = `${translate('setting.quesDeleteSession')} ${page.item.issuedTo ?? ''}`
  return (
    <View style={styles.row}>
      <View style={styles.fill}>
        <InfoRow label={label} value={row.value} />
      </View>
      <IconButton
        icon={Icons.TRASH}
        tintColor={AppColors.color_EE0033}
        iconStyle={perfectSize(20, 20)}
        label={translate('stepTwo.delete')}
        onPress={() => ask({ message: question.trim() }, page.cloudCaDeleteExtension)}
        testID="delete-session"
      />
    </View>
  )
})

/**
 * Holds the typed PIN locally until it is saved, so that typing doesn't touch the loaded detail.
 */
const PinField = observer(({ page, label }: PageProps & { label: string }) => {
  // The loaded PIN is only the starting value. A later refresh changes what the input is compared
  // with, but doesn't overwrite what has been typed.
  const [pin, setPin] = useState(page.detail?.pin ?? '')
  // An empty PIN can't be saved, nor one equal to the loaded one. With '1234' loaded, '' and
  // '1234' leave the button disabled and '12345' enables it.
  const canSave = !!pin && pin !== page.detail?.pin
  return (
    <PrimaryInput
      label={label}
      value={pin}
      onChangeText={setPin}
      maxLength={10}
      isPassword
      suffixComponent={
        <TouchableOpacity
          onPress={() => void page.handleSaveEasyCAPin(pin)}
          disabled={!canSave}
          style={styles.savePin}
          accessibilityRole="button"
          testID="save-pin"
        >
          <HitArea />
          <Text tx="changePass.save" style={[styles.savePinText, !canSave && styles.disabled]} />
        </TouchableOpacity>
      }
      testID="pin"
    />
  )
})

/**
 * Holds the lock button, if offered, and the button that saves the managers. Both stay disabled
 * while the page isn't editable.
 */
const Buttons = observer(({ page, onSaved }: ContentProps) => {
  const { bottom } = useSafeAreaInsets()
  const ask = useMethodQuestion()
  const { text } = useEdition()
  const { isLocked } = page
  // A method locked for good can't be unlocked, even on an editable page. The colour for unlocking
  // also depends on this, so a disabled button doesn't get it.
  const canLock = page.isEditable && !page.isLockedForGood
  const changeLock = () => {
    // A waiting method keeps its button enabled, so that a tap can explain why nothing is changed
    // yet. It ends here, before any question.
    if (page.isWaiting) return showMessage(translate('detailSigningMethod.issuingCert'))
    // The page supplies the question as well as the action, so the wording is decided where the
    // state of the lock is known.
    ask(page.lockQuestion, page.onConfirmChangeLockStatus)
  }
  const saveManagers = async () => {
    // The connection is checked before the question, so that nobody confirms a change that can't
    // be sent. A false answer stops here without calling the store.
    if (!(await needsConnection(text))) return
    ask({ message: translate('alert.changeInfo'), canDismiss: true }, async () => {
      // onSaved is called only if the page reports success; after a failure the owner hears
      // nothing and the managers can be saved again.
      if (await page.onPressSaveUser()) onSaved?.()
    })
  }
  return (
    <View style={[styles.buttons, { paddingBottom: verticalScale(12) + bottom }]}>
      {page.offers.lock && (
        <FilledButton
          label={translate(`detailSigningMethod.${isLocked ? 'unlockSigningMethod' : 'lockSigningMethod'}`)}
          isEnabled={canLock}
          buttonStyles={isLocked && canLock && styles.unlock}
          onPressed={changeLock}
          testID="change-lock"
        />
      )}
      <FilledButton
        label={translate('changePass.save')}
        isEnabled={page.isEditable && page.areManagersChanged}
        onPressed={saveManagers}
        testID="save-managers"
      />
    </View>
  )
})

/**
 * The styles are built once when the module loads, so readable works out the unlock colour a
 * single time and not on each render.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F7F8FA },
  content: { padding: horizontalScale(16), gap: verticalScale(16) },
  card: { padding: horizontalScale(12), borderRadius: 12, backgroundColor: AppColors.color_FFFFFF },
  section: { gap: verticalScale(8) },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12), paddingVertical: verticalScale(4) },
  label: { ...texts.body, width: horizontalScale(112), color: AppColors.textQuiet },
  fill: { flex: 1 },
  savePin: { marginLeft: horizontalScale(8) },
  savePinText: { ...texts.heading, color: AppColors.textRed },
  disabled: { color: AppColors.color_727272 },
  buttons: {
    flexDirection: 'row',
    gap: horizontalScale(12),
    paddingTop: verticalScale(12),
    paddingHorizontal: horizontalScale(16),
    backgroundColor: AppColors.color_FFFFFF,
  },
  unlock: { backgroundColor: readable('#1189CC') },
})
