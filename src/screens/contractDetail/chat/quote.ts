import { decodeFileName } from '@/core/contractFiles'
import { translate } from '@/core/i18n'
import type { Comment } from '@/stores/contractDetail/types'

/** A comment in one line: its text, or the name of its first file. */
export const quoteOf = ({ content, attachments }: Comment) => {
  if (content || !attachments?.length) return content || ''
  return decodeFileName(attachments[0].fileName ?? '') || translate('listCustomerMenu.attachment')
}

const addressOf = (text: string) => (/^www/i.test(text) ? `https://${text}` : text)

/** A text in pieces, with the addresses of web pages. What ends the sentence is no part of an address. */
export const withLinks = (text: string) =>
  text
    .split(/((?<![\w@.])(?:https?:\/\/|www\.)[^\s]*[^\s.,;:!?)\]}'"])/i)
    .map((piece, i) => ({ text: piece, url: i % 2 ? addressOf(piece) : undefined }))
    .filter((piece) => piece.text)
