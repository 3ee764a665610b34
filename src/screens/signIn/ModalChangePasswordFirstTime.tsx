/** Asks a new user for a password of their own. */
export const ModalChangePasswordFirstTime = () => null
