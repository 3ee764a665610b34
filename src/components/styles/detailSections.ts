/*
 * Gives the headers, titles and text blocks of sections that fold their looks in one flat style
 * sheet. Both wrapper entries take the same `spread` object, while the other entries stand alone.
 * Empty entries such as `containerCollapse` add nothing, but keep the key there for whoever reads
 * it.
 */
import { StyleSheet } from 'react-native'
import { AppColors, FontText } from '@/core/constants'

/**
 * `as const` keeps 'row' and 'center' as literal types; widened to `string` they would not fit the
 * style types.
 */
const spread = {
  width: '100%',
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
} as const

/** Collapsible sections of the internal edition's customer and profile screens. */
export const stylesDetailSections = StyleSheet.create({
  containerCollapse: {},
  headerCollapse: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.color_EFEFEF,
  },
  wrapperClossape: spread,
  wrapperClossapeType: spread,
  title: { fontSize: 16, fontFamily: FontText.ROBOTO_MEDIUM, color: '#111111' },
  titleValue: { fontSize: 16, fontFamily: FontText.ROBOTO_REGULAR, color: AppColors.color_AAAAAA },
  collapse: { marginBottom: 0 },
  containerView: { flex: 1 },
  textTitleInfo: {
    marginTop: 16,
    marginHorizontal: 16,
    marginBottom: 5,
    fontSize: 14,
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.COLOR_98A2B3,
  },
  textInfo: {
    flex: 1,
    marginHorizontal: 16,
    marginBottom: 16,
    fontSize: 18,
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.color_101828,
  },
  onlyTextInfo: { margin: 16, fontSize: 16, fontFamily: FontText.ROBOTO_MEDIUM, color: '#111111' },
  lineInfo: { width: '100%', height: 1, backgroundColor: AppColors.color_EFEFEF },
})
