import { AppColors } from '@/core/constants'
import { i18n } from '@/core/i18n'

/**
 * Warnings about an enterprise's service package. Its resources, electronic contracts of up to 10 MB and of up to 1 MB
 * and the storage of digitised ones, expire each on a day of its own.
 */

export const typeMessage = {
  totalExpiration: '1',
  onlyContract: '2',
  onlyDigContract: '3',
  exContractAndAboutExpDig: '4',
  exDigAndAboutContract: '5',
  bothAboutExpire: '6',
  aboutContract: '7',
  aboutDigContract: '8',
  passwordExpire: '9',
  onlyExpiredContract: '10',
  onlyAboutExpiredContract: '11',
  aboutExpiredContract: '12',
  bothAboutExpiredContract: '13',
  exContractAndAboutExpContract1MB: '14',
  exContractAndAboutExpContract10MB: '15',
  exDigAndAboutContract1MB: '16',
  aboutDigAndAboutContract1MB: '17',
  aboutDigAndExpiredContract1MB: '18',
  exDigAndContract1MB: '19',
  exDigAndContract10mbAndContract1mb: '20',
  aboutDigAndContract10mbAndContract1mb: '21',
  aboutDigAndContract10mbAndExpiredContract1mb: '22',
  aboutDigAndExpiredContract10mbAndExpiredContract1mb: '23',
  exDigAndExpiredContract10mbAndAboutContract1mb: '24',
  aboutDigAndExpiredContract10mbAndAboutContract1mb: '25',
  aboutDigAndExpiredContractAndAboutContract1mb: '26',
  exDigAndExpiredContractAndExContract1mb: '27',
  onlyExpiredContract10MB: '28',
  onlyExpiredDig: '29',
  onlyAboutContract10MB: '30',
  onlyAboutDig: '31',
} as const

/** A resource goes by the key of its name. */
type Resource = 'contract' | 'digital_contract' | 'contract1MB'
type Clause = { isExpired: boolean; resources: Resource[] }

const [big, storage, small]: Resource[] = ['contract', 'digital_contract', 'contract1MB']
const expired = (...resources: Resource[]): Clause => ({ isExpired: true, resources })
const expiring = (resource: Resource): Clause => ({ isExpired: false, resources: [resource] })

/** What each code says, clause by clause. */
const CLAUSES: Partial<Record<string, Clause[]>> = {
  1: [expired(big, storage)],
  2: [expired(big)],
  3: [expired(storage)],
  4: [expired(big), expiring(storage)],
  5: [expiring(big), expired(storage)],
  6: [expiring(big), expiring(storage)],
  7: [expiring(big)],
  8: [expiring(storage)],
  10: [expired(small)],
  11: [expiring(small)],
  12: [expired(big, small)],
  13: [expiring(big), expiring(small)],
  14: [expiring(big), expired(small)],
  15: [expired(big), expiring(small)],
  16: [expired(storage, small)],
  17: [expiring(storage), expiring(small)],
  18: [expiring(storage), expired(small)],
  19: [expired(storage), expiring(small)],
  20: [expired(big, storage, small)],
  21: [expiring(big), expiring(storage), expiring(small)],
  22: [expiring(big), expiring(storage), expired(small)],
  23: [expiring(big), expired(storage, small)],
  24: [expired(big, storage), expiring(small)],
  25: [expired(big), expiring(storage), expiring(small)],
  26: [expiring(big), expired(storage), expiring(small)],
  27: [expired(big, small), expiring(storage)],
  28: [expired(big)],
  29: [expired(storage)],
  30: [expiring(big)],
  31: [expiring(storage)],
}

/** Codes with red text. In their messages and in two others the names have the colour of other texts. */
const RED_TEXT = ['1', '2', '3', '4', '5', '10', '12', '16', '20', '28', '29']
const PLAIN_NAMES = [...RED_TEXT, '14', '15']

/** Codes with a frame that warns rather than alarms. */
const AMBER_FRAME = ['6', '7', '8', '9']

export type ServiceState = {
  typeWarning: string
  /** Days of expiry, as they are shown. */
  expireDateContractQuantity?: string
  expireDateStorageDigContract?: string
  expireDateContract1MbQuantity?: string
  /** Days left until the password expires. */
  dayToExpire?: number
}

const DATES = {
  contract: 'expireDateContractQuantity',
  digital_contract: 'expireDateStorageDigContract',
  contract1MB: 'expireDateContract1MbQuantity',
} as const

/** Part of a message; a name stands out from the rest. */
type Piece = { text: string; isName?: boolean }

const say = (key: string): Piece => ({ text: i18n.t(`mainContract.${key}`) })
const name = (key: string): Piece => ({ ...say(key), isName: true })

const listed = (resources: Resource[]) =>
  resources.flatMap((resource, i) => {
    if (i === 0) return [name(resource)]
    return [i === resources.length - 1 ? say('&') : { text: ', ' }, name(resource)]
  })

const clausePieces = ({ isExpired, resources }: Clause, state: ServiceState) =>
  isExpired
    ? [say('notify_both_resouce'), ...listed(resources), say('unableToOperate')]
    : [
        say('notify_both_resouce_soon'),
        ...listed(resources),
        say('onDate'),
        { text: `${state[DATES[resources[0]]] ?? ''}.` },
      ]

const passwordPieces = (days = 0): Piece[] => [
  say('yourPassword'),
  name('aboutToExpire'),
  say(days ? 'after' : 'in'),
  { text: days ? `${days} ${say('days').text}` : ` ${say('today').text}`, isName: true },
  say('plsChangePW'),
]

const messageOf = (state: ServiceState): Piece[] => {
  if (state.typeWarning === typeMessage.passwordExpire) return passwordPieces(state.dayToExpire)
  const clauses = CLAUSES[state.typeWarning]
  if (!clauses) return [say('contact')]
  const said = clauses.flatMap((clause, i) => [...(i ? [{ text: ' ' }] : []), ...clausePieces(clause, state)])
  return [...said, say('pleaseContact')]
}

/** Customer care told of its new ways in these days, with every warning. */
const isCareNoticePeriod = () => {
  const now = new Date()
  return now > new Date(2023, 9, 25) && now < new Date(2023, 10, 11)
}

/** The message of a warning and its colours. Without a known code it names customer care. */
export const serviceWarning = (state: ServiceState) => ({
  message: messageOf(state),
  textColor: RED_TEXT.includes(state.typeWarning) ? AppColors.color_A73636 : AppColors.color_996A13,
  nameColor: PLAIN_NAMES.includes(state.typeWarning) ? AppColors.color_text_main : AppColors.primaryColor,
  isMild: AMBER_FRAME.includes(state.typeWarning) || isCareNoticePeriod(),
})
