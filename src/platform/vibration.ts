/*
 * Makes the phone vibrate, for 200 milliseconds unless told otherwise.
 */
import { Vibration } from 'react-native'

export const vibrate = (milliseconds = 200) => Vibration.vibrate(milliseconds)
