/*
 * Sets shortestPhone to 9 for this edition and inherits the rest.
 */
import { ChooseMethodSignStore } from '@/stores/verification/ChooseMethodSignStore'

export class chooseMethodSignStoreInternal extends ChooseMethodSignStore {
  readonly shortestPhone = 9
}
