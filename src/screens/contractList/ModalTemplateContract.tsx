import { useEffect, useState } from 'react'
import { Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { IconButton } from '@/components/basics/IconButton'
import { RequiredMark } from '@/components/basics/RequiredMark'
import { Text } from '@/components/basics/Text'
import { TextInput } from '@/components/basics/TextInput'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { CloseButton } from '@/components/dialogs/DialogHeader'
import { useSubmission } from '@/components/dialogs/useSubmission'
import { LongList } from '@/components/layout/LongList'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { ModalController } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, screenHeight, verticalScale } from '@/core/scaling'
import { logError } from '@/platform/monitoring'
import { findTemplates, loadTemplates, openTemplate, type Template } from '@/stores/contract/contractList/templates'

type Props = {
  cancelCallback: () => void
  confirmCallBack: (template: Template, templateDetail: object) => Promise<void>
}

/** The first step of a new contract: what it is written from. */
export const ModalTemplateContract = ({ cancelCallback, confirmCallBack }: Props) => {
  const [templates, setTemplates] = useState<Template[]>()
  const [text, setText] = useState('')
  const [chosen, setChosen] = useState<Template>()
  const [isListOpen, setListOpen] = useState(false)
  const keyboardHeight = useKeyboard()
  const { submit, overlays } = useSubmission()

  useEffect(() => {
    loadTemplates().then(setTemplates, (error) => logError(error, 'Templates'))
  }, [])

  const type = (typed: string) => {
    setText(typed)
    if (chosen?.title !== typed.trim()) setChosen(undefined)
  }
  const choose = (template: Template) => {
    setText(template.title)
    setChosen(template)
    leaveField()
  }
  const leaveField = () => {
    Keyboard.dismiss()
    setListOpen(false)
  }
  const save = async (template: Template) => {
    const opened = await openTemplate(template.id)
    if (opened.refusal === undefined) return confirmCallBack(template, opened.detail)
    cancelCallback()
    setTimeout(() => ModalController.showModal(opened.refusal), 500)
  }

  return (
    <Dialog
      isVisible
      onBackdropPress={leaveField}
      onBackButtonPress={cancelCallback}
      style={!keyboardHeight && styles.raised}
      testID="template-picker"
    >
      <CloseButton onPress={cancelCallback} style={styles.close} />
      <Text tx="templateContract.title" style={styles.title} accessibilityRole="header" />
      <Text style={styles.label}>
        {translate('templateContract.title')}
        <RequiredMark />
      </Text>
      <View style={[styles.field, isListOpen && styles.fieldOpen]}>
        <TextInput
          value={text}
          onChangeText={type}
          onFocus={() => setListOpen(true)}
          placeholder={translate('templateContract.search')}
          autoCorrect={false}
          spellCheck={false}
          style={styles.input}
          testID="template-search"
        />
        {!!text && (
          <IconButton
            icon={Icons.ICON_X}
            tintColor={AppColors.color_6B7280}
            iconStyle={styles.cross}
            style={styles.mark}
            label={translate('common.clear')}
            onPress={() => type('')}
          />
        )}
        {(!chosen || isListOpen) && (
          <IconButton
            icon={Icons.ARROW_DOWN}
            iconStyle={[styles.chevron, isListOpen && styles.chevronOpen]}
            style={styles.mark}
            label={translate('templateContract.title')}
            onPress={() => setListOpen(!isListOpen)}
          />
        )}
      </View>
      {isListOpen && (templates || !!text) && (
        <Suggestions templates={findTemplates(templates ?? [], text)} onChoose={choose} />
      )}
      <DialogFooter style={styles.footer}>
        <OutlinedButton label={translate('stepThree.cancel')} onPressed={cancelCallback} />
        <FilledButton
          label={translate('stepTwo.save')}
          isEnabled={!!chosen}
          onPressed={() => chosen && submit(() => save(chosen))}
          testID="template-save"
        />
      </DialogFooter>
      {overlays}
    </Dialog>
  )
}

type SuggestionsProps = { templates: Template[]; onChoose: (template: Template) => void }

const Suggestions = ({ templates, onChoose }: SuggestionsProps) => (
  <LongList
    items={templates}
    empty={<Text tx="templateContract.notFoundText" style={[styles.option, styles.notFound]} />}
    style={styles.list}
  >
    {(template) => (
      <TouchableOpacity key={template.id} onPress={() => onChoose(template)} accessibilityRole="menuitem">
        <Text text={template.title} numberOfLines={1} style={styles.option} />
      </TouchableOpacity>
    )}
  </LongList>
)

const styles = StyleSheet.create({
  raised: { marginBottom: screenHeight * 0.2 },
  close: { alignSelf: 'flex-end' },
  title: {
    marginBottom: verticalScale(16),
    textAlign: 'center',
    fontSize: responsiveFontSize(18),
    fontFamily: FontText.ROBOTO_BOLD,
    color: AppColors.text,
  },
  label: { ...texts.heading, marginBottom: verticalScale(4) },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: verticalScale(48),
    paddingLeft: horizontalScale(12),
    borderWidth: 1,
    borderRadius: horizontalScale(12),
    borderColor: AppColors.color_D1D3D8,
  },
  fieldOpen: { borderColor: AppColors.primaryColor },
  input: { ...texts.field, flex: 1, height: '100%', padding: 0 },
  mark: { width: 44, alignItems: 'center' },
  cross: perfectSize(12, 12),
  chevron: perfectSize(16, 16),
  chevronOpen: { transform: [{ rotate: '180deg' }] },
  list: {
    flexGrow: 0,
    maxHeight: verticalScale(190),
    marginTop: verticalScale(4),
    borderWidth: 1,
    borderRadius: horizontalScale(12),
    borderColor: AppColors.color_F0F1F2,
  },
  option: {
    paddingHorizontal: horizontalScale(12),
    fontSize: responsiveFontSize(14),
    lineHeight: verticalScale(44),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.text,
  },
  notFound: { color: AppColors.textQuiet },
  footer: { marginTop: verticalScale(24) },
})
