export { PlainScreen as ViewAttachmentScreen } from '@/components/layout/PlainScreen'
