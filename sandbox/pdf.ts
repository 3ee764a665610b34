/*
 * Draws contracts and filled forms as PDF files. `newDocument` prepares the fonts, `layout`
 * decides which articles stand on which page, and a `Writer` per page puts down text from top to
 * bottom, with `wrap` breaking the lines. The writer's `y` is shared by its methods, so the order
 * of calls is the order on the page. No method starts a new page, so callers must give each page
 * only what fits. Measured word widths are kept across documents.
 */
import { randomBytes } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import * as fontkit from 'fontkit'
import { PDFDocument, type PDFFont, type PDFPage, rgb } from '@cantoo/pdf-lib'

/** The contract texts in the service's PDF files: 1, 3 or 12 pages with places for both signatures at the end. */

export type Side = { name: string; taxCode: string; representative: string; address?: string }
export type ContractText = { code: string; name: string; sides: [Side, Side]; pages: number }

/**
 * A4 in points, 72 to the inch. Swapped, the two values give a page lying across.
 */
const WIDTH = 595.28
const HEIGHT = 841.89
const MARGIN = 56
const INK = rgb(0.1, 0.1, 0.12)
const PALE = rgb(0.45, 0.47, 0.5)

/**
 * An article's number is its position plus one. `layout` refers to these numbers, and a clause of
 * article 4 cites article 2, so changing the order means changing both.
 */
const ARTICLES: [title: string, ...clauses: string[]][] = [
  [
    'Đối tượng của hợp đồng',
    'Bên A giao và Bên B nhận thực hiện các công việc, cung cấp hàng hoá, dịch vụ nêu tại hợp đồng này và các phụ lục kèm theo.',
    'Phụ lục là phần không tách rời của hợp đồng. Khi phụ lục khác với hợp đồng về cùng một nội dung, các bên áp dụng văn bản ký sau.',
  ],
  [
    'Giá trị hợp đồng và thanh toán',
    'Tổng giá trị hợp đồng là 186.500.000 đồng (Một trăm tám mươi sáu triệu năm trăm nghìn đồng), đã bao gồm thuế giá trị gia tăng.',
    'Bên A tạm ứng 30% trong vòng 05 ngày làm việc kể từ ngày ký; 70% còn lại được thanh toán sau khi hai bên ký biên bản nghiệm thu.',
    'Việc thanh toán được thực hiện bằng chuyển khoản vào tài khoản mà Bên B thông báo bằng văn bản.',
  ],
  [
    'Thời hạn thực hiện',
    'Hợp đồng có hiệu lực 12 tháng kể từ ngày bên cuối cùng ký. Trước khi hết hạn 30 ngày, các bên thông báo cho nhau về việc gia hạn.',
    'Bên B chịu trách nhiệm thực hiện đúng tiến độ. Mọi thay đổi về tiến độ phải được Bên A đồng ý bằng văn bản.',
  ],
  [
    'Quyền và nghĩa vụ của Bên A',
    'Cung cấp đầy đủ thông tin, tài liệu và mặt bằng cần thiết để Bên B thực hiện công việc.',
    'Kiểm tra chất lượng, yêu cầu Bên B khắc phục những phần chưa đạt và thanh toán đúng hạn theo Điều 2.',
  ],
  [
    'Quyền và nghĩa vụ của Bên B',
    'Bảo đảm chất lượng, số lượng và thời gian giao như đã thoả thuận; bảo hành trong 12 tháng kể từ ngày nghiệm thu.',
    'Giữ gìn tài sản của Bên A, tuân thủ quy định về an toàn lao động và phòng cháy, chữa cháy tại nơi làm việc.',
  ],
  [
    'Bảo mật thông tin',
    'Các bên không tiết lộ thông tin của nhau cho bên thứ ba nếu không được đồng ý bằng văn bản, trừ trường hợp pháp luật yêu cầu.',
    'Nghĩa vụ này còn hiệu lực trong 02 năm sau khi hợp đồng chấm dứt.',
  ],
  [
    'Phạt vi phạm và bồi thường',
    'Bên chậm thực hiện nghĩa vụ chịu phạt 0,05% giá trị phần chậm cho mỗi ngày, nhưng không quá 8% giá trị phần nghĩa vụ bị vi phạm.',
    'Bên vi phạm bồi thường thiệt hại thực tế, trực tiếp mà bên kia phải chịu.',
  ],
  [
    'Sự kiện bất khả kháng',
    'Thiên tai, dịch bệnh, hoả hoạn và quyết định của cơ quan nhà nước có thẩm quyền là sự kiện bất khả kháng.',
    'Bên gặp sự kiện bất khả kháng thông báo cho bên kia trong vòng 03 ngày và được miễn trách nhiệm trong thời gian sự kiện diễn ra.',
  ],
  [
    'Giải quyết tranh chấp và điều khoản chung',
    'Tranh chấp được giải quyết trước hết bằng thương lượng. Nếu không đạt được thoả thuận, tranh chấp được đưa ra toà án có thẩm quyền.',
    'Hợp đồng được ký bằng chữ ký điện tử và có giá trị pháp lý như văn bản giấy.',
  ],
]

