/*
 * Builds a dialog from plain DOM elements, on a layer over the page. Buttons, a tap outside,
 * Escape and the returned function all end in `close`, which takes away the key listener and the
 * layer and gives the focus back. `onDismiss` runs just for the tap outside and Escape, and those
 * count only if the dialog is cancelable.
 */
import type { AlertButton, ShowAlert } from '@/platform/alert.types'
import { layerOpened } from '@/platform/layers'
import { element, systemLayer } from '@/platform/systemLayer.web'

const OK: AlertButton = { text: 'OK' }

export const showAlert: ShowAlert = (...dialog) => void openAlert(...dialog)

/** The same, for what closes by itself: the function that it gives does that. */
export const openAlert = (...[title, message, buttons, options = {}]: Parameters<ShowAlert>) => {
  const { cancelable = false, onDismiss } = options
  const layer = systemLayer({
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    background: 'rgba(0, 0, 0, 0.5)',
  })
  // Has to be read before the dialog takes the focus below.
  const focusedBefore = document.activeElement
  const layerClosed = layerOpened()

  const close = () => {
    window.removeEventListener('keyup', onKey, true)
    layer.remove()
    layerClosed()
    if (focusedBefore instanceof HTMLElement) focusedBefore.focus()
  }
  const dismiss = () => {
    close()
    onDismiss?.()
  }
  // An open dialog keeps the back key from everything behind it.
  const onKey = (event: KeyboardEvent) => {
    // Of several dialogs the topmost answers, which is the last element of the body; the listeners
    // of those below let the key pass.
    if (event.key !== 'Escape' || layer !== document.body.lastElementChild) return
    event.stopImmediatePropagation()
    if (cancelable) dismiss()
  }

  const dialog = element('div', {
    boxSizing: 'border-box',
    width: 'min(312px, 84%)',
    maxHeight: '80%',
    overflowY: 'auto',
    padding: '24px 24px 12px',
    borderRadius: '24px',
    background: '#fff',
    color: '#1f1f1f',
    outline: 'none',
  })
  dialog.tabIndex = -1
  dialog.setAttribute('role', 'alertdialog')
  dialog.setAttribute('aria-modal', 'true')
  dialog.setAttribute('aria-label', title)
  dialog.append(element('div', { fontSize: '20px', lineHeight: '26px', fontWeight: '500' }, title))
  if (message) {
    const style = { marginTop: '12px', fontSize: '15px', lineHeight: '21px', color: '#474747', whiteSpace: 'pre-line' }
    dialog.append(element('div', style, message))
  }

  const row = element('div', { display: 'flex', flexWrap: 'wrap', justifyContent: 'flex-end', marginTop: '16px' })
  // An empty list counts as none: a dialog without any button could not be closed by one.
  for (const { text, onPress, style } of buttons?.length ? buttons : [OK]) {
    const button = element(
      'button',
      {
        padding: '10px 12px',
        border: 'none',
        borderRadius: '20px',
        background: 'none',
        font: 'inherit',
        fontSize: '15px',
        fontWeight: '500',
        color: style === 'destructive' ? '#b3261e' : '#0b57d0',
        cursor: 'pointer',
      },
      text,
    )
    button.addEventListener('click', () => {
      // Closes first: `onPress` may open another dialog, which would lose the focus if it were
      // given back afterwards.
      close()
      onPress?.()
    })
    row.append(button)
  }
  dialog.append(row)
  layer.append(dialog)
  layer.addEventListener('click', (event) => {
    // Taps on the dialog bubble up to the layer too, but their target is an element inside it.
    if (cancelable && event.target === layer) dismiss()
  })
  // In the capture phase, so it runs before the listeners that wait for the key to bubble up.
  window.addEventListener('keyup', onKey, true)
  dialog.focus()
  return close
}
