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