const WORKS = [
  'Khảo sát hiện trạng',
  'Cung cấp vật tư',
  'Lắp đặt và chạy thử',
  'Đào tạo người sử dụng',
  'Nghiệm thu và bàn giao',
]

/**
 * Read once when the module loads, so a missing font package fails at import and not at the first
 * document.
 */
const fontFile = (name: string) =>
  readFileSync(createRequire(import.meta.url).resolve(`@expo-google-fonts/roboto/${name}.ttf`))
export const REGULAR = fontFile('400Regular/Roboto_400Regular')
export const BOLD = fontFile('700Bold/Roboto_700Bold')

/** Writes lines from the top of a page down. */
class Writer {
  /**
   * The baseline of the next line, measured from the bottom of the page as PDF does, so writing
   * makes it smaller.
   */
  private y: number
  constructor(
    private page: PDFPage,
    private regular: PDFFont,
    private bold: PDFFont,
  ) {
    // On an upright A4 page the first baseline is at 841.89 - 56 - 16 = 769.89.
    this.y = page.getHeight() - MARGIN - 16
  }

  gap(height: number) {
    this.y -= height
  }

  /**
   * Taken from the page, so the same methods fill an upright page (483.28) and one lying across
   * (729.89).
   */
  private get width() {
    return this.page.getWidth() - 2 * MARGIN
  }

  text(text: string, { size = 11, isBold = false, x = MARGIN, width = this.width, isCentred = false } = {}) {
    const font = isBold ? this.bold : this.regular
    for (const line of wrap(text, font, size, width)) {
      // Adds up words and spaces just as `wrap` does, from widths at size 1, so a line is not
      // measured anew as a whole.
      const length = line.split(' ').reduce((sum, word) => sum + widthOf(word, font) + widthOf(' ', font), 0) * size
      const left = isCentred ? x + (width - length) / 2 : x
      this.page.drawText(line, { x: left, y: this.y, size, font, color: INK })
      // Leaves `y` ready for the next line: at size 11 it moves down by 16.5.
      this.y -= size * 1.5
    }
  }

  article(number: number) {
    const [title, ...clauses] = ARTICLES[number - 1]
    this.text(`Điều ${number}. ${title}`, { isBold: true, size: 12 })
    clauses.forEach((clause, i) => this.text(`${number}.${i + 1}. ${clause}`))
    this.gap(8)
  }

  /** One line of a table, with a rule below. */
  row(cells: string[], columns: number[], isBold = false) {
    // Every cell starts at the same height, and `y` ends where the last cell left it. Cells
    // therefore have to fit on one line each; they are not wrapped to their column.
    const top = this.y
    cells.forEach((cell, i) => {
      this.y = top
      this.text(cell, { x: columns[i], isBold })
    })
    // After a cell of size 11, `y` is 16.5 below the row's baseline, so the rule lies 7.5 below
    // it. With the gap that follows, the next row starts 24.5 below this one.
    this.page.drawLine({
      start: { x: MARGIN, y: this.y + 9 },
      end: { x: MARGIN + this.width, y: this.y + 9 },
      thickness: 0.5,
      color: PALE,
    })
    this.gap(8)
  }

  signatures([a, b]: [Side, Side]) {
    const width = this.width / 2
    // The block stands at height 230, or lower if the text reaches further down. Both sides start
    // from the same `top`, so they stay level.
    const top = Math.min(this.y, 230)
    for (const [title, side, x] of [
      ['BÊN A', a, MARGIN],
      ['BÊN B', b, MARGIN + width],
    ] as const) {
      this.y = top
      this.text(`ĐẠI DIỆN ${title}`, { x, width, isBold: true, isCentred: true })
      this.text('(Ký, ghi rõ họ tên)', { x, width, size: 10, isCentred: true })
      // Leaves room for the signature between title and name. From 230 the name lands at 100, well
      // above the footer at 32.
      this.y = top - 130
      this.text(side.representative, { x, width, isBold: true, isCentred: true })
    }
  }
}

/** Widths at size 1, by font and word. Measuring is by far the slowest part of the work. */
const widths = new Map<string, number>()

const widthOf = (word: string, font: PDFFont) => {
  // The font's name is the same in every document, so widths measured for one serve the next.
  // Measuring at size 1 lets one entry serve all sizes, as width grows in step with size.
  const key = `${font.name} ${word}`
  const width = widths.get(key) ?? font.widthOfTextAtSize(word, 1)
  widths.set(key, width)
  return width
}

const wrap = (text: string, font: PDFFont, size: number, width: number) => {
  const lines: string[][] = [[]]
  let used = 0
  for (const word of text.split(' ')) {
    const added = (widthOf(word, font) + widthOf(' ', font)) * size
    // Each word counts with a space after it. With a width of 100 and words of 40 including the
    // space, two fit (80) and the third would make 120, so it opens a new line. A word wider than
    // the line is not split.
    if (used + added > width) {
      lines.push([])
      used = 0
    }
    lines[lines.length - 1].push(word)
    used += added
  }
  return lines.map((words) => words.join(' '))
}

