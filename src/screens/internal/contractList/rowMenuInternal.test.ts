/*
 * Checks which entries rowMenuInternal gives for a document, its list, the user and the flag for
 * signing flows that others set up. A case names only what differs from the defaults: internal
 * staff looking at list 4 with the flag off. Entries are compared by their text keys, so what
 * happens when one is tapped is not covered here.
 */
import { expect, test } from 'vitest'
import { rowMenuInternal } from '@/screens/internal/contractList/rowMenuInternal'
import type { Contract } from '@/stores/contractList/types'

/**
 * Has a staffCode and no lock, so the account itself takes nothing from the menu. The cases about
 * a missing code or a lock change just that one field.
 */
const staff = { userId: '1', userType: 1, enterpriseId: '9', enterpriseType: 1, staffCode: 'NV001', isLocked: false }
/**
 * The empty staffCode does not close this menu: it is asked for only with the internal enterprise
 * type.
 */
const partner = { ...staff, enterpriseType: 2, staffCode: '' }
const CANCEL = 'shortenFunc.cancelFlow2'
const START = 'shortenFunc.doSigningFlow'
const START_FOR_OTHERS = 'shortenFunc.oxDoSigningFlow'
const STAMP = 'shortenFunc.transferStamp'
const FORWARD = 'shortenFunc.contractForwardingInternal'

type Case = [
  name: string,
  contract: Partial<Contract>,
  situation: { listType?: number; isForOthers?: boolean; user?: typeof staff },
  entries: string[],
]

test.each<Case>([
  ['a processing document can be cancelled', { status: 2 }, {}, [CANCEL]],
  ['not among those that others set up', { status: 2 }, { isForOthers: true, user: partner }, []],
  ['not one of another platform', { status: 2, signPlatform: 'PARVELA_CORVANE' }, { user: partner }, []],
  ['a draft starts', { status: 1 }, {}, [START]],
  ['a draft that others set up does not', { status: 1, isAuthorizeSetup: true }, {}, []],
  [
    'a partner hands the set-up on',
    { status: 1, isAuthorizeSetup: true, authorizeSetupStatus: 1 },
    { isForOthers: true, user: partner },
    [START_FOR_OTHERS],
  ],
  [
    'both ways to start stand side by side',
    { status: 1, authorizeSetupStatus: 1 },
    { isForOthers: true, user: partner },
    [START_FOR_OTHERS, START],
  ],
  ['a finished document is stamped or forwarded', { status: 4 }, {}, [STAMP, FORWARD]],
  ['not by a partner', { status: 4 }, { user: partner }, []],
  ['a refused one is closed', { status: 3 }, {}, []],
  ['staff who signed in by password only read', { status: 4 }, { user: { ...staff, staffCode: '' } }, []],
  ['a locked account too', { status: 4 }, { user: { ...staff, isLocked: true } }, []],
  ['a document of another platform has no menu', { status: 4, signPlatform: 'SAP_PARVELA' }, {}, []],
  ['but what was received can be forwarded', { status: 4, signPlatform: 'SAP_PARVELA' }, { listType: 7 }, [FORWARD]],
  ['a waiting document has no menu', { status: 2 }, { listType: 1 }, []],
  ['a scan', { status: 8 }, { listType: 8 }, ['shortenFunc.download', 'shortenFunc.deleteContract']],
  [
    'a locked scan',
    { status: 7 },
    { listType: 8 },
    ['shortenFunc.unlockContractInternal', 'shortenFunc.deleteContract'],
  ],
])('%s', (_, contract, { listType = 4, isForOthers = false, user = staff }, entries) => {
  const menu = rowMenuInternal({ id: 1, ...contract }, { listType, isMyAuthorizationDocument: isForOthers, user })
  // Arrays are compared in order, so START_FOR_OTHERS has to stand before START. An empty array
  // means that the row has no menu.
  expect(menu.map(({ labelTx }) => labelTx)).toEqual(entries)
})
