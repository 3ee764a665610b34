/*
 * Keeps three address lists in the key-value storage, each cut into chunks of limited length, with
 * one record per copy that holds the totals and chunk counts. Reading starts from that record,
 * since it alone tells which chunk keys exist, and checks each list against its total. Writing
 * removes the former copy first, then stores the chunks and finally the record.
 */
import type { Id } from '@/core/api/endpoints'
import { keyValue } from '@/platform/keyValue'

/** A province, district or ward. `isNew` tells the two-level scheme (province, ward) from the three-level one. */
export type AddressItem = {
  id: Id
  name: string
  label: string
  cityId?: Id
  districtId?: Id
  isNew?: boolean
  code?: string
  areaCode?: string
}

const LISTS = ['provinces', 'districts', 'wards'] as const
type ListName = (typeof LISTS)[number]
export type AddressLists = Record<ListName, AddressItem[]>

type ListRecord = { total: number; chunkCount: number }
type CacheRecord = { createdAt: number } & Record<ListName, ListRecord>

const CHUNK_SIZE = 1000

const recordKey = (copy: string) => `${copy}_META`

const chunkKeys = (copy: string, name: ListName, count: number) =>
  Array.from({ length: count }, (_, index) => `${copy}_${name}_${index}`)

const readRecord = async (copy: string): Promise<CacheRecord | null> =>
  JSON.parse((await keyValue.getItem(recordKey(copy))) ?? 'null')

const readList = async (copy: string, name: ListName, { total, chunkCount }: ListRecord): Promise<AddressItem[]> => {
  const entries = await keyValue.multiGet(chunkKeys(copy, name, chunkCount))
  const chunks = entries.map(([, text]) => JSON.parse(text ?? 'null'))
  // A missing chunk parses to null and empties the whole list, so a list with a gap is not passed
  // on as complete.
  const items = chunks.every(Array.isArray) ? chunks.flat() : []
  return items.length === total ? items : []
}

/** The lists kept on the device under the name `copy`; a list that is missing or damaged comes empty. */
export const readAddressCache = async (copy: string): Promise<AddressLists | null> => {
  try {
    const record = await readRecord(copy)
    if (!record) return null
    // The results are taken by position, so the names here must keep the order of `LISTS`.
    const [provinces, districts, wards] = await Promise.all(LISTS.map((name) => readList(copy, name, record[name])))
    return { provinces, districts, wards }
  } catch {
    // Text that can't be parsed, in the record or in a chunk, gives up the whole copy.
    return null
  }
}

const compact = ({ id, name, label, cityId, districtId, isNew, code, areaCode }: AddressItem) => {
  // Only null and undefined are left out to save space; `isNew: false` stays.
  const optional = Object.entries({ cityId, districtId, isNew, code, areaCode }).filter(([, value]) => value != null)
  return { id, name: name || label || '', label: label || name || '', ...Object.fromEntries(optional) }
}

const removeCopy = async (copy: string) => {
  // The old record has to be read before it goes: if 3 chunks are followed by a list of 2, the key
  // ending in `_2` would otherwise remain.
  const record = await readRecord(copy).catch(() => null)
  const chunks = record ? LISTS.flatMap((name) => chunkKeys(copy, name, record[name].chunkCount)) : []
  await keyValue.multiRemove([recordKey(copy), ...chunks])
}

/** Keeps the lists on the device. The record comes last, so that a copy cut short is never read. */
export const writeAddressCache = async (copy: string, lists: AddressLists) => {
  const record = { createdAt: Date.now() } as CacheRecord
  const chunks: [string, string][] = []
  for (const name of LISTS) {
    const items = lists[name].map(compact)
    // 2500 items make 3 chunks, the last with 500; an empty list makes none and is read back as
    // empty.
    const keys = chunkKeys(copy, name, Math.ceil(items.length / CHUNK_SIZE))
    record[name] = { total: items.length, chunkCount: keys.length }
    keys.forEach((key, index) => {
      chunks.push([key, JSON.stringify(items.slice(index * CHUNK_SIZE, (index + 1) * CHUNK_SIZE))])
    })
  }
  await removeCopy(copy)
  await keyValue.multiSet(chunks)
  await keyValue.setItem(recordKey(copy), JSON.stringify(record))
}
