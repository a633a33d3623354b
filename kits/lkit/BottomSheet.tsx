import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Sheet, type SheetProps} from '@app/ui/Sheet'
import {useLTheme} from './LProvider'

/** Rounded card that slides up from the bottom, used by the kit's sheets. */
export function BottomSheet(props: Omit<SheetProps, 'color' | 'rtl'>) {
  const {isRTL} = usePluginTheme()
  const {c43} = useLTheme()
  return <Sheet {...props} color={c43} rtl={isRTL} />
}
