/*
 * Fills the given store with the holder's details first and the pictures afterwards. `wanted` is
 * asked again after the waits, so a load that was given up writes nothing more.
 */
import { runInAction } from 'mobx'
import { accepted } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import {
  type EnterpriseProfile,
  holderOf,
  holderOfOrder,
  type OrderMetadata,
} from '@/stores/contract/registerVeluna/holder'
import {
  orderPicture,
  type PictureFile,
  pictureNameOf,
  profilePicture,
} from '@/stores/contract/registerVeluna/pictures'
import type { RegisterVeluna_Store } from '@/stores/contract/registerVeluna/RegisterVeluna_Store'

/** Looks up who gets the certificate, with the pictures of their paper. An order under way has the last word. */
export const loadHolder = async (store: RegisterVeluna_Store, wanted: () => boolean, order?: OrderMetadata) => {
  const { loginStore, addressStore } = store.store
  // Both run at once, but the holder is worked out only when both are done, because `holderOf` is
  // handed the address store.
  const [reply] = await Promise.all([
    accepted<EnterpriseProfile>(AuthApis.getInformationIdentification(loginStore.enterpriseId)),
    addressStore.ensureAddressData(),
  ])
  const holder = reply?.data ? await holderOf(reply.data, addressStore) : undefined
  if (!wanted()) return
  runInAction(() => {
    store.informationCustomer = order ? holderOfOrder(holder, order) : holder
    if (order?.productOffering) store.productIdSelected = order.productOffering.id
  })

  const take = async (file: PictureFile, fetchPicture: () => ReturnType<typeof orderPicture>) => {
    const name = pictureNameOf(file)
    // A picture already in place is never fetched again or replaced, which is what gives
    // precedence to whichever source comes first.
    if (!name || store[name] || !wanted()) return
    const picture = await fetchPicture()
    if (wanted()) runInAction(() => (store[name] = picture))
  }
  // The order's pictures must all be in before the profile's are tried: the profile then fills
  // only the places left empty.
  await Promise.all((order?.customerFile ?? []).map((file) => take(file, () => orderPicture(file))))
  // One after another: they may be large.
  for (const file of reply?.data?.attachments ?? []) await take(file, () => profilePicture(file))
}
