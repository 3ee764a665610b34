/*
 * Runs the signing-method page and list against a stubbed service whose answers read variables
 * that the tests change midway. The service turns a lock round instead of setting it, so the tests
 * tell apart what was ordered, what was answered and what really holds. Each one reads the method
 * first, then changes the service's side and checks what the store shows after the next call.
 */
import { expect, it } from 'vitest'
import { answers, LOST, refused, serve } from '@/core/api/testService'
import { SIGNING_METHOD } from '@/core/constants'
import { observableStore } from '@/core/observableStore'
import { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import { SigningMethodPageInternal } from '@/stores/internal/signingMethods/SigningMethodPageInternal'
import { SigningMethodList } from '@/stores/signingMethods/SigningMethodList'
import { SigningMethodPage } from '@/stores/signingMethods/SigningMethodPage'
import type { SigningMethod } from '@/stores/signingMethods/types'

const item = { id: 1, idDetail: 11, isDeleted: false } as SigningMethod

it('reads a method again when nobody knows whether it was locked, and offers nothing before that', async () => {
  let isDeleted = false
  let isRead = true
  serve({
    '': () => (isRead ? { ...item, isDeleted } : LOST),
    '/filter': () => ({ dataRow: [{ ...item, isDeleted }], totalRow: 1 }),
    'change-status': () => {
      // The lock turns although the answer is lost, so repeating the order would undo it.
      isDeleted = !isDeleted
      return LOST
    },
  })
  const root = new Store()
  const page = observableStore(new SigningMethodPage(root, item))
  await page.getDetailSinature()
  await page.onConfirmChangeLockStatus()
  expect(page).toMatchObject({ isLocked: true, detail: { isDeleted: true } })
  // The second order unlocks the method, but the read after it fails too: the old detail must not
  // come back, and an error takes its place.
  isRead = false
  await page.onConfirmChangeLockStatus()
  expect(page).toMatchObject({ detail: undefined, error: expect.any(String) })

  // The lock is open again by now, so this order closes it and the reloaded row has to say true.
  const list = observableStore(new SigningMethodList(root))
  isRead = true
  await list.onConfirmChangeLockStatus(item)
  expect(list.dataSearch).toMatchObject([{ isDeleted: true }])
})

it('shows how a method stands after its lock was turned, also when somebody else had turned it before', async () => {
  let isDeleted = false
  serve({
    '': () => ({ ...item, isDeleted }),
    'change-status': () => void (isDeleted = !isDeleted),
  })
  const page = observableStore(new SigningMethodPage(new Store(), item))
  await page.getDetailSinature()
  // Somebody else locks it: the page still holds false, the order turns true into false, and
  // merely flipping the page's own value would wrongly give true.
  isDeleted = true
  await page.onConfirmChangeLockStatus()
  expect(page.isLocked).toBe(false)
})

it.each([SigningMethodPage, SigningMethodPageInternal])(
  'only shows a method that is not the user’s to read',
  async (Page) => {
    serve({ '/view/': refused('Không có quyền', '0x00103') })
    const lstIdNameDTO = [{ id: 7, name: 'Bình' }]
    // Only this kind has a PIN row, so its absence below comes from the refusal.
    const method = { ...item, typeCertificate: SIGNING_METHOD.EASY_CA, issuedTo: 'An', lstIdNameDTO }
    const closed = {
      isEditable: false,
      isLocked: false,
      offers: { picture: false },
      error: undefined,
      isRefreshing: false,
    }
    const page = observableStore(new Page(new Store(), method))
    await page.getDetailSinature()
    expect(page).toMatchObject({ ...closed, detail: method, dataSignManagerDelay: lstIdNameDTO })
    expect(page.rows.map(({ type }) => type)).not.toContain('PIN')
    expect(toasts.current).toMatchObject({ type: 'error', text2: 'Không có quyền.' })
    // What is known by then stays.
    const known = observableStore(new Page(new Store(), method))
    // The name differs from the list's, which proves that the later refusal keeps the detail that
    // was read and doesn't fall back to the item.
    answers['/view/'] = { ...method, issuedTo: 'Bình' }
    await known.getDetailSinature()
    expect(known.isEditable).toBe(true)
    answers['/view/'] = refused('Không có quyền', '0x00103')
    await known.getDetailSinature()
    expect(known).toMatchObject({ ...closed, detail: { issuedTo: 'Bình' } })
  },
)
