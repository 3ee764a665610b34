/*
 * Gathers the features of the sandbox into one ordered list. A feature is a function that
 * registers its own routes on the routers handed to it, so importing and listing it here answers
 * no request yet. The order is a rule wherever the paths of two features can match the same
 * request, because the one listed earlier comes first.
 */
import { certificates } from './certificates'
import { common } from './common'
import { contractActions } from './contractActions'
import { contractDetail } from './contractDetail'
import { contractEditor } from './contractEditor'
import { contractList } from './contractList'
import { customers } from './customers'
import { documents } from './documents'
import { ekycSigning } from './ekycSigning'
import { home } from './home'
import { internalActions } from './internalActions'
import { internalDocuments } from './internalDocuments'
import { internalMethods } from './internalMethods'
import { methodManagement } from './methodManagement'
import { internalSigning } from './internalSigning'
import { notifications } from './notifications'
import { portal } from './portal'
import { profile } from './profile'
import { registerVeluna } from './registerVeluna'
import { remoteSigning } from './remoteSigning'
import type { Feature } from './service'
import { settings } from './settings'
import { signIn } from './signIn'
import { signing } from './signing'
import { signingMethods } from './signingMethods'
import { survey } from './survey'
import { verification } from './verification'
import { videoCalls } from './videoCalls'

/**
 * A path with a parameter also matches a fixed word in the same place. A new feature with exact
 * paths therefore belongs before one whose patterns would take its requests.
 */
export const features: Feature[] = [
  signIn,
  certificates,
  common,
  // Its paths are more exact than those of the others.
  contractEditor,
  home,
  contractList,
  contractDetail,
  contractActions,
  customers,
  documents,
  ekycSigning,
  internalDocuments,
  internalActions,
  notifications,
  portal,
  profile,
  registerVeluna,
  remoteSigning,
  settings,
  // The internal host's own ways to sign go before those of both.
  internalSigning,
  signing,
  signingMethods,
  internalMethods,
  methodManagement,
  survey,
  verification,
  videoCalls,
]
