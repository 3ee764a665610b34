import { runInAction } from 'mobx'
import { ask, failureText } from '@/core/api/answers'
import type { AuthApis, Id, SharedApis } from '@/core/api/endpoints'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { sameId } from '@/core/ids'
import { Latest } from '@/core/latest'
import { restoreFirstValues } from '@/core/observableStore'
import { showToastCenter } from '@/core/toasts'
import { wait } from '@/core/wait'
import { logError } from '@/platform/monitoring'
import { readCatalogue } from '@/stores/customers/catalogue'
import { type Circumstances, type Field, formChecks, hasProblem, type Problems } from '@/stores/customers/checks'
import { type CustomerForm, emptyForm } from '@/stores/customers/form'
import { isPersonal } from '@/stores/customers/pictures'
import type { Named } from '@/stores/customers/types'
import type { AddressItem } from '@/stores/shared/addressCache'
import { EditionStore } from '@/stores/shared/EditionStore'

type Bank = { value: string }
type MappedArea = { provinceName?: string; province?: string; precinctName?: string; areaCode?: string }
type Mapping = { lstProductSpecCharDTOs?: MappedArea[] }

/** A place that the new scheme doesn't have could be neither seen nor chosen. */
const newPlace = (places: AddressItem[], id?: Id) => places.find((it) => it.isNew && sameId(it.id, id))?.id ?? ''

const TYPING_PAUSE = 500
const TAX_CODE_TAKEN = '0x00117'

/** They may fail to come again. */
const LISTS = ['dataCustomerType', 'dataAllCertificate', 'dataAllRepresentativeCertificate', 'banks'] as const

/**
 * The form about a person or an enterprise, filled in step by step: for a customer, and for the signed-in user's own
 * profile.
 */
export abstract class SubjectForm extends EditionStore {
  form = this.blank
  /** The form as it was filled in at the start. */
  stored = this.blank
  dataCustomerType: Named[] = []
  dataAllCertificate: Named[] = []
  dataAllRepresentativeCertificate: Named[] = []
  banks: Bank[] = []
  currentPosition = 0
  /** The fields that the user has been to: only these say what is wrong. */
  visited: Field[] = []
  isShowLoading = false
  /** Why the record did not come. */
  error: string | null = null
  /** Somebody else has the tax code in the form. */
  isTaxCodeTaken = false
  readonly openings = new Latest()
  readonly taxCodeChecks = new Latest()

  /** The fields that can't be changed. */
  abstract get fixed(): Field[]
  abstract get isEmailRequired(): boolean

  /** District and ward have to be filled in too. */
  get isWholeAddress() {
    return true
  }

  get isTaxCodeRequired() {
    return false
  }

  /** A choice that is not required can be taken back. */
  get canClear() {
    return false
  }

  /** What a new record begins with. */
  protected get blank() {
    return emptyForm()
  }

  /** The service is asked whether somebody else has the tax code. */
  protected get isTaxCodeLookedUp() {
    return true
  }

  protected get circumstances(): Circumstances {
    const { dataCustomerType: kinds, papers, isEmailRequired, isTaxCodeRequired, isWholeAddress } = this
    return { kinds, papers, isEmailRequired, isTaxCodeRequired, isWholeAddress }
  }

  private get banksUrl() {
    const { getBanks }: SharedApis & Partial<Pick<typeof AuthApis, 'getBanks'>> = this.edition.apis
    return getBanks
  }

  /** Without a list of banks the user types the name. */
  get isBankTyped() {
    return !this.banksUrl
  }

  get isPersonal() {
    return isPersonal(this.form.customerType)
  }

  /** The kinds of paper that the person or enterprise can have. */
  get papers() {
    return this.isPersonal ? this.dataAllRepresentativeCertificate : this.dataAllCertificate
  }

  /** What is wrong with the fields of each step. */
  get checks(): Problems[] {
    return formChecks(this.form, this.circumstances)
  }

  /** What is wrong with the fields that the user has been to. */
  get problems(): Problems {
    const all: Problems = Object.assign({}, ...this.checks)
    const shown = [...this.visited, 'customerCode' as const].map((field) => [field, all[field]])
    return {
      ...Object.fromEntries(shown),
      ...(this.isTaxCodeTaken && { taxCode: 'addCustomer.taxCodeDuplicateError' }),
    }
  }

  /** Empties the form, but for what is `kept`, and drops what is still on its way into it. */
  protected startOver(kept: (keyof this)[] = []) {
    restoreFirstValues(this, { except: [...LISTS, ...kept] })
    return this.openings.begin()
  }

