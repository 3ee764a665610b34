/** The ring's measures, in points. */
const [OUTER, INNER, GAP, ROUNDING] = [80, 50, 2, 8]
const LABEL_RADIUS = 98

type Slice = { from: number; to: number }

/** Where each amount stands on the ring, in radians from the top. */
export const slicesOf = (amounts: readonly number[]): Slice[] => {
  const total = amounts.reduce((sum, amount) => sum + amount, 0)
  let to = 0
  return amounts.map((amount) => ({ from: to, to: (to += (amount / total) * 2 * Math.PI) }))
}

const at = (radius: number, angle: number) => `${radius * Math.sin(angle)} ${-radius * Math.cos(angle)}`

/**
 * A slice with rounded corners: the path runs a stroke's half inside its edge, and the stroke, joined round, fills the
 * rest. A thin slice is rounded less.
 */
export const sliceShape = ({ from, to }: Slice) => {
  const rounding = Math.min(ROUNDING, Math.max(0.5, ((to - from) * INNER - GAP) / 4))
  const [outer, inner] = [OUTER - rounding, INNER + rounding]
  const room = (radius: number) => Math.min((rounding + GAP / 2) / radius, (to - from) / 2)
  const isLong = to - from - 2 * room(outer) > Math.PI ? 1 : 0
  const [outerStart, outerEnd] = [from + room(outer), to - room(outer)]
  const [innerStart, innerEnd] = [from + room(inner), to - room(inner)]
  return {
    strokeWidth: 2 * rounding,
    d: [
      `M ${at(outer, outerStart)}`,
      `A ${outer} ${outer} 0 ${isLong} 1 ${at(outer, outerEnd)}`,
      `L ${at(inner, innerEnd)}`,
      `A ${inner} ${inner} 0 ${isLong} 0 ${at(inner, innerStart)} Z`,
    ].join(' '),
  }
}

/** Beside the middle of a slice, outside the ring. */
export const labelPlace = ({ from, to }: Slice) => {
  const middle = (from + to) / 2
  return { x: LABEL_RADIUS * Math.sin(middle), y: -LABEL_RADIUS * Math.cos(middle) }
}
