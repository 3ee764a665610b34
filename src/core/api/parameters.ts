import { ask } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { logError } from '@/platform/monitoring'

type Parameter = { value?: unknown }

/** The app can do without each of them, and its first screen waits for some. */
const SECONDS = 10

/** A parameter that the service sets for the app; nothing when it gives none. */
export const readParameter = async (code: string) => {
  const reply = await ask<Parameter>(AuthApis.commonAppParam, { body: { code }, seconds: SECONDS }).catch((error) =>
    logError(error, code),
  )
  return (reply?.success && reply.data) || undefined
}
