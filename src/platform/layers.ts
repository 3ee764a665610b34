import { action, observable } from 'mobx'

/** What lies above the screens: dialogs, sheets, busy overlays, the system's alerts. */
const layers = observable.set<symbol>()

const QUIET_MS = 300

const quiet = observable.box(true)
let timer: ReturnType<typeof setTimeout> | undefined

/** Another layer or screen is in front than a moment ago. */
export const frontChanged = action(() => {
  quiet.set(false)
  clearTimeout(timer)
  timer = setTimeout(
    action(() => quiet.set(true)),
    QUIET_MS,
  )
})

/** A layer has opened; the function it gives says that it has closed. */
export const layerOpened = action(() => {
  const layer = Symbol()
  layers.add(layer)
  frontChanged()
  return action(() => {
    if (layers.delete(layer)) frontChanged()
  })
})

export const isLayerOpen = () => layers.size > 0

/** False right after a change: a journey's next dialog may be about to open, and a tap may be meant for the last. */
export const isQuiet = () => quiet.get()
