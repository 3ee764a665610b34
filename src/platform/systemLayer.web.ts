type Style = Partial<CSSStyleDeclaration>

/** What the phone's system draws is plain DOM: it needs no screen and stays when the app's own tree breaks. */
export const element = <K extends keyof HTMLElementTagNameMap>(tag: K, style: Style, text = '') => {
  const node = document.createElement(tag)
  Object.assign(node.style, style)
  node.textContent = text
  return node
}

/** A layer over the whole app, modals included. */
export const systemLayer = (style: Style) => {
  const layer = element('div', {
    position: 'fixed',
    inset: '0',
    zIndex: '2147483000',
    fontFamily: 'Roboto, system-ui, sans-serif',
    ...style,
  })
  document.body.append(layer)
  return layer
}
