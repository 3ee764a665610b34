import type { NavigatorScreenParams } from '@react-navigation/native'
import type { Id } from '@/core/api/endpoints'
import type { RouterName } from '@/core/constants/routes'
import type { Contract, ContractFile, ContractListFilter, LinkedContract } from '@/stores/contractList/types'
import type { RecognisedCustomer } from '@/stores/customers/AddCustomer_Store'
import type { CareNotice } from '@/stores/home/careNotices'
import type { RenewedMethod } from '@/stores/internal/signingMethods/types'
import type { SigningMethod, Synchronisation } from '@/stores/signingMethods/types'

/** The routes of both editions' stacks, with the parameters that each is opened with. */
type SignedInRoutes = {
  // The tabs
  contract: undefined
  [RouterName.HOME]: undefined
  [RouterName.MY_DOCUMENT]: undefined
  [RouterName.STATISTICAL]: undefined
  [RouterName.NOTIFICATION]: undefined
  [RouterName.COMMON_CONFIGURATION]: undefined
  signInfo: undefined
  setting: undefined

  // Contracts
  /** A period of the dashboard, and what the list on the home tab goes back to afterwards. */
  [RouterName.LIST_CONTRACT]:
    | (Pick<ContractListFilter, 'dateStart' | 'dateEnd'> & {
        fromMainDashboard?: boolean
        previousListType?: number
        previousFilter?: ContractListFilter
        searchValue?: string
      })
    | undefined
  StatisticalScreen: undefined
  /** `listType`: what the lists go back to afterwards. */
  [RouterName.DETAIL_CONTRACT]: { listType?: number } | undefined
  DetailContractDigitization: undefined
  DetailVerify: undefined
  EditContract: { fromViewFile?: boolean } | undefined
  ChangeOwner: undefined
  [RouterName.FORWARD_CONTRACT]: { contractID: Id }

  // Files
  ViewFile: undefined
  [RouterName.VIEW_CONTRACT_FILE]: ContractFiles | undefined
  /** `base64Data`: the path here of the file to begin with, which shows until its own copy has come. */
  [RouterName.VIEW_CONTRACT_FILE_INTERNAL]: (ContractFiles & { base64Data?: string }) | undefined
  [RouterName.VIEW_ATTACHMENT]: Attachments
  [RouterName.VIEW_ATTACHMENT_INTERNAL]: Attachments
  /** `isShowDownload`: an ordinary contract, not a digitised one. */
  [RouterName.VIEW_CONTRACT_LINKED]: { contractLink: LinkedContract; isShowDownload: boolean }
  /** `base64Data`: the file's path here. `downloadFunction` brings a bar, downloads it, and tells how that went. */
  [RouterName.VIEW_FULL_DOCUMENT]: { base64Data: string; isImage?: boolean; downloadFunction?: () => void }
  DetailAttachment: { data: PickedFile }
  DetailAttachmentPdf: { data: PickedFile }
  DetailTestRecord: { data: PickedFile }
  DetailAcceptanceMinutes: { data: PickedFile }
  DetailAttachmentFile: PickedFile

  // Signing
  StepOne: { isApproveDocument?: boolean; isShowNoteSign?: boolean }
  StepTwo: { isApproveDocument?: boolean }
  StepThree: { isApproveDocument?: boolean; isDefaultCertificate?: boolean }
  StepFour: undefined
  StepOneConfirmation: undefined
  StepTwoConfirmation: undefined
  SignEkyc: undefined
  EkycSupport: undefined
  CameraSign: undefined
  [RouterName.SIGN_DOCUMENT]: {
    isApproveDocument?: boolean
    /** Of a default certificate, which then signs without a choice. */
    hasCheckDefaultCertificate?: boolean
    signBatch?: boolean
  }
  [RouterName.GRANTING_NUMBER]: { hasCheckDefaultCertificate?: boolean }
  [RouterName.LIST_SIGN_BATCH]: { listContract: Contract[] }

  // Means of signing
  ListSignature: { mode: 'personal' | 'enterprise' } | undefined
  /** `isScrollToBottom`: only to look at, from the choice of a default. */
  DetailSignnature: { item: SigningMethod; isScrollToBottom?: boolean }
  AddNewSignature:
    | {
        mode?: 'personal' | 'enterprise'
        /** Opened by the list of methods, not on the way to a signature. */
        isListMethod?: boolean
        /** A registered method's certificate as its provider has it now, and the method's place in the list. */
        dataSynchronized?: Synchronisation
        indexCertificate?: number
      }
    | undefined
  ListItemCTS: { fromVerifyTwoStep?: boolean; isShowPopupTwoStepVeify?: boolean } | undefined
  CertificateDefault: undefined
  registerVeluna: undefined
  [RouterName.EASY_CA_INFORMATION]: undefined
  /** `own`: 1 for a method of the enterprise, 2 for one of the user's own. */
  [RouterName.SYNC_SIGNING_METHOD]: { method: RenewedMethod; own: number }

  // Proof of identity
  VerifySubject: undefined
  VerifyCTS: undefined
  VerifyEKYC: undefined
  VerifySuccess: undefined
  Camera: undefined

  // Customers
  ListCustomerMenu: undefined
  DetailCustomer: undefined
  /** Shows what `ViewFileCustomer_Store` was told to open. */
  ViewFileCustomer: undefined
  /**
   * `customerId`: who is changed; without it a customer is added. `recognised`: what the service read of them from
   * photographs.
   */
  AddCustomer: { customerId?: Id; isFromDetail?: boolean; recognised?: RecognisedCustomer } | undefined
  AddCustomerAl: undefined

  // The user, settings and notices
  /** `isDisableBtn`: the change is forced. */
  ChangePassword: { isDisableBtn?: boolean; isVerifySubject?: boolean } | undefined
  DetailProfile: undefined
  EditProfile: undefined
  QuillonInfomation: { enterpriseType?: number | ''; currentScopeType?: number } | undefined
  linkAccountGoogleScreen: undefined
  [RouterName.LINKED_ACCOUNT_MANAGEMENT]: undefined
  'notification-cskh': { dataInfo: CareNotice[] }
}

/** Every route, with its parameters. */
type RouteParams = SignedInRoutes & {
  splash: undefined
  login: undefined
  forgot: undefined
  [RouterName.QUESTIONS]: undefined
  [RouterName.CONTACT]: undefined
  signAnonymousScreen: { urlSign: string; title: string }
  primaryStack: NavigatorScreenParams<SignedInRoutes> | undefined
  internalStack: NavigatorScreenParams<SignedInRoutes> | undefined
}

type Attachments = { attachments: ContractFile[]; initialIndex?: number }

type ContractFiles = {
  /** The open contract's files, in the store's order; without them the store's own. */
  attachments?: ContractFile[]
  initialIndex?: number
  initialPage?: number
  contractName?: string
  /** Learns where the reader was when the screen closes. */
  onBack?: (page: number, fileIndex: number) => void
}

type PickedFile = { fileName?: string; base64?: string; type?: string }

declare global {
  namespace ReactNavigation {
    // Makes `useNavigation` check the routes that it opens.
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends RouteParams {}
  }
}
