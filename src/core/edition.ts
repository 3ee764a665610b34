import { createContext, useContext } from 'react'
import { AuthApis, AuthApisInternal, type SharedApis } from '@/core/api/endpoints'
import { getVelunaClients } from '@/core/api/remoteSigning'
import { getVelunaClients as getVelunaClientsInternal } from '@/core/api/remoteSigningInternal'
import { AppColors } from '@/core/constants'
import { i18n } from '@/core/i18n'
import type { Store } from '@/core/store'
import { useStore } from '@/core/storeContext'

/** The stores of the contract editions and of the internal one that shared code needs, under one name. */
const PAIRS = {
  addresses: ['addressStore', 'addressStoreInternal'],
  enterprise: ['enterpriseStore', 'enterpriseStoreInternal'],
  home: ['mainStore', 'mainContractStoreInternal'],
  stepOne: ['stepOneStore', 'stepOneStoreInternal'],
  stepTwo: ['stepTwoStore', 'stepTwoStoreInternal'],
  stepFour: ['stepFourStore', 'stepFourStoreInternal'],
  ekycSupport: ['ekycSupportStore', 'ekycSupportStoreInternal'],
  settings: ['settingScreenStore', 'settingScreenStoreInternal'],
  links: ['linkAccountStore', 'linkAccountStoreInternal'],
  notifications: ['notificationStore', 'notificationStoreInternal'],
  changePassword: ['changePasswordStore', 'changePasswordStoreInternal'],
  list: ['listContractStore', 'listContractStoreInternal'],
  cacheFile: ['cacheFileStore', 'cacheFileStoreInternal'],
  detail: ['detailContractStore', 'detailContractStoreInternal'],
  viewFile: ['viewFileStore', 'viewFileStoreInternal'],
  newMethod: ['addNewSignatureStore', 'addNewSignatureStoreInternal'],
  certificateLookup: ['listItemCTSStore', 'listItemCTSStoreInternal'],
  defaultMethod: ['certificateDefaultStore', 'certificateDefaultStoreInternal'],
  customers: ['listCustomerMenuStore', 'listCustomerMenuStoreInternal'],
  customer: ['detailCustomerStore', 'detailCustomerStoreInternal'],
  customerForm: ['addCustomerStore', 'addCustomerStoreInternal'],
  customerFiles: ['viewFileCustomerStore', 'viewFileCustomerStoreInternal'],
  profile: ['editProfileStore', 'editProfileStoreInternal'],
  verifySubject: ['verifySubjectStore', 'verifySubjectStoreInternal'],
  terms: ['confirmTermStore', 'confirmTermStoreInternal'],
  chooseMethod: ['chooseMethodSignStore', 'chooseMethodSignStoreInternal'],
  choosePhoto: ['choosePhotoSignStore', 'choosePhotoSignStoreInternal'],
  choosePosition: ['choosePositionSignStore', 'choosePositionSignStoreInternal'],
  pickPhotoVerify: ['pickPhotoVerifyStore', 'pickPhotoVerifyStoreInternal'],
  videoCall: ['videoCallStore', 'videoCallStoreInternal'],
  signEkyc: ['signEkycStore', 'signEkycStoreInternal'],
  actions: ['contractActionStore', 'contractActionStoreInternal'],
} as const satisfies Record<string, readonly [keyof Store, keyof Store]>

type Side = 0 | 1
type Siblings = { readonly [Name in keyof typeof PAIRS]: Store[(typeof PAIRS)[Name][Side]] }

/** Each is read, and so built, only when it is asked for. */
const storesOf = (side: Side) => (root: Store) =>
  new Proxy(PAIRS, { get: (pairs, name: keyof Siblings) => root[pairs[name][side]] }) as unknown as Siblings

/** What differs between the contract editions and the internal one, for the code that serves both. */
export type Edition = {
  /** Marks what the phone keeps for this edition: both hosts count their contracts from 1. */
  name: string
  /** Where the phone keeps the catalogue of addresses. */
  addressCopy: string
  /** The endpoints that both hosts have. */
  apis: SharedApis
  /** The remote-signing services. */
  getVelunaClients: typeof getVelunaClients
  /** The edition's own stores, under one name. */
  stores: (root: Store) => Siblings
  /** A text in the edition's wording. */
  text: (key: string, values?: object) => string
  /** The colour of signatures that are drawn. */
  ink: string
  /** The phone's pictures are opened for a signing method, or for a proof of identity, only with the user's permission. */
  asksForPictures: boolean
  /** A tap beside a question, and the back key, are "cancel". Otherwise the question waits for its answer. */
  canDismissQuestions: boolean
}

export const contractEdition: Edition = {
  name: 'contract',
  addressCopy: 'ADDRESS_CACHE',
  apis: AuthApis,
  getVelunaClients,
  stores: storesOf(0),
  text: (key, values) => i18n.t(key, values),
  ink: AppColors.color_121517,
  asksForPictures: false,
  canDismissQuestions: false,
}

export const internalEdition: Edition = {
  name: 'internal',
  addressCopy: 'ADDRESS_CACHE_INTERNAL',
  apis: AuthApisInternal,
  getVelunaClients: getVelunaClientsInternal,
  stores: storesOf(1),
  text: (key, values) => i18n.t(i18n.exists(`${key}Internal`) ? `${key}Internal` : key, values),
  ink: AppColors.COLOR_1570EF,
  asksForPictures: true,
  canDismissQuestions: true,
}

/** Each stack of screens provides its edition. */
export const EditionContext = createContext(contractEdition)

export const useEdition = () => useContext(EditionContext)

/** The stores of the edition whose stack the screen stands in. */
export const useStores = () => useEdition().stores(useStore())
