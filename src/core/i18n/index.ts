import { makeAutoObservable, runInAction } from 'mobx'
import { vi } from '@/core/i18n/vi'
import { StorageKeys } from '@/core/storage'
import { keyValue } from '@/platform/keyValue'

/** Groups of texts; one group holds a further level. */
export type Texts = { [name: string]: string | Texts }

const tables: Record<string, Texts> = { vi }

/** Most users never need these. */
const OTHERS: Record<string, () => Promise<Texts>> = {
  en: async () => (await import('@/core/i18n/en')).en,
  ja: async () => (await import('@/core/i18n/ja')).ja,
  zh: async () => (await import('@/core/i18n/zh')).zh,
  es: async () => (await import('@/core/i18n/es')).es,
}

const find = (table: Texts | undefined, key: string): string | undefined => {
  const text = key
    .split('.')
    .reduce<
      string | Texts | undefined
    >((level, name) => (typeof level === 'object' && Object.hasOwn(level, name) ? level[name] : undefined), table)
  return typeof text === 'string' ? text : undefined
}

class Translations {
  /** The current language, whose texts were loaded before. Views that show a text follow it. */
  locale = 'vi'
  readonly defaultLocale = 'vi'
  readonly enableFallback = true

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  async load(locale: string) {
    if (!tables[locale] && OTHERS[locale]) tables[locale] = await OTHERS[locale]()
  }

  /** Takes the language that the user chose last; the first start stores the default one. */
  async restore() {
    try {
      const stored = await keyValue.getItem(StorageKeys.DEFAULT_LANGUAGE)
      if (stored) await this.load(stored)
      runInAction(() => (this.locale = stored ?? this.defaultLocale))
      if (stored === null) await keyValue.setItem(StorageKeys.DEFAULT_LANGUAGE, this.defaultLocale)
    } catch {
      // The default language stands.
    }
  }

  /** The text of a key, in Vietnamese when the language lacks it and "" when nobody wrote it. */
  t(key: string, options: object = {}): string {
    const text = this.find(key) ?? ''
    return text.replace(/\{\{(\w+)\}\}/g, (marker, name) => {
      const value = (options as Record<string, unknown>)[name]
      return value === undefined || value === null ? marker : String(value)
    })
  }

  exists(key: string) {
    return this.find(key) !== undefined
  }

  private find(key: string) {
    return find(tables[this.locale], key) ?? find(tables[this.defaultLocale], key)
  }
}

export const i18n = new Translations()
i18n.restore()

export const translate = (key: string, options?: object) => i18n.t(key, options)
