/*
 * Builds one style sheet from the entries of `stylesShared` and those listed after them, many of
 * which start from the small text and card bases above. An entry added below the spread under a
 * shared name would replace the shared one whole, without merging the two. Sizes taken from the
 * screen are worked out once, when the module loads: with a width of 390 and a height of 800, the
 * menu is 224 wide and `coverPopUp` starts 100 down.
 */
import { StyleSheet } from 'react-native'
import { stylesShared } from '@/components/styles/screenCommon'
import { AppColors, FontText, textStyles } from '@/core/constants'
import { screenHeight, screenWidth } from '@/core/scaling'

/**
 * Meant to be spread first in an entry, so that the keys after it add to it or win. Without a
 * `lineHeight` the key is still there as undefined, so spreading this after a line height would
 * wipe that out.
 */
const regular = (fontSize: number, lineHeight?: number) => ({
  fontSize,
  lineHeight,
  fontFamily: FontText.ROBOTO_REGULAR,
})
const medium = (fontSize: number, lineHeight?: number) => ({
  fontSize,
  lineHeight,
  fontFamily: FontText.ROBOTO_MEDIUM,
})
/**
 * The plain and the selected card share this and differ only in background, so selecting one
 * doesn't shift the layout. `overflow` clips the content to the rounded corners.
 */
const documentCard = { marginHorizontal: 16, borderRadius: 12, overflow: 'hidden' } as const

/** The document list with its cards and menus, and the screens around a document. */
export const stylesDocumentScreenInternal = StyleSheet.create({
  ...stylesShared,
  iconBack: { width: 24, height: 24 },
  headerText: { ...regular(15), color: AppColors.color_FFFFFF },

  coverPopUp: { marginTop: screenHeight / 8, marginHorizontal: 15, alignItems: 'center' },
  containerPopUpMenu: {
    width: screenWidth - 166,
    borderRadius: 8,
    paddingVertical: 8,
    paddingHorizontal: 16,
    backgroundColor: AppColors.color_FFFFFF,
  },
  coverPopUpItemsTop: { flexDirection: 'row', borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  coverPopUpItemsCenter: { flexDirection: 'row', marginVertical: 8 },
  coverPopUpItemsBottom: {
    flexDirection: 'row',
    height: 60,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
  },
  textPopUp: {
    ...textStyles.sfProTextRegular,
    marginVertical: 8,
    textAlign: 'center',
    fontSize: 14,
    color: AppColors.COLOR_101828,
  },
  labelBottomButton: { ...medium(14), textAlign: 'center', color: AppColors.color_344054 },

  viewPdf: { marginHorizontal: 16 },
  borderDetailWhenFoundNothing: {
    flex: 1,
    width: screenWidth,
    alignItems: 'center',
    justifyContent: 'center',
    elevation: 3,
    backgroundColor: AppColors.BACKGROUND,
  },

  borderDetail: { ...documentCard, backgroundColor: AppColors.color_FFFFFF },
  borderDetailSelect: { ...documentCard, backgroundColor: AppColors.color_selected },
  cardContainer: { paddingVertical: 12 },
  headerRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 12,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: AppColors.color_F0F1F2,
  },
  detailAction: { flexDirection: 'row', alignItems: 'center' },
  detailText: { ...medium(14, 20), color: AppColors.primaryColor },
  detailIcon: { width: 16, marginLeft: 4 },
  titleBlock: { marginHorizontal: 12 },
  titleRow: { flexDirection: 'row' },
  title: { ...medium(16, 22), flex: 1, color: AppColors.color_2D3036 },
  subtitle: { ...regular(12, 16), marginTop: 2, color: AppColors.color_2D3036 },
  timeRow: { flexDirection: 'row', marginTop: 12 },
  timeText: { ...regular(12, 16), flex: 1, color: AppColors.color_6B7280 },

  borderContractName: { width: '100%', flexDirection: 'row', justifyContent: 'space-between', paddingLeft: 18 },
  name: {
    ...textStyles.sfProTextMedium,
    width: '85%',
    marginTop: 10,
    marginBottom: 5,
    fontSize: 18,
    color: AppColors.COLOR_101828,
  },
  iconMiniMenu: { marginTop: 10, marginRight: 18 },
  iconNextImage: { width: 16, height: 16, marginRight: 15 },
})
