export { PlainScreen as ListContract } from '@/components/layout/PlainScreen'
