/** What the user has silenced: the offer of one optional update. */
export type UpdateInfo = { isNotRepeat?: boolean; versionUpdate?: string }
export type Offer = 'none' | 'optional' | 'mandatory'

const THREE_NUMBERS = /^([1-9]\d*|0)(\.([1-9]\d*|0)){2}$/

/** Compares the released version with the installed one; nothing when there is nothing to compare. */
export function offerOfUpdate(released: string, installed: string, silenced: UpdateInfo | null): Offer | undefined {
  if (!THREE_NUMBERS.test(released) || released === installed) return undefined
  const offered = released.split('.').map(Number)
  const present = installed.split('.').map(Number)
  for (const part of [0, 1]) {
    if (offered[part] > present[part]) return 'mandatory'
    if (offered[part] < present[part]) return 'none'
  }
  const isSilenced = silenced?.isNotRepeat && Number(silenced.versionUpdate?.split('.')[2]) === offered[2]
  return offered[2] > present[2] && !isSilenced ? 'optional' : 'none'
}

/** Whether the installed version is no older than the released one; false as long as either is unknown. */
export function isLatest(installed: string, released: string): boolean {
  if (!installed || !released) return false
  const present = installed.split('.').map(Number)
  const newest = released.split('.').map(Number)
  for (const part of [0, 1]) {
    if (present[part] > newest[part]) return true
    if (present[part] < newest[part]) return false
  }
  return present[2] >= newest[2]
}
