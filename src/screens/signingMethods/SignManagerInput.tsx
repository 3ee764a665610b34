/*
 * Lets the user search for people and keeps a list of those chosen as managers of a signing
 * method. The search text, the matches and the chosen users all live in the editor store; typing
 * goes to its doSearch, and a tap on a match or on a cross goes back to the store, which changes
 * the lists drawn here. The matches open right under the field and are scrolled into view when
 * they appear. When not editable, just the label and the names remain.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { Keyboard, StyleSheet, TouchableHighlight, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { LongList } from '@/components/layout/LongList'
import { useReveal } from '@/components/layout/RevealingScroll'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import type { SignatureEditor } from '@/stores/signingMethods/SignatureEditor'

/**
 * Editable unless told otherwise.
 */
type Props = { editor: SignatureEditor; label: string; isEditable?: boolean }

/** Finds the users who manage a signing method, and lists those chosen. */
export const SignManagerInput = observer(({ editor, label, isEditable = true }: Props) => {
  const { nameManagerPTK: text, dataSignManagerSearch: found, dataSignManagerDelay: chosen } = editor
  // Points at the view around both the field and its matches, so the two are revealed together.
  // That view is marked as not collapsable because Android may otherwise drop a plain wrapper,
  // leaving nothing to measure.
  const field = useRef<View>(null)
  const reveal = useReveal()
  // Needs both a text and a result. An empty result still counts: "an" with [] opens the list with
  // its no-data line, while "an" with no result yet keeps it closed, and so does clearing the
  // text.
  const isOpen = !!text && !!found
  // Depends on whether the list is open and not on the matches, so it scrolls when the list
  // appears and leaves the page still while further typing changes the rows.
  useEffect(() => {
    if (isOpen) reveal(field.current)
  }, [isOpen, reveal])
  // Stands after the hooks, which React needs to run in the same order on each render. A read-only
  // method without managers shows no label either.
  if (!isEditable && !chosen.length) return null
  return (
    <View style={styles.section}>
      <View ref={field} collapsable={false}>
        {isEditable ? (
          <PrimaryInput
            label={label}
            placeholder={translate('detailSigningMethod.signManager')}
            value={text}
            onChangeText={editor.doSearch}
            maxLength={250}
            keyboardType="email-address"
            autoCapitalize="none"
            autoCorrect={false}
            testID="manager-search"
          />
        ) : (
          <Text text={label} style={styles.label} />
        )}
        {isOpen && (
          <LongList
            items={found}
            style={[styles.list, styles.found]}
            empty={<Text tx="shortenFunc.noData" style={[styles.row, styles.nobody]} />}
          >
            {(user) => (
              <TouchableHighlight
                key={user.id}
                underlayColor={AppColors.color_selected}
                style={styles.row}
                onPress={() => {
                  // The keyboard is put away here in code, after the store has the user; whether
                  // the matches close depends on the text and result that the store then holds.
                  editor.clickSignManager(user)
                  Keyboard.dismiss()
                }}
                accessibilityRole="menuitem"
              >
                <Text text={user.name} numberOfLines={2} style={styles.name} />
              </TouchableHighlight>
            )}
          </LongList>
        )}
      </View>
      {chosen.length > 0 && (
        <View style={styles.list} testID="managers">
          {chosen.map((manager) => (
            <View key={manager.id} style={styles.row}>
              <Text text={manager.name} numberOfLines={2} style={styles.name} />
              {isEditable && (
                <IconButton
                  icon={Icons.ICON_X}
                  tintColor={AppColors.primaryColor}
                  iconStyle={perfectSize(12, 12)}
                  label={`${translate('stepTwo.delete')} ${manager.name}`}
                  onPress={() => editor.clickDeleteSignManager(manager)}
                />
              )}
            </View>
          ))}
        </View>
      )}
    </View>
  )
})

/**
 * The two lists share the frame and the row. The matches add a height limit of 200 and don't grow,
 * so a long result scrolls inside its frame and doesn't push the chosen managers far down.
 */
const styles = StyleSheet.create({
  section: { gap: verticalScale(8) },
  label: texts.heading,
  list: {
    borderWidth: 1,
    borderRadius: 10,
    borderColor: AppColors.color_D1D3D8,
    backgroundColor: AppColors.color_FFFFFF,
  },
  found: { flexGrow: 0, maxHeight: 200, marginTop: verticalScale(4) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    paddingHorizontal: horizontalScale(12),
    paddingVertical: verticalScale(10),
  },
  name: { ...texts.body, flex: 1 },
  nobody: { ...texts.empty, textAlign: 'center' },
})
