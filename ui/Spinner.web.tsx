import {ActivityIndicator} from 'react-native'
import type {SpinnerProps} from './Spinner'

// Browsers animate `ActivityIndicator` with CSS, without running JavaScript for every frame.
export function Spinner({size = 26, color}: SpinnerProps) {
  return <ActivityIndicator size={size} color={color} />
}
