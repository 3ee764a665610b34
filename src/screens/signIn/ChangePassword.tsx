export { PlainScreen as ChangePassword } from '@/components/layout/PlainScreen'
