import { StepThree } from '@/screens/signing/StepThree'

/** The same step, where a page can be typed. */
export const StepThreeInternal = () => <StepThree hasPageField />
