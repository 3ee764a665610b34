/*
 * Lists the signing methods and lets the user set, change or cancel the default one. A tap on a
 * card's details goes to `onOpen`, while its switch goes through `askToChange`, which asks first
 * and saves through `change` only from the question's callback. The rows come from the
 * `defaultMethod` store, which is loaded at each focus. `DefaultMethods` leaves navigation and the
 * cancel wording to its caller; `CertificateDefault` is the variant that shows the detailed rows.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useCallback } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { StateSwitch } from '@/components/basics/StateSwitch'
import { Text } from '@/components/basics/Text'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { InfoRow } from '@/components/layout/InfoRow'
import { PagedRows } from '@/components/layout/PagedRows'
import { texts } from '@/components/styles/texts'
import { needsConnection } from '@/core/alerts'
import { AppColors, SIGNING_METHOD } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { useEdition, useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { MethodStatus } from '@/screens/signingMethods/MethodStatus'
import { useMethodQuestion } from '@/screens/signingMethods/useMethodQuestion'
import { colorInList, getSignMethodByTypeCertificate } from '@/stores/signingMethods/signingMethodConstants'
import type { SigningMethod } from '@/stores/signingMethods/types'

/** Chooses the method that signs when the user chooses none. */
export const CertificateDefault = () => {
  // `isScrollToBottom` travels with the method as a route parameter.
  const navigation = useNavigation()
  return (
    <DefaultMethods
      onOpen={(item) => navigation.navigate('DetailSignnature', { item, isScrollToBottom: true })}
      cancelText={translate('verifyCTS.cancel')}
      isDetailed
    />
  )
}

/**
 * `onOpen` gets the whole method rather than its id, so a caller can hand it on without looking it
 * up.
 */
type Props = {
  onOpen: (method: SigningMethod) => void
  cancelText: string
  /** With the tax code and the automatic synchronisation. */
  isDetailed?: boolean
}

export const DefaultMethods = observer(({ onOpen, cancelText, isDetailed = false }: Props) => {
  const { defaultMethod: list } = useStores()
  const { text } = useEdition()
  const ask = useMethodQuestion()
  // `useCallback` keeps the function the same between renders. A new one each time would make the
  // focus effect run again after every render, and loading the list can itself cause a render.
  // `void` drops the promise, as the effect may only return a cleanup function.
  useFocusEffect(useCallback(() => void list.comp(), [list]))

  // `position` is the row's index from 0, as `PagedRows` gives it to `renderItem`.
  const change = async (method: SigningMethod, position: number) => {
    // The connection is tested after the user has confirmed; without one nothing is saved.
    if (!(await needsConnection(text))) return
    // `isSwitch` is the wanted state, not the present one: a default method sends false, and one
    // whose flag is false or undefined sends true. The first row, at position 0, is sent with
    // `STT` 1.
    await list.saveCertificateDefault({ ...method, STT: position + 1, isSwitch: !method.defaultCertificate })
  }
  const askToChange = (method: SigningMethod, position: number) => {
    // Looks through the rows the store holds now, to tell a replacement from a first choice. With
    // A as default and B not, tapping A asks `confirmCancelDefault` and tapping B
    // `confirmChangeDefault`; if neither is default, both ask `confirmSetDefault`.
    const hasDefault = list.dataDefaultSignature.some((it) => it.defaultCertificate)
    const question = method.defaultCertificate
      ? 'confirmCancelDefault'
      : hasDefault
        ? 'confirmChangeDefault'
        : 'confirmSetDefault'
    const message = translate(`certificate_default.${question}`)
    // Nothing changes until the question is answered. The callback holds the method and position
    // of the tapped row.
    ask({ title: translate('certificate_default.confirm'), message, cancelText }, () => change(method, position))
  }

  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate('certificate_default.header')} />
      <PagedRows
        list={list}
        emptyTx="listContract.noRecordsFound"
        renderItem={(method, position) => (
          <ItemSignMethodDefault
            item={method}
            isDetailed={isDetailed}
            onPressItem={() => onOpen(method)}
            onSwitch={() => askToChange(method, position)}
          />
        )}
      />
    </View>
  )
})

/**
 * The handlers take no arguments, because the list has already bound them to the row's method and
 * position.
 */
type ItemProps = { item: SigningMethod; isDetailed: boolean; onPressItem: () => void; onSwitch: () => void }

/**
 * An unset flag reads as "no", the same as false.
 */
const yesOrNo = (isSet?: boolean) => translate(isSet ? 'common.yes' : 'common.no')

const ItemSignMethodDefault = ({ item, isDetailed, onPressItem, onSwitch }: ItemProps) => {
  const { text } = useEdition()
  // The saved session and the automatic synchronisation are shown for this kind alone, the latter
  // only in the detailed list.
  const isCloudCa = item.typeCertificate === SIGNING_METHOD.CLOUD_CA
  // The switch lies outside the touchable area, so tapping it doesn't open the method as well. It
  // shows the item's own flag, and an undefined flag counts as off; a tap merely asks, so a
  // declined question leaves it as it was.
  return (
    <View style={styles.card} testID={`method-${item.id}`}>
      <TouchableOpacity onPress={onPressItem} accessibilityRole="button">
        <Text text={getSignMethodByTypeCertificate(item.typeCertificate)} style={styles.kind} />
        <InfoRow label={text('stepOne.subjectName')} value={item.issuedTo} />
        <InfoRow label={text('signingMethodVerify.serialNumber')} value={item.serialNumber} />
        {isDetailed && <InfoRow label={translate('stepOne.taxcode')} value={item.taxCode} />}
        <InfoRow label={translate('listSigningMethod.mobileNumber2')} value={item.phoneNumber} />
        <InfoRow label={text('detailSigningMethod.validFrom')} value={formatDate(item.activeDate)} />
        <InfoRow label={translate('listSigningMethod.validTo')} value={formatDate(item.expireDate)} />
        {isCloudCa && (
          <>
            <InfoRow label={translate('listSigningMethod.saveSessionSign')} value={yesOrNo(item.hasTransSaved)} />
            {isDetailed && <InfoRow label={translate('listSigningMethod.auto_async')} value={yesOrNo(item.isSync)} />}
          </>
        )}
      </TouchableOpacity>
      <View style={styles.choice}>
        <Text tx="certificate_default.header" style={styles.label} />
        <StateSwitch
          isOn={item.defaultCertificate === true}
          onPress={onSwitch}
          label={translate('certificate_default.setDefault')}
          testID={`default-${item.id}`}
        />
      </View>
      <MethodStatus method={item} color={colorInList(item)} />
    </View>
  )
}

/**
 * In the `choice` row the label's `flex: 1` takes the free width and pushes the switch to the far
 * edge.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F9F9F9 },
  card: { padding: horizontalScale(12), borderRadius: 12, backgroundColor: AppColors.color_FFFFFF },
  kind: { ...texts.title, marginBottom: verticalScale(4) },
  choice: { flexDirection: 'row', alignItems: 'center', paddingVertical: verticalScale(8) },
  label: { ...texts.heading, flex: 1 },
})
