/*
 * Signs users in, confirms the second step, and looks after passwords and fingerprint keys, with
 * its state in the shared `world`. A password, a linked Google account or, on `contract`, a
 * fingerprint yields a ticket, which `/auth/verify-ticket` trades once for the full session built
 * by `signedIn`. That session carries another ticket, which the second step marks as done, so that
 * trading it gives a session that no longer asks for one. On `internal`, staff sign-in and
 * fingerprints go straight to `signedIn`. Recovery runs from `send-otp`, which stores a
 * transaction, to `reset-password-otp`, which uses it up.
 */
import { createVerify, randomUUID } from 'node:crypto'

import { isInternal, isOfContractEditions } from './records/accounts'
import { moment } from './records/dates'
import { type Feature, type HostName, refuse } from './service'
import type { Account, World } from './world'

/**
 * With four refusals counted, the fifth request needs `slideCaptcha`; without it the password is
 * not even looked at and the count stays at 4.
 */
const CAPTCHA_AFTER = 4
/** How often the app asks before the user has approved the sign-in on the other phone. */
const POLLS_BEFORE_APPROVAL = 2
export const OTP = '123456'
/** The recovery sends only four digits. */
const RECOVERY_CODE = OTP.slice(0, 4)
const PASSWORD_DAYS = 90

/**
 * Only the second name is trimmed, so callers pass the stored name first and the one that was sent
 * second.
 */
const sameName = (a: string, b: string) => a.toLowerCase() === b.trim().toLowerCase()

const findByName = (world: World, name = '') => world.accounts.find((it) => sameName(it.userName, name))

const editionAccounts = ({ userId, editions, defaultEdition }: Account) => ({
  isDefault: defaultEdition !== null,
  userServices: editions.map((scopeType) => ({ id: `${userId}${scopeType}`, userId, scopeType })),
})

/**
 * Stands for a passed first check, not for a session: it remembers the user name, and its second
 * step starts as not done.
 */
const ticket = (world: World, account: Account) => {
  const authCode = randomUUID()
  world.tickets.set(authCode, { userName: account.userName, isSecondStepDone: false })
  return { authCode, scopeTypes: account.editions, defaultScopeType: account.defaultEdition }
}

/**
 * Whole days are taken off, so a password changed ten and a half days ago has 90 - 10 = 80 left.
 * An expired password, or one with no date of change, gives 0.
 */
const daysToExpiry = ({ lastChangePassword, isPasswordExpired }: Account) =>
  isPasswordExpired || !lastChangePassword
    ? 0
    : PASSWORD_DAYS - Math.floor((Date.now() - Date.parse(lastChangePassword)) / 86_400_000)

/** Everything the app knows about its user. */
const signedIn = (world: World, account: Account, host: HostName, isSecondStepDone = false) => {
  const next = randomUUID()
  // This ticket carries the state of the second step into the next trade, where
  // `isTwoFactorAuthen` is worked out from it.
  world.tickets.set(next, { userName: account.userName, isSecondStepDone })
  const enterprise = world.enterprises.find((it) => it.id === account.enterpriseId)
  return {
    token: world.newToken(account, host),
    authCode: next,
    tenantId: 'parvela',
    userId: account.userId,
    username: account.userName,
    fullName: account.fullName,
    enterpriseId: account.enterpriseId,
    enterpriseName: enterprise?.name,
    entType: host === 'internal' ? account.enterpriseType : account.edition,
    isParent: true,
    userType: account.userType,
    permissions: account.permissions,
    permissionDTOS: account.permissionDTOS,
    isVerify: account.isVerify,
    isLocked: account.isLocked,
    isAdminDefault: account.isAdminDefault,
    isApproveWithTsp: false,
    userService: editionAccounts(account),
    versionApp: world.parameters.MOBILE_APP_VERSION,
    appTimeoutLogin: 30,
    isBuyContract: true,
    enableDocumentEnterprise: true,
    mobileCacheNumberOfContract: Number(world.parameters.mobile_cache_contract),
    cloudCaMultiSignThreshold: 10,
    isTwoFactorAuthen: account.hasSecondStep && !isSecondStepDone,
    timeWaitSign: 60,
    lastChangePassword: account.lastChangePassword,
    passwordExpired: account.isPasswordExpired,
    dayToExpire: daysToExpiry(account),
    numberDayShowWarningPassword: 7,
  }
}

