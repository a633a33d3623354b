import {AppText, type AppTextProps} from './AppText'
import {useFittingFontSize} from './useFittingFontSize'

interface AutoFitTextProps extends AppTextProps {
  initFontSize?: number
}

const MIN_FONT_SIZE = 9

/** Text whose font size shrinks until it fits into `numberOfLines`. */
export function AutoFitText({initFontSize = 18, numberOfLines = 1, style, ...rest}: AutoFitTextProps) {
  const {style: size, ...fitting} = useFittingFontSize({
    initial: initFontSize,
    lines: numberOfLines,
    minSize: MIN_FONT_SIZE,
  })
  return <AppText {...rest} {...fitting} style={[style, size]} />
}