  /** Empties the form and loads what it starts with. */
  protected async begin(load: (wanted: () => boolean) => unknown, kept?: (keyof this)[]) {
    const wanted = this.startOver(kept)
    this.isShowLoading = true
    try {
      await this.loadCatalogues(wanted)
      if (wanted()) await load(wanted)
    } catch (error) {
      logError(error, 'Form of a person or enterprise')
      if (wanted()) runInAction(() => (this.error = failureText(error)))
    } finally {
      if (wanted()) runInAction(() => (this.isShowLoading = false))
    }
  }

  protected get lacksCatalogue() {
    const lists = [this.dataCustomerType, this.dataAllCertificate, this.dataAllRepresentativeCertificate]
    return lists.some((list) => !list.length) || (!this.isBankTyped && !this.banks.length)
  }

  protected async loadCatalogues(wanted: () => boolean) {
    const { apis } = this.edition
    const [kinds, papers, personalPapers, banks] = await Promise.all([
      readCatalogue(apis.allEnterpriseType),
      readCatalogue(apis.certificate),
      readCatalogue(apis.representativeCertificate),
      this.banksUrl ? ask<Bank[]>(this.banksUrl).catch(logError) : undefined,
      this.siblings.addresses.ensureAddressData(),
    ])
    if (!wanted()) return
    runInAction(() => {
      this.dataCustomerType = kinds ?? this.dataCustomerType
      this.dataAllCertificate = papers ?? this.dataAllCertificate
      this.dataAllRepresentativeCertificate = personalPapers ?? this.dataAllRepresentativeCertificate
      if (banks?.success) this.banks = banks.data ?? []
    })
  }

  change(changes: Partial<CustomerForm>) {
    const { taxCode } = this.form
    Object.assign(this.form, changes)
    if (this.isTaxCodeLookedUp && this.form.taxCode !== taxCode) void this.filterTaxcode()
  }

  /** Asks whether somebody else has the tax code, once the user stops typing. */
  private async filterTaxcode() {
    const wanted = this.taxCodeChecks.begin()
    this.isTaxCodeTaken = false
    const { taxCode: filter, customerType: type } = this.form
    if (!filter || !type) return
    await wait(TYPING_PAUSE)
    if (!wanted()) return
    const url = `${this.edition.apis.filterUser}/common/auto-complete/customer-certificate`
    const reply = await ask(url, { query: { filter, type } }).catch(logError)
    if (wanted()) runInAction(() => (this.isTaxCodeTaken = reply?.success === false && reply.code === TAX_CODE_TAKEN))
  }

  /** The user has been to a field, and sees what is wrong with it from now on. */
  visit(...fields: Field[]) {
    this.visited = [...new Set([...this.visited, ...fields])]
  }

  /** Goes to a step, or to the first one on the way where something is missing, and says what. */
  setCurrentPosition(target: number) {
    // The field with the cursor has not been left yet.
    const texts = Object.entries(this.form).filter(([, value]) => typeof value === 'string')
    this.change(Object.fromEntries(texts.map(([field, value]) => [field, String(value).trim()])))
    const before = this.checks.slice(0, target)
    before.forEach((step) => this.visit(...(Object.keys(step) as Field[])))
    const missing = before.findIndex(hasProblem)
    this.currentPosition = missing < 0 ? target : missing
    // It may be further down than the user sees.
    const fault = Object.values(before[missing] ?? {}).find(Boolean)
    if (fault) showToastCenter(i18n.t(fault))
  }

  /** Goes over to the other address scheme. Only the way to the new one is known to the service. */
  async setIsNewAddress(isNewAddress: boolean) {
    const wanted = this.openings.join()
    const { wardId, cityId } = this.form
    this.change({ isNewAddress, cityId: '', districtId: '', wardId: '' })
    if (!isNewAddress) return
    const area = wardId || cityId
    const place = area ? await busy(() => this.mapArea(String(area))) : undefined
    if (!wanted()) return
    if (place) {
      const { provinces, wards } = this.siblings.addresses
      this.change({ cityId: newPlace(provinces, place.province), wardId: wardId && newPlace(wards, place.areaCode) })
    }
    // What the new scheme asks for is seen at once.
    if (this.isWholeAddress) this.visit(...(Object.keys(this.checks[1]) as Field[]))
  }

  private async mapArea(area: string) {
    type Answer = (Mapping & { _return?: Mapping }) | null
    const reply = await ask<Answer>(this.edition.apis.mappingArea(area)).catch(logError)
    if (!reply?.success) return undefined
    // The internal edition leaves out the outer record.
    return (reply.data?._return ?? reply.data)?.lstProductSpecCharDTOs?.[0]
  }

  end() {
    this.taxCodeChecks.cancel()
  }
}
