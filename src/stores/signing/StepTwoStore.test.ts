/*
 * Runs the signature's look store, in both its editions, against a stubbed service and checks what
 * loading fills in, which changes of the user survive another certificate, and what saving sends.
 * A new root store is built before each test, and `keep` lays down the saved look that the next
 * loading will read. Stubbed answers are read when a request is made, so a test changes them first
 * and calls the store afterwards. The pictures are single letters or short words, which makes it
 * plain which one of them won.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { answers, refused, sent, serve } from '@/core/api/testService'
import { PermissionConfig, SIGNING_METHOD, SignatureType } from '@/core/constants'
import { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import { pickPicture } from '@/platform/pickPicture'
import { saveAppearance } from '@/stores/signing/engine/appearance'
import { SOURCE } from '@/stores/signing/look/look'

// Vitest lifts these two mocks above the imports, so the stores already load with them and no
// device is asked for a permission or a picture.
vi.mock('@/core/permissions', () => ({ checkPermission: async () => true }))
vi.mock('@/platform/pickPicture', () => ({ pickPicture: { fromLibrary: vi.fn() } }))

let root: Store
/** The signature's look, as the service keeps it. */
const keep = (signInfoConfig: object | null) => (answers[''] = { signInfoConfig })

beforeEach(() => {
  // The toast lives in a module and not in the root, so a new root alone would leave the last
  // test's message standing.
  toasts.hide()
  root = new Store()
  serve({ 'get-date': { date: '10:00' } })
  keep({
    position: 'true',
    positionDetail: 'Giám đốc',
    signatureImage: true,
    isDraw: true,
    signatureImageBase64: 'A',
  })
})

it('another user starts with their own signature, also by a default certificate', async () => {
  const { stepTwoStore } = root
  await stepTwoStore.comp()
  stepTwoStore.set({ drawSignatureImage: 'B' })
  expect(stepTwoStore).toMatchObject({ picture: 'B', dataEnter: { position: 'Giám đốc' }, timeSign: '10:00' })
  keep(null)
  // `comp` has already asked for the look, but this method loads without looking at `isLookAsked`.
  // `loadLook` lays `freshLook` over everything before it asks, so the 'B' drawn above and the old
  // position are gone even though the answer holds no look.
  await stepTwoStore.compDefaultCertificate()
  expect(stepTwoStore).toMatchObject({
    isClickSystemImage: true,
    picture: undefined,
    dataEnter: { position: '' },
    shownKeys: ['isNameOfSigning', 'isDateAndTime'],
  })
})

it.each(['stepTwoStore', 'stepTwoStoreInternal'] as const)(
  'keeps in %s what the user has set up until another signature begins, whatever certificate they choose',
  async (name) => {
    const look = root[name]
    const { stepOne } = look.siblings
    // Chooses a certificate in the first step and then opens the look. `comp` compares `idDetail`
    // with `chosenFor`, so the number decides whether the source of the picture is chosen anew.
    const choose = async (idDetail: number, imagePath = '') => {
      stepOne.handleOnclickItem({ id: idDetail, idDetail, typeCertificate: SIGNING_METHOD.OTP, imagePath })
      await look.comp()
    }
    keep({ phone: 'true', email: 'true' })
    await choose(1)
    expect(look.isClickSystemImage).toBe(true)
    look.toggle('isMail')
    look.toggle('isEnterPosition')
    look.setText('position', 'Kế toán')
    look.set({ drawSignatureImage: 'B', imageDrawPath: 'C', imagePathFromDevice: 'D' })
    look.onClickItemTabSign(SOURCE.DRAWN)
    const mine = {
      shownKeys: ['isPhoneNumber', 'isEnterPosition'],
      dataEnter: { position: 'Kế toán' },
      drawSignatureImage: 'B',
      imageDrawPath: 'C',
    }

    // One step back, and on again.
    await stepOne.comp(5)
    // The same number again: `comp` neither chooses a source nor loads, so the drawn tab stays in
    // front.
    await choose(1)
    expect(look).toMatchObject({ ...mine, isClickDrawImage: true, imagePathFromDevice: 'D' })
    // A new number runs `chooseFirstSource` alone. The tab goes back to the system's signature,
    // while ticks, text and pictures stay because the service isn't asked a second time.
    await choose(2)
    expect(look).toMatchObject({ ...mine, isClickSystemImage: true, imagePathFromDevice: 'D' })
    // `imagePathFromDevice` is not compared here, since a certificate's own picture takes that
    // field wherever the uploaded source comes first.
    await choose(3, 'stored')
    expect(look).toMatchObject({ ...mine, isClickSystemImage: false })

    await stepOne.getInfomationSign(true, 6)
    // Certificate 1 was the first one chosen too, yet the look is loaded again: mail is ticked as
    // the service keeps it, and the pictures of the last signature are gone.
    await choose(1)
    expect(look).toMatchObject({ shownKeys: ['isPhoneNumber', 'isMail'], imageDrawPath: '', imagePathFromDevice: '' })
  },
)

