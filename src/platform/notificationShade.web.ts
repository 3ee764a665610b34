/*
 * Shows notifications as cards in one layer over the page. The layer is made for the first card,
 * shared by the later ones and dropped by `clearShade`, while a tapped card removes only itself.
 */
import { element, systemLayer } from '@/platform/systemLayer.web'

type Card = { title: string; body: string; onOpen: () => void }

let shade: HTMLElement | undefined

const openShade = () => {
  // The layer lets taps through to the page; each card takes them back for itself.
  shade ??= systemLayer({
    inset: '0 0 auto 0',
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    gap: '8px',
    padding: '12px',
    pointerEvents: 'none',
  })
  return shade
}

export const clearShade = () => {
  shade?.remove()
  // Without this the next card would land in a layer that is no longer in the page.
  shade = undefined
}

/** A notification of the system that stays until it is tapped or cleared. */
export const showNotification = ({ title, body, onOpen }: Card) => {
  const card = element('button', {
    width: '100%',
    maxWidth: '400px',
    padding: '12px 16px',
    border: 'none',
    borderRadius: '20px',
    background: '#fff',
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.25)',
    font: 'inherit',
    fontSize: '14px',
    lineHeight: '20px',
    textAlign: 'left',
    color: '#474747',
    cursor: 'pointer',
    pointerEvents: 'auto',
  })
  card.setAttribute('data-testid', 'system-notification')
  card.append(
    element('div', { fontSize: '12px' }, 'Parvela'),
    element('div', { fontWeight: '500', color: '#1f1f1f' }, title),
    element('div', { whiteSpace: 'pre-line' }, body),
  )
  card.addEventListener('click', () => {
    card.remove()
    onOpen()
  })
  openShade().prepend(card)
}
