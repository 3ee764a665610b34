import { runInAction } from 'mobx'
import { accepted, ask, submit, tellFailure } from '@/core/api/answers'
import { NETWORK_ERROR } from '@/core/api/client'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { VELUNA_ORDER_STATUS } from '@/core/constants'
import { afterDialog, busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { nameOf } from '@/core/ids'
import { Latest } from '@/core/latest'
import { recordIn } from '@/core/nulls'
import { restoreFirstValues } from '@/core/observableStore'
import type { Store } from '@/core/store'
import { showToastError } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import { type EnterpriseProfile, holderOf, holderOfOrder, type OrderMetadata } from '@/stores/registerVeluna/holder'
import { AWAITED, isAtWork, orderOf, STEP_OF } from '@/stores/registerVeluna/order'
import { orderPicture, pictureNameOf, profilePicture } from '@/stores/registerVeluna/pictures'
import { type OrderPoll, type OrderState, pollOrder } from '@/stores/registerVeluna/poll'
import type {
  Identification,
  IdentityPicture,
  IdentityPictures,
  IssuedCertificate,
  OrderStatus,
  PictureName,
  ServiceDocument,
  VelunaPackage,
} from '@/stores/registerVeluna/types'

const { NEW, SIGN, WAIT_SIGN, HAND_OVER, WAIT_HAND_OVER, DONE, CANCEL } = VELUNA_ORDER_STATUS

/** How the service says that a one-time password is wrong or too old. */
const REFUSED_SIGNATURES = ['40001', '50007']

type CurrentOrder = { status: OrderStatus; orderId?: Id; id?: Id; metadata?: string }
type Details = { orderId: string; bpId: string; certificate: IssuedCertificate }

const metadataOf = ({ metadata }: CurrentOrder): OrderMetadata => recordIn(metadata)

const noDocument = () => void showToastError(i18n.t('viewFile.errorFile'))

/**
 * The registration for a Veluna certificate: an order that the service moves from status to status, and the wizard that
 * follows it. The user may leave at any time; the order is taken up again at the step where it stands.
 */
export class RegisterVeluna_Store {
  currentPosition = 0
  listPackage: VelunaPackage[] = []
  /** The `productOfferingId` of the chosen package. */
  productIdSelected?: Id = undefined

  /** The certificate's holder as the service knows them, from the profile or from the order under way. */
  informationCustomer?: Identification = undefined
  /** The same as the user has sent it. */
  informationSaveCustomer?: Identification = undefined
  /** The enterprise's profile leaves the province of the contact address open, or has one that can't be chosen. */
  isEnabledSelectProvince = true
  /** The pictures that the service has already. */
  fontId?: IdentityPicture = undefined
  backId?: IdentityPicture = undefined
  face?: IdentityPicture = undefined

  orderId = ''
  /** "" without an order. */
  statusProccess: OrderStatus | '' = ''
  /** What lies over the wizard: it waits for the service, has given up waiting, tells a failure or the good end. */
  dialog?: 'waiting' | 'paused' | 'failed' | 'accepted' = undefined
  messageCallApiFail = ''

  private details?: Details = undefined
  private poll?: OrderPoll = undefined
  /** A second tap orders nothing twice. */
  private isSending = false
  /** What comes late belongs to a wizard that was left. */
  private readonly visits = new Latest()

  constructor(readonly store: Store) {}

  get packageSelected() {
    return this.listPackage.find((it) => it.productOfferingId === this.productIdSelected)
  }

  /** Package and form can change as long as no order is under way. */
  get isEditable() {
    return ['', CANCEL, DONE].includes(this.statusProccess)
  }

  /** The order has reached what the user waits for. */
  get canContinue() {
    return this.statusProccess === AWAITED[this.currentPosition]
  }

  /** The certificate that the order has brought. */
  get detailOrder(): IssuedCertificate {
    return this.detailsOfOrder?.certificate ?? {}
  }

  private get detailsOfOrder() {
    return this.details?.orderId === this.orderId ? this.details : undefined
  }

  private get order() {
    return { enterpriseId: this.store.loginStore.enterpriseId, orderId: this.orderId }
  }

  setCurrentPosition(position: number) {
    this.currentPosition = position
  }

  setProductIdSelected(id: Id) {
    if (this.isEditable) this.productIdSelected = id
  }

  closeDialog() {
    this.dialog = undefined
  }

  /** Stops waiting for the order. The service goes on with it. */
  end() {
    this.poll?.finish({ kind: 'left' })
    this.visits.cancel()
  }

  /** Nothing is left of the wizard, whatever becomes of the order. */
  resetForm() {
    this.end()
    restoreFirstValues(this)
  }

  /** Starts with the packages on offer. Tells whether they came: only then can the wizard open. */
  async getListVelunaPackage() {
    this.resetForm()
    const wanted = this.visits.begin()
    const { enterpriseId } = this.order
    const reply = await busy(() =>
      accepted(ask<{ _return?: VelunaPackage[] | null }>(AuthApis.getListVelunaPackage, { body: { enterpriseId } })),
    )
    if (!reply || !wanted()) return false
    this.setListPackage(reply.data?._return ?? [])
    return true
  }

  /** The first package is chosen. */
  setListPackage(packages: VelunaPackage[]) {
    this.listPackage = packages
    this.productIdSelected = packages[0]?.productOfferingId
  }

  /** The wizard opens, at the step of the order under way if there is one. */
  async comp() {
    this.visits.begin()
    await busy(() => Promise.all([this.followOrder(), this.store.addressStore.ensureAddressData()]))
  }

  /** Looks up the enterprise's order and goes to where it stands. */
  private async followOrder() {
    const wanted = this.visits.join()
    const { enterpriseId } = this.order
    try {
      const reply = await ask<CurrentOrder>(AuthApis.getStatusVelunaRegister, { body: { enterpriseId } })
      if (wanted() && reply.success) await this.setCurrentProcessSign(reply.data)
    } catch (error) {
      logError(error, 'Veluna order under way')
    }
  }

  private async setCurrentProcessSign(order?: CurrentOrder) {
    const wanted = this.visits.join()
    const step = order ? STEP_OF[order.status] : undefined
    await this.getInformationIdentification(order && step ? metadataOf(order) : undefined)
    if (!wanted()) return
    runInAction(() => {
      this.statusProccess = order && step ? order.status : ''
      this.orderId = order && step ? String(order.orderId ?? order.id ?? '') : ''
      if (!step) return
      this.currentPosition = step
      this.informationSaveCustomer = this.informationCustomer
      if (isAtWork(this.statusProccess)) this.startInterval('')
    })
  }

  /** Fills the form from the enterprise's profile, and from the order under way as far as that tells more. */
  async getInformationIdentification(order?: OrderMetadata) {
    const wanted = this.visits.join()
    await busy(async () => {
      const { enterpriseId } = this.order
      const { addressStore } = this.store
      const [reply] = await Promise.all([
        accepted(ask<EnterpriseProfile>(AuthApis.getInformationIdentification(enterpriseId))),
        addressStore.ensureAddressData(),
      ])
      const holder = reply?.data ? await holderOf(reply.data, addressStore) : undefined
      if (!wanted()) return
      runInAction(() => {
        const provinces = addressStore.provinces.filter((it) => it.isNew)
        this.isEnabledSelectProvince = !nameOf(provinces, holder?.contactAddress.customerCityId)
        this.informationCustomer = order ? holderOfOrder(holder, order) : holder
        if (order?.productOffering) this.productIdSelected = order.productOffering.id
      })
      await Promise.all(
        (order?.customerFile ?? []).map(async (file) => this.takePicture(file, await orderPicture(file), wanted)),
      )
      // One after another: they may be large.
      for (const file of reply?.data?.attachments ?? []) {
        const name = pictureNameOf(file)
        if (name && !this[name] && wanted()) this.takePicture(file, await profilePicture(file), wanted)
      }
    })
  }

  private takePicture(
    file: Parameters<typeof pictureNameOf>[0],
    picture: IdentityPicture | undefined,
    wanted: () => boolean,
  ) {
    const name = pictureNameOf(file)
    if (name && wanted()) this[name] = picture
  }

  /** A damaged picture leaves its place free for another one, like one that did not come. */
  failPicture(name: PictureName) {
    if (this.isEditable) this[name] = undefined
  }

  /** Sends the form as an order. */
  async createOrValidateOrder(holder: Identification, pictures: IdentityPictures) {
    const chosen = this.packageSelected
    if (!chosen) return showToastError(i18n.t('addSignature.errorSystem'))
    this.informationSaveCustomer = holder
    const orderDTO = orderOf(holder, pictures, chosen)
    const reply = await this.send<{ _return?: { success?: string; description?: string } }>(
      AuthApis.createOrValidateOrder,
      { enterpriseId: this.order.enterpriseId, orderDTO },
      this.followOrder,
    )
    if (!reply) return
    if (!reply.success) return showToastError(reply.message)
    const { success, description } = reply.data?._return ?? {}
    if (success !== 'true' || !description) return this.fail(description)
    runInAction(() => (this.orderId = description))
    this.waitFrom(NEW)
  }

  /** Signs the service contract with the one-time password that came by message. */
  async acceptSign(otp: string) {
    type Answer = { error?: Id; error_description?: string; status?: boolean; message?: string }
    const reply = await this.send<Answer>(AuthApis.acceptSign, { ...this.order, metadata: otp })
    if (!reply) return
    if (!reply.success) return this.fail(reply.message)
    const { error, error_description, status, message } = reply.data ?? {}
    if (status === false) return this.fail(message)
    if (REFUSED_SIGNATURES.includes(String(error))) return this.fail(error_description)
    this.waitFrom(SIGN)
  }

  async resendOtp() {
    const { enterpriseId, orderId } = this.order
    await busy(() => accepted(ask(AuthApis.resendOtpVeluna, { body: { enterpriseId, request_id: orderId } })))
  }

  /** The contract about the service. */
  getProfileSme() {
    return this.document(AuthApis.getProfileSme)
  }

  /** The minutes of the hand-over. */
  async viewHandoverMinutes() {
    const wanted = this.visits.join()
    const bpId = await this.processId()
    if (bpId) return this.document(AuthApis.viewHandoverMinutes, { bpId })
    return wanted() ? noDocument() : undefined
  }

  private async document(url: string, of: object = {}) {
    const wanted = this.visits.join()
    const reply = await busy(() =>
      accepted(
        ask<{ _return?: { lstProfileForBusinessCust?: ServiceDocument[] } }>(url, { body: { ...this.order, ...of } }),
      ),
    )
    if (!reply || !wanted()) return undefined
    return reply.data?._return?.lstProfileForBusinessCust?.[0] ?? noDocument()
  }

  /** Fetches the issued certificate. The hand-over needs what comes with it. */
  async getDetailsOrder() {
    const wanted = this.visits.join()
    const { orderId } = this.order
    type Answer = { _return?: { bpId?: Id; subscribers?: { cloudCaInfo?: IssuedCertificate }[] } }
    try {
      const reply = await busy(() => ask<Answer>(AuthApis.getDetailsOrder, { body: this.order }))
      if (!reply.success || !wanted()) return
      const { bpId = '', subscribers } = reply.data?._return ?? {}
      const certificate = subscribers?.[0]?.cloudCaInfo ?? {}
      runInAction(() => (this.details = { orderId, bpId: String(bpId), certificate }))
    } catch (error) {
      logError(error, 'Details of the Veluna order')
    }
  }

  private async processId() {
    if (!this.detailsOfOrder?.bpId) await this.getDetailsOrder()
    return this.detailsOfOrder?.bpId
  }

  /** The user takes the certificate over. */
  async approvedHandOver() {
    const bpId = await this.processId()
    if (!bpId) return this.fail()
    const { enterpriseId, orderId: processId } = this.order
    const reply = await this.send(AuthApis.approvedHandOver, { enterpriseId, processId, bpId })
    if (reply?.success) this.waitFrom(HAND_OVER)
    else if (reply) this.fail(reply.message)
  }

  /** Cancels the order at the service. Tells whether it is cancelled. */
  async updateVelunaRegisterStatus() {
    const wanted = this.visits.join()
    const reply = await this.send(AuthApis.updateVelunaRegisterStatus, { ...this.order, status: CANCEL })
    if (!reply || reply.success) return !!reply
    runInAction(() => (this.statusProccess = ''))
    await afterDialog()
    if (wanted()) showToastError(reply.message)
    return false
  }

  /**
   * Sends a change of the order. Without an answer it may have been taken all the same: then the service is asked how
   * the order stands.
   */
  private async send<T>(url: string, body: object, findOut: () => unknown = () => this.startInterval(this.orderId)) {
    if (this.isSending) return undefined
    this.isSending = true
    const wanted = this.visits.join()
    return busy(async () => {
      try {
        const reply = await submit<T>(url, { body })
        return wanted() ? reply : undefined
      } catch (error) {
        await tellFailure(error, 'Veluna order')
        if (wanted() && error === NETWORK_ERROR) await findOut()
        return undefined
      } finally {
        runInAction(() => (this.isSending = false))
      }
    })
  }

  private waitFrom(status: OrderStatus) {
    this.statusProccess = status
    this.startInterval(this.orderId)
  }

  /** Waits for the service to move an order on; "" stands for the enterprise's current one. */
  startInterval(orderId: string) {
    this.poll?.finish({ kind: 'left' })
    this.dialog = 'waiting'
    this.poll = pollOrder({ enterpriseId: this.order.enterpriseId, orderId }, (end) => {
      if (end.kind === 'answered') this.take(end.order)
      else if (end.kind === 'noAnswer') void this.show('paused')
    })
  }

  private take({ status, cancelReason }: OrderState) {
    // Without a status the order stands where it stood.
    if (!status) return void this.show('paused')
    this.statusProccess = status
    if (status === CANCEL) {
      this.messageCallApiFail = cancelReason
        ? `[Veluna] - ${cancelReason}`
        : i18n.t('addSignature.errorVelunaCancelProduct')
      return void this.show('failed')
    }
    // The waiting dialog leads on by itself.
    if (this.canContinue) return
    if (status === DONE) return void this.show('accepted')
    if (status !== WAIT_SIGN && status !== WAIT_HAND_OVER) return void this.show('paused')
    this.closeDialog()
    this.currentPosition = STEP_OF[status] ?? this.currentPosition
  }

  /** The order has reached what the user waited for. */
  async goOn() {
    if (this.currentPosition === 3) return this.show('accepted')
    const wanted = this.visits.join()
    this.closeDialog()
    await afterDialog()
    if (wanted()) this.setCurrentPosition(this.currentPosition + 1)
  }

  /** The user wants to wait for longer. */
  async checkAgain() {
    const wanted = this.visits.join()
    this.closeDialog()
    if (!isAtWork(this.statusProccess)) return
    await afterDialog()
    if (wanted()) this.startInterval('')
  }

  private fail(message?: string) {
    this.messageCallApiFail = message || i18n.t('addSignature.errorSystem')
    this.dialog = 'failed'
  }

  /** The dialog before has to be gone first. */
  private async show(dialog: RegisterVeluna_Store['dialog']) {
    const wanted = this.visits.join()
    this.closeDialog()
    await afterDialog()
    if (wanted()) runInAction(() => (this.dialog = dialog))
  }
}
