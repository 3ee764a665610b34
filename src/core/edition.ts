import { createContext, useContext } from 'react'
import { AuthApis, AuthApisInternal, type SharedApis } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import type { Store } from '@/core/store'

/** What differs between the contract editions and the internal one, for the code that serves both. */
export type Edition = {
  /** The endpoints that both hosts have. */
  apis: SharedApis
  /** The edition's own stores, under one name. Add a pair when shared code needs it. */
  stores: (root: Store) => {
    home: Store['mainStore'] | Store['mainContractStoreInternal']
    stepOne: Store['stepOneStore'] | Store['stepOneStoreInternal']
    changePassword: Store['changePasswordStore']
  }
  /** A text in the edition's wording. */
  text: (key: string, values?: object) => string
}

export const contractEdition: Edition = {
  apis: AuthApis,
  stores: (root) => ({
    home: root.mainStore,
    stepOne: root.stepOneStore,
    changePassword: root.changePasswordStore,
  }),
  text: (key, values) => i18n.t(key, values),
}

export const internalEdition: Edition = {
  apis: AuthApisInternal,
  stores: (root) => ({
    home: root.mainContractStoreInternal,
    stepOne: root.stepOneStoreInternal,
    changePassword: root.changePasswordStoreInternal,
  }),
  text: (key, values) => i18n.t(i18n.exists(`${key}Internal`) ? `${key}Internal` : key, values),
}

/** Each stack of screens provides its edition. */
export const EditionContext = createContext(contractEdition)

export const useEdition = () => useContext(EditionContext)
