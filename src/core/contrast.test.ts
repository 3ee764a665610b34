/*
 * Guards the legibility of texts, with a contrast of 4.5 as the threshold. One test measures the
 * palette's text colours, another searches the source of the screens for pale ones, and the last
 * checks how `readable` darkens a colour. The search uses paths relative to the working directory,
 * so it has to run from the project's root.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, it } from 'vitest'
import { AppColors } from '@/core/constants'
import { contrast, readable } from '@/core/contrast'

const { text, textSoft, textQuiet, textRed, textBlue, BACKGROUND, color_F0F1F2, color_FDE6EB } = AppColors

it('the text colours can be read on every pale ground', () => {
  const pairs = [text, textSoft, textQuiet, textRed, textBlue].flatMap((ink) =>
    ['#FFFFFF', BACKGROUND, color_F0F1F2, color_FDE6EB].map((ground) => [ink, ground, contrast(ink, ground)]),
  )
  // What remains are whole triples, so a failure names ink, ground and ratio.
  expect(pairs.filter(([, , ratio]) => Number(ratio) < 4.5)).toEqual([])
})

it('no style gives a text a colour that is too pale for it', () => {
  const pale = ['components', 'navigation', 'screens'].flatMap((folder) =>
    readdirSync(join('src', folder), { recursive: true, encoding: 'utf8' })
      .filter((file) => /\.tsx?$/.test(file))
      .flatMap((file) => {
        const source = readFileSync(join('src', folder, file), 'utf8')
        // Only a colour written directly after `color: ` is found; one chosen by a condition or
        // held in a variable slips through. `backgroundColor` doesn't match, because of its
        // capital C.
        const inks = [...source.matchAll(/\bcolor: (?:AppColors\.(\w+)|'(#\w{6})')/g)]
        return inks.map(([, key, hex]) => ({ file, ink: hex ?? AppColors[key as keyof typeof AppColors] }))
      })
      // White is for texts on dark grounds.
      .filter(({ ink }) => contrast(ink, '#FFFFFF') > 1 && contrast(ink, '#FFFFFF') < 4.5),
  )
  expect(pale, 'Take one of the text… colours of AppColors').toEqual([])
})

it.each([
  ['#5CC969', '#EEFAF2'],
  ['#FF7C3A', '#FFFFFF'],
])("a mark's colour %s becomes readable on %s, and stays itself where it is", (color, ground) => {
  const ink = readable(color, ground)
  expect(contrast(ink, ground)).toBeGreaterThanOrEqual(4.5)
  // The upper bound catches darkening that goes further than needed: `readable` moves in steps of
  // 5% and stops at the first that reaches 4.5.
  expect(contrast(ink, ground)).toBeLessThan(5.5)
  expect(readable(ink, ground)).toBe(ink)
})
