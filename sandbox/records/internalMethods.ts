/*
 * Builds the signing methods of the internal edition. The internal accounts are split: the
 * collector gets 23 generated methods, and the others get theirs from `signingMethods`. Ten more
 * belong to the enterprise: their `userId` is empty, and the first internal account is named as
 * the one who may manage them. Both generated lists come from `many`, which lays the states over
 * their first seven entries.
 */
import { SIGNING_METHOD } from '../../src/core/constants/codes'
import { signaturePicture } from '../picture'
import { type Account, isInternal } from './accounts'
import { ACCOUNT } from './certificates'
import { daysAgo } from './dates'
import { CERTIFICATE, method, type Method, signingMethods } from './signingMethods'

const { SIM_CA, OTP, CLOUD_CA } = SIGNING_METHOD

/** What can have become of a method. Those that follow are as good as new. */
const STATES: Partial<Method>[] = [
  // Its provider has renewed it.
  { expireDate: daysAgo(-15), serialNumber: '5404100000000004', cloudCaUsername: ACCOUNT, hasTransSaved: true },
  { isDeleted: true, isLocked: true },
  { certificateStatus: CERTIFICATE.WAITING },
  { isDeleted: true },
  { expireDate: daysAgo(1) },
  { expireDate: daysAgo(0, 23, 59) },
  { expireDate: daysAgo(-1) },
]

/** More than one user's numbers have room for. */
const many = (me: Account, firstId: number, count: number, kinds: number[], names: string[]) =>
  Array.from({ length: count }, (_, i) => {
    // Kinds and names are taken in turn, each list at its own length. With two of both they stay
    // paired: CLOUD_CA goes with the first name, SIM_CA with the second.
    const typeCertificate = kinds[i % kinds.length]
    const issuedTo = names[i % names.length]
    // Needs five digits to make a number of ten: 60001 with `i` 4 gives 0912060005.
    const phone = `09120${String(firstId + i).slice(-5)}`
    const isRemote = typeCertificate === CLOUD_CA
    // The state is spread last, so that it wins over what is set here. From index 7 on there is
    // none, and the spread adds nothing.
    return {
      ...method(me, 0, typeCertificate),
      id: firstId + i,
      idDetail: firstId + i + 50_000,
      issuedTo,
      serialNumber: typeCertificate === OTP ? null : `5405${firstId + i}B2D0`,
      taxCode: `0010${firstId + i}`,
      phoneNumber: isRemote ? null : phone,
      cloudCaUsername: isRemote ? phone : null,
      cloudCaUserId: isRemote ? phone : null,
      imagePath: i % 3 ? Buffer.from(signaturePicture(issuedTo)).toString('base64') : '',
      ...STATES[i],
    }
  })

/** The methods of the internal edition: few for most users, many for one, and those of the enterprise. */
export const internalMethods = (accounts: Account[]) => {
  const people = accounts.filter(isInternal)
  // NV004 has to be among the internal accounts, since the name is read from it below.
  const collector = people.find(({ userName }) => userName === 'NV004')!
  const [manager] = people
  // `signingMethods` adds enterprise methods with an empty `userId`. The filter drops them, as the
  // last list here brings its own.
  return [
    ...signingMethods(people.filter((it) => it !== collector)).filter(({ userId }) => userId),
    ...many(collector, 60_001, 23, [CLOUD_CA, SIM_CA, CLOUD_CA, SIM_CA, OTP], [collector.fullName]),
    ...many(collector, 61_001, 10, [CLOUD_CA, SIM_CA], ['Công ty Cổ phần Thương mại Minh An', 'Chi nhánh Đà Nẵng']).map(
      (it) => ({
        ...it,
        userId: '',
        lstIdNameDTO: [{ id: manager.userId, name: `${manager.userName} - ${manager.fullName}` }],
      }),
    ),
  ]
}
