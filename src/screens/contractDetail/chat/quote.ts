import { decodeFileName } from '@/core/contractFiles'
import { translate } from '@/core/i18n'
import type { Comment } from '@/stores/contract/contractDetail/types'

/** A comment in one line: its text, or the name of its first file. */
export const quoteOf = ({ content, attachments }: Comment) => {
  if (content || !attachments?.length) return content || ''
  return decodeFileName(attachments[0].fileName ?? '') || translate('listCustomerMenu.attachment')
}

/** A text in pieces, its web addresses apart. What ends the sentence is no part of an address. */
export const withLinks = (text: string) =>
  text
    .split(/(https?:\/\/[^\s]*[^\s.,;:!?)\]}'"])/i)
    .map((piece, i) => ({ text: piece, isLink: i % 2 === 1 }))
    .filter((piece) => piece.text)
