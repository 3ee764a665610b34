export { PlainScreen as ContactScreen } from '@/components/layout/PlainScreen'
