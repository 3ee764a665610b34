export { PlainScreen as DetailContractNew } from '@/components/layout/PlainScreen'
