export { PlainScreen as ForgotPassWord } from '@/components/layout/PlainScreen'
