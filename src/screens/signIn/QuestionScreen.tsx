export { PlainScreen as QuestionScreen } from '@/components/layout/PlainScreen'
