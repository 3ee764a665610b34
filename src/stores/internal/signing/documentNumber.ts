import type { TextStyle } from 'react-native'
import { formatDate } from '@/core/dates'
import { recordIn } from '@/core/nulls'

type Token = { configKey: string; configValue?: string }

/** How a type of documents is numbered. */
export type NumberTemplate = { template?: Token[]; currentNumberValue?: number | string }

/** A place for the number, or for something else that is written on the document with it. */
export type NumberBox = { metadata?: string; content?: string }

const isNumberBox = ({ metadata }: NumberBox) => recordIn(metadata).type === 'CONTRACT_NUMBER'

/** What stands in a place: the number, or the day. Nobody knows what others hold. */
export const textIn = ({ metadata }: NumberBox, number = '', now = new Date()) => {
  const { type } = recordIn(metadata)
  if (type === 'CONTRACT_NUMBER') return number
  return type ? formatDate(now, String(type)) : ''
}

type Letters = Pick<TextStyle, 'fontSize' | 'fontStyle' | 'fontWeight' | 'textDecorationLine'>

/** How it is written there; the size in points of the paper. */
export const lettersIn = ({ metadata }: NumberBox): Letters => {
  const { fontSize, fontStyle, fontWeight, textDecoration } = recordIn(metadata)
  const given = { fontStyle, fontWeight, textDecorationLine: textDecoration }
  const set = Object.fromEntries(Object.entries(given).filter(([, value]) => value))
  return { fontSize: Number(fontSize) || 12, ...set }
}

/** The number that the service will give a document, as far as the phone can tell. */
export const numberByTemplate = (
  { template, currentNumberValue }: NumberTemplate,
  boxes: NumberBox[],
  now = new Date(),
) => {
  const typed = recordIn(boxes.find(isNumberBox)?.content).contractInput
  const written = ({ configKey, configValue }: Token) => {
    switch (configKey) {
      case 'DD':
      case 'MM':
      case 'YYYY':
        return formatDate(now, configValue ?? configKey)
      case 'CONFIG_INPUT':
      case 'SERVICE_TYPE_CODE':
        return configValue
      case 'CONTRACT_INPUT':
        return typed
      default:
        return currentNumberValue
    }
  }
  return (template ?? []).map((token) => written(token) ?? '').join('')
}
