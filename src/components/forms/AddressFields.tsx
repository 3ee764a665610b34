import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { StateSwitch } from '@/components/basics/StateSwitch'
import { Text } from '@/components/basics/Text'
import type { FrameProps } from '@/components/forms/FieldFrame'
import { SelectField } from '@/components/forms/SelectField'
import { texts } from '@/components/styles/texts'
import type { Id } from '@/core/api/endpoints'
import { busy } from '@/core/dialogs'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { nameOf } from '@/core/ids'
import { horizontalScale, verticalScale } from '@/core/scaling'

type Place = { cityId: Id; districtId: Id; wardId: Id }

type Props = Place & {
  /** The scheme without districts. */
  isNewAddress: boolean
  onScheme: (isNewAddress: boolean) => void
  onSelect: (place: Place) => void
  /** Every level has to be filled in; otherwise the province will do. */
  isWhole?: boolean
  /** The user has been to a level, and may have left it open. */
  onVisit: (level: keyof Place) => void
  /** What is wrong with each level. */
  problems: Record<keyof Place, Pick<FrameProps, 'error' | 'errorMessage'>>
  /** A tap on the chosen place takes it back. */
  canClear?: boolean
}

/** A province, district and ward of the old scheme, or a province and ward of the new one. */
export const AddressFields = observer((props: Props) => {
  const { isNewAddress, cityId, districtId, wardId, onScheme, onSelect, isWhole, onVisit, problems, canClear } = props
  const { addresses } = useStores()
  const provinces = addresses.provinces.filter((it) => !!it.isNew === isNewAddress)
  const districts = cityId ? addresses.getDistrictsByProvince(cityId) : []
  const wardsOf = isNewAddress ? addresses.getWardsByProvince : addresses.getWardsByDistrict
  const parent = isNewAddress ? cityId : districtId
  const wards = parent ? wardsOf(parent).filter((it) => !!it.isNew === isNewAddress) : []

  /** Without the level above there is nothing to choose yet, nor to be reminded of. */
  const common = (level: keyof Place, without: Place, isThere = true) => ({
    ...(isThere && problems[level]),
    disabled: !isThere,
    onClose: () => onVisit(level),
    onClear: canClear ? () => onSelect(without) : undefined,
  })
  /** The catalogue may not have come before, or not whole. */
  const load = (isMissing: boolean) => {
    if (addresses.isLoaded && !isMissing) return undefined
    return busy(() => addresses.ensureAddressData(isMissing))
  }
  return (
    <>
      <View style={styles.scheme}>
        <Text tx="common.useNewArea" style={styles.label} />
        <StateSwitch
          isOn={isNewAddress}
          onPress={() => onScheme(!isNewAddress)}
          label={translate('common.useNewArea')}
          testID="new-area"
        />
      </View>
      <SelectField
        label={translate('listCustomerMenu.province')}
        asterisk
        title={translate('addCustomer.selectProvince')}
        options={provinces}
        selected={cityId}
        value={nameOf(provinces, cityId)}
        onOpen={() => load(false)}
        onSelect={({ id }) => onSelect({ cityId: id, districtId: '', wardId: '' })}
        testID="province"
        {...common('cityId', { cityId: '', districtId: '', wardId: '' })}
      />
      {!isNewAddress && (
        <SelectField
          label={translate('listCustomerMenu.district')}
          asterisk={isWhole}
          title={translate('addCustomer.selectDistrict')}
          options={districts}
          selected={districtId}
          value={nameOf(districts, districtId)}
          onOpen={() => load(!districts.length)}
          onSelect={({ id }) => onSelect({ cityId, districtId: id, wardId: '' })}
          testID="district"
          {...common('districtId', { cityId, districtId: '', wardId: '' }, !!cityId)}
        />
      )}
      <SelectField
        label={translate('listCustomerMenu.village')}
        asterisk={isWhole}
        title={translate('addCustomer.selectcommune')}
        options={wards}
        selected={wardId}
        value={nameOf(wards, wardId)}
        onOpen={() => load(!wards.length)}
        onSelect={({ id }) => onSelect({ cityId, districtId, wardId: id })}
        testID="ward"
        {...common('wardId', { cityId, districtId, wardId: '' }, !!parent)}
      />
    </>
  )
})

const styles = StyleSheet.create({
  scheme: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12), paddingVertical: verticalScale(4) },
  label: { ...texts.body, flex: 1 },
})
