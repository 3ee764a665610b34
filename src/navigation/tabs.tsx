/*
 * Draws the floating tab bar and the buttons in it. `tab` gives a route a button of its own, for
 * which the library supplies only the press and the selected state. `tabNavigatorProps` puts the
 * library's bar into a frame that owns the size, background and shadow, which is why the inner bar
 * is transparent and fills the full height.
 */
import { BottomTabBar, type BottomTabBarProps, type BottomTabNavigationOptions } from '@react-navigation/bottom-tabs'
import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { Image, Pressable, StyleSheet, View, type PressableProps } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Text } from '@/components/basics/Text'
import { ErrorBoundary } from '@/components/layout/ErrorBoundary'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText, RouterName } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { verticalGradient } from '@/platform/gradient'

/** The outline picture of each tab, and the filled one for the selected tab. */
const tabIcons = {
  [RouterName.HOME]: [Icons.HOME, Icons.HOME_FILLED],
  [RouterName.MY_DOCUMENT]: [Icons.HOME, Icons.HOME_FILLED],
  statistical: [Icons.CHART_PIE, Icons.CHART_PIE_FILLED],
  signInfo: [Icons.BUILDING, Icons.BUILDING_FILLED],
  notification: [Icons.BELL, Icons.BELL_FILLED],
  setting: [Icons.SETTING, Icons.SETTING_FILLED],
}

/**
 * Colours the icon and the unread dot. The selected label takes its red from `AppColors.textRed`,
 * so a change of the red concerns both places.
 */
const SELECTED = '#EE0033'
const IDLE = '#6D7073'

type TabProps = {
  label: string
  /**
   * Only a name that has its pair of pictures in `tabIcons` compiles.
   */
  tabName: keyof typeof tabIcons
  hasUnreadNotification?: boolean
  isSelected: boolean
  onPress: PressableProps['onPress']
}

/**
 * Only the first letter of the label is raised, so "my files" becomes "My files", and an empty
 * label stays empty. The dot needs both the unread flag and the `notification` tab; the flag on
 * another tab shows nothing.
 */
const Tab = ({ label, tabName, hasUnreadNotification, isSelected, onPress }: TabProps) => (
  <Pressable
    style={styles.tab}
    onPress={onPress}
    accessibilityRole="tab"
    aria-selected={isSelected}
    testID={`tab-${tabName}`}
  >
    <View>
      <Image
        source={tabIcons[tabName][isSelected ? 1 : 0]}
        tintColor={isSelected ? SELECTED : IDLE}
        style={styles.icon}
      />
      {hasUnreadNotification && tabName === 'notification' && <View style={styles.dot} testID="unread-dot" />}
    </View>
    <Text
      text={label.charAt(0).toUpperCase() + label.slice(1)}
      numberOfLines={1}
      style={[styles.label, isSelected && styles.selected]}
    />
  </Pressable>
)

/** The options of one tab: its button, with the label by key. */
export const tab = (
  labelKey: string,
  tabName: keyof typeof tabIcons,
  hasUnreadNotification = false,
): BottomTabNavigationOptions => ({
  // The selected state may come in either of two properties. `??` passes over only null and
  // undefined, so a false in `accessibilityState` wins over `aria-selected`; with neither, the tab
  // counts as idle.
  tabBarButton: ({ onPress, accessibilityState, 'aria-selected': selected }) => (
    <TranslatedTab
      labelKey={labelKey}
      tabName={tabName}
      hasUnreadNotification={hasUnreadNotification}
      isSelected={accessibilityState?.selected ?? selected ?? false}
      onPress={onPress}
    />
  ),
})

/**
 * The options carry the key and not the finished word. Translating inside an observer lets the
 * label redraw when an observable that `translate` reads has changed.
 */
const TranslatedTab = observer(({ labelKey, ...rest }: Omit<TabProps, 'label'> & { labelKey: string }) => (
  <Tab {...rest} label={translate(labelKey)} />
))

/** The floating bar of both editions. It makes room for the keyboard. */
const FloatingTabBar = (props: BottomTabBarProps) => {
  const { bottom } = useSafeAreaInsets()
  // Stands after the other hook and calls its own on every render, so the order of hooks holds
  // although the bar is left out. Returning null also gives up the height and margins of the
  // frame.
  if (useKeyboard() > 0) return null
  // A bottom inset of 34 gives a margin of 34, while an inset of 0 falls back to the scaled 16.
  // The inner bar gets zero insets because the frame has already kept that distance; otherwise it
  // would count twice. `box-none` keeps the frame itself from catching touches.
  return (
    <View style={[styles.bar, { marginBottom: bottom || verticalScale(16) }]} pointerEvents="box-none">
      <BottomTabBar {...props} insets={{ top: 0, right: 0, bottom: 0, left: 0 }} />
    </View>
  )
}

/** What the tab navigators of both editions have in common. */
export const tabNavigatorProps = {
  // Returns an element instead of calling `FloatingTabBar`, so that its hooks belong to a
  // component of its own.
  tabBar: (props: BottomTabBarProps) => <FloatingTabBar {...props} />,
  /** A tab that cannot be drawn leaves the others usable. */
  screenLayout: ({ children }: { children: ReactElement }) => <ErrorBoundary>{children}</ErrorBoundary>,
  screenOptions: {
    headerShown: false,
    tabBarHideOnKeyboard: true,
    sceneStyle: { backgroundColor: '#F4F5F7' },
    tabBarStyle: {
      height: '100%',
      paddingHorizontal: 8,
      borderTopWidth: 0,
      borderRadius: 296,
      elevation: 0,
      boxShadow: 'none',
      backgroundColor: 'transparent',
    },
    // A tab is as wide as its word, with its share of what is left.
    tabBarItemStyle: { height: '100%', flex: 0, flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
  } satisfies BottomTabNavigationOptions,
}

/**
 * The dot is 10 wide with a border of 2 on each side, which leaves 6 of red inside a white ring.
 * The radius of the bar is far more than half its height, so its ends are round, and `overflow`
 * cuts the content to that shape. The gradient is spread last, so its keys win over equal ones
 * before it.
 */
const styles = StyleSheet.create({
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
  dot: {
    position: 'absolute',
    top: -2,
    right: -2,
    width: 10,
    height: 10,
    borderRadius: 5,
    borderWidth: 2,
    borderColor: '#FFFFFF',
    backgroundColor: SELECTED,
  },
  label: { ...texts.detail, marginTop: verticalScale(4) },
  selected: { fontFamily: FontText.ROBOTO_MEDIUM, color: AppColors.textRed },
  bar: {
    alignSelf: 'center',
    overflow: 'hidden',
    width: horizontalScale(343),
    height: verticalScale(64),
    marginTop: 8,
    borderRadius: 296,
    boxShadow: '0 4px 20px rgba(0, 0, 0, 0.08)',
    elevation: 10,
    ...verticalGradient('#FFFFFF', '#F7F7F7'),
  },
})
