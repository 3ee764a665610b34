/*
 * Lists signing methods with a filter by kind, a total and ways to add, open or synchronise one.
 * The screen makes its own list store from the route's `mode` and hands it to the shared list.
 * Tapping a row opens a sheet over the list, and a change made there refreshes the same store.
 * Synchronising and adding lead to screens of their own.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Text } from '@/components/basics/Text'
import { KindsSheet } from '@/components/forms/KindsSheet'
import { texts } from '@/components/styles/texts'
import { RouterName, type RouteOf } from '@/core/constants'
import { formatCurrency } from '@/core/format'
import { translate } from '@/core/i18n'
import { observableStore } from '@/core/observableStore'
import { useStore } from '@/core/storeContext'
import { capitalizeFirst } from '@/core/text'
import { MethodSheet } from '@/screens/internal/signingMethods/MethodSheet'
import { MethodList } from '@/screens/signingMethods/MethodList'
import { LIST_SIGNING_METHOD, ownerOf } from '@/stores/internal/signingMethods/signingMethodConstantsInternal'
import { SigningMethodListInternal } from '@/stores/internal/signingMethods/SigningMethodListInternal'
import type { SigningMethod } from '@/stores/signingMethods/types'

/** The signing methods of the user, or of their enterprise. */
export const ListSignatureInternal = observer(() => {
  const root = useStore()
  const navigation = useNavigation()
  const mode = useRoute<RouteOf<'ListSignature'>>().params?.mode
  // Made once per mount, so the filter and the loaded rows survive redraws. A `mode` that changes
  // while the screen is mounted would not reach this store.
  const [list] = useState(() => observableStore(new SigningMethodListInternal(root, mode)))
  const [opened, setOpened] = useState<SigningMethod>()

  // The store is asked first, and the method it returns, not the tapped row, goes on to the next
  // screen. Nothing opens when it returns none, or when the user has left the list during the
  // wait.
  const synchronise = async (it: SigningMethod) => {
    const method = await list.checkSyncVeluna(it)
    if (method && navigation.isFocused())
      navigation.navigate(RouterName.SYNC_SIGNING_METHOD, { method, own: ownerOf(mode) })
  }

  // The sheet is a sibling of the list, so it stays in place whatever the list redraws. Setting
  // `opened` shows it and clearing it closes it, while `onChange` reloads the rows beneath.
  return (
    <>
      <MethodList
        list={list}
        title={translate(`listSigningMethod.signingMethod${mode === 'enterprise' ? 'Enterprise' : 'Personal'}`)}
        searchHint={translate('common.searchPlaceholder')}
        header={<Total total={list.total} />}
        filter={(close) => (
          <KindsSheet
            title={translate('tabNavigation.signingMethod')}
            allLabel={translate('listSigningMethod.all')}
            kinds={LIST_SIGNING_METHOD.map(({ name, typeCertificate }) => ({
              kind: typeCertificate,
              label: translate(`listSigningMethod.${name}`),
            }))}
            chosen={list.typeCertificate}
            onApply={list.setTypeCertificate}
            onClose={close}
          />
        )}
        onOpen={setOpened}
        onSynchronise={synchronise}
        onAdd={() => navigation.navigate('AddNewSignature', { isListMethod: true, mode })}
      />
      <MethodSheet item={opened} mode={mode} onChange={list.onRefresh} onClose={() => setOpened(undefined)} />
    </>
  )
})

/**
 * The inner `Text` sets only the number in the strong style, and the brackets around it keep the
 * style of the message.
 */
const Total = ({ total }: { total: number }) => (
  <Text style={texts.message} testID="total">
    {`${capitalizeFirst(translate('listSigningMethod.signingMethod'))} (`}
    <Text text={String(formatCurrency(total))} style={texts.strong} />)
  </Text>
)
