/** What a step of a verification is given. It fills the space under the step bar and draws its own button bar. */
export type StepProps = { onNext: () => void }
