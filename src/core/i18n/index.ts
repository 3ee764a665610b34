import { makeAutoObservable, runInAction } from 'mobx'
import { en } from '@/core/i18n/en'
import { es } from '@/core/i18n/es'
import { ja } from '@/core/i18n/ja'
import { vi } from '@/core/i18n/vi'
import { zh } from '@/core/i18n/zh'
import { StorageKeys } from '@/core/storage'
import { keyValue } from '@/platform/keyValue'

/** Groups of texts; one group holds a further level. */
export type Texts = { [name: string]: string | Texts }

const tables: Record<string, Texts> = { vi, en, ja, zh, es }

const find = (table: Texts | undefined, key: string): string | undefined => {
  const text = key
    .split('.')
    .reduce<
      string | Texts | undefined
    >((level, name) => (typeof level === 'object' && Object.hasOwn(level, name) ? level[name] : undefined), table)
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

  /** Takes the language that the user chose last; the first start stores the default one. */
  async restore() {
    try {
      const stored = await keyValue.getItem(StorageKeys.DEFAULT_LANGUAGE)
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
