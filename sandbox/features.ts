import { common } from './common'
import { contractList } from './contractList'
import { home } from './home'
import { notifications } from './notifications'
import type { Feature } from './service'
import { signIn } from './signIn'

export const features: Feature[] = [signIn, common, home, contractList, notifications]
