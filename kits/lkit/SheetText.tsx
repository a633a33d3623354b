import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {AppTextProps} from '@app/ui/AppText'
import {getStartAlign} from '@app/ui/getStartAlign'
import {LText} from './LText'

/** Text that is aligned left, or right if the app's language is RTL. */
export function SheetText({style, ...rest}: AppTextProps) {
  const {isRTL} = usePluginTheme()
  return <LText {...rest} style={[{textAlign: getStartAlign(isRTL)}, style]} />
}
