import * as fontkit from 'fontkit'
import { degrees, PDFDocument, type PDFFont, type PDFPage, rgb } from '@cantoo/pdf-lib'
import { paperOf } from '../src/core/pageGeometry'
import { BOLD, REGULAR } from './pdf'

/** A signature on a page: its place and size on the page of `core/pageGeometry`, counted from its top left corner. */
export type Stamp = {
  page: number
  x: number
  y: number
  width: number
  height: number
  /** In Base64; without one the lines stand for the signature. */
  picture?: string
  lines: string[]
  /** Plain writing, such as a document's number. */
  text?: string
  letters?: { fontSize?: number; fontWeight?: string; fontStyle?: string }
}

const PEN = rgb(0.1, 0.3, 0.7)
const INK = rgb(0.1, 0.1, 0.12)
const INSET = 4

type Place = { x: number; y: number; width: number; height: number }

/** Where a number goes on in the next line. */
const BREAKS = [' ', '/', '-']

/** As the app shows it: from the upper left corner on, in as many lines as it takes. */
const write = (page: PDFPage, { text = '', letters = {} }: Stamp, place: Place, font: PDFFont) => {
  const { fontSize: size = 12, fontStyle } = letters
  const maxWidth = place.width - 2 * INSET
  const fits = text.split(/[ /-]/).every((part) => font.widthOfTextAtSize(part, size) < maxWidth)
  page.drawText(text, {
    x: place.x + INSET,
    y: place.y + place.height - INSET - size,
    size,
    font,
    // The space at the end of a line needs no room.
    maxWidth: maxWidth + font.widthOfTextAtSize(' ', size),
    lineHeight: size * 1.3,
    wordBreaks: fits ? BREAKS : [''],
    ySkew: degrees(fontStyle === 'italic' ? 12 : 0),
    color: INK,
  })
}

const onPaper = ({ x, y, width, height }: Stamp, page: PDFPage) => {
  const paper = paperOf(page.getSize())
  const scale = page.getWidth() / paper.width
  return {
    x: (x - paper.x) * scale,
    y: page.getHeight() - (y - paper.y + height) * scale,
    width: width * scale,
    height: height * scale,
  }
}

const embed = (document: PDFDocument, picture: string) => {
  const bytes = Buffer.from(picture.replace(/^data:.*?,/, ''), 'base64')
  return bytes[0] === 0xff ? document.embedJpg(bytes) : document.embedPng(bytes)
}

/** The file with the signatures on its pages. */
export const stampPdf = async (content: Uint8Array, stamps: Stamp[]) => {
  const document = await PDFDocument.load(content)
  document.registerFontkit(fontkit)
  const fontOf = (bytes: Uint8Array) => document.embedFont(bytes, { subset: true, features: { kern: false } })
  const font = await fontOf(REGULAR)
  for (const stamp of stamps) {
    const page = document.getPage(stamp.page - 1)
    const place = onPaper(stamp, page)
    if (stamp.text !== undefined) {
      write(page, stamp, place, stamp.letters?.fontWeight === 'bold' ? await fontOf(BOLD) : font)
    } else if (stamp.picture) {
      const picture = await embed(document, stamp.picture)
      const { width, height } = picture.scaleToFit(place.width, place.height)
      page.drawImage(picture, {
        x: place.x + (place.width - width) / 2,
        y: place.y + (place.height - height) / 2,
        width,
        height,
      })
    } else if (place.width) {
      page.drawRectangle({ ...place, borderColor: PEN, borderWidth: 0.7 })
      stamp.lines.forEach((line, i) =>
        page.drawText(line, { x: place.x + 6, y: place.y + place.height - 14 * (i + 1), size: 9, font, color: PEN }),
      )
    }
  }
  return document.save()
}
