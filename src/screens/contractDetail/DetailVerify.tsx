export { PlainScreen as DetailVerify } from '@/components/layout/PlainScreen'
