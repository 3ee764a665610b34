import { AppColors } from '@/core/constants'
import { convertStatusContract, type Maybe } from '@/core/statusWordsInternal'

/**
 * Colours that belong to the internal edition's vocabulary of statuses, though no screen shows them: a change here is
 * seen nowhere. What screens show is `getInternalStatusColor` in `core/statusWordsInternal`.
 */

const DOCUMENT_COLORS: Record<string, string | undefined> = {
  'listContract.draft': AppColors.color_EA9000,
  'listContract.processing': AppColors.color_1388CC,
  'listContract.connectingInternal': AppColors.color_1388CC,
  'listContract.denied': AppColors.color_EE0033,
  'listContract.cancelled': AppColors.color_EE0033,
}

/**
 * The colour of the word for what has become of a document.
 * @public
 */
export const returnColorByStatus = (status: Maybe<number>, isSetSignFlow?: Maybe<boolean>) =>
  DOCUMENT_COLORS[convertStatusContract(status, isSetSignFlow) ?? ''] ?? '#458021'

const { COLOR_FEF3F2: PALE_RED, COLOR_B42318: DARK_RED, COLOR_FAAD14: YELLOW, color_13C2C2: TEAL } = AppColors

const DOCUMENT_BADGES: Record<number, [backgroundColor: string, textColor: string] | undefined> = {
  2: [AppColors.COLOR_FFFAEB, YELLOW],
  3: [PALE_RED, DARK_RED],
  4: [AppColors.color_DCF5F3, TEAL],
  5: [PALE_RED, DARK_RED],
  6: [AppColors.COLOR_EFF8FF, AppColors.COLOR_175CD3],
  9: [AppColors.color_E6FFFB, TEAL],
  10: [AppColors.color_FFFBE6, YELLOW],
  11: [AppColors.color_E6FFFB, TEAL],
  12: [AppColors.color_F3E9EA, DARK_RED],
  13: [AppColors.color_FFFBE6, YELLOW],
  14: [PALE_RED, DARK_RED],
}

/**
 * The colours of a badge that tells what has become of a document.
 * @public
 */
export const getColorStatusOfContact = (status: Maybe<number>) => {
  const [backgroundColor, textColor] = DOCUMENT_BADGES[status ?? 0] ?? [AppColors.COLOR_E8EAEF, AppColors.color_344054]
  return { backgroundColor, textColor }
}
