/*
 * Assembles the four steps of the customer wizard for the contract editions and settles where it
 * ends. Leaving and saving share one way out, which goes back one screen, or two when the wizard
 * was opened from the customer's detail.
 */
import { StackActions, useNavigation, useRoute } from '@react-navigation/native'
import type { RouteOf } from '@/core/constants'
import { ContactStep, CustomerStep } from '@/screens/customers/CustomerSteps'
import { CustomerWizard } from '@/screens/customers/CustomerWizard'
import { FilesStep } from '@/screens/customers/FilesStep'
import { GroupsStep } from '@/screens/customers/GroupsStep'

/**
 * Gives FilesStep its way to the PDF screen; as a component it may call the navigation hook.
 */
const PapersStep = () => {
  const navigation = useNavigation()
  return <FilesStep onView={(data) => navigation.navigate('DetailAttachmentPdf', { data })} />
}

/**
 * Kept outside the component so that each Step stays the same between renders; a new function
 * would make React mount the step afresh.
 */
const STEPS = [
  { tx: 'addCustomer.customerInformation', Step: () => <CustomerStep /> },
  { tx: 'addCustomer.contactInformation', Step: ContactStep },
  { tx: 'addCustomer.profileInformation', Step: PapersStep },
  { tx: 'addCustomer.clientConfiguration', Step: GroupsStep },
]

/** Adds a customer of the contract editions or changes one. */
export const AddCustomer = () => {
  const { isFromDetail = false } = useRoute<RouteOf<'AddCustomer'>>().params ?? {}
  const navigation = useNavigation()
  // The detail would show the customer as they were.
  const close = () => navigation.dispatch(StackActions.pop(isFromDetail ? 2 : 1))
  return <CustomerWizard steps={STEPS} onLeave={close} onSaved={close} />
}
