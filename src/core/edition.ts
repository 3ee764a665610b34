import { createContext, useContext } from 'react'
import { AuthApis, AuthApisInternal, type SharedApis } from '@/core/api/endpoints'
import { getVelunaClients } from '@/core/api/remoteSigning'
import { getVelunaClients as getVelunaClientsInternal } from '@/core/api/remoteSigningInternal'
import { i18n } from '@/core/i18n'
import type { Store } from '@/core/store'

/** What differs between the contract editions and the internal one, for the code that serves both. */
export type Edition = {
  /** Marks what the phone keeps for this edition: both hosts count their contracts from 1. */
  name: string
  /** The endpoints that both hosts have. */
  apis: SharedApis
  /** The remote-signing services. */
  getVelunaClients: typeof getVelunaClients
  /** The edition's own stores, under one name. Add a pair when shared code needs it. */
  stores: (root: Store) => {
    home: Store['mainStore'] | Store['mainContractStoreInternal']
    stepOne: Store['stepOneStore']
    stepTwo: Store['stepTwoStore']
    stepFour: Store['stepFourStore']
    ekycSupport: Store['ekycSupportStore']
    changePassword: Store['changePasswordStore']
    list: Store['listContractStore']
    cacheFile: Store['cacheFileStore']
    detail: Store['detailContractStore']
    viewFile: Store['viewFileStore']
    newMethod: Store['addNewSignatureStore']
    certificateLookup: Store['listItemCTSStore']
    defaultMethod: Store['certificateDefaultStore']
    customers: Store['listCustomerMenuStore']
    customer: Store['detailCustomerStore']
    customerForm: Store['addCustomerStore']
    customerFiles: Store['viewFileCustomerStore']
    profile: Store['editProfileStore']
    verifySubject: Store['verifySubjectStore']
    terms: Store['confirmTermStore']
    chooseMethod: Store['chooseMethodSignStore']
    choosePhoto: Store['choosePhotoSignStore']
    choosePosition: Store['choosePositionSignStore']
    pickPhotoVerify: Store['pickPhotoVerifyStore']
    videoCall: Store['videoCallStore']
    signEkyc: Store['signEkycStore']
  }
  /** A text in the edition's wording. */
  text: (key: string, values?: object) => string
}

export const contractEdition: Edition = {
  name: 'contract',
  apis: AuthApis,
  getVelunaClients,
  stores: (root) => ({
    home: root.mainStore,
    stepOne: root.stepOneStore,
    stepTwo: root.stepTwoStore,
    stepFour: root.stepFourStore,
    ekycSupport: root.ekycSupportStore,
    changePassword: root.changePasswordStore,
    list: root.listContractStore,
    cacheFile: root.cacheFileStore,
    detail: root.detailContractStore,
    viewFile: root.viewFileStore,
    newMethod: root.addNewSignatureStore,
    certificateLookup: root.listItemCTSStore,
    defaultMethod: root.certificateDefaultStore,
    customers: root.listCustomerMenuStore,
    customer: root.detailCustomerStore,
    customerForm: root.addCustomerStore,
    customerFiles: root.viewFileCustomerStore,
    profile: root.editProfileStore,
    verifySubject: root.verifySubjectStore,
    terms: root.confirmTermStore,
    chooseMethod: root.chooseMethodSignStore,
    choosePhoto: root.choosePhotoSignStore,
    choosePosition: root.choosePositionSignStore,
    pickPhotoVerify: root.pickPhotoVerifyStore,
    videoCall: root.videoCallStore,
    signEkyc: root.signEkycStore,
  }),
  text: (key, values) => i18n.t(key, values),
}

export const internalEdition: Edition = {
  name: 'internal',
  apis: AuthApisInternal,
  getVelunaClients: getVelunaClientsInternal,
  stores: (root) => ({
    home: root.mainContractStoreInternal,
    stepOne: root.stepOneStoreInternal,
    stepTwo: root.stepTwoStoreInternal,
    stepFour: root.stepFourStoreInternal,
    ekycSupport: root.ekycSupportStoreInternal,
    changePassword: root.changePasswordStoreInternal,
    list: root.listContractStoreInternal,
    cacheFile: root.cacheFileStoreInternal,
    detail: root.detailContractStoreInternal,
    viewFile: root.viewFileStoreInternal,
    newMethod: root.addNewSignatureStoreInternal,
    certificateLookup: root.listItemCTSStoreInternal,
    defaultMethod: root.certificateDefaultStoreInternal,
    customers: root.listCustomerMenuStoreInternal,
    customer: root.detailCustomerStoreInternal,
    customerForm: root.addCustomerStoreInternal,
    customerFiles: root.viewFileCustomerStoreInternal,
    profile: root.editProfileStoreInternal,
    verifySubject: root.verifySubjectStoreInternal,
    terms: root.confirmTermStoreInternal,
    chooseMethod: root.chooseMethodSignStoreInternal,
    choosePhoto: root.choosePhotoSignStoreInternal,
    choosePosition: root.choosePositionSignStoreInternal,
    pickPhotoVerify: root.pickPhotoVerifyStoreInternal,
    videoCall: root.videoCallStoreInternal,
    signEkyc: root.signEkycStoreInternal,
  }),
  text: (key, values) => i18n.t(i18n.exists(`${key}Internal`) ? `${key}Internal` : key, values),
}

/** Each stack of screens provides its edition. */
export const EditionContext = createContext(contractEdition)

export const useEdition = () => useContext(EditionContext)
