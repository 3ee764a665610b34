export { PlainScreen as NotificationCSKHScreen } from '@/components/layout/PlainScreen'
