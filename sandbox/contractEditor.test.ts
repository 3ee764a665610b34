/*
 * Signs in, reads a draft contract and its parties, sends the contract back as an edit with new
 * shares and a wider attachment audience, then reads both again. The reply to the edit says only
 * that it worked, so the real checks rest on the second read.
 */
import { expect, test } from 'vitest'
import { newClient } from './testClient'

const DRAFT = 197

test('a changed contract keeps who got it, who may see its attachments and the tax codes of its parties', async () => {
  const client = newClient()
  await client.signIn('contract')
  const read = async () => (await client.call(`/contract/detail/${DRAFT}`)).data.contractDTO
  const readParties = async () => (await client.call(`/contract/${DRAFT}/list-enteprise-user-sign`)).data.enterpriseSign
  const [contract, parties] = [await read(), await readParties()]

  const [attachment] = contract.newUploadContractAttachments
  const reply = await client.call('/contract/file/update', {
    ...contract,
    typeId: 1,
    userSign: [],
    enterpriseSign: parties,
    newUploadContractAttachments: [{ ...attachment, allow: 'EXTERNAL' }],
    lstReferenceContractId: [],
    contractShares: [{ receiveId: 21, receiveType: 'DEPARTMENT' }],
  })
  expect(reply).toMatchObject({ success: true })
  expect(await read()).toMatchObject({
    contractShares: [{ type: 'DEPARTMENT', departmentName: 'Phòng Kinh doanh' }],
    newUploadContractAttachments: [{ id: attachment.id, allow: 'EXTERNAL' }],
  })
  // Compares in order as well as by value, so parties that came back in another sequence would
  // fail here too.
  expect((await readParties()).map(taxCodeOf)).toEqual(parties.map(taxCodeOf))
})

const taxCodeOf = (party: { enterpriseCertificateNo: string }) => party.enterpriseCertificateNo
