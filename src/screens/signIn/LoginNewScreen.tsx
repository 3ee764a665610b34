export { PlainScreen as LoginNewScreen } from '@/components/layout/PlainScreen'
