import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Sheet, type SheetProps} from '@app/ui/Sheet'
import {useLTheme} from './LProvider'

/** The rounded card in which the kit's sheets slide up. */
export function BottomSheet(props: Omit<SheetProps, 'color' | 'rtl'>) {
  const {isRTL} = usePluginTheme()
  const {c43} = useLTheme()
  return <Sheet {...props} color={c43} rtl={isRTL} />
}
