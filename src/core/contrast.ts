type Rgb = number[]

const rgbOf = (color: string): Rgb => [1, 3, 5].map((at) => parseInt(color.slice(at, at + 2), 16))

const luminance = (color: Rgb) => {
  const [red, green, blue] = color.map((part) => {
    const share = part / 255
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
  })
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

/** How clearly two colours, each as "#RRGGBB", stand apart: from 1 to 21. A text needs 4.5 to be read with ease. */
export const contrast = (one: string, other: string) => {
  const [dark, light] = [one, other].map((color) => luminance(rgbOf(color))).sort((a, b) => a - b)
  return (light + 0.05) / (dark + 0.05)
}

/** A colour of a picture or mark, darkened as far as a text on a pale ground needs, or a white text on the colour. */
export const readable = (color: string, ground = '#FFFFFF') => {
  let text = color
  for (let share = 0.95; share > 0 && contrast(text, ground) < 4.5; share -= 0.05) {
    const parts = rgbOf(color).map((part) => Math.round(part * share))
    text = `#${parts.map((part) => part.toString(16).padStart(2, '0')).join('')}`
  }
  return text
}
