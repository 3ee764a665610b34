/*
 * Runs the start, the end and the abandonment of a verification on the real stores under a new
 * root store for each test. Only the download of the terms and the removal of files are replaced,
 * so the requests for terms can be read from the mock's calls. The tests follow an edited profile
 * into the wizard and check that closing or restarting it leaves neither the edit nor the earlier
 * steps behind.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { downloadFile } from '@/core/api/download'
import { contractEdition, internalEdition } from '@/core/edition'
import { Store } from '@/core/store'
import { files } from '@/platform/files'

vi.mock('@/core/api/download', async (original) => ({ ...(await original<object>()), downloadFile: vi.fn() }))

const profile = { id: 1, name: 'Minh An', certificateId: 30000, certificateNo: '1', enterpriseType: 10000 }
let root: Store

beforeEach(() => {
  root = new Store()
  vi.mocked(downloadFile).mockResolvedValue(undefined)
  vi.spyOn(files, 'remove').mockResolvedValue(undefined)
})
afterEach(() => root.endWork())

it.each([
  ['contract', contractEdition, undefined],
  // This host makes the terms out to what it is sent.
  ['internal', internalEdition, { name: 'Minh An' }],
])('finds nothing of the last verification in a new one, %s', (_name, { stores }, unchanged) => {
  const { verifySubject, terms, pickPhotoVerify, profile: holder, viewFile } = stores(root)
  holder.setdataProfile(profile)
  // The edit comes before the terms are asked for, because the first request has to carry the new
  // name.
  holder.change({ ...holder.shown, name: 'Minh An Mới', certificateId: 30001 })
  holder.getFileProvision()
  expect(verifySubject).toMatchObject({ companyName: 'Minh An Mới', certificateId: 30001 })
  terms.setIsConfirm(true)
  pickPhotoVerify.takePhoto('face')
  viewFile.setCheckSignEkyc(true)

  holder.dropChanges()
  // With `null` there is no edit to carry over, so the subject falls back to the stored profile:
  // 30001 becomes 30000 again.
  verifySubject.start(null)
  expect(verifySubject).toMatchObject({ companyName: 'Minh An', certificateNo: '1', certificateId: 30000 })
  expect([terms.isConfirm, pickPhotoVerify.imagePortrait, viewFile.checkSignEkyc]).toEqual([false, '', false])
  // Exactly two requests are expected, one for the edited profile and one from `start(null)`.
  // Without an edit the contract edition sends no body, while the internal one still sends the
  // stored name.
  expect(vi.mocked(downloadFile).mock.calls.map(([{ body }]) => body)).toMatchObject([
    { name: 'Minh An Mới' },
    unchanged,
  ])
})

it('forgets what was edited with the wizard that was to change it', () => {
  const { verifySubjectStore, editProfileStore } = root
  // The stored profile has no kind of paper here, so 30001 comes from the edit alone and has to
  // vanish with it.
  editProfileStore.setdataProfile({ ...profile, certificateId: undefined })
  editProfileStore.change({ ...editProfileStore.shown, certificateId: 30001 })
  editProfileStore.getFileProvision()
  expect(editProfileStore.canUseEkyc).toBe(true)
  verifySubjectStore.close()
  editProfileStore.dropChanges()
  // Otherwise photographs of a passport would be offered, and nobody would ask for them.
  expect(editProfileStore).toMatchObject({ canUseEkyc: false, dataUnidentifiedObject: null })
  expect(verifySubjectStore.certificateId).toBe('')
})

it('keeps only the terms that were asked for last', async () => {
  const { confirmTermStore: terms, verifySubjectStore } = root
  let arrive = () => {}
  // The first download hangs until `arrive()` is called, while the second is answered at once by
  // the default of `beforeEach`. So the older answer comes last.
  vi.mocked(downloadFile).mockReturnValueOnce(new Promise((done) => (arrive = done)))
  verifySubjectStore.start(null)
  verifySubjectStore.start(null)
  await vi.waitFor(() => expect(terms).toMatchObject({ isLoadingFile: false, pathFile: expect.stringMatching(/.+/) }))
  const shown = terms.pathFile
  arrive()
  // The late file is removed and the path on show stays. One removal, and not of the shown path,
  // proves that it was the overtaken file.
  await vi.waitFor(() => expect(files.remove).toHaveBeenCalledTimes(1))
  expect(terms.pathFile).toBe(shown)
  expect(files.remove).not.toHaveBeenCalledWith(shown)

  // A failed download must also end the loading, and empty the path so that the former terms are
  // not shown as the new ones.
  vi.mocked(downloadFile).mockRejectedValueOnce(new Error('500'))
  await terms.getFileProvision()
  expect(terms).toMatchObject({ isLoadingFile: false, pathFile: '' })
})

it('tells the home screen about a user who comes to it only after the proof', () => {
  root.loginStore.set({ userId: '1', isVerify: false, expiredDateLeft: 3, numberDayShowWarningPassword: 7 })
  // `finish` marks the user as verified before it fills the home screen, which is why
  // `isVerifySubject` is already true there.
  root.verifySubjectStore.finish()
  expect(root.loginStore.isVerify).toBe(true)
  expect(root.mainStore).toMatchObject({ isVerifySubject: true, isDisableBtn: false, dayToExpire: 3 })
})
