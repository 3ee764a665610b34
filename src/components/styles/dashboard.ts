import { StyleSheet } from 'react-native'
import { AppColors, FontText } from '@/core/constants'

const badge = { borderRadius: 10, justifyContent: 'center' } as const
const badgeText = {
  fontSize: 13,
  marginHorizontal: 8,
  textAlign: 'right',
  fontFamily: FontText.FS_PF_BeauSans_Pro,
} as const

/** Rows of the dashboards and the screens around them. */
export const stylesDashboard = StyleSheet.create({
  btnSelect: { borderRadius: 12, backgroundColor: AppColors.color_FFFFFF },
  rowContent: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  title: { flex: 1, marginRight: 8 },
  column: { flex: 1, marginLeft: 10 },
  text: { flexShrink: 1, fontSize: 15, marginLeft: 10, fontFamily: FontText.FS_PF_BeauSans_Pro_SemiBold },
  textContent: { fontSize: 15, textAlign: 'left', marginBottom: 4, fontFamily: FontText.FS_PF_BeauSans_Pro_SemiBold },
  textSubTitle: { fontSize: 12, color: AppColors.color_201f1f, fontFamily: FontText.FS_PF_BeauSans_Pro },
  textRed: { color: 'red', fontSize: 13 },
  viewWaitSign: { flexDirection: 'row', alignItems: 'center' },
  borderIndex: { ...badge, backgroundColor: AppColors.color_138DD11A },
  index: { ...badgeText, color: AppColors.color_138DD1 },
  borderIndexExpired: { ...badge, backgroundColor: AppColors.color_FCCCD6 },
  indexExpired: { ...badgeText, color: AppColors.primaryColor },
  borderIcon: { width: 45, height: 45, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  chevron: { width: 8, height: 12, marginLeft: 12 },
  viewBtn: { marginBottom: 26 },
  viewBtnLast: { marginBottom: 0 },
  headerBackGround: {
    height: 90,
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
    backgroundColor: AppColors.primaryColor,
  },
  headerTitle: { height: 90, justifyContent: 'flex-end', alignItems: 'center', paddingBottom: 12 },
  titleStyle: {
    height: 26,
    fontSize: 15,
    color: AppColors.color_FFFFFF,
    fontFamily: FontText.FS_PF_BeauSans_Pro_SemiBold,
  },
  scrollViewStyle: {
    width: '100%',
    paddingHorizontal: 9.5,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: AppColors.color_FBF9FC,
  },
  containerItem: {
    marginTop: 24,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: AppColors.color_FFFFFF,
  },
  bodyContainer: { marginVertical: 17, marginHorizontal: 9 },
})
