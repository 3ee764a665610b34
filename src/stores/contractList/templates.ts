import { ask, answered } from '@/core/api/answers'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import type { ContractTemplate } from '@/stores/contractDetail/types'

/** A kind of contract that a new one can be written from. */
export type Template = ContractTemplate & { id: Id; title: string; enterpriseId?: Id }

export const loadTemplates = async (): Promise<Template[]> => {
  const found = await answered(ask<Omit<Template, 'title'>[]>(AuthApis.getAllTemplateDoc))
  return (found ?? []).map((template) => ({ ...template, title: String(template.name ?? '') }))
}

type Opened = { detail: object; refusal?: undefined } | { refusal: string }

/** Reads what the editor needs of a template, or why the user may not use it. */
export const openTemplate = async (id: Id): Promise<Opened> => {
  const permission = await ask(AuthApis.permissionsCreateContract(id))
  if (!permission.success) return { refusal: permission.message ?? '' }
  const reply = await ask<object>(AuthApis.getDetailTemplateContract(id))
  if (!reply.success || !reply.data) throw new Error(i18n.t('errors.errorAll'))
  return { detail: reply.data }
}
