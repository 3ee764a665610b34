import { AppColors } from '@/core/constants'
import { i18n } from '@/core/i18n'

const GREY = '#666666'

/** The first row with the label wins. */
const COLORS: [keys: string[], color: string][] = [
  [['progressContract.processing', 'mainContract.processing'], AppColors.color_1388CC],
  [['progressContract.completed2', 'mainContract.completed'], AppColors.color_00CC5C],
  [['progressContract.denied2', 'mainContract.denied'], AppColors.color_EE0033],
  [['progressUser.stopProcessing'], GREY],
  [['progressContract.cancelled', 'mainContract.cancelled'], AppColors.color_EE0033],
  [['mainContract.draft'], AppColors.color_EA9000],
  [['progressContract.unprocessed'], GREY],
  [['progressContract.connecting', 'mainContract.connecting'], AppColors.color_1388CC],
  [['progressContract.processingConfirm'], AppColors.color_1388CC],
  [['progressContract.waitForSigningFlowSetup'], '#B84F1F'],
  [['progressContract.completedConfirm'], AppColors.color_00CC5C],
  [['progressContract.denied', 'shortenFunc.refuse'], AppColors.color_EE0033],
]

/** The colour of a status word, which is given as it is shown. */
export const returnColorByStatus = (label: string) =>
  COLORS.find(([keys]) => keys.some((key) => i18n.t(key) === label))?.[1] ?? '#458021'

const INITIALLING: Record<number, string> = {
  1: 'Dừng xử lý',
  2: 'Đang xử lý',
  3: 'Đã từ chối',
  4: 'Đã ký nháy',
  5: 'Đã huỷ',
}

/** How far a participant's initialling has come. The words are the same in every language. */
export const convertProgressContractKN = (status: number) => INITIALLING[status] ?? 'Chờ thiết lập luồng ký'
