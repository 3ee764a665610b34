/*
 * Holds the address catalogue in memory and answers lookups by province or district from it. Each
 * load builds a whole new catalogue and swaps it in only when all three lists have entries, so
 * readers see the old lists or the new ones and no mixture. Before the first successful `preload`
 * the lookups return empty lists. What comes from the service is also written to the device, where
 * the next start looks first.
 */
import { runInAction } from 'mobx'
import { ask } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import { logError } from '@/platform/monitoring'
import { type AddressItem, type AddressLists, readAddressCache, writeAddressCache } from '@/stores/shared/addressCache'
import { EditionStore } from '@/stores/shared/EditionStore'

type ItemsById = Record<Id, AddressItem[]>

/** A place of the country's new division: province and ward, with house and street in front. */
export type ContactAddress = {
  /** All of it in one text. */
  fullAddress: string
  customerCityId?: Id
  customerWardId?: Id
  shortAddress: string
}

/**
 * The label falls back to the name and then to an empty text: `{ id: 2 }` gets the label ''. The
 * items are copied, so the caller's lists stay as they were.
 */
const labelled = (items: AddressItem[]) => items.map((item) => ({ ...item, label: item?.label || item?.name || '' }))

const groupBy = (items: AddressItem[], field: 'cityId' | 'districtId') => {
  const groups: ItemsById = {}
  for (const item of items) {
    const id = item[field]
    // An item without a parent id is left out of the groups but stays in the flat list.
    if (id) (groups[id] ??= []).push(item)
  }
  return groups
}

/** One class instance, so that MobX watches the catalogue as a whole and not ten thousand wards. */
class Catalogue {
  readonly provinces: AddressItem[]
  readonly districts: AddressItem[]
  readonly wards: AddressItem[]
  readonly districtsByProvince: ItemsById
  readonly wardsByDistrict: ItemsById

  constructor({ provinces, districts, wards }: AddressLists) {
    this.provinces = labelled(provinces)
    this.districts = labelled(districts)
    this.wards = labelled(wards)
    // Grouped from the labelled lists, so that a lookup returns the same objects as the flat
    // lists, labels included.
    this.districtsByProvince = groupBy(this.districts, 'cityId')
    this.wardsByDistrict = groupBy(this.wards, 'districtId')
  }

  get isComplete() {
    return [this.provinces, this.districts, this.wards].every((list) => list.length > 0)
  }
}

/**
 * The country's provinces, districts and wards, in the old scheme and the new one side by side: callers filter by
 * `isNew`. Read at most once a run, from the device's copy or else from the service.
 */
export class AddressStore extends EditionStore {
  private catalogue = new Catalogue({ provinces: [], districts: [], wards: [] })
  isLoading = false
  preloadPromise: Promise<boolean> | null = null

  get provinces() {
    return this.catalogue.provinces
  }

  get districts() {
    return this.catalogue.districts
  }

  get wards() {
    return this.catalogue.wards
  }

  get districtsByProvince() {
    return this.catalogue.districtsByProvince
  }

  get wardsByDistrict() {
    return this.catalogue.wardsByDistrict
  }

  get isLoaded() {
    return this.catalogue.isComplete
  }

  get dataAllProvince() {
    return this.provinces
  }

  get dataAllCity() {
    return this.provinces
  }

  get dataAllDistrict() {
    return this.districts
  }

  get dataAllCommune() {
    return this.wards
  }

  get dataAllWard() {
    return this.wards
  }

  hasValidAddressData() {
    return this.isLoaded
  }

  /**
   * Object keys are texts, so 10 and '10' find the same group. An unknown id gives an empty list.
   */
  getDistrictsByProvince(provinceId: Id): AddressItem[] {
    return this.districtsByProvince[provinceId] ?? []
  }

  getWardsByDistrict(districtId: Id): AddressItem[] {
    return this.wardsByDistrict[districtId] ?? []
  }

  /**
   * No index exists for this, so each call goes through all the wards. Ids are compared as texts
   * because one side may be a number and the other a string.
   */
  getWardsByProvince(provinceId: Id): AddressItem[] {
    return this.wards.filter((ward) => String(ward.cityId) === String(provinceId))
  }

  /** Tells whether the catalogue is in place. `force` loads it anew from the service. */
  async preload(force = false): Promise<boolean> {
    if (!force && this.isLoaded) return true
    // Callers that come during a load share its result. A forced call does not join; it starts a
    // load of its own.
    if (!force && this.preloadPromise) return this.preloadPromise
    const running = this.load(force)
    this.preloadPromise = running
    const isInPlace = await running
    runInAction(() => {
      // A forced load may have put its own promise here meanwhile, and an older one that ends must
      // not clear it.
      if (this.preloadPromise === running) this.preloadPromise = null
    })
    return isInPlace
  }

  ensureAddressData(force = false) {
    return this.preload(force)
  }

  private async load(force: boolean) {
    const copy = force ? null : await readAddressCache(this.edition.addressCopy)
    // A copy that lacks one of the lists is refused by `take`, and the service is asked as if
    // there were no copy.
    return (copy !== null && this.take(copy)) || this.loadFromService()
  }

  private take(lists: AddressLists) {
    const catalogue = new Catalogue(lists)
    // Observers are told by this one assignment; a catalogue is not changed after it has been
    // built.
    if (catalogue.isComplete) this.catalogue = catalogue
    return catalogue.isComplete
  }

  private async loadFromService() {
    this.isLoading = true
    try {
      const { getProvince, allDistrictsRedis, allWardsRedis } = this.edition.apis
      const urls = [getProvince, allDistrictsRedis, allWardsRedis]
      // If one request fails, the whole load fails, and the former catalogue stays.
      const replies = await Promise.all(urls.map((url) => ask<AddressItem[]>(url)))
      // A refused reply or data that is no array becomes an empty list, which `take` then rejects.
      const [provinces, districts, wards] = replies.map(({ success, data }) =>
        success && Array.isArray(data) ? data : [],
      )
      if (!this.take({ provinces, districts, wards })) return false
      // The catalogue is already in place here, so a failed write is only logged and the load
      // still counts as done.
      await writeAddressCache(this.edition.addressCopy, this.catalogue).catch((error) =>
        logError(error, 'Address cache'),
      )
      return true
    } catch (error) {
      logError(error, 'Address catalogue')
      return false
    } finally {
      runInAction(() => (this.isLoading = false))
    }
  }
}
