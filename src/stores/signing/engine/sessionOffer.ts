/*
 * Offers, after a signature, a spell in which further signatures need no approval of their own.
 * The service is asked first how long that may last; a usable duration leads to a question, and
 * the user's answer or the lack of an offer leads to `goOn`. A failed enquiry is logged and counts
 * as no offer, so it doesn't hold up the caller.
 */
import { accepted, submit } from '@/core/api/answers'
import { afterDialog, busy } from '@/core/dialogs'
import { showToastSuccess } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import type { SigningRun } from '@/stores/signing/engine/run'
import { certificateIds, post } from '@/stores/signing/engine/service'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

type Text = ViewFile_Store['edition']['text']

/**
 * 90 gives 1 hour and a rest of 30, so both parts are named; 120 leaves no rest and gives the
 * hours alone.
 */
export const inWords = (minutes: number, text: Text) => {
  const rest = minutes % 60
  const hours = `${Math.floor(minutes / 60)} ${text('common.hours')}`
  return rest ? `${hours} ${rest} ${text('common.minutes')}` : hours
}

const minutesOffered = async (store: ViewFile_Store, run: SigningRun) => {
  try {
    const reply = await post<{ duration?: number }>(store.edition.apis.cloudAaExtendConfig, certificateIds(run))
    await afterDialog(300)
    return reply.success ? reply.data?.duration : undefined
  } catch (error) {
    logError(error, 'Signing session')
    return undefined
  }
}

/** Asks whether the next signatures may do without an approval for a while, and then goes on. */
export const offerSession = async (store: ViewFile_Store, run: SigningRun, goOn: (isKept?: boolean) => void) => {
  const { apis, text } = store.edition
  const duration = await busy(() => minutesOffered(store, run))
  // Another run may have taken this one's place during the enquiry; going on here would act for
  // the wrong one.
  if (store.run !== run) return
  // A missing duration and zero both skip the question.
  if (!duration) return goOn()

  const keep = async () => {
    const reply = await busy(() =>
      accepted(submit(apis.cloudCaRegisterExtension, { body: { ...certificateIds(run), duration } })),
    )
    if (reply) showToastSuccess(text('stepFour.saveSessionSuccess'))
    goOn(true)
  }
  const question = `${text('setting.quesSaveSession')} ${run.order.signData.issuedTo ?? ''}?`
  const consequence = text('setting.timeSave', { time: inWords(duration, text) })
  store.store.confirmModalStore.openModal(
    `${question} ${consequence}`,
    keep,
    text('alert.alert'),
    undefined,
    text('common.confirm'),
    text('common.skip'),
    () => goOn(),
  )
}
