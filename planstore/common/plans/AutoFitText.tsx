import {AppText, type AppTextProps} from '@app/ui/AppText'
import {useFittingSize} from '@app/ui/useFittingSize'

interface AutoFitTextProps extends AppTextProps {
  initFontSize?: number
}

const SMALLEST = 10

/** A text that becomes smaller until it fits into its lines. */
export function AutoFitText({initFontSize = 18, numberOfLines = 1, style, ...rest}: AutoFitTextProps) {
  const {style: size, ...fitting} = useFittingSize({initial: initFontSize, lines: numberOfLines, smallest: SMALLEST})
  return <AppText {...rest} {...fitting} style={[style, size]} />
}
