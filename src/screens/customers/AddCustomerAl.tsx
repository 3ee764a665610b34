/*
 * Collects pictures of the papers that belong to a type of customer, has them read, and puts the
 * wizard with the result in this screen's place. A press on the button first checks for missing
 * papers, then for a connection, and only then sends the pictures. One AbortController in a ref
 * stands for the running request: it bars a second start, and both cancelling and unmounting abort
 * it. What arrives after an abort is dropped.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { ModalNoInternet } from '@/components/dialogs/ModalNoInternet'
import { SelectField } from '@/components/forms/SelectField'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { texts } from '@/components/styles/texts'
import { tellFailure } from '@/core/api/answers'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { showToastCenter } from '@/core/toasts'
import { isConnected } from '@/platform/network'
import { FormSection } from '@/screens/customers/formFields'
import { PictureTile } from '@/screens/customers/PictureTile'
import { pickCustomerPicture } from '@/stores/customers/media'
import { dataUrl, pictureRefusal, placeOf } from '@/stores/customers/pictures'
import { type PaperPictures, READ_PAPERS, recogniseCustomer } from '@/stores/customers/recognition'

/** Photographs of a customer's papers, from which the service fills in the wizard. */
export const AddCustomerAl = observer(() => {
  const navigation = useNavigation()
  // The number serves as the option's id, as the key into READ_PAPERS and, less one, as the index
  // into types: 2 finds types[1], the business customer.
  const [type, setType] = useState<1 | 2>(1)
  const [pictures, setPictures] = useState<PaperPictures>({})
  const [isOffline, setOffline] = useState(false)
  const [isReading, setReading] = useState(false)
  // A ref rather than state, because a second press must see the request at once, before any new
  // render.
  const request = useRef<AbortController>(undefined)
  // Leaving the screen aborts the request, so a late answer neither navigates nor reports a
  // failure.
  useEffect(() => () => request.current?.abort(), [])

  const types = [
    { id: 1, label: translate('addCustomer.personalCustomer') },
    { id: 2, label: translate('addCustomer.businessCustomer') },
  ]
  // Starts from the present pictures and not from those of the last render, since picking one
  // takes time and others may have changed meanwhile. Undefined for a kind removes its picture.
  const change = (changes: PaperPictures) => setPictures((present) => ({ ...present, ...changes }))

  const recognise = async () => {
    // Only papers with a `missing` text are required. The first one without a picture gives the
    // message, so the user is told of one paper at a time.
    const missing = READ_PAPERS[type].find((it) => it.missing && !pictures[it.kind])?.missing
    if (missing) return showToastCenter(translate(missing))
    // The dialog opens only after the connection check, so the button can be pressed again until
    // then; that press ends here.
    if (request.current) return
    // Set before the first await, or two quick presses could both get past the check above.
    const controller = (request.current = new AbortController())
    try {
      // Returning from here still passes through finally, which clears the ref and lets the user
      // try again.
      if (!(await isConnected())) return setOffline(true)
      setReading(true)
      const recognised = await recogniseCustomer(type, pictures, controller)
      // A request may answer although it was cancelled, and the wizard must not open then.
      if (controller.signal.aborted) return
      // In the place of this screen, also when a picture was opened over it before the progress showed.
      navigation.dispatch((state) => ({ ...StackActions.replace('AddCustomer', { recognised }), target: state.key }))
    } catch (error) {
      // An abort can make the request fail too, but the user caused that one and needs no message.
      if (!controller.signal.aborted) await tellFailure(error, 'Recognising a customer')
    } finally {
      // The ref may hold a newer request by now. If the first is cancelled and a second started,
      // the first one's finally finds the other controller and leaves it running.
      if (request.current === controller) stop()
    }
  }
  // Serves both cancelling and the normal end. Clearing the ref is what permits the next start,
  // and hiding the dialog belongs to it.
  const stop = () => {
    request.current?.abort()
    request.current = undefined
    setReading(false)
  }

  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate('addCustomer.addCustomer')} onBackPress={navigation.goBack} />
      <ScrollView contentContainerStyle={styles.content}>
        <FormSection tx="listCustomerMenu.imageRecognition">
          <SelectField
            label={translate('listCustomerMenu.customerType')}
            asterisk
            title={translate('addCustomer.selectCustomer')}
            options={types}
            selected={type}
            value={types[type - 1].label}
            onSelect={({ id }) => {
              // The option's id is narrowed to the two values that the state allows.
              setType(id === 1 ? 1 : 2)
              // The pictures were taken for the papers of the type before, so they don't carry
              // over.
              setPictures({})
            }}
            testID="recognised-type"
          />
          {READ_PAPERS[type].map(({ kind, tx, missing }) => {
            // Without a picture both are empty strings, and the content below stays empty instead
            // of becoming a data URL without data.
            const { fileName = '', base64 = '' } = pictures[kind] ?? {}
            return (
              <PictureTile
                key={kind}
                {...placeOf(kind)}
                label={translate(tx)}
                asterisk={!!missing}
                fileName={fileName}
                content={base64 && dataUrl(base64, fileName)}
                onPick={async (source) => {
                  // The check is bound to this kind of paper. When nothing comes back, the tile
                  // keeps the picture it had.
                  const picked = await pickCustomerPicture(source, (found) => pictureRefusal(kind, found))
                  if (picked) change({ [kind]: picked })
                }}
                onView={() => navigation.navigate('DetailAttachmentPdf', { data: { fileName, base64 } })}
                onDelete={() => change({ [kind]: undefined })}
              />
            )
          })}
        </FormSection>
      </ScrollView>
      <ButtonBar>
        <OutlinedButton label={translate('verifySubject.cancel')} onPressed={navigation.goBack} />
        <FilledButton label={translate('common.continue')} onPressed={recognise} testID="recognise" />
      </ButtonBar>
      <Dialog isVisible={isReading} onBackButtonPress={stop} testID="recognising">
        <DialogHeader title={translate('addCustomer.executeAlSignFlow')} onClose={stop} />
        <View style={styles.progress}>
          <ActivityIndicator size="large" color={AppColors.primaryColor} />
          <Text tx="detailContract.processing2" style={texts.body} />
        </View>
        <DialogFooter>
          <OutlinedButton label={translate('verifySubject.cancel')} onPressed={stop} testID="cancel-recognition" />
        </DialogFooter>
      </Dialog>
      <ModalNoInternet modalVisible={isOffline} onClose={() => setOffline(false)} />
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F4F4F4 },
  content: { padding: horizontalScale(16) },
  progress: { alignItems: 'center', gap: verticalScale(12), paddingVertical: verticalScale(16) },
})
