/*
 * Edits a copy of an address and hands it back whole when the user agrees. State holds only the
 * chosen ids and the typed text; the province, ward and faults are worked out from the catalogue
 * on each render, so names appear once the catalogue has come. A ward counts only within the
 * province found, and the button needs both as well as a detail without fault.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Dialog, DialogBody, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { SelectField } from '@/components/forms/SelectField'
import { busy } from '@/core/dialogs'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'
import type { AddressItem } from '@/stores/shared/addressCache'
import type { ContactAddress } from '@/stores/shared/AddressStore'

type Props = {
  value: ContactAddress
  /** The province stays as it is. */
  isProvinceLocked?: boolean
  onClose: () => void
  onConfirm: (address: ContactAddress) => void
}

const LONGEST_DETAIL = 50

/**
 * Compares ids as text, so 101 and "101" are the same place.
 */
const find = (places: AddressItem[], id: unknown) => places.find((it) => String(it.id) === String(id))

/**
 * Expects trimmed text, or blanks would pass as a detail. Returns a translation key, or undefined
 * when nothing is wrong: 50 characters pass, 51 don't.
 */
const faultOf = (detail: string) => {
  if (!detail) return 'addSignature.pleaseEnterDetailedAddress'
  return detail.length > LONGEST_DETAIL ? 'addSignature.detailAddressMax50' : undefined
}

/**
 * An address of the country's new division: province, ward, and the rest as free text. The dialog is there while its
 * owner draws it.
 */
export const AddressDialog = observer(({ value, isProvinceLocked, onClose, onConfirm }: Props) => {
  const { addresses } = useStores()
  // The value only seeds the state; if the owner passes another while the dialog is open, the
  // fields keep what they have.
  const [provinceId, setProvinceId] = useState(value.customerCityId)
  const [wardId, setWardId] = useState(value.customerWardId)
  const [typed, setTyped] = useState(value.shortAddress)

  // Starts loading as soon as the dialog opens, without the busy display. `void` drops the
  // promise, since an effect may return nothing but a cleanup function.
  useEffect(() => void addresses.ensureAddressData(), [addresses])

  const provinces = addresses.provinces.filter((it) => it.isNew)
  // Looks among the new provinces only, so an id from the old division, or one the catalogue
  // lacks, counts as no choice and leaves the wards empty.
  const province = find(provinces, provinceId)
  const wards = province ? addresses.getWardsByProvince(province.id).filter((it) => it.isNew) : []
  const ward = find(wards, wardId)
  const detail = typed.trim()
  const detailFault = faultOf(detail)

  // Runs when a list is opened. `isMissing` says that the list came out empty, and then asks the
  // store again even though the catalogue counts as loaded.
  const load = (isMissing = false) => {
    Keyboard.dismiss()
    // Returns no promise when there is nothing to wait for.
    if (addresses.isLoaded && !isMissing) return
    return busy(() => addresses.ensureAddressData(isMissing))
  }
  const confirm = () => {
    // Also narrows both types for the lines below. The detail isn't checked here but through the
    // button's `isEnabled`, so another caller would have to check `detailFault` first.
    if (!province || !ward) return
    // The owner is told to close before it gets the address. The values below belong to this
    // render, so they survive the dialog being taken away.
    onClose()
    onConfirm({
      fullAddress: [detail, ward.name.trim(), province.name.trim()].join(', '),
      customerCityId: province.id,
      customerWardId: ward.id,
      shortAddress: detail,
    })
  }

  // A tap beside the dialog only puts the keyboard away, so what was entered isn't lost by
  // accident.
  return (
    <Dialog isVisible onBackdropPress={Keyboard.dismiss} testID="address-dialog">
      <DialogHeader title={translate('addSignature.addressInfo')} isShowClose={false} />
      <DialogBody contentContainerStyle={styles.fields}>
        <SelectField
          label={translate('listCustomerMenu.province')}
          asterisk
          title={translate('addCustomer.selectProvince')}
          options={provinces}
          selected={province?.id}
          value={province?.name}
          onOpen={() => load()}
          onSelect={({ id }) => {
            setProvinceId(id)
            // The old ward wouldn't be found in another province, but its id would come back to
            // life if the user returned to the first one.
            setWardId(undefined)
          }}
          disabled={isProvinceLocked}
          error={!province}
          errorMessage={translate('addSignature.pleaseEnterProvince')}
          testID="province"
        />
        <SelectField
          label={translate('listCustomerMenu.village')}
          asterisk
          title={translate('addCustomer.selectcommune')}
          options={wards}
          selected={ward?.id}
          value={ward?.name}
          onOpen={() => load(!wards.length)}
          onSelect={({ id }) => setWardId(id)}
          disabled={!province}
          error={!!province && !ward}
          errorMessage={translate('addSignature.pleaseEnterWard')}
          testID="ward"
        />
        <PrimaryInput
          label={translate('addSignature.detailAddress')}
          asterisk
          placeholder={translate('addSignature.detailAddressExample')}
          value={typed}
          onChangeText={setTyped}
          onBlur={() => setTyped(detail)}
          error={!!detailFault}
          errorMessage={detailFault && translate(detailFault)}
          testID="address-detail"
        />
      </DialogBody>
      <DialogFooter>
        <OutlinedButton label={translate('common.cancel2')} onPressed={onClose} />
        <FilledButton
          label={translate('common.agree')}
          isEnabled={!!province && !!ward && !detailFault}
          onPressed={confirm}
          testID="confirm-address"
        />
      </DialogFooter>
    </Dialog>
  )
})

const styles = StyleSheet.create({ fields: { gap: verticalScale(12), paddingVertical: verticalScale(12) } })
