/*
 * Builds the style sheet of a list screen from three small bases, which entries use as they are or
 * spread and extend. It takes nothing from `stylesShared`, so a change to the common header or
 * background doesn't reach it. The filter's cover lies over the whole screen, with both `zIndex`
 * and `elevation` raised because Android also stacks by elevation. Its widths depend on each
 * other: on a screen 390 wide the panel gets 350, an icon with its margins 35 and the text 305,
 * which leaves 10 spare. Line heights are set for tablets only; elsewhere undefined leaves them to
 * the font.
 */
import { StyleSheet } from 'react-native'
import { AppColors, FontText } from '@/core/constants'
import { screenHeight, screenWidth } from '@/core/scaling'
import { device } from '@/platform/device'

/**
 * Stands behind both `safeAreaView` and `container`, so the two can't drift apart in colour and
 * show a seam.
 */
const filling = { flex: 1, backgroundColor: AppColors.color_F9F9F9 } as const
/**
 * Serves unchanged as the entry `searchBar` and as the base of `searchBarFill`, whose right
 * padding counts within the full width: in a parent 360 wide, 325 are left for the content.
 */
const searchBar = { width: '100%', height: 40, borderRadius: 10 } as const
/**
 * Centres on both axes, whichever way the children run. Five entries build on it, so a change here
 * moves them all; `iconMiniMenu` spells out its own alignment because its content starts at the
 * top.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const

/** The customer list, its rows and menus, and the collapsible sections of the detail screens. */
export const stylesListScreen = StyleSheet.create({
  safeAreaView: filling,
  container: filling,

  viewHeader: {
    justifyContent: 'flex-end',
    overflow: 'hidden',
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
    backgroundColor: AppColors.primaryColor,
  },
  header: { ...centred, flexDirection: 'row', marginBottom: 16 },
  viewIconBack: { position: 'absolute', top: 0, left: 15, zIndex: 1 },
  iconBack: { width: 30, height: 30 },
  headerText: { fontSize: 15, color: AppColors.color_FFFFFF, fontFamily: FontText.FS_PF_BeauSans_Pro_SemiBold },

  taskBar: { width: '100%', flexDirection: 'row', paddingHorizontal: 15, marginBottom: 17 },
  searchBar,
  searchBarFill: { ...searchBar, paddingRight: 35 },
  inputListSearch: {
    flex: 1,
    borderRadius: 20,
    paddingLeft: 40,
    fontSize: 12,
    fontFamily: FontText.FS_PF_BeauSans_Pro,
    backgroundColor: AppColors.color_FFFFFF,
  },
  imageXInputsearch: { width: 12, height: 12, tintColor: AppColors.borderInput_normal_6D7073 },
  iconFilter: centred,

  iconButtonAdd: { position: 'absolute', right: 10, bottom: 50, zIndex: 1, width: 45, height: 45, borderRadius: 15 },
  popoverContainer: { height: 110 },
  divider: { height: 1, marginHorizontal: 13, backgroundColor: '#D1D1D1' },
  popOverItem: { padding: 18 },
  firstItem: {},
  popOverText: { color: AppColors.black },
  selectedItem: { color: '#FF0000' },

  borderDetailWhenFoundNothing: {
    ...centred,
    width: screenWidth,
    elevation: 3,
    backgroundColor: AppColors.color_FFFFFF,
  },

  coverPopUpFilter: {
    ...centred,
    position: 'absolute',
    width: screenWidth,
    height: screenHeight,
    zIndex: 1000,
    elevation: 1000,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  containerPopUpFilter: {
    width: screenWidth - 40,
    borderRadius: 10,
    paddingVertical: 5,
    backgroundColor: AppColors.color_FFFFFF,
  },
  coverPopUpItemsFilter: { minHeight: 30, flexDirection: 'row', alignItems: 'center', marginVertical: 6 },
  coverIconsFilter: { width: 15, height: 15, marginHorizontal: 10 },
  textPopUpFilter: { width: screenWidth - 85, fontSize: 14, lineHeight: device.isTablet ? 24 : undefined },

  borderDetailContractDigitization: {
    marginTop: 15,
    marginHorizontal: 15,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: AppColors.color_selected,
    backgroundColor: AppColors.color_FFFFFF,
  },
  borderContractName: {
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: 5,
    paddingLeft: 10,
  },
  name: {
    width: '85%',
    marginTop: 10,
    marginBottom: 5,
    fontSize: 14,
    lineHeight: device.isTablet ? 20 : undefined,
    fontFamily: FontText.FS_PF_BeauSans_Pro_SemiBold,
  },
  nameContent: { width: '85%', marginBottom: 10, fontSize: 12, lineHeight: device.isTablet ? 20 : undefined },
  iconMiniMenu: { width: 50, height: 50, alignItems: 'center', justifyContent: 'flex-start', paddingTop: 10 },
  iconNextImage: {
    ...centred,
    width: 20,
    height: 20,
    marginRight: 15,
    borderRadius: 10,
    backgroundColor: AppColors.color_EFEFEF,
  },

  // Header of a collapsible section, closed and open: both look the same.
  shadow: {},
  borderBottom: {},
})
