import { StyleSheet } from 'react-native'
import { AppColors, FontText } from '@/core/constants'
import { screenHeight } from '@/core/scaling'
import { device } from '@/platform/device'

const brandSemiBold = (fontSize: number, color?: string) => ({
  fontSize,
  color,
  fontFamily: FontText.FS_PF_BeauSans_Pro_SemiBold,
})
const card = { borderRadius: 10, backgroundColor: AppColors.color_FFFFFF }
const topCorners = { borderTopLeftRadius: 10, borderTopRightRadius: 10 }

/** What looks the same on the screens of both editions. */
export const stylesShared = StyleSheet.create({
  safeAreaView: { flex: 1, backgroundColor: AppColors.color_F7F8FA },
  container: { flex: 1, backgroundColor: AppColors.color_F7F8FA },

  // The band with the title
  viewHeaderNoSearch: {
    height: 90,
    justifyContent: 'flex-end',
    overflow: 'hidden',
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
    backgroundColor: AppColors.primaryColor,
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginBottom: 16 },
  viewIconBack: { position: 'absolute', top: 0, left: 15, zIndex: 1 },

  // Menus
  containerPopUp: { ...card, width: '100%' },
  coverIcons: { marginHorizontal: 15, tintColor: AppColors.color_AAAAAA },
  underlinePopUp: { height: 1, marginLeft: 10, backgroundColor: '#CED0CE' },

  // The bar of actions at the bottom
  iconTabbar: { marginBottom: 7, tintColor: '#5D5D5D' },

  // The choice of a file
  headerBody1: { ...topCorners, flex: 2, backgroundColor: AppColors.color_F9F9F9 },
  dropdown1BtnStyle: {
    width: '100%',
    height: 40,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: AppColors.color_F9F9F9,
    backgroundColor: AppColors.color_F9F9F9,
  },
  dropdown1BtnTxtStyle: { ...brandSemiBold(12, AppColors.color_text_main), textAlign: 'left' },
  dropdown1DropdownStyle: card,

  // Header of a collapsible section, closed and open: both look the same.
  shadow: {},
  borderBottom: {},
})

/** Detail screens and item menus of the contract editions. */
export const stylesScreenCommon = StyleSheet.create({
  ...stylesShared,
  iconBack: { width: 30, height: 30 },
  headerText: brandSemiBold(15, AppColors.color_FFFFFF),

  coverPopUp: { marginTop: screenHeight / 8, alignItems: 'center' },
  coverPopUpItemsTop: { ...topCorners, flexDirection: 'row', alignItems: 'center', height: 60 },
  textPopUp: brandSemiBold(14),

  labelBottomButton: {
    ...brandSemiBold(12, '#6D7073'),
    textAlign: 'center',
    lineHeight: device.isTablet ? 24 : undefined,
  },
})
