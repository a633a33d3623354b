import {ActivityIndicator} from 'react-native'
import type {SpinnerProps} from './Spinner'

// The browser turns this one by style alone, without a script at every frame.
export function Spinner({size = 26, color}: SpinnerProps) {
  return <ActivityIndicator size={size} color={color} />
}
