import { ask, answered } from '@/core/api/answers'
import { FILE_MARKS, withTemporaryFile } from '@/core/api/download'
import type { Id } from '@/core/api/endpoints'
import type { Edition } from '@/core/edition'
import { isPdfFile } from '@/core/fileTypes'
import { files } from '@/platform/files'
import { logError } from '@/platform/monitoring'
import { dataUrl } from '@/stores/customers/pictures'
import type { Customer, Group, StoredPicture } from '@/stores/customers/types'

const MOST_GROUPS = 100

/** The whole record of a customer. Fails with a text for the user. */
export const customerOf = async ({ apis, text }: Edition, id: Id) => {
  const customer = await answered(ask<Customer>(apis.getDetailCustomerById(id)))
  if (!customer) throw new Error(text('errors.errorAll'))
  return customer
}

/** The groups that a customer belongs to; null when these did not come. */
export const groupsOf = async ({ apis }: Edition, customerId: Id) => {
  const asked = { page: 0, pageSize: MOST_GROUPS, customerId }
  const reply = await ask<Group[]>(apis.getGroupNameCustomer, { body: asked }).catch(logError)
  return reply?.success ? (reply.data ?? []) : null
}

/** A picture of a customer's papers as a data address; null when it did not come. */
export const contentOf = async ({ apis }: Edition, { id, fileName }: StoredPicture) => {
  const file = { url: apis.viewImageProfileCustomer(id), mark: isPdfFile(fileName) ? FILE_MARKS.pdf : undefined }
  const content = await withTemporaryFile(file, files.readBase64).catch(logError)
  return content ? dataUrl(content, fileName) : null
}
