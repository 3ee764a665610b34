/*
 * Takes the signing steps from the choice of certificate, through the look of the signature and
 * its place on the page, to the request that proves the user's identity. The stores are real; the
 * service, the picture library and, in one test, the dialog are replaced. The tests read the
 * arguments of `ApiRequest` and the current toast, so they cover both what is sent and what stops
 * a signature before anything is sent.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { refused, serve } from '@/core/api/testService'
import { DialogService } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { sheetIn, toView } from '@/core/pageGeometry'
import { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import { pickPicture } from '@/platform/pickPicture'
import { SOURCE } from '@/stores/signing/look/look'
import { CertificateHome } from '@/stores/verification/ChooseMethodSignStore'

vi.mock('@/platform/pickPicture', () => ({ pickPicture: { fromLibrary: vi.fn() } }))

const VIEW = sheetIn({ width: 360, height: 600 })
const certificate = { serialNumber: '54', credentialId: 'c-1', cloudCaUserId: 'minhanh' }

let root: Store
beforeEach(() => {
  // The toast is shared by all tests in this file, so one left over could satisfy the next test's
  // check.
  toasts.hide()
  root = new Store()
  serve()
})

/**
 * The stores are fetched by functions because this table is built when the module loads, before
 * `beforeEach` has made a root.
 */
const editions = [
  ['contract', () => [root.chooseMethodSignStore, root.choosePhotoSignStore, root.choosePositionSignStore] as const],
  [
    'internal',
    () =>
      [
        root.chooseMethodSignStoreInternal,
        root.choosePhotoSignStoreInternal,
        root.choosePositionSignStoreInternal,
      ] as const,
  ],
] as const

it.each(editions)('signs the terms where the box lies, edition %s', async (_name, stores) => {
  const [method, look, place] = stores()
  Object.assign(method, { certificate, phoneNumber: '0912 345 678' })
  // No page count has been set yet, so there is no opened document to sign: the user gets a toast
  // and no request goes out.
  expect(await place.handleSignature()).toBeUndefined()
  expect(toasts.current?.text2).toContain('Không mở được tệp')
  expect(ApiRequest).not.toHaveBeenCalled()

  place.setPageNumber(2)
  place.putAtStart(VIEW)
  const start = place.position
  // At x 300 in a view 360 wide the box would leave the page. The move is refused and the box
  // keeps its former position.
  place.caculatePosition({ x: 300, y: 100 }, VIEW)
  expect(toasts.current?.text2).toContain('trong phạm vi trang')
  expect(place.position).toEqual(start)
  // `caculatePosition` takes points of the view, so the page point 200, 300 is converted first.
  // The request must bring back the same page point.
  place.caculatePosition(toView({ x: 200, y: 300 }, VIEW), VIEW)
  place.goToSigningPage()
  expect(await place.handleSignature()).toBe('verified')
  look.onClickItemTabSign(SOURCE.DRAWN)
  look.setImageDrawPath('DRAWN')
  // The first signature went out by SIM, as the method stood at the start. From here the same
  // stores sign through the cloud, now with a drawn picture.
  Object.assign(method, { valueIndex: CertificateHome.CLOUD_CA, itemProvider: 'TAMIRO' })
  await place.handleSignature()

  const [[simUrl, , bySim, , seconds], [cloudUrl, , byCloud]] = vi.mocked(ApiRequest).mock.calls
  // Who confirms on the phone after minutes has still proved who they are, but nobody waits for ever.
  expect(seconds).toBe(600)
  // The coordinates are compared apart from the rest, since scaling to the view and back may leave
  // a rounding error.
  const [{ positionX, positionY, ...item }] = (bySim as { listSignPosition: Record<string, number>[] }).listSignPosition
  expect([positionX, positionY]).toEqual([expect.closeTo(200), expect.closeTo(300)])
  expect(item).toMatchObject({ pageNumber: 2, pageIndex: 2, widthRectangle: 300, heightRectangle: 136 })
  // No profile was edited, so `sendProof` passes the body unwrapped to the proof's own address.
  // The SIM body takes only the serial number from the certificate, and the phone number loses its
  // spaces and swaps the leading 0 for 84: 0912 345 678 becomes 84912345678.
  expect([simUrl, bySim]).toEqual([
    expect.stringContaining('/sign-sim-ca'),
    { listSignPosition: expect.anything(), serialNumber: '54', base64SignImage: '', phoneNumber: '84912345678' },
  ])
  // The cloud body carries the whole certificate and the provider, but no phone number.
  expect([cloudUrl, byCloud]).toEqual([
    expect.stringContaining('/sign-cloud-ca'),
    { listSignPosition: expect.anything(), ...certificate, base64SignImage: 'DRAWN', providerName: 'TAMIRO' },
  ])
})

