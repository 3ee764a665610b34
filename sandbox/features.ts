import { common } from './common'
import type { Feature } from './service'
import { signIn } from './signIn'

export const features: Feature[] = [signIn, common]
