import Svg, {Defs, Ellipse, RadialGradient as Fill, Stop} from '@app/ui/vector'
import {type ReactNode, useId} from 'react'
import {useWindowDimensions} from 'react-native'
import {useAppTheme} from '../common/theme'

export interface RadialGradientProps {
  width?: number
  height?: number
  /** Color at the center. */
  startColor?: string
  /** Color at the edge. */
  endColor?: string
  /** SVG elements rendered over the gradient. */
  children?: ReactNode
}

/** Added to the window's height, which excludes the system bars on some Android phones. */
const SYSTEM_BARS_HEIGHT = 48

/** Radial gradient in the background of a screen. */
export function RadialGradient({width, height, startColor, endColor, children}: RadialGradientProps) {
  const {colors} = useAppTheme()
  const screen = useWindowDimensions()
  const id = useId()
  const svgWidth = width ?? screen.width
  const svgHeight = height ?? screen.height + SYSTEM_BARS_HEIGHT
  // Larger than the drawing, so that it covers the corners, too, up to a width of about 500 points.
  const ellipse = {cx: svgWidth / 2, cy: svgHeight / 2, rx: svgWidth / 2 + 40, ry: svgHeight}
  return (
    <Svg width={svgWidth + 1} height={svgHeight} style={{position: 'absolute', top: 0, left: 0, zIndex: -1}}>
      <Defs>
        <Fill id={id} gradientUnits="userSpaceOnUse" cx="50%" cy="50%" fx="50%" fy="50%" r="50%">
          <Stop offset="0" stopColor={startColor ?? colors.radialGradientStart} stopOpacity="1" />
          <Stop offset="1" stopColor={endColor ?? colors.radialGradientEnd} stopOpacity="1" />
        </Fill>
      </Defs>
      <Ellipse {...ellipse} fill={`url(#${id})`} />
      {children}
    </Svg>
  )
}
