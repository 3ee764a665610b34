/*
 * Shows a framed warning with an icon, worded and coloured by `serviceWarning`. Apart from
 * `style`, the props are the state that this function judges, and they are passed to it whole. The
 * message comes in pieces, so that names within it can have a colour of their own.
 */
import { observer } from 'mobx-react-lite'
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { Pictures } from '@/core/pictures'
import { serviceWarning, type ServiceState } from '@/core/serviceWarning'

/** Tells above a screen's content that the service package or the password runs out. */
export const ServiceWarning = observer(({ style, ...state }: ServiceState & { style?: StyleProp<ViewStyle> }) => {
  // `isMild` picks both the frame's colours and the icon, so the two cannot disagree.
  const { message, textColor, nameColor, isMild } = serviceWarning(state)
  return (
    <View style={[styles.frame, isMild ? styles.mild : styles.alarming, style]}>
      <Image source={isMild ? Pictures.warningSign : Pictures.icon_error1} style={styles.icon} />
      <Text style={[styles.message, { color: textColor }]}>
        {message.map(({ text, isName }, i) => (
          <Text key={i} text={text} style={isName && { color: nameColor }} />
        ))}
      </Text>
    </View>
  )
})

/**
 * `mild` and `alarming` bring colours alone; a change between them moves nothing.
 */
const styles = StyleSheet.create({
  frame: { flexDirection: 'row', marginTop: 16, marginHorizontal: 6.5, padding: 8, borderWidth: 1, borderRadius: 8 },
  mild: { borderColor: AppColors.color_ffb020, backgroundColor: AppColors.color_FFFAF1 },
  alarming: { borderColor: AppColors.color_D14343, backgroundColor: AppColors.color_FDF4F4 },
  icon: { width: 16, height: 16, marginRight: 16 },
  message: { flex: 1, fontSize: 14, fontWeight: '700', fontFamily: FontText.FS_PF_BeauSans_Pro },
})
