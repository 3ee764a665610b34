/*
 * Pins down which entries a row's menu offers, and in which order, by list, status and flags. The
 * table compares only the label keys and grants the right to write contracts; the second test
 * takes that right away. The actions themselves aren't run. Statuses are written as numbers, so
 * the values behind ContractStatus are tested along with the rules.
 */
import { describe, expect, it } from 'vitest'
import { ListContractType } from '@/core/constants'
import { rowMenu } from '@/screens/contractList/rowMenu'

const { MY_CREATED_CONTRACT, MY_RECEIVED_CONTRACT, PENDING_CONTRACT, DIGITAL_CONTRACT } = ListContractType

const FORWARD = 'shortenFunc.contractForwardingDocument'
const CANCEL = 'shortenFunc.cancelFlow2'
const CERTIFY = 'detailVerify.getCertification'
const LINK = 'shortenFunc.sendLink'
const SHARE = 'shortenFunc.manageExternalSharing'

describe('the menu of a row', () => {
  // A row holds its title, the list, the fields added to a contract with id 1, and the expected
  // labels.
  it.each([
    ['draft', MY_CREATED_CONTRACT, { status: 1 }, ['shortenFunc.doSigningFlow']],
    ['in progress', MY_CREATED_CONTRACT, { status: 2, cecaReTry: true }, [CANCEL, CERTIFY, LINK]],
    ['refused', MY_CREATED_CONTRACT, { status: 3 }, [LINK]],
    ['finished', MY_CREATED_CONTRACT, { status: 4, cecaReTry: true }, [FORWARD, CERTIFY, SHARE, LINK]],
    ['being wound up', MY_CREATED_CONTRACT, { status: 4, contractTerminationStatus: 2 }, []],
    ['cancelled', MY_CREATED_CONTRACT, { status: 5 }, []],
    ['to be confirmed', MY_CREATED_CONTRACT, { status: 9 }, [CANCEL, 'shortenFunc.signatureProcess', LINK]],
    [
      'with a confirmer',
      MY_CREATED_CONTRACT,
      { status: 9, userApprove: {} },
      [CANCEL, LINK, 'listCustomerMenu.cancelSign', 'listCustomerMenu.signAgain'],
    ],
    ['received', MY_RECEIVED_CONTRACT, { status: 5 }, [FORWARD]],
    ['waiting for the user', PENDING_CONTRACT, { status: 2 }, []],
    ['locked digitised', DIGITAL_CONTRACT, { status: 7 }, ['shortenFunc.unlockContract']],
    ['digitised draft', DIGITAL_CONTRACT, { status: 1 }, ['shortenFunc.download', 'shortenFunc.deleteContract']],
  ])('%s', (_, listType, contract, expected) => {
    // The comparison minds the order, so moving an entry in the menu's table can fail a row here.
    expect(rowMenu({ id: 1, ...contract }, listType, true).map(({ labelTx }) => labelTx)).toEqual(expected)
  })

  it('is closed to those who may not write contracts, except for forwarding', () => {
    // With the right to write, status 2 would offer cancelling and sending the link.
    expect(rowMenu({ id: 1, status: 2 }, MY_CREATED_CONTRACT, false)).toEqual([])
    expect(rowMenu({ id: 1, status: 4 }, MY_RECEIVED_CONTRACT, false)).toHaveLength(1)
  })
})
