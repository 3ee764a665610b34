/*
 * Draws a bar over the lower edge of a screen, with buttons in a row and further actions in a menu
 * that unfolds beneath them. Buttons and menu entries run through one function, which closes the
 * menu before it starts the action. The only state is whether the menu is open, and the back key
 * closes it too. The bar lies over the page and takes no room in its layout, so it reports its
 * height for the owner to reckon with.
 */
import { useState } from 'react'
import { Image, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useEdition } from '@/core/edition'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useBackKey } from '@/platform/backKey'

/**
 * The tx also serves as React key and testID, so it must be unique among the buttons and among the
 * menu entries.
 */
export type BarAction = {
  /** Key of its title, and what the title names. */
  tx: string
  txOptions?: object
  icon: ImageSourcePropType
  /**
   * May return anything, a promise included; the bar doesn't wait for it.
   */
  onPress: () => unknown
}

export type BarButton = BarAction & {
  /** What the screen is for. */
  isMain?: boolean
  /**
   * Handed on only to the main button; the outlined ones don't receive it.
   */
  isEnabled?: boolean
}

export type BarContent = {
  /** Side by side. */
  buttons: BarButton[]
  /** Further actions, which open above the screen's lower edge. */
  menu: BarAction[]
}

type Props = BarContent & {
  /** The height without the menu, which may cover the page. */
  onHeight: (height: number) => void
  testID?: string
}

/** What the user may do with what a screen shows, over its lower edge. */
export const ActionBar = ({ buttons, menu, onHeight, testID }: Props) => {
  const { bottom } = useSafeAreaInsets()
  const { text } = useEdition()
  const [isMenuOpen, setMenuOpen] = useState(false)
  // The returned value is the state from before this press, as setMenuOpen takes effect only with
  // the next render. It is true when the press had a menu to close, and false when the key is left
  // to others.
  useBackKey(() => {
    setMenuOpen(false)
    return isMenuOpen
  })
  // Takes the whole action, so that the buttons and the menu entries behave alike.
  const run = ({ onPress }: BarAction) => {
    setMenuOpen(false)
    void onPress()
  }
  // The height is reported only while the menu is closed, so opening it doesn't move the page. The
  // lower padding is the device's inset or, where that is 0, a scaled 8: an inset of 34 gives 34,
  // not 42.
  return (
    <View
      style={[styles.bar, { paddingBottom: bottom || verticalScale(8) }]}
      onLayout={({ nativeEvent }) => !isMenuOpen && onHeight(nativeEvent.layout.height)}
      testID={testID}
    >
      <View style={styles.row}>
        {buttons.map(({ isMain, isEnabled, ...action }) => {
          // What the filled and the outlined button have in common. Only the cross gets a size of
          // its own here; for other icons iconStyle is false, which React Native ignores as a
          // style.
          const look = {
            label: text(action.tx, action.txOptions),
            icon: action.icon,
            iconStyle: action.icon === Icons.ICON_X && perfectSize(12, 12),
            // Passes the action without isMain and isEnabled, which were split off above.
            onPressed: () => run(action),
            buttonStyles: styles.button,
            testID: action.tx,
          }
          // The main button is filled and the others are outlined; their order stays that of the
          // array.
          return isMain ? (
            <FilledButton key={action.tx} {...look} isEnabled={isEnabled} />
          ) : (
            <OutlinedButton key={action.tx} {...look} />
          )
        })}
        {menu.length > 0 && (
          <IconButton
            icon={Icons.THREE_DOT_VERTICAL}
            tintColor={AppColors.color_4C515B}
            iconStyle={perfectSize(20, 20)}
            label={translate('listContract.selectFunction')}
            style={styles.more}
            onPress={() => setMenuOpen(!isMenuOpen)}
            aria-expanded={isMenuOpen}
            testID="more-actions"
          />
        )}
      </View>
      {isMenuOpen && (
        <View style={styles.menu}>
          {menu.map((action) => (
            <TouchableOpacity
              key={action.tx}
              style={styles.entry}
              onPress={() => run(action)}
              accessibilityRole="button"
              testID={action.tx}
            >
              <View style={styles.holder}>
                <Image
                  source={action.icon}
                  tintColor={action.icon === Icons.IC_TRANSFER_INITIALS ? undefined : AppColors.primaryColor}
                  style={perfectSize(22, 22)}
                />
              </View>
              <Text text={text(action.tx, action.txOptions)} style={styles.title} />
            </TouchableOpacity>
          ))}
        </View>
      )}
    </View>
  )
}

/**
 * A menu entry takes a quarter of the width and the menu wraps, so six actions stand as four and
 * two. The bar is placed absolutely, and its lower edge is fixed, so an opened menu makes it grow
 * upwards.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: verticalScale(12),
    paddingHorizontal: horizontalScale(16),
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: AppColors.color_FFFFFF,
    boxShadow: '0 -2px 12px rgba(16, 24, 40, 0.1)',
    elevation: 8,
  },
  row: { flexDirection: 'row', gap: horizontalScale(10) },
  // The longer title takes more of the width.
  button: { flexBasis: 'auto' },
  more: {
    width: verticalScale(48),
    height: verticalScale(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 12,
    borderColor: AppColors.color_D1D3D8,
  },
  menu: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: verticalScale(16), rowGap: verticalScale(12) },
  entry: { width: '25%', alignItems: 'center', gap: verticalScale(6), paddingHorizontal: 2 },
  holder: {
    ...perfectSize(44, 44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: horizontalScale(22),
    backgroundColor: AppColors.color_FDE6EB,
  },
  title: { ...texts.detail, textAlign: 'center', color: AppColors.text },
})
