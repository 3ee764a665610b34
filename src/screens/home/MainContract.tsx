export { PlainScreen as MainContract } from '@/components/layout/PlainScreen'
