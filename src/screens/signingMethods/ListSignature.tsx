import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useCallback, useState } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { PagedRows } from '@/components/layout/PagedRows'
import { texts } from '@/components/styles/texts'
import { showMessage } from '@/core/alerts'
import { AppColors } from '@/core/constants'
import { formatCurrency } from '@/core/format'
import { translate } from '@/core/i18n'
import { observableStore } from '@/core/observableStore'
import { Icons, Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { capitalizeFirst } from '@/core/text'
import type { Id } from '@/core/api/endpoints'
import { ItemSignMethod } from '@/screens/signingMethods/ItemSignMethod'
import { ListSignatureFilter } from '@/screens/signingMethods/ListSignatureFilter'
import { CERTIFICATE_STATUS } from '@/stores/contract/signingMethods/signingMethodConstants'
import { SigningMethodList } from '@/stores/contract/signingMethods/SigningMethodList'
import type { SigningMethod } from '@/stores/contract/signingMethods/types'

/** The signing methods of the user's enterprise. */
export const ListSignature = observer(() => {
  const root = useStore()
  const navigation = useNavigation()
  const [list] = useState(() => observableStore(new SigningMethodList(root)))
  const [text, setText] = useState('')
  const [isFiltering, setFiltering] = useState(false)
  const [isFarDown, setFarDown] = useState(false)
  /** The row whose button shows. */
  const [openId, setOpenId] = useState<Id>()

  const open = useCallback(() => {
    setText('')
    setOpenId(undefined)
    void list.comp()
  }, [list])
  useFocusEffect(open)

  const search = (typed: string) => {
    setText(typed)
    void list.searchMethods(typed)
  }
  const ask = (title: string, question: string, onConfirmCallback: () => unknown) =>
    root.confirmModalStore.openModalWithIcon({
      title: translate(title),
      message: translate(`listSigningMethod.${question}`),
      cancelText: translate('alert.cancel2'),
      confirmText: translate('alert.OK'),
      onConfirmCallback,
    })
  const changeLock = (method: SigningMethod) => {
    setOpenId(undefined)
    if (method.certificateStatus === CERTIFICATE_STATUS.WAITING)
      return showMessage(translate('listSigningMethod.issuingCert'))
    ask('alert.alert', method.isDeleted ? 'changeToActive' : 'changeToInactive', () =>
      list.onConfirmChangeLockStatus(method),
    )
  }
  const synchronise = async (method: SigningMethod, indexCertificate: number) => {
    const dataSynchronized = await list.checkSynchronized(method)
    if (dataSynchronized && navigation.isFocused())
      navigation.navigate('AddNewSignature', { isListMethod: true, dataSynchronized, indexCertificate })
  }

  return (
    <View style={styles.screen}>
      <CommonAppbar
        title={capitalizeFirst(translate('listSigningMethod.signingMethod'))}
        onBackPress={navigation.goBack}
      />
      <View style={styles.tools}>
        <View style={styles.search}>
          <PrimaryInput
            value={text}
            onChangeText={search}
            placeholder={translate('listSigningMethod.searchPlaceHolder')}
            maxLength={200}
            autoCapitalize="none"
            autoCorrect={false}
            testID="search-methods"
          />
        </View>
        <IconButton
          icon={Icons.FILTER}
          tintColor={list.typeCertificate === '' ? AppColors.color_6B7280 : AppColors.primaryColor}
          iconStyle={perfectSize(24, 24)}
          label={translate('FilterContract.filter')}
          onPress={() => setFiltering(true)}
          testID="filter-methods"
        />
      </View>
      <PagedRows
        list={list}
        emptyTx="listSigningMethod.noRecordsFound"
        header={<Total total={list.total} />}
        onFarDown={setFarDown}
        testID="methods"
        renderItem={(method, position) => (
          <ItemSignMethod
            item={method}
            isOpen={openId === method.id}
            onSwipe={(isOpen) => setOpenId(isOpen ? method.id : undefined)}
            onPressItem={() => {
              if (openId !== undefined) return setOpenId(undefined)
              navigation.navigate('DetailSignnature', { item: method })
            }}
            onChangeLock={() => changeLock(method)}
            openMenu={() => void synchronise(method, position)}
            onAutoSync={() =>
              ask('common.confirm', method.isSync ? 'changeToOffAutoSync' : 'changeToAutoSync', () =>
                list.onConfirmChangeSync(method),
              )
            }
          />
        )}
      />
      <TouchableOpacity
        style={[styles.add, isFarDown && styles.folded]}
        onPress={() => navigation.navigate('AddNewSignature', { isListMethod: true })}
        accessibilityRole="button"
        accessibilityLabel={translate('listSigningMethod.addNew')}
        testID="addSignatureButton"
      >
        <Image source={Pictures.itemAdd} tintColor={AppColors.color_FFFFFF} style={perfectSize(20, 20)} />
        {!isFarDown && <Text tx="listSigningMethod.addNew" style={styles.addText} />}
      </TouchableOpacity>
      <ListSignatureFilter list={list} isVisible={isFiltering} onClose={() => setFiltering(false)} />
    </View>
  )
})

const Total = ({ total }: { total: number }) => (
  <Text style={styles.total} testID="total">
    {translate('other.founded')}
    <Text text={String(formatCurrency(total))} style={texts.strong} />
    {` ${translate('other.files')}`}
  </Text>
)

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F7F8FA },
  tools: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    paddingTop: verticalScale(12),
    paddingHorizontal: horizontalScale(16),
  },
  search: { flex: 1 },
  total: texts.message,
  add: {
    position: 'absolute',
    right: horizontalScale(16),
    bottom: verticalScale(24),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: horizontalScale(6),
    width: horizontalScale(128),
    height: horizontalScale(48),
    borderRadius: horizontalScale(24),
    backgroundColor: AppColors.primaryColor,
    boxShadow: '0 2px 8px rgba(16, 24, 40, 0.25)',
    elevation: 5,
  },
  folded: { width: horizontalScale(48) },
  addText: { ...texts.heading, color: AppColors.color_FFFFFF },
})
