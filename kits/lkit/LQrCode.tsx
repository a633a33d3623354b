import Svg, {Path} from '@app/ui/vector'
import {encode} from 'uqr'

export interface LQrCodeProps {
  value: string
  size?: number | undefined
  color?: string | undefined
  backgroundColor?: string | undefined
}

/** Width of the empty margin around the code, in modules. Scanners need it to detect the code. */
const MARGIN = 4

export function LQrCode({value, size = 100, color = '#000000', backgroundColor = '#FFFFFF'}: LQrCodeProps) {
  const {data, size: side} = encode(value, {border: MARGIN, ecc: 'M'})
  let darkModules = ''
  for (const [y, row] of data.entries()) {
    for (const [x, isDark] of row.entries()) {
      if (isDark) darkModules += `M${x} ${y}h1v1h-1z`
    }
  }
  return (
    <Svg viewBox={`0 0 ${side} ${side}`} width={size} height={size} accessibilityLabel={value}>
      <Path d={`M0 0h${side}v${side}h${-side}z`} fill={backgroundColor} />
      <Path d={darkModules} fill={color} />
    </Svg>
  )
}
