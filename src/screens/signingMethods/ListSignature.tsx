/*
 * Shows the list of signing methods and connects its actions to navigation and to the list store.
 * The screen creates one SigningMethodList and passes it to MethodList and to the filter, so that
 * a choice in the filter acts on the list being shown. Opening and adding only navigate, while
 * synchronising asks the store first and changing the automatic synchronising asks the user first.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { formatCurrency } from '@/core/format'
import { translate } from '@/core/i18n'
import { observableStore } from '@/core/observableStore'
import { useStore } from '@/core/storeContext'
import { capitalizeFirst } from '@/core/text'
import { ListSignatureFilter } from '@/screens/signingMethods/ListSignatureFilter'
import { MethodList } from '@/screens/signingMethods/MethodList'
import { useMethodQuestion } from '@/screens/signingMethods/useMethodQuestion'
import { SigningMethodList } from '@/stores/signingMethods/SigningMethodList'
import type { SigningMethod } from '@/stores/signingMethods/types'

/** The signing methods of the user's enterprise. */
export const ListSignature = observer(() => {
  const root = useStore()
  const ask = useMethodQuestion()
  const navigation = useNavigation()
  // Created once per mount, so a redraw keeps the list together with its filter.
  const [list] = useState(() => observableStore(new SigningMethodList(root)))

  const synchronise = async (method: SigningMethod, indexCertificate: number) => {
    const dataSynchronized = await list.checkSynchronized(method)
    // The answer may come after the user has moved on; without the focus check the form would then
    // open over another screen. An empty answer opens nothing.
    if (dataSynchronized && navigation.isFocused())
      navigation.navigate('AddNewSignature', { isListMethod: true, dataSynchronized, indexCertificate })
  }
  const changeSync = (method: SigningMethod) => {
    // The question names the change to come: a method with isSync true is asked about turning it
    // off, one with false or no value about turning it on.
    const message = translate(`listSigningMethod.${method.isSync ? 'changeToOffAutoSync' : 'changeToAutoSync'}`)
    ask({ title: translate('common.confirm'), message }, () => list.onConfirmChangeSync(method))
  }

  return (
    <MethodList
      list={list}
      title={capitalizeFirst(translate('listSigningMethod.signingMethod'))}
      searchHint={translate('listSigningMethod.searchPlaceHolder')}
      header={<Total total={list.total} />}
      filter={(close) => <ListSignatureFilter list={list} onClose={close} />}
      onOpen={(item) => navigation.navigate('DetailSignnature', { item })}
      onSynchronise={synchronise}
      onAutoSync={changeSync}
      onAdd={() => navigation.navigate('AddNewSignature', { isListMethod: true })}
    />
  )
})

/**
 * The outer Text holds the inner one, so the bold number flows within the same line as the words
 * around it.
 */
const Total = ({ total }: { total: number }) => (
  <Text style={texts.message} testID="total">
    {translate('other.founded')}
    <Text text={String(formatCurrency(total))} style={texts.strong} />
    {` ${translate('other.files')}`}
  </Text>
)
