/*
 * Shows a searchable, paged list of signing methods and passes the user's choices on to its owner.
 * Gaining focus empties the search field, closes the swiped row and starts the store's comp();
 * typing then hands the text to the same store, which PagedRows draws from. Opening, synchronising
 * and adding are left to callbacks, while locking is handled here, with a question before the
 * store is told. A single id records which row is swiped open, so no two rows show their buttons
 * at once.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useCallback, useState, type ReactElement } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { AddButton } from '@/components/basics/AddButton'
import { IconButton } from '@/components/basics/IconButton'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { PagedRows } from '@/components/layout/PagedRows'
import { showMessage } from '@/core/alerts'
import type { Id } from '@/core/api/endpoints'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { ItemSignMethod } from '@/screens/signingMethods/ItemSignMethod'
import { useMethodQuestion } from '@/screens/signingMethods/useMethodQuestion'
import { CERTIFICATE_STATUS } from '@/stores/signingMethods/signingMethodConstants'
import type { SigningMethodList } from '@/stores/signingMethods/SigningMethodList'
import type { SigningMethod } from '@/stores/signingMethods/types'

type Props = {
  list: SigningMethodList
  title: string
  searchHint: string
  header: ReactElement
  /** Chooses the kinds to list. It is there while it is open. */
  filter: (close: () => void) => ReactElement
  onOpen: (method: SigningMethod) => void
  /**
   * The position is the row's index as PagedRows hands it to renderItem, passed on unchanged.
   */
  onSynchronise: (method: SigningMethod, position: number) => void
  /** Turns the automatic synchronisation on or off, where there is one. */
  onAutoSync?: (method: SigningMethod) => void
  onAdd: () => void
}

/** Signing methods, which are found, locked and opened here. */
export const MethodList = observer(({ list, onOpen, onSynchronise, onAutoSync, onAdd, ...props }: Props) => {
  const ask = useMethodQuestion()
  const { goBack } = useNavigation()
  const [text, setText] = useState('')
  // The filter is mounted only while this is true, so whatever state its component holds itself
  // starts afresh each time it opens.
  const [isFiltering, setFiltering] = useState(false)
  // PagedRows reports it through onFarDown, and the add button folds while it is true.
  const [isFarDown, setFarDown] = useState(false)
  /** The row whose button shows. */
  const [openId, setOpenId] = useState<Id>()

  // Tied to the list alone, because useFocusEffect runs a callback again whenever it gets a new
  // one while the screen has focus. A function made anew on each render would run after the first
  // typed letter and clear it at once.
  const open = useCallback(() => {
    setText('')
    setOpenId(undefined)
    // The promise is dropped rather than returned, since useFocusEffect takes a returned value for
    // its cleanup function.
    void list.comp()
  }, [list])
  useFocusEffect(open)

  // The field keeps its own copy of the text, so typing shows at once and doesn't wait for the
  // store's search.
  const search = (typed: string) => {
    setText(typed)
    void list.searchMethods(typed)
  }
  // The row closes first, whichever way this ends, so its button is gone when the message or the
  // question appears.
  const changeLock = (method: SigningMethod) => {
    setOpenId(undefined)
    // A certificate that is still waiting gets a message instead of the question, and the return
    // keeps the store from being asked to change its lock.
    if (method.certificateStatus === CERTIFICATE_STATUS.WAITING)
      return showMessage(translate('listSigningMethod.issuingCert'))
    ask(list.lockQuestion(method), () => list.onConfirmChangeLockStatus(method))
  }

  return (
    <View style={styles.screen}>
      <CommonAppbar title={props.title} onBackPress={goBack} />
      <View style={styles.tools}>
        <View style={styles.search}>
          <PrimaryInput
            value={text}
            onChangeText={search}
            placeholder={props.searchHint}
            maxLength={200}
            autoCapitalize="none"
            autoCorrect={false}
            testID="search-methods"
          />
        </View>
        <IconButton
          icon={Icons.FILTER}
          tintColor={!list.typeCertificate.length ? AppColors.color_6B7280 : AppColors.primaryColor}
          iconStyle={perfectSize(24, 24)}
          label={translate('FilterContract.filter')}
          onPress={() => {
            Keyboard.dismiss()
            setFiltering(true)
          }}
          testID="filter-methods"
        />
      </View>
      <PagedRows
        list={list}
        emptyTx="listSigningMethod.noRecordsFound"
        header={props.header}
        isUnderButton
        onFarDown={setFarDown}
        testID="methods"
        renderItem={(method, position) => (
          <ItemSignMethod
            item={method}
            isOpen={openId === method.id}
            onSwipe={(isOpen) => setOpenId(isOpen ? method.id : undefined)}
            onPressItem={() => {
              // While a row is open, a tap on any row just closes it. With row 7 open, a tap on
              // row 3 clears the id and opens nothing; the next tap on row 3 reaches onOpen.
              if (openId !== undefined) return setOpenId(undefined)
              onOpen(method)
            }}
            onChangeLock={() => changeLock(method)}
            openMenu={() => onSynchronise(method, position)}
            onAutoSync={onAutoSync && (() => onAutoSync(method))}
          />
        )}
      />
      <AddButton
        label={translate('listSigningMethod.addNew')}
        isFolded={isFarDown}
        onPress={onAdd}
        testID="addSignatureButton"
      />
      {isFiltering && props.filter(() => setFiltering(false))}
    </View>
  )
})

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
})
