import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {AppTextProps} from '@app/ui/AppText'
import {textStart} from '@app/ui/textStart'
import {LText} from './LText'

/** A text whose lines begin where the app's language begins. */
export function SheetText({style, ...rest}: AppTextProps) {
  const {isRTL} = usePluginTheme()
  return <LText {...rest} style={[{textAlign: textStart(isRTL)}, style]} />
}
