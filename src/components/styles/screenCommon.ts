import { StyleSheet } from 'react-native'
import { AppColors, FontText } from '@/core/constants'
import { screenHeight, screenWidth } from '@/core/scaling'
import { device } from '@/platform/device'

const brand = (fontSize: number, color?: string) => ({ fontSize, color, fontFamily: FontText.FS_PF_BeauSans_Pro })
const brandSemiBold = (fontSize: number, color?: string) => ({
  fontSize,
  color,
  fontFamily: FontText.FS_PF_BeauSans_Pro_SemiBold,
})
const card = { borderRadius: 10, backgroundColor: AppColors.color_FFFFFF }
const topCorners = { borderTopLeftRadius: 10, borderTopRightRadius: 10 }
const pickerCard = { ...card, padding: 20 }

const searchBox = {
  ...brand(14),
  width: '100%',
  borderWidth: 1,
  borderRadius: 10,
  borderColor: AppColors.color_AAAAAA,
  paddingLeft: 16,
  paddingRight: 35,
} as const
const reasonBox = { ...searchBox, height: 100, textAlignVertical: 'top' } as const

const clearButton = { position: 'absolute', right: 6, width: 30, height: 30, zIndex: 1 } as const
const aboveKeyboard = (share: number) => ({ width: (screenWidth * 2) / 8, height: (screenHeight * 5) / share })
const button = { flex: 1, height: 40, borderRadius: 10, alignItems: 'center', justifyContent: 'center' } as const
const cancelButton = { ...button, marginRight: 15 }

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

  // Dialogs of the contract actions
  containerPopUp: { ...card, width: '100%' },
  popUpContainer: { ...card, minWidth: screenWidth * 0.8 },
  popUpContainerKyNhay: pickerCard,
  popUpContainerKyNhayFix: { ...pickerCard, height: 350 },
  popupHeader: { ...brandSemiBold(14, '#111111'), textAlign: 'center' },
  popupTitle1: brand(14, '#111111'),
  popupTitleRed: brand(14, 'red'),
  popupInput: reasonBox,
  popupInputF: reasonBox,
  popupInput1: searchBox,
  popupInput1F: searchBox,
  iconXPass: { ...clearButton, top: 10 },
  iconXChange: { ...clearButton, top: 13 },
  formIconX: { width: 11, height: 11, tintColor: AppColors.borderInput_normal_6D7073 },
  whenFocusInput: aboveKeyboard(14),
  whenFocusInput1: aboveKeyboard(15),
  whenNoFocusInput: {},
  containerBtn: { flexDirection: 'row', justifyContent: 'space-evenly', marginTop: 15 },
  btnHuy: { ...cancelButton, backgroundColor: AppColors.color_EFEFEF },
  textBtnHuy: brand(14, AppColors.color_text_disable),
  btnContinue: { ...button, backgroundColor: AppColors.primaryColor },
  textBtnContinue: brand(14, AppColors.color_FFFFFF),

  // Menus
  coverIcons: { marginHorizontal: 15, tintColor: AppColors.color_AAAAAA },
  underlinePopUp: { height: 1, marginLeft: 10, backgroundColor: '#CED0CE' },

  // The bar of actions at the bottom
  iconTabbar: { marginBottom: 7, tintColor: '#5D5D5D' },
  labelOtherMenu: brandSemiBold(12, '#5D5D5D'),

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

/** Detail screens, file views, signing steps and item menus of the contract editions. */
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

  slide: { height: screenHeight - 350, justifyContent: 'center', marginHorizontal: 10 },
  image: { width: '100%', height: '100%' },
})
