import { ChooseMethodSignStore } from '@/stores/contract/verification/ChooseMethodSignStore'

export class chooseMethodSignStoreInternal extends ChooseMethodSignStore {
  readonly shortestPhone = 9
}
