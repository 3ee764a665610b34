export { CommonCheckBox } from '@/components/basics/CommonCheckBox'
export { MenuItem } from '@/components/basics/MenuItem'
export { RetryView } from '@/components/basics/RetryView'
export { Text } from '@/components/basics/Text'