const heading = (writer: Writer, { code, name, sides }: ContractText) => {
  writer.text('CỘNG HÒA XÃ HỘI CHỦ NGHĨA VIỆT NAM', { isBold: true, size: 12, isCentred: true })
  writer.text('Độc lập - Tự do - Hạnh phúc', { isBold: true, isCentred: true })
  writer.gap(14)
  writer.text(name.toUpperCase(), { isBold: true, size: 15, isCentred: true })
  writer.text(`Số: ${code}`, { isCentred: true })
  writer.gap(10)
  sides.forEach((side, i) => {
    writer.text(`BÊN ${'AB'[i]}: ${side.name}`, { isBold: true })
    const taxCode = side.taxCode ? `Mã số thuế: ${side.taxCode}. ` : ''
    writer.text(`${taxCode}Người đại diện: ${side.representative}.`)
    writer.gap(4)
  })
  writer.gap(6)
}

const appendix = (writer: Writer, number: number) => {
  // Positions for a page lying across: the last column starts at 616, which is beyond the edge of
  // an upright page.
  const columns = [MARGIN, MARGIN + 40, MARGIN + 360, MARGIN + 560]
  writer.text(`PHỤ LỤC ${number}`, { isBold: true, size: 14, isCentred: true })
  writer.text(`Khối lượng công việc và tiến độ đợt ${number}`, { isCentred: true })
  writer.gap(14)
  writer.row(['TT', 'Công việc', 'Thời hạn', 'Giá trị (đồng)'], columns, true)
  // In appendix 2 the first row is due in 5 days at 2,500,000, and each further row adds 4 days
  // and 1,250,000.
  WORKS.forEach((work, i) =>
    writer.row([`${i + 1}`, work, `${5 + i * 4} ngày`, ((number + i) * 1_250_000).toLocaleString('vi-VN')], columns),
  )
  writer.gap(10)
  writer.text('Các bên nghiệm thu từng phần ngay khi hoàn thành. Biên bản nghiệm thu là căn cứ để thanh toán.')
}

/** Which articles stand on which page. */
const layout = (pages: number) => {
  if (pages === 1) return [[1, 2]]
  // An empty list stands for an appendix page. Twelve pages give two of articles, nine appendices
  // and the last articles; three pages give no appendix. The count has to be 1 or at least 3 for
  // the result to have that many pages.
  return [[1, 2, 3], [4, 5, 6, 7], ...Array.from({ length: pages - 3 }, () => []), [8, 9]]
}

const newDocument = async (title: string) => {
  const document = await PDFDocument.create()
  // pdf-lib needs fontkit before it can embed fonts from font files.
  document.registerFontkit(fontkit)
  document.setTitle(title)
  // `subset` embeds only the characters that are used. With kerning off, the width of a line is
  // the sum of its words and spaces, which `wrap` and the centring count on.
  const regular = await document.embedFont(REGULAR, { subset: true, features: { kern: false } })
  const bold = await document.embedFont(BOLD, { subset: true, features: { kern: false } })
  return { document, regular, bold }
}

type FormText = { name: string; sides: [Side, Side]; lines: [label: string, value: string][]; attachedBytes?: number }

/** A template with the values of its form; the signatures follow on the second page. */
export const formPdf = async ({ name, sides, lines, attachedBytes = 0 }: FormText) => {
  const { document, regular, bold } = await newDocument(name)
  const [first, second] = [1, 2].map(() => new Writer(document.addPage([WIDTH, HEIGHT]), regular, bold))
  first.text(name.toUpperCase(), { isBold: true, size: 15, isCentred: true })
  first.gap(10)
  // A line without a value is printed as a bold heading, without the colon.
  for (const [label, value] of lines) first.text(value ? `${label}: ${value}` : label, { size: 10, isBold: !value })
  second.article(9)
  second.signatures(sides)
  // Random bytes hardly compress, so the file really grows by about the requested size.
  if (attachedBytes) await document.attach(randomBytes(attachedBytes), 'phu-luc.bin')
  return document.save()
}

export const contractPdf = async (text: ContractText) => {
  const { document, regular, bold } = await newDocument(`${text.code} - ${text.name}`)

  layout(text.pages).forEach((articles, i) => {
    // Tables lie across their pages.
    const page = document.addPage(articles.length ? [WIDTH, HEIGHT] : [HEIGHT, WIDTH])
    const writer = new Writer(page, regular, bold)
    const footer = { y: 32, size: 9, font: regular, color: PALE }
    page.drawText(text.code, { ...footer, x: MARGIN })
    page.drawText(`Trang ${i + 1}/${text.pages}`, { ...footer, x: page.getWidth() - MARGIN - 50 })
    if (i === 0) heading(writer, text)
    // Index 2 is the first page that can be an appendix, so it becomes number 1; with 12 pages the
    // numbers run from 1 to 9.
    if (articles.length === 0) appendix(writer, i - 1)
    articles.forEach((number) => writer.article(number))
    // Comes after the articles, because the place of the signatures depends on how far down the
    // text went.
    if (i === text.pages - 1) writer.signatures(text.sides)
  })
  return document.save()
}
