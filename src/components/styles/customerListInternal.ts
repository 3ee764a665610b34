/*
 * Holds the fixed looks of a customer list: its search bar, filter pop-up, rows and floating
 * button. The sheet is built once when the module loads, so sizes taken from `screenWidth` and
 * `screenHeight` don't follow a later change of the window. Several entries depend on each other's
 * numbers. In the search bar, 14 above the icon, its 16 and 14 below make up the height of 44, and
 * the input's left padding of 40 clears the icon, which ends at 14 + 16 = 30. Change such values
 * together.
 */
import { StyleSheet } from 'react-native'
import { AppColors, FontText } from '@/core/constants'
import { screenHeight, screenWidth } from '@/core/scaling'

/**
 * The shape shared by the two buttons of the filter's footer, which spread it and add their own
 * colours, so they stay equal in size. The border has no colour here, so each button has to set
 * one. Two of them take 244; directly in the 320 wide pop-up, less its padding of 16 and the
 * footer's 8 on both sides, 272 are left, so the remaining 28 are shared out as three gaps of
 * about 9. `as const` keeps 'center' a literal type, which the style types ask for; a plain string
 * would not compile.
 */
const footerButton = {
  width: 122,
  height: 36,
  borderWidth: 1,
  borderRadius: 8,
  alignItems: 'center',
  justifyContent: 'center',
} as const

/** The internal edition's customer list and its rows. */
export const stylesScreenInternal = StyleSheet.create({
  safeAreaView: { flex: 1, backgroundColor: AppColors.color_F9F9F9 },
  container: { flex: 1, backgroundColor: AppColors.primaryColor },

  taskBar: { flexDirection: 'row', marginHorizontal: 16, marginTop: 16, marginBottom: 28 },
  searchBarFill: { width: '100%', height: 44, borderRadius: 8 },
  inputListSearch: {
    flex: 1,
    paddingLeft: 40,
    borderRadius: 8,
    fontSize: 16,
    fontFamily: FontText.ROBOTO_REGULAR,
    backgroundColor: AppColors.color_FFFFFF,
  },
  imageIconInputSearch: {
    position: 'absolute',
    left: 14,
    top: 14,
    zIndex: 1,
    width: 16,
    height: 16,
    tintColor: AppColors.color_667085,
  },
  iconXInputSearchFill: { position: 'absolute', right: 8, top: 14, zIndex: 1, width: 16, height: 16 },
  imageXInputsearch: { width: 12, height: 12, tintColor: AppColors.borderInput_normal_6D7073 },
  filterButton: {},

  coverPopUpFilter: {
    position: 'absolute',
    width: screenWidth,
    height: screenHeight,
    zIndex: 1000,
    elevation: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  containerPopUpFilter: {
    width: 320,
    padding: 16,
    paddingBottom: 24,
    borderRadius: 16,
    backgroundColor: AppColors.color_FFFFFF,
  },
  titleFilter: { marginLeft: 16, fontSize: 16, fontFamily: FontText.ROBOTO_MEDIUM, color: AppColors.black },
  coverPopUpItemsFilter: {
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: 16,
    marginRight: 32,
    marginBottom: 8,
  },
  coverIconsFilter: { width: 16, height: 16, marginRight: 8 },
  textPopUpFilter: { width: '100%', fontSize: 14, fontFamily: FontText.ROBOTO_MEDIUM, color: AppColors.color_344054 },
  filterFooter: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    padding: 8,
    borderTopWidth: 1,
    borderTopColor: AppColors.color_D0D5DD,
  },
  cancelButton: { ...footerButton, borderColor: AppColors.color_D0D5DD },
  applyButton: { ...footerButton, borderColor: AppColors.color_EE0033, backgroundColor: AppColors.color_EE0033 },
  applyText: { fontFamily: FontText.ROBOTO_MEDIUM, color: AppColors.color_FFFFFF },

  fab: {
    position: 'absolute',
    right: 10,
    bottom: 60,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    padding: 8,
    borderRadius: 90,
    backgroundColor: AppColors.primaryColor,
  },
  textAddNew: { marginLeft: 8, fontSize: 14, fontFamily: FontText.ROBOTO_REGULAR, color: AppColors.color_FFFFFF },
  iconButtonAdd: { position: 'absolute', right: 10, bottom: 50, width: 45, height: 45, borderRadius: 15 },

  borderDetailWhenFoundNothing: {
    flex: 1,
    width: screenWidth,
    alignItems: 'center',
    justifyContent: 'center',
    elevation: 3,
    backgroundColor: AppColors.color_FFFFFF,
  },
  borderDetailContractDigitization: {
    flexDirection: 'row',
    marginHorizontal: 16,
    marginBottom: 16,
    paddingLeft: 18,
    paddingRight: 8,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: AppColors.COLOR_EAECF0,
    backgroundColor: AppColors.color_FFFFFF,
  },
  nameContent: { width: '85%', marginTop: 8, fontSize: 12, fontWeight: '400', fontFamily: FontText.ROBOTO_REGULAR },
  iconMiniMenu: { marginTop: 5, marginBottom: 12 },
  iconNextImage: { width: 20, height: 20, paddingBottom: 10, borderRadius: 10 },

  // Header of a collapsible section, closed and open: both look the same.
  shadow: {},
  borderBottom: {},
})