it('has the uploaded picture again after a certificate that brings one of its own was tried', async () => {
  const { stepOneStore: stepOne, stepTwoStore: look } = root
  const choose = async (idDetail: number, imagePath = '') => {
    stepOne.handleOnclickItem({ id: idDetail, idDetail, typeCertificate: SIGNING_METHOD.OTP, imagePath })
    await look.comp()
    return look.imagePathFromDevice
  }
  // For a customer the certificate's picture lands in the uploaded source, the one case where
  // `chooseFirstSource` has to put the user's own picture aside.
  root.loginStore.set({ userType: PermissionConfig.USER_CUSTOMER_PERSON })
  await choose(1)
  look.set({ imagePathFromDevice: 'mine' })
  // The calls run from left to right. 'stored' replaces 'mine', which moves to `ownPicture`; at
  // 'other' the field still equals `pictureOfMethod`, so 'mine' is kept there and not overwritten
  // by 'stored'; certificate 1 brings none, so 'mine' returns.
  expect([await choose(2, 'stored'), await choose(3, 'other'), await choose(1)]).toEqual(['stored', 'other', 'mine'])
  look.set({ imagePathFromDevice: '' })
  expect(await choose(3)).toBe('')
})

it('shows no time that the service does not tell', async () => {
  const { stepTwoStore } = root
  await stepTwoStore.getDateSignature()
  // The first call has set 10:00, so the empty answer has to clear a time and not merely leave the
  // field as it began.
  answers['get-date'] = null
  await stepTwoStore.getDateSignature()
  expect(stepTwoStore.timeSign).toBe('')
})

it.each([
  ['with the picture that is shown', {}, true, ['A']],
  ['without one of another kind', { signatureType: SignatureType.UPLOAD }, true, [undefined]],
  ['not at all when it could not be read', {}, false, []],
])('saves the look %s', async (_, change, isRead, pictures) => {
  const { stepTwoStore, viewFileStore } = root
  if (!isRead) answers[''] = refused('Bận')
  await stepTwoStore.comp()
  // Where the reading failed, a drawn 'B' is there to be saved. The empty list then shows that the
  // unread look holds the saving back, not a lack of pictures.
  stepTwoStore.set({ drawSignatureImage: isRead ? undefined : 'B', ...change })
  viewFileStore.set({ isClickSystemImage: true, imagePathPush: 'C' })
  await saveAppearance(viewFileStore)
  expect(sent('save-user').map((look) => look.signatureImageBase64)).toEqual(pictures)
})

it('keeps bold and italic letters in the internal edition, where the registered picture goes first', async () => {
  const { stepTwoStoreInternal: look, stepOneStoreInternal, viewFileStoreInternal } = root
  keep({ fontWeight: 'bold', issuedTo: 'true', emailDetail: 'an@minhan.example' })
  stepOneStoreInternal.set({ dataSign: { base64Image: 'R' } })
  await look.comp()
  expect(look).toMatchObject({
    indexOfActiveTab: SOURCE.REGISTERED,
    offeredSources: [SOURCE.SYSTEM, SOURCE.REGISTERED, SOURCE.UPLOADED, SOURCE.DRAWN],
    letters: { isBold: true, isItalic: false },
    email: 'an@minhan.example',
  })
  look.set({ letters: { isBold: false, isItalic: true } })
  viewFileStoreInternal.set({ isClickSystemImage: true, imagePathPush: 'C' })
  await saveAppearance(viewFileStoreInternal)
  expect(sent('').at(-1)).toMatchObject({ fontWeight: '', fontStyle: 'italic' })
})

// The limit is 2 × 1024 × 1024 = 2,097,152 bytes: exactly that many pass, one more is refused. The
// line break in the picture's Base64 has to be gone once it is stored.
it.each([
  [{ type: 'image/gif', size: 1 }, 'JPG hoặc PNG', ''],
  [{ type: 'image/png', size: 2_097_153 }, '2 MB', ''],
  [{ type: 'image/png', size: 2_097_152 }, undefined, 'AB'],
  [undefined, 'Không lấy được ảnh', ''],
])('takes a picture of a known kind up to 2 MB that can be read: %o', async (file, refusal, picture) => {
  vi.mocked(pickPicture.fromLibrary).mockImplementation(async () => {
    if (!file) throw new Error('No picture')
    return { ...file, base64: 'A\nB' } as never
  })
  root.stepTwoStore.onClickItemTabSign(SOURCE.UPLOADED)
  await root.stepTwoStore.getImageLaunchImageLibrary()
  expect(root.stepTwoStore.imagePathFromDevice).toBe(picture)
  // This has to be checked before `validateStepTwo`, which shows a toast of its own when the
  // picture is missing and would replace the refusal.
  if (refusal) expect(toasts.current?.text2).toContain(refusal)
  expect(root.stepTwoStore.validateStepTwo()).toBe(!!picture)
})

it('says what is still missing', async () => {
  const { stepTwoStore } = root
  keep({ position: 'true' })
  await stepTwoStore.comp()
  expect(stepTwoStore.missingLine).toBe('stepTwo.positionRequired')
  stepTwoStore.toggle('isEnterPosition')
  expect(stepTwoStore.missingLine).toBe('stepTwo.warningConfigSignature')
  // The ticked picture needs no text, so `missingLine` has nothing to report. That the picture
  // itself is absent is told by `validateStepTwo` alone.
  stepTwoStore.toggle('isShowSignature')
  expect(stepTwoStore.missingLine).toBeUndefined()
  expect(stepTwoStore.validateStepTwo()).toBe(false)

  // The internal edition asks for no text that was never given, and shows no blank signature either.
  await root.stepTwoStoreInternal.comp()
  expect(root.stepTwoStoreInternal.shownKeys).toEqual(['isNameOfSigning', 'isDateAndTime'])
})
