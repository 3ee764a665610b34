export { FilledButton, OutlinedButton } from '@/components/basics/Button'
export { DropdownButton, type Option } from '@/components/basics/DropdownButton'