/** Checks a password; refusals are counted until the next success, and from the fourth on a captcha is asked for. */
const checkPassword = (account: Account | undefined, password: string) => {
  if (account?.password === password) {
    account.failCount = 0
    return account
  }
  if (account) account.failCount++
  return refuse('0x00101', 'Tên đăng nhập hoặc mật khẩu không đúng.')
}

const checkNewPassword = (account: Account, password: string, repeated: string) => {
  if (password !== repeated) refuse('0x00118', 'Mật khẩu nhập lại không khớp.')
  // The underscore has its own branch because `\w` includes it: `Abcdef_1` passes with exactly 8
  // characters, while `Abcdefg1` fails for want of a special one.
  if (!/^(?=.*[A-Z])(?=.*[a-z])(?=.*\d)(?=.*[^\w\s]|.*_).{8,}$/.test(password))
    refuse('0x00117', 'Mật khẩu cần ít nhất 8 ký tự, gồm chữ hoa, chữ thường, chữ số và ký tự đặc biệt.')
  if (password === account.password) refuse('0x00126', 'Mật khẩu mới phải khác mật khẩu hiện tại.')
}

const setPassword = (account: Account, password: string) => {
  // These belong together: without resetting `failCount` the captcha would still be asked for, and
  // without the flag and the date `daysToExpiry` would go on reporting the old password.
  Object.assign(account, { password, failCount: 0, isPasswordExpired: false, lastChangePassword: moment(new Date()) })
  return { dayToExpire: PASSWORD_DAYS }
}

const COMMON_PASSWORDS = ['123456', 'abcdef', 'qwerty', 'password', 'Password', 'matkhau', 'Matkhau', 'iloveyou']

