/*
 * Gives the shared `ListItemCTS` this edition's account and confirm texts.
 */
import { ListItemCTS } from '@/screens/signingMethods/ListItemCTS'

export const ListItemCTSInternal = () => <ListItemCTS accountTx="addSignature.accountUp" confirmTx="shortenFunc.save" />
