import { makeAutoObservable } from 'mobx'
import { en } from '@/core/i18n/en'
import { es } from '@/core/i18n/es'
import { ja } from '@/core/i18n/ja'
import { vi } from '@/core/i18n/vi'
import { zh } from '@/core/i18n/zh'

/** Groups of texts; one group holds a further level. */
export type Texts = { [name: string]: string | Texts }

const tables: Record<string, Texts> = { vi, en, ja, zh, es }

const find = (table: Texts | undefined, key: string): string | undefined => {
  // Only the first dots separate groups: a key name itself never holds one.
  const text = key.split('.').reduce<string | Texts | undefined>(
    (level, name) => (typeof level === 'object' && Object.hasOwn(level, name) ? level[name] : undefined),
    table,
  )
  return typeof text === 'string' ? text : undefined
}

class Translations {
  /** The current language. Views that show a text follow it. */
  locale = 'vi'
  readonly defaultLocale = 'vi'
  readonly enableFallback = true

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** The text of a key, in Vietnamese when the language lacks it and "" when nobody wrote it. */
  t(key: string, options: object = {}): string {
    const text = find(tables[this.locale], key) ?? find(tables.vi, key) ?? ''
    return text.replace(/\{\{(\w+)\}\}/g, (marker, name) => {
      const value = (options as Record<string, unknown>)[name]
      return value === undefined || value === null ? marker : String(value)
    })
  }

  exists(key: string) {
    return (find(tables[this.locale], key) ?? find(tables.vi, key)) !== undefined
  }
}

export const i18n = new Translations()

export const translate = (key: string, options?: object) => i18n.t(key, options)
