import type { ReactNode } from 'react'
import { StatusBar, StyleSheet, View, type ViewProps } from 'react-native'
import { appBarStyles } from '@/components/layout/appBarStyles'
import { useStatusBarHeight } from '@/components/layout/useStatusBarHeight'
import { horizontalScale, verticalScale } from '@/core/scaling'

type Props = Pick<ViewProps, 'style' | 'onLayout' | 'children'> & {
  /** Under the row. */
  bottom?: ReactNode
}

/** The red band that heads a screen, with a row of things in it. It draws under the status bar. */
export const HeaderBand = ({ style, onLayout, bottom, children }: Props) => {
  const top = useStatusBarHeight()
  return (
    <View style={appBarStyles.band} onLayout={onLayout}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <View style={[styles.row, { paddingTop: top + verticalScale(16) }, style]}>{children}</View>
      {bottom}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: horizontalScale(16),
    paddingBottom: verticalScale(16),
  },
})
