import {Sheet, type SheetProps} from '@app/ui/Sheet'
import {useLTheme} from './LProvider'

/** Rounded card that slides up from the bottom, used by the kit's sheets. */
export function BottomSheet(props: Omit<SheetProps, 'color'>) {
  const {c43} = useLTheme()
  return <Sheet {...props} color={c43} />
}
