/*
 * Offers the supported languages, marks the current one and reports the code of the one pressed.
 * It is built on `Overlay` directly, and its dark layer has no press handler: a tap outside does
 * nothing, and only a choice or the back key leads to `onClose`.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, SUPPORTED_LANGUAGES } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { horizontalScale, moderateScale, screenWidth, verticalScale } from '@/core/scaling'
import { Overlay } from '@/platform/Overlay'

type Props = {
  isVisible: boolean
  /**
   * A code as in `SUPPORTED_LANGUAGES`. If it is missing or matches none of them, no row has a
   * tick.
   */
  currentLanguage?: string
  onLanguageSelect: (code: string) => void
  onClose: () => void
}

export const ModalLanguageSelection = ({ isVisible, currentLanguage, onLanguageSelect, onClose }: Props) => (
  <Overlay visible={isVisible} onBack={onClose} fade testID="languages">
    <View style={styles.layer} tabIndex={-1}>
      <View style={styles.card}>
        <Text tx="common.chooseLanguage" style={[styles.row, styles.title]} />
        {SUPPORTED_LANGUAGES.map(({ code, name, flag }) => (
          <TouchableOpacity
            key={code}
            style={styles.row}
            onPress={() => {
              // Runs also for the language already in use. The dialog is told to close right
              // after, without waiting for work that the handler has started.
              onLanguageSelect(code)
              onClose()
            }}
            accessibilityRole="radio"
            aria-checked={code === currentLanguage}
            testID={`language-${code}`}
          >
            <Image source={flag} style={styles.flag} />
            <Text text={name} style={styles.name} />
            {code === currentLanguage && <Image source={Icons.TICK} style={styles.tick} />}
          </TouchableOpacity>
        ))}
      </View>
    </View>
  </Overlay>
)

/**
 * The title shares the style of the rows and must come after it in the array, so that its zero
 * border wins. Lines then stand between the rows but not at the top of the card.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  card: {
    width: Math.min(screenWidth * 0.85, horizontalScale(400)),
    overflow: 'hidden',
    borderRadius: moderateScale(12),
    backgroundColor: AppColors.color_FFFFFF,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: verticalScale(14),
    paddingHorizontal: horizontalScale(16),
    borderTopWidth: 1,
    borderTopColor: AppColors.color_EAECF0,
  },
  title: { ...texts.title, borderTopWidth: 0 },
  flag: { width: 28, height: 28, marginRight: horizontalScale(12) },
  name: { ...texts.field, flex: 1 },
  tick: { width: 20, height: 20 },
})