export const signIn: Feature = ({ both, contract, internal, pages }) => {
  // The identity service: it knows every Google account.
  pages.post('/identity', async (c) => {
    const { postBody } = await c.req.json()
    // A body without `id_token`, or with one that does not start with `google:`, falls back to the
    // empty list, so `email` is undefined and the answer is 400. The `identity:` prefix given
    // otherwise is what `/auth/login-with-social` compares with.
    const [, email] = new URLSearchParams(postBody).get('id_token')?.match(/^google:(.+)/) ?? []
    return email
      ? c.json({ idToken: `identity:${email}` })
      : c.json({ error: { message: 'INVALID_IDP_RESPONSE' } }, 400)
  })

  contract.open.post('/auth/request-ticket', ({ body, world }) => {
    const account = findByName(world, body.username)
    // Stored before any refusal, so that `/auth/login/fail-info`, which goes by the device's
    // header alone, can find whose failures to report.
    world.triedNames.set(body.deviceId, body.username)
    if (account && account.failCount >= CAPTCHA_AFTER && !body.slideCaptcha)
      refuse('0x00104', 'Vui lòng xác thực mã captcha.')
    return ticket(world, checkPassword(account, body.password))
  })

  both.open.get('/auth/login/fail-info', ({ world, header }) => {
    const name = world.triedNames.get(header('X-Device-ID') ?? '')
    return findByName(world, name)?.failCount ?? 0
  })

  both.open.post('/auth/verify-ticket', ({ body, world, host }) => {
    const given = world.tickets.get(body.authCode)
    // Removed before the checks below, so a ticket serves for one attempt, even when the edition
    // is then refused.
    world.tickets.delete(body.authCode)
    const account = findByName(world, given?.userName)
    if (!given || !account) return refuse('0x00106', 'Mã xác thực không còn hiệu lực. Vui lòng đăng nhập lại.')
    if (!(host === 'internal' ? isInternal : isOfContractEditions)(account))
      return refuse('0x00123', 'Quý khách không có quyền truy cập phiên bản này.')
    return signedIn(world, account, host, given.isSecondStepDone)
  })

  internal.open.post('/auth/mobile/login-by-sso', ({ body, world, host }) => {
    const account = findByName(world, body.username)
    // An account without a staff code is passed on as undefined, and so gets the usual password
    // refusal without adding to its count.
    return signedIn(world, checkPassword(account?.isStaffCode ? account : undefined, body.password), host)
  })

  contract.open.post('/auth/login-with-social', ({ body, world }) => {
    const account = world.accounts.find(({ links }) =>
      links.some(({ type, email }) => type === 'GOOGLE' && body.idToken === `identity:${email}`),
    )
    return account ? ticket(world, account) : refuse('0x00109', 'Tài khoản này chưa được liên kết.')
  })

  both.open.post('/bio/loginBio', ({ body: { username, deviceId, signature }, world, host }) => {
    const account = findByName(world, username)
    const key = world.fingerprints.find((it) => it.deviceId === deviceId && sameName(it.userName, username))?.publicKey
    if (!account || !key) return refuse('0x00813', 'Tài khoản chưa đăng ký đăng nhập bằng sinh trắc học.')
    // The signature must cover exactly this JSON text, with `username` before `deviceId` and the
    // name as it was sent; another order or spelling would not verify.
    const signed = createVerify('RSA-SHA256').update(JSON.stringify({ username, deviceId }))
    const publicKey = { key: Buffer.from(key, 'base64'), format: 'der', type: 'spki' } as const
    if (!signed.verify(publicKey, signature, 'base64'))
      return refuse('0x00814', 'Xác thực sinh trắc học không thành công.')
    // On `contract` the ticket still has to be traded, and the edition is checked there.
    return host === 'internal' ? signedIn(world, account, host) : ticket(world, account)
  })

  both.post('/bio/check-finger', ({ body, world }) =>
    world.fingerprints.some((it) => it.deviceId === body.deviceId && sameName(it.userName, body.username)),
  )

  both.post('/bio/create-delete-finger', ({ body: { deviceId, username, type, publicKey, password }, world, user }) => {
    if (type === 1 && password !== user.password) refuse('0x00110', 'Mật khẩu không đúng.')
    // Removing first keeps one key for a device and name, so registering again replaces it. With a
    // `type` other than 1 the removal is all that happens.
    world.fingerprints = world.fingerprints.filter((it) => it.deviceId !== deviceId || !sameName(it.userName, username))
    if (type === 1) world.fingerprints.push({ userName: username, deviceId, publicKey })
  })

  contract.post('/auth/change-mode', ({ body, user }) => {
    // The ids are rebuilt from the user's own editions, so an edition they do not hold finds no
    // match.
    const account = editionAccounts(user).userServices.find((it) => it.id === body.id)
    if (!account) return refuse('0x00123', 'Quý khách không có quyền truy cập phiên bản này.')
    user.edition = account.scopeType
    return {
      entType: account.scopeType,
      permissions: user.permissions,
      userService: editionAccounts(user),
      isParent: true,
      userType: user.userType,
      isLocked: false,
    }
  })

  both.post('/users/default-scope-sso', ({ body, user }) => {
    if (!user.editions.includes(body.scopeType)) refuse('0x00123', 'Quý khách không có quyền truy cập phiên bản này.')
    user.defaultEdition = body.scopeType
  })

  contract.get('/common/get-certificate', ({ user }) => (user.hasSecondStep ? [cloudCertificate(user)] : []))

  contract.post('/verify-account/verify-two-factor-internal', ({ body, world, user }) => {
    // The provider is copied to the name that `cloudCertificate` uses, so one comparison serves
    // both kinds.
    const found = world.cloudCertificates.map((it) => ({ ...it, cloudCaProviderName: it.provider }))
    const isKnown = [cloudCertificate(user), ...found].some(
      (it) => it.serialNumber === body.serialNumber && it.cloudCaProviderName === body.providerName,
    )
    if (!isKnown) refuse('0x00205', 'Không tìm thấy chứng thư số trên hệ thống.')
    world.secondSteps.set(body.transactionId, { userName: user.userName, pendingPolls: POLLS_BEFORE_APPROVAL })
  })

  contract.get('/verify-account/get-result-verify-two-factor', ({ query, world, user }) => {
    const step = world.secondSteps.get(query.transactionId)
    if (step?.userName !== user.userName) return refuse('0x00206', 'Không tìm thấy yêu cầu xác thực.')
    // The count is compared before it is lowered: starting from 2, the first two questions get
    // `PROCESSING` and the third, at 0, is approved.
    if (step.pendingPolls-- > 0) return 'PROCESSING'
    // The ticket handed out with the session is marked here, so trading it next gives
    // `isTwoFactorAuthen` as false.
    for (const given of world.tickets.values()) if (given.userName === user.userName) given.isSecondStepDone = true
    return 'APPROVED'
  })

  const recover = (world: World, { username, email }: { username: string; email: string }) => {
    const account = findByName(world, username)
    if (!account) return refuse('0x00107', 'Tên đăng nhập không tồn tại.')
    // Turns a phone number with the country code into the form it is compared in: `84123456789`
    // becomes `0123456789`.
    const contact = email.replace(/^84/, '0')
    if (contact !== account.email && contact !== account.phone)
      refuse('0x00108', 'Email hoặc số điện thoại không khớp với thông tin đã đăng ký.')
    return account
  }

  // Shows just enough of each contact to recognise it: `0123456789` becomes `012****789`, and an
  // email keeps its first two characters and its domain.
  contract.open.post('/auth/forgot-password/check-user-name', ({ body, world }) => {
    const account = findByName(world, body.username)
    if (!account) return refuse('0x00107', 'Tên đăng nhập không tồn tại.')
    return {
      email: account.email.replace(/^(..).*@/, '$1***@'),
      phone: account.phone.replace(/^(...).*(...)$/, '$1****$2'),
    }
  })

  contract.open.post('/auth/forgot-password/send-otp', ({ body, world }) => {
    const transactionId = randomUUID()
    // `recover` refuses a wrong name or contact, so no transaction is stored for such a request.
    const { userName } = recover(world, body)
    const validUntil = Date.now() + Number(world.parameters.otp_validity_period) * 1000
    world.recoveries.set(transactionId, { userName, validUntil })
    return transactionId
  })

  contract.open.post('/auth/forgot-password', ({ body, world }) => {
    recover(world, body)
  })

  contract.open.post('/users/reset-password-otp', ({ body, world }) => {
    const account = findByName(world, body.username)
    const recovery = world.recoveries.get(body.transactionId)
    if (!account || recovery?.userName !== account.userName || recovery.validUntil < Date.now())
      return refuse('0x00119', 'Mã xác thực đã hết hiệu lực. Vui lòng lấy mã mới.')
    if (body.otp !== RECOVERY_CODE) refuse('0x00120', 'Mã xác thực không đúng.')
    checkNewPassword(account, body.newPassword, body.confirmPassword)
    // Deleted only now, so a wrong code or an unfit password can be corrected with the same
    // transaction while it lasts; after a success it cannot be used again.
    world.recoveries.delete(body.transactionId)
    setPassword(account, body.newPassword)
  })

  both.post('/users/change-password', ({ body, user }) => {
    if (body.currentPassword !== user.password) refuse('0x00115', 'Mật khẩu hiện tại không đúng.')
    checkNewPassword(user, body.newPassword, body.confirmPassword)
    return setPassword(user, body.newPassword)
  })

  contract.post('/users/change-password-first-login', ({ body, user }) => {
    checkNewPassword(user, body.newPassword, body.confirmPassword)
    return setPassword(user, body.newPassword)
  })

  both.post('/users/validate-password', ({ body, user }) => {
    if (body.currentPassword !== user.password) refuse('0x00110', 'Mật khẩu không đúng.')
  })

  both.open.get('/file/load-common-password', () => ({ CONTAIN: COMMON_PASSWORDS }))
}

/** The certificate with which a user approves a sign-in. */
const cloudCertificate = ({ userId, userName }: Account) => ({
  serialNumber: `5404${userId}A7C1`,
  cloudCaProviderName: 'VELUNA',
  credentialId: `credential-${userId}`,
  cloudCaUserId: `${userName}_0123456789`,
})
