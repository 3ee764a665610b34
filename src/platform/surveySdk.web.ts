/*
 * Asks a survey service whether a user is to be surveyed and, if so, shows a card with five stars.
 * `ask` serves both steps: without an answer it puts the question, with one it delivers the
 * rating.
 */
import type { SurveyOptions, SurveySdk } from '@/platform/surveySdk.types'
import { element, systemLayer } from '@/platform/systemLayer.web'

const ask = async ({ baseUrl, apiKey, isdn, surveyTypeOrBusinessId }: SurveyOptions, answer?: number) => {
  // The id is appended directly, so `baseUrl` must bring its own separator. `JSON.stringify`
  // leaves out an undefined `answer`, so the first request carries `isdn` alone.
  const reply = await fetch(`${baseUrl}${encodeURIComponent(surveyTypeOrBusinessId)}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', 'X-Api-Key': apiKey },
    body: JSON.stringify({ isdn, answer }),
  })
  // `fetch` resolves for a status such as 500 too; throwing lets `rate` show the system error and
  // `startSurvey` reject.
  if (!reply.ok) throw new Error(`Survey service: ${reply.status}`)
  return (await reply.json()) as { isWanted: boolean }
}

/** A card at the bottom that leaves the rest of the screen in use. */
const showCard = (options: SurveyOptions) => {
  const layer = systemLayer({ inset: 'auto 0 0 0', display: 'flex', justifyContent: 'center', padding: '12px' })
  const card = element('div', {
    width: '100%',
    maxWidth: '400px',
    padding: '16px',
    borderRadius: '16px',
    background: '#fff',
    boxShadow: '0 4px 24px rgba(0, 0, 0, 0.3)',
    textAlign: 'center',
  })
  card.setAttribute('role', 'dialog')
  card.setAttribute('aria-label', options.surveyName)
  const button = (text: string, label: string, onClick: () => void) => {
    const look = { border: 'none', background: 'none', font: 'inherit', padding: '8px', cursor: 'pointer' }
    const node = element('button', { ...look, color: options.mainColorHex }, text)
    // Gives assistive technology "3 sao" where the text is a bare star.
    node.setAttribute('aria-label', label)
    node.addEventListener('click', onClick)
    return node
  }
  const close = button('Đóng', 'Đóng', () => layer.remove())

  const rate = async (answer: number) => {
    // Both outcomes become a text, so a failed request leaves no unhandled rejection behind the
    // `void` call.
    const thanks = await ask(options, answer).then(
      () => 'Cảm ơn bạn đã đánh giá!',
      () => options.systemError,
    )
    // The stars go once the reply is in, while the same close button stays.
    card.replaceChildren(element('div', {}, thanks), close)
  }
  const stars = element('div', { fontSize: '28px' })
  stars.append(...[1, 2, 3, 4, 5].map((star) => button('★', `${star} sao`, () => void rate(star))))
  card.append(element('div', { fontWeight: '500' }, options.surveyName))
  card.append(element('div', { marginTop: '4px' }, `Bạn hài lòng với ${options.appName} đến mức nào?`), stars, close)
  layer.append(card)
}

export const surveySdk: SurveySdk | undefined = {
  async startSurvey(options) {
    const { isWanted } = await ask(options)
    if (isWanted) showCard(options)
    // Resolves as soon as the card is up, without waiting for a rating.
    return isWanted
  },
}