it('says why no certificates came, whatever the service says', async () => {
  const shown = vi.spyOn(DialogService, 'show').mockReturnValue()
  serve({ '': refused('') })
  await root.chooseMethodSignStore.getCertificateSimCA()
  expect(shown).toHaveBeenCalledWith(expect.objectContaining({ message: i18n.t('common.systemError') }))
})

it('signs with no picture that the user has left behind', async () => {
  const { choosePhotoSignStore: look } = root
  look.onClickItemTabSign(SOURCE.DRAWN)
  expect(look.validateStepTwo).toBe(false)
  look.setImageDrawPath('DRAWN')
  expect(look).toMatchObject({ picture: 'DRAWN', validateStepTwo: true })
  // Choosing the same tab again keeps the picture; only the change to another tab below drops it.
  look.onClickItemTabSign(SOURCE.DRAWN)
  expect(look.picture).toBe('DRAWN')
  look.onClickItemTabSign(SOURCE.UPLOADED)
  expect(look).toMatchObject({ picture: '', validateStepTwo: false })

  // The line break inside the base64 text has to go: `A\nB` is kept as `AB`.
  vi.mocked(pickPicture.fromLibrary).mockResolvedValue({ type: 'image/png', size: 9, base64: 'A\nB' } as never)
  await look.getImageLaunchImageLibrary()
  expect(look.picture).toBe('AB')
  // A GIF is not accepted, and the picture chosen before it stays.
  vi.mocked(pickPicture.fromLibrary).mockResolvedValue({ type: 'image/gif', size: 9, base64: 'C' } as never)
  await look.getImageLaunchImageLibrary()
  expect(look.picture).toBe('AB')
  // The registered signature needs no picture from the user, so the step is valid while `picture`
  // is empty.
  look.onClickItemTabSign(SOURCE.REGISTERED)
  expect(look).toMatchObject({ picture: '', validateStepTwo: true })
})

it('has a page to sign whatever the length of the terms', () => {
  const { choosePositionSignStore: place } = root
  const pagesFor = (count: number) => {
    place.setPageNumber(count)
    place.goToSigningPage()
    return place.currentPageNumber
  }
  // The contract edition signs on page 3, or on the last page of a shorter document: 2 pages give
  // 2, and 12 give 3.
  expect([1, 2, 3, 12].map(pagesFor)).toEqual([1, 2, 3, 3])
})

it('lets nobody of the internal edition sign where the box happened to wait', async () => {
  const { choosePositionSignStoreInternal: place } = root
  place.setPageNumber(5)
  place.goToSigningPage()
  // Unlike the contract edition, which would stop at page 3, this one goes to the last of the five
  // pages.
  expect(place.currentPageNumber).toBe(5)
  // Putting the box at its start is not the user's choice, so signing is still refused. Only the
  // move below counts as placing it.
  place.putAtStart(VIEW)
  expect(await place.handleSignature()).toBeUndefined()
  expect(toasts.current?.text2).toContain('đặt chữ ký vào trang')
  expect(ApiRequest).not.toHaveBeenCalled()
  place.caculatePosition({ x: 100, y: 300 }, VIEW)
  expect(await place.handleSignature()).toBe('verified')
})
