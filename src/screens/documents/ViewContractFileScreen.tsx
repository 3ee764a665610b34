export { PlainScreen as ViewContractFileScreen } from '@/components/layout/PlainScreen'
