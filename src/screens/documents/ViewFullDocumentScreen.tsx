export { PlainScreen as ViewFullDocumentScreen } from '@/components/layout/PlainScreen'
