export { PlainScreen as SignAnonymousScreen } from '@/components/layout/PlainScreen'
