import {View, type ViewProps} from 'react-native'
import {backgroundImage} from './backgroundImage'

export interface GradientProps extends ViewProps {
  colors: readonly string[]
  /** Where each colour stands, 0 to 1; evenly spread without it. */
  locations?: readonly number[] | undefined
  /** 90 runs from left to right, 180 from top to bottom. */
  angle?: number | undefined
}

/** A view filled with a linear gradient. */
export function Gradient({colors, locations, angle = 180, style, ...rest}: GradientProps) {
  const stops = colors.map((color, index) =>
    locations?.[index] === undefined ? color : `${color} ${locations[index] * 100}%`,
  )
  return <View {...rest} style={[backgroundImage(`linear-gradient(${angle}deg, ${stops.join(', ')})`), style]} />
}
