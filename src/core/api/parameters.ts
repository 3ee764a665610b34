import { ask } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { logError } from '@/platform/monitoring'

type Parameter = { value?: unknown }

/** A parameter that the service sets for the app; nothing when it gives none. */
export const readParameter = async (code: string) => {
  const reply = await ask<Parameter | null>(AuthApis.commonAppParam, { body: { code } }).catch((error) =>
    logError(error, code),
  )
  return (reply?.success && reply.data) || undefined
}
