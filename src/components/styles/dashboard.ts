import { StyleSheet } from 'react-native'
import { AppColors, FontText } from '@/core/constants'

/** Rows of the dashboards and the screens around them. */
export const stylesDashboard = StyleSheet.create({
  btnSelect: { borderRadius: 12, backgroundColor: AppColors.color_FFFFFF },
  rowContent: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  title: { flex: 1, marginRight: 8 },
  column: { flex: 1, marginLeft: 10 },
  text: { flexShrink: 1, fontSize: 15, marginLeft: 10, fontFamily: FontText.FS_PF_BeauSans_Pro_SemiBold },
  textContent: { fontSize: 15, textAlign: 'left', marginBottom: 4, fontFamily: FontText.FS_PF_BeauSans_Pro_SemiBold },
  textSubTitle: { fontSize: 12, color: AppColors.color_201f1f, fontFamily: FontText.FS_PF_BeauSans_Pro },
  textRed: { color: AppColors.textRed, fontSize: 13 },
  viewWaitSign: { flexDirection: 'row', alignItems: 'center' },
  borderIndex: { borderRadius: 10, justifyContent: 'center', backgroundColor: AppColors.color_138DD11A },
  index: {
    fontSize: 13,
    marginHorizontal: 8,
    textAlign: 'right',
    fontFamily: FontText.FS_PF_BeauSans_Pro,
    color: AppColors.textBlue,
  },
  borderIcon: { width: 45, height: 45, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  chevron: { width: 8, height: 12, marginLeft: 12 },
  viewBtn: { marginBottom: 26 },
  viewBtnLast: { marginBottom: 0 },
  bodyContainer: { marginVertical: 17, marginHorizontal: 9 },
})
