import { AppColors } from '@/core/constants/colors'

/** How the user gives a signature's picture. */
export const SignatureType = { DRAW: 0, UPLOAD: 1 } as const

/** Sources of a signature's picture, by the id of the choice. */
export const ImageSignatureType = { SYSTEM: 1, UPLOAD: 2, DRAW_NEW: 3 } as const

/** The same sources in the service's list of those an enterprise allows. */
export const ImageSignature = {
  SYSTEM: 'default_image',
  UPLOAD: 'download_sign_image',
  DRAW_NEW: 'draw_sign_image',
} as const

/** Where the text stands beside the picture. */
export const SignaturePosition = {
  LEFT: 'left',
  RIGHT: 'right',
  TOP: 'top',
  BOTTOM: 'bottom',
  CENTER: 'center',
} as const

/** Shares of the width: the picture's, then the text's. The first is a new signature's. */
export const SIGNATURE_RATIO = ['30:70', '40:60', '50:50', '60:40', '70:30'] as const

/** Pens of the drawing pad. It starts with the second colour and the first size. */
export const SIGNATURE_COLOR = [AppColors.color_EE0033, AppColors.color_315EFF, AppColors.color_121517] as const
export const BRUSH_SIZE = [2, 4, 6] as const

/** Fonts of a signature's text. */
export const listFontConfig = [{ name: 'Roboto-Regular', value: 'Roboto', label: 'Roboto' }] as const
