import { Icons, Pictures } from '@/core/pictures'

/** Forms that the sign-in card shows. */
export const LOGIN_SCREENS = {
  LOGIN: 'login',
  LOGIN_SSO: 'login_sso',
  FORGOT_PASSWORD: 'forgot',
  ENTER_EMAIL_PHONE: 'verify',
  RESET_PASSWORD: 'reset_password',
} as const
export type LoginScreen = (typeof LOGIN_SCREENS)[keyof typeof LOGIN_SCREENS]

/** Steps of the internal edition's verification screens. */
export const TypeScreen = { SCREEN_1: 0, SCREEN_2: 1, SCREEN_3: 2, SCREEN_4: 3 } as const

/** The languages that a user can pick. The first stands for one that is not in the list. */
export const SUPPORTED_LANGUAGES = [
  { code: 'vi', name: 'Tiếng Việt', flag: Icons.VIETNAM, shortName: 'VIE' },
  { code: 'en', name: 'English', flag: Icons.UK, shortName: 'ENG' },
  { code: 'zh', name: '中文', flag: Icons.CN, shortName: '中文' },
  { code: 'es', name: 'Español', flag: Pictures.spain, shortName: 'ESP' },
] as const
