/*
 * Shows the customer list with its search, row menu and deletion dialogs, while the caller
 * supplies the title, the filter and what adding and opening do. Customers, marks, search text and
 * rights live in the customers store; the component itself remembers only what is open and how far
 * the list is scrolled. A deletion starts from a row's menu or from the marked rows, waits for
 * confirmation and then goes to the store. Results in the store's arrError open a further dialog,
 * which closes by emptying them.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState, type ReactNode } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { AddButton } from '@/components/basics/AddButton'
import { IconButton } from '@/components/basics/IconButton'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { ContractMenuBottomSheet } from '@/screens/contractList/ContractMenuBottomSheet'
import { CustomerRows } from '@/screens/customers/CustomerRows'
import { ConfirmDeletion, DeletionResults } from '@/screens/customers/DeletionDialogs'
import type { Customer } from '@/stores/customers/types'

const TYPING_PAUSE = 300

type Props = {
  title: string
  /** The button that adds says so while the list is at its top. */
  namesAdd?: boolean
  /**
   * Gets no arguments; the button that calls it is there only while the store's rights allow
   * adding.
   */
  onAdd: () => void
  /** The customer is chosen in the stores already. */
  onOpen: () => void
  /** Chooses the kinds of customer that the list shows. */
  filter: (close: () => void) => ReactNode
  /**
   * Drawn last, after the dialogs, within the same screen.
   */
  children?: ReactNode
}

/** The enterprise's customers: searched, opened, added, changed and deleted. */
export const CustomerBook = observer(({ title, namesAdd = false, onAdd, onOpen, filter, children }: Props) => {
  const { customers: list } = useStores()
  const navigation = useNavigation()
  // Holds the customer and the open state in one: undefined means that the sheet is closed.
  const [menuOf, setMenuOf] = useState<Customer>()
  // Undefined means no dialog, a customer means that one alone, and 'marked' the marked rows. The
  // marks themselves aren't copied here but read from the store.
  const [toDelete, setToDelete] = useState<Customer | 'marked'>()
  const [isFarDown, setFarDown] = useState(false)
  const keyboardHeight = useKeyboard()
  // Loads the list with an empty search when the screen mounts.
  useEffect(() => {
    void list.comp('')
  }, [list])

  const show = (customer: Customer) => {
    // Has to come before onOpen, which is given no customer and relies on the choice in the store.
    list.setSelectedCustomer(customer)
    onOpen()
  }
  const confirmDeletion = () => {
    // Closes the dialog at once. The lines below still see the old choice, because setting the
    // state doesn't change the constant of this render.
    setToDelete(undefined)
    // Both ways hand over a list of ids. The marks are read at this moment, so those present on
    // confirmation count.
    if (toDelete === 'marked') void list.deleteCustomer(list.marked, false)
    else if (toDelete) void list.deleteCustomer([toDelete.id], true)
  }

  // The margin lifts the rows and the add button above the keyboard. The button shows its words
  // only if namesAdd is set and the list isn't far down; otherwise it is folded.
  return (
    <View style={styles.screen}>
      <CommonAppbar title={title} />
      <SearchBar filter={filter} />
      <View style={[styles.fill, { marginBottom: keyboardHeight }]}>
        <CustomerRows onPress={show} onMenu={setMenuOf} onDelete={() => setToDelete('marked')} onFarDown={setFarDown} />
        {list.rights.mayAdd && (
          <AddButton
            label={translate('addCustomer.addCustomer')}
            isFolded={!namesAdd || isFarDown}
            onPress={onAdd}
            testID="addCustomerButton"
          />
        )}
      </View>
      <ContractMenuBottomSheet
        isVisible={!!menuOf}
        onClose={() => setMenuOf(undefined)}
        menuItems={
          menuOf && [
            {
              labelTx: 'listCustomerMenu.editCustomer',
              icon: Icons.PEN,
              // Only the id travels to the wizard.
              onPress: () => navigation.navigate('AddCustomer', { customerId: menuOf.id }),
            },
            {
              labelTx: 'listCustomerMenu.delete',
              icon: Icons.TRASH,
              textColor: AppColors.primaryColor,
              // Uses the customer of the render that built the menu, so closing the sheet first
              // doesn't lose them.
              onPress: () => setToDelete(menuOf),
            },
          ]
        }
      />
      {toDelete && (
        <ConfirmDeletion
          customer={toDelete === 'marked' ? undefined : toDelete}
          markedCount={list.marked.length}
          onConfirm={confirmDeletion}
          onClose={() => setToDelete(undefined)}
        />
      )}
      {list.arrError.length > 0 && <DeletionResults results={list.arrError} onClose={() => list.setArrError([])} />}
      {children}
    </View>
  )
})

/**
 * The typed text is kept here and not in the book, so a keystroke by itself renders just the bar
 * again.
 */
const SearchBar = observer(({ filter }: Pick<Props, 'filter'>) => {
  const { customers: list } = useStores()
  const { value, chosenKinds } = list
  // A copy of the store's search text, which lets the box show a letter before the store's value
  // has followed.
  const [text, setText] = useState(value)
  const [isFiltering, setFiltering] = useState(false)
  // Reloads and saved customers change the search as well.
  useEffect(() => setText(value), [value])

  // The box changes at once, while the store gets the pause along with the text.
  const type = (typed: string) => {
    setText(typed)
    void list.searchCustomer(typed, TYPING_PAUSE)
  }
  // The placeholder's key is put together: with isShowCustomerMenu it ends in "SearchAdmin",
  // without it in "Search", so both keys must exist. The same flag brings up the filter button,
  // which is coloured once any kind is chosen. The filter is built only while open and gets the
  // function that closes it.
  return (
    <View style={styles.search}>
      <View style={styles.fill}>
        <PrimaryInput
          value={text}
          onChangeText={type}
          maxLength={200}
          autoCorrect={false}
          returnKeyType="done"
          placeholder={translate(`listCustomerMenu.placeHolderSearch${list.isShowCustomerMenu ? 'Admin' : ''}`)}
          prefixComponent={<Image source={Icons.SEARCH} tintColor={AppColors.color_6B7280} style={styles.magnifier} />}
          testID="search-customer"
        />
      </View>
      {list.isShowCustomerMenu && (
        <IconButton
          icon={Icons.FILTER}
          tintColor={chosenKinds.length ? AppColors.primaryColor : AppColors.color_4C515B}
          iconStyle={perfectSize(24, 24)}
          label={translate('FilterContract.filter')}
          onPress={() => setFiltering(true)}
          testID="filter-customers"
        />
      )}
      {isFiltering && filter(() => setFiltering(false))}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F4F4F4 },
  fill: { flex: 1 },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    paddingHorizontal: horizontalScale(16),
    paddingTop: verticalScale(12),
  },
  magnifier: { ...perfectSize(16, 16), marginRight: horizontalScale(8) },
})
