import {View, type ViewProps} from 'react-native'
import {getBackgroundImageStyle} from './getBackgroundImageStyle'

export interface GradientProps extends ViewProps {
  colors: readonly string[]
  /** Positions of the colors, from 0 to 1. By default, they are spread evenly. */
  locations?: readonly number[] | undefined
  /** Direction in degrees: 90 runs from left to right, 180 from top to bottom. */
  angle?: number | undefined
}

/** A view filled with a linear gradient. */
export function Gradient({colors, locations, angle = 180, style, ...rest}: GradientProps) {
  const stops = colors.map((color, index) =>
    locations?.[index] === undefined ? color : `${color} ${locations[index] * 100}%`,
  )
  return (
    <View {...rest} style={[getBackgroundImageStyle(`linear-gradient(${angle}deg, ${stops.join(', ')})`), style]} />
  )
}
