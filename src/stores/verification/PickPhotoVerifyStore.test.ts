import { beforeEach, describe, expect, it } from 'vitest'
import { answers, refused, sent, serve } from '@/core/api/testService'
import { contractEdition, internalEdition } from '@/core/edition'
import { Store } from '@/core/store'
import type { Profile, ProfileUpdate } from '@/stores/profile/profile'

beforeEach(() => serve())

// The last column holds the refusal codes after which that edition offers a video call.
describe.each([
  ['contract', contractEdition, ['0x002417', '0x002440']],
  ['internal', internalEdition, ['0x002417']],
])('in the %s edition', (_, edition, videoCallCodes) => {
  const photographed = (certificateId: number) => {
    const root = new Store()
    const { profile, pickPhotoVerify } = edition.stores(root)
    profile.setdataProfile({ certificateId, enterpriseType: 10000 } as Profile)
    for (const photo of pickPhotoVerify.photos) {
      // True means that photos are still missing, so it has to hold before each one is taken.
      expect(pickPhotoVerify.isValidateBtn).toBe(true)
      pickPhotoVerify.setWantedPhoto(photo)
      pickPhotoVerify.takePhoto(photo)
    }
    return { root, profile, pickPhotoVerify }
  }

  // The numbers are the paper's kind, the type of the whole request and the type of each image, in
  // the order sent.
  it.each([
    ['an identity card', 30002, 8, [85, 80, 81]],
    ['a passport', 30001, 9, [85, 90]],
  ])('%s goes with the face', async (_paper, kind, typeImage, types) => {
    const { pickPhotoVerify } = photographed(kind)
    expect(pickPhotoVerify.isValidateBtn).toBe(false)
    expect(await pickPhotoVerify.handleVerifyEKYC()).toBe('verified')
    const images = types.map((type) => expect.objectContaining({ type, base64Image: expect.stringContaining('image') }))
    expect(sent(edition.apis.verifyEKYC).at(-1)).toEqual({ typeImage, images })
  })

  it('other papers cannot be photographed', () => {
    expect(photographed(30003).pickPhotoVerify.isValidateBtn).toBe(true)
  })

  it('an edited profile goes along', async () => {
    const { root, profile, pickPhotoVerify } = photographed(30002)
    const edited = { name: 'Tô Minh Khuê' } as ProfileUpdate
    profile.setDataUnidentifiedObject(edited)
    root.loginStore.setVerify(true)
    await pickPhotoVerify.handleVerifyEKYC()
    // The evidence goes in whole, next to the edited profile, and verify repeats the flag set on
    // the login store.
    const verifyEkycDTO = pickPhotoVerify.evidence
    const body = { enterpriseUpdateInfoDTO: edited, type: 8, verifyEkycDTO, verify: true }
    expect(sent(edition.apis.verifyAndUpdate).at(-1)).toEqual(body)
  })

  it('the staff can settle some refusals', async () => {
    const { pickPhotoVerify } = photographed(30002)
    const settled = []
    // One store meets all four refusals in turn, so needsVideoCall has to follow the latest. In
    // the internal edition a flag left on after 0x002417 would wrongly add 0x002440 to the list.
    for (const code of ['0x002417', '0x002440', '0x00115', '0x002413']) {
      answers[''] = refused('', code)
      await pickPhotoVerify.handleVerifyEKYC()
      if (pickPhotoVerify.needsVideoCall) settled.push(code)
    }
    expect(settled).toEqual(videoCallCodes)
  })
})
