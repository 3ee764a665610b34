/*
 * Gives the customer wizard its three steps and its two ways out: a save goes one screen back,
 * leaving pops down to the customer list.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { ContactFields, CustomerStep } from '@/screens/customers/CustomerSteps'
import { CustomerWizard } from '@/screens/customers/CustomerWizard'
import { FilesStep } from '@/screens/customers/FilesStep'

/**
 * Kept outside the component, so that each Step stays the same component between renders and keeps
 * its state.
 */
const STEPS = [
  { tx: 'addCustomer.customerInformation', Step: () => <CustomerStep longestIssuer={50} /> },
  { tx: 'addCustomer.contactInformation', Step: () => <ContactFields /> },
  { tx: 'addCustomer.profileInformation', Step: () => <FilesStep /> },
]

/** Adds a customer of the internal edition or changes one. */
export const AddCustomerInternal = () => {
  const navigation = useNavigation()
  const leave = () => navigation.dispatch(StackActions.popTo('ListCustomerMenu'))
  return <CustomerWizard steps={STEPS} onLeave={leave} onSaved={navigation.goBack} />
}
