import { toJS } from 'mobx'
import { showMessage } from '@/core/alerts'
import { answered, submit, tellFailure } from '@/core/api/answers'
import type { ApiReply } from '@/core/api/client'
import { i18n } from '@/core/i18n'
import { nameOf, sameId } from '@/core/ids'
import { nothingAsNull } from '@/core/nulls'
import { SessionEnded } from '@/core/session'
import { showToastAnounce, showToastSuccess } from '@/core/toasts'
import { makeForm } from '@/platform/files'
import { logError } from '@/platform/monitoring'
import type { PickedFile } from '@/platform/pickedFile.types'
import type { AddCustomer_Store, Attachment } from '@/stores/customers/AddCustomer_Store'
import { changedCustomer, newCustomer } from '@/stores/customers/form'
import { sortPictures } from '@/stores/customers/pictures'

/** Refusals that the wizard handles by name. */
const SAVED_ALREADY = ['0x00116', '0x017004']
const DUPLICATE_PAPER = '0x00118'
const SMS_NOT_SENT = '0x010092'

/** The service's records of what it has taken; nothing when it has not. The end of the session ends the save too. */
const uploaded = async (request: () => Promise<ApiReply<object[] | null>>) => {
  try {
    return (await answered(request())) ?? undefined
  } catch (error) {
    if (error instanceof SessionEnded) throw error
    logError(error, 'Customer files')
    return undefined
  }
}

const isPicked = (file: Attachment): file is PickedFile => 'uri' in file

const uploadFiles = async ({ edition, attachments }: AddCustomer_Store) => {
  const picked = attachments.filter(isPicked)
  if (!picked.length) return []
  const parts = picked.map(({ uri, name, type }) => ({
    field: 'file',
    uri,
    name,
    type: type || 'application/octet-stream',
  }))
  return uploaded(async () => submit(edition.apis.uploadAttachment, { body: await makeForm({}, parts) }))
}

/** Sends the pictures and the new files, and gives what the customer is to have of both. */
const sendFiles = async (form: AddCustomer_Store) => {
  const {
    images,
    storedPictures: stored,
    attachments,
    edition,
    pictureKinds: kinds,
    isAnotherKind,
    sendsContents,
  } = form
  const { uploads, kept, replaced } = sortPictures({ kinds, images, stored, isAnotherKind, sendsContents })
  const [pictures, files] = await Promise.all([
    uploads.length ? uploaded(() => submit(edition.apis.uploadProfile, { body: uploads })) : [],
    uploadFiles(form),
  ])
  return {
    isComplete: !!pictures && !!files,
    attachmentImages: [...kept, ...(pictures ?? replaced)],
    attachments: [...attachments.filter((it) => !isPicked(it)), ...(files ?? [])],
  }
}

type Files = Awaited<ReturnType<typeof sendFiles>>

/** One press of the button that saves. */
type Saving = {
  store: AddCustomer_Store
  /** The form as it was then: whatever the user opens meanwhile is another customer's. */
  record: ReturnType<typeof recordOf>
  /** The wizard is still the same. */
  wanted: () => boolean
}

const recordOf = ({ form, groupCustomers: groups, groupCustomersEdit: formerGroups, customer }: AddCustomer_Store) =>
  toJS({ form, groups, formerGroups, customer })

const bodyOf = ({ store, record: { customer, formerGroups, ...record } }: Saving, files: Files) => {
  const { enterpriseId } = store.store.loginStore
  const { attachments, attachmentImages } = nothingAsNull(files)
  const saved = { ...record, enterpriseId, attachments, attachmentImages }
  if (!customer) return newCustomer(saved)
  const { form } = record
  const { provinces, districts, wards } = store.siblings.addresses
  const places = {
    cityName: nameOf(provinces, form.cityId),
    districtName: nameOf(districts, form.districtId),
    wardName: nameOf(wards, form.wardId),
  }
  return changedCustomer({ ...saved, customer: nothingAsNull(customer), formerGroups, places })
}

/** Whether the new customer is in the book: the answer to an earlier save may have been lost. */
const isInBook = async ({ store: { siblings, store }, record: { form } }: Saving) => {
  const found = await siblings.customers.find(form.certificateNo)
  return found.some(
    ({ certificateNo, name, createdBy }) =>
      certificateNo === form.certificateNo && name === form.name && sameId(createdBy, store.loginStore.userId),
  )
}

/** The service's answer; nothing when it was lost, but the customer is saved all the same. */
const saveOnce = async (saving: Saving, files: Files) => {
  const { store, record, wanted } = saving
  const { addCustomer, editCustomer } = store.edition.apis
  const absent = Object.fromEntries(store.absent.map((field) => [field, undefined]))
  const body = { ...bodyOf(saving, files), ...absent }
  if (record.customer) return submit(editCustomer, { body })
  if (store.isMaybeSaved && (await isInBook(saving))) return undefined
  try {
    const reply = await submit(addCustomer, { body })
    if (wanted()) store.setIsMaybeSaved(false)
    return reply
  } catch (error) {
    if (error instanceof SessionEnded) throw error
    if (wanted()) store.setIsMaybeSaved(true)
    if (await isInBook(saving).catch(logError)) return undefined
    throw error
  }
}

/** A message that has to be read before anything goes on. */
const read = (message: string) => new Promise<void>((resolve) => showMessage(message, resolve))

/** Sends the form. Tells whether the customer is saved, and the user why not. */
const send = async (saving: Saving, files: Files): Promise<boolean> => {
  const { store, record, wanted } = saving
  const reply = await saveOnce(saving, files)
  if (!reply || reply.success) {
    const text = i18n.t(record.customer ? 'addCustomer.updateSuccess' : 'addCustomer.addSuccess')
    if (files.isComplete) showToastSuccess(text)
    else showToastAnounce(i18n.t('addCustomer.filesNotSaved'))
    return true
  }
  if (!wanted()) return false
  if (reply.code === DUPLICATE_PAPER) {
    store.setIsOpenModalError(true)
    return false
  }
  await read(reply.message)
  if (reply.code === SMS_NOT_SENT && record.form.isSmsSend) {
    store.change({ isSmsSend: false })
    return send({ ...saving, record: recordOf(store) }, files)
  }
  return SAVED_ALREADY.includes(reply.code)
}

/** Saves the customer of the form, with their pictures and files, and tells how it went. */
export const saveCustomer = async (store: AddCustomer_Store, wanted: () => boolean) => {
  const saving = { store, record: recordOf(store), wanted }
  try {
    return await send(saving, await sendFiles(store))
  } catch (error) {
    await tellFailure(error, 'Saving a customer')
    return false
  }
}
