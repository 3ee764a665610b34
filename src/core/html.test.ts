/*
 * Checks the parser's runs in full, then the plain words that `wordsOf` makes of them.
 */
import { expect, test } from 'vitest'
import { readHtml, wordsOf } from '@/core/html'

test('paragraphs, looks, lists and entities', () => {
  const html = `<p>Kính gửi <b>Quý khách</b>&nbsp;&amp; đối tác,</p>
    <font color="#EE0033">Bảo trì <i>23:00</i></font> hệ thống<br/>Xem <a href="https://parvela.example">tại đây</a>
    <ul><li>Một</li><li>Hai</li></ul>`
  // `font` breaks the line on both sides, so " hệ thống" stands alone. The line break after the
  // link shrinks to one space.
  expect(readHtml(html)).toEqual([
    [{ text: 'Kính gửi ' }, { text: 'Quý khách', bold: true }, { text: '\u00a0& đối tác,' }],
    [
      { text: 'Bảo trì ', color: '#EE0033' },
      { text: '23:00', color: '#EE0033', italic: true },
    ],
    [{ text: ' hệ thống' }],
    [{ text: 'Xem ' }, { text: 'tại đây', underline: true, href: 'https://parvela.example' }, { text: ' ' }],
    [{ text: '• ' }, { text: 'Một' }],
    [{ text: '• ' }, { text: 'Hai' }],
  ])
})

// A "<" that opens no tag stays text, and the unmatched `</i>` closes nothing.
test('scripts and broken tags leave nothing but text', () => {
  expect(wordsOf('<script>alert("<b>x</b>")</script><style>p{}</style>1 < 2 <b>đậm</i></p>')).toBe('1 < 2 đậm')
})

// Line breaks survive here because `wordsOf` turns them into `<br>` first.
test('the words alone keep their lines, and no link', () => {
  expect(wordsOf('Bạn đã ký <a href="https://evil.example">Hợp đồng</a>\nLúc 8:00<br>Hà Nội')).toBe(
    'Bạn đã ký Hợp đồng\nLúc 8:00\nHà Nội',
  )
})
