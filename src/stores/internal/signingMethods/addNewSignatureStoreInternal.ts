/*
 * Turns the filled form of a new signing method into the endpoint and body that create it. The
 * mode set by setModeScreen decides both the endpoint and the owner number, so it has to be set
 * before the form is sent.
 */
import { AuthApisInternal } from '@/core/api/endpoints'
import { DATE_PATTERNS, formatDate } from '@/core/dates'
import { type Mode, ownerOf } from '@/stores/internal/signingMethods/signingMethodConstantsInternal'
import { AddNewSignatureStore } from '@/stores/signingMethods/AddNewSignatureStore'
import { creationOf, type NewMethod } from '@/stores/signingMethods/newMethod'
import type { MethodKind } from '@/stores/signingMethods/types'

/**
 * A date that gives no text is sent as null, not as an empty string.
 */
const withOffset = (date: unknown) => formatDate(date, DATE_PATTERNS.WITH_OFFSET) || null

/** The form of a new signing method of the user's own, or of their enterprise. */
export class addNewSignatureStoreInternal extends AddNewSignatureStore {
  modeScreen?: Mode = undefined

  get listTypeCertificate(): MethodKind[] {
    return ['CloudCA', 'SimCA']
  }

  setModeScreen(mode?: Mode) {
    this.modeScreen = mode
  }

  protected async loadRights() {}

  protected creation(form: NewMethod): [url: string, body: object] {
    const body = { ...creationOf(form, this.store.loginStore.enterpriseId, withOffset), isSync: undefined }
    // OTP takes this endpoint in either mode and carries no owner. A personal CloudCA goes to
    // createPersional with own 2.
    if (form.kind === 'OTP') return [AuthApisInternal.create, body]
    const url = this.modeScreen === 'enterprise' ? AuthApisInternal.create : AuthApisInternal.createPersional
    return [url, { ...body, own: ownerOf(this.modeScreen) }]
  }
}
