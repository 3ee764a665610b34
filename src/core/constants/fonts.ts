/**
 * Maps the keys that code uses for fonts to the family names themselves; key and name are not
 * always spelled alike.
 */
export const FontText = {
  FS_PF_BeauSans_Pro: 'FS-PF-BeauSans-Pro',
  FS_PF_BeauSans_Pro_SemiBold: 'FS-PF-BeauSans-Pro-SemiBold',
  FS_PFBeauSansPro_Light: 'FS-PF-BeauSans-Pro-Light',
  FS_PFBeauSansPro_Bold: 'FS-PF-BeauSans-Pro-Bold',
  ROBOTO_REGULAR: 'Roboto-Regular',
  ROBOTO_MEDIUM: 'Roboto-Medium',
  ROBOTO_BOLD: 'Roboto-Bold',
  ROBOTO_REGULAR_ITALIC: 'Roboto-Italic',
  ROBOTO_MEDIUM_ITALIC: 'Roboto-MediumItalic',
} as const
