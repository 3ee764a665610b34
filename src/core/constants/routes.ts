import type { RouteProp } from '@react-navigation/native'

/** Names of the shared screens. Some look like paths; nothing reads them as such. */
export const RouterName = {
  HOME: '/home',
  LIST_CONTRACT: 'ListContract',
  DETAIL_CONTRACT: 'DetailContract',
  MY_DOCUMENT: '/my-document',
  STATISTICAL: 'statistical',
  NOTIFICATION: 'notification',
  COMMON_CONFIGURATION: '/common-configuration',
  SIGN_DOCUMENT: '/sign-document',
  GRANTING_NUMBER: '/granting-number',
  FORWARD_CONTRACT: '/forward-contract',
  LIST_SIGN_BATCH: 'listSignBatch',
  SYNC_SIGNING_METHOD: '/sync-signing-method',
  VIEW_FULL_DOCUMENT: '/view-full-document',
  VIEW_CONTRACT_FILE: '/view-contract-file',
  VIEW_CONTRACT_FILE_INTERNAL: '/view-contract-file-internal',
  VIEW_ATTACHMENT: '/view-attachment',
  VIEW_ATTACHMENT_INTERNAL: '/view-attachment-internal',
  VIEW_CONTRACT_LINKED: '/view-contract-linked',
  EASY_CA_INFORMATION: '/easy-ca-information',
  LINKED_ACCOUNT_MANAGEMENT: '/linked-account-management',
  QUESTIONS: '/questions',
  CONTACT: '/contact',
} as const

/** Every route, with its parameters. They are listed in `navigation/routes`. */
export type RouteParams = { [Name in keyof ReactNavigation.RootParamList]: ReactNavigation.RootParamList[Name] }

export type RouteName = keyof RouteParams

/** What `useRoute` gives in the screen of a route: `useRoute<RouteOf<'DetailContract'>>()`. */
export type RouteOf<Name extends RouteName> = RouteProp<RouteParams, Name>

/** A route with its parameters, as `navigate` and `replace` take them. */
export type Destination<Name extends RouteName = RouteName> = Name extends unknown
  ? undefined extends RouteParams[Name]
    ? [name: Name, params?: RouteParams[Name]]
    : [name: Name, params: RouteParams[Name]]
  : never

export const DEEPLINK = {
  /** Words found in a link. */
  SIGN_ANONYMOUS: 'sign-anonymous',
  RESET_PASS: 'reset-password',
  VIEW_DOCUMENT: 'view-document',
  SIGN_CONFIRM_DOCUMENT: 'sign-confirm-document',
  SIGN_ANONYMOUS_SHORTLINK_V: '/v/',
  SIGN_ANONYMOUS_SHORTLINK_S: '/s/',
  /** Lists that a linked document is opened from. */
  MINE: 'mine',
  WAITSIGN: 'waitSign',
  WAITAPPROVE: 'waitApprove',
  WAITINITIAL: 'waitInitial',
  WAITCONFIRM: 'waitConfirm',
  NEGOTIATE: 'negotiate',
  SHARE: 'share',
} as const
