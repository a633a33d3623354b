import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {navigationBarHeight} from '@app/ui/metrics'
import {Overlay} from '@app/ui/Overlay'
import type {ReactNode} from 'react'
import {useSafeAreaInsets} from 'react-native-safe-area-context'

interface DropDownProps {
  /** Side of the screen that the menu is aligned with. */
  side: 'start' | 'end'
  width: number
  /** If set, the menu grows from `width` up to this width to fit its entries. */
  maxWidth?: number
  onClose(): void
  children: ReactNode
}

/** Menu below the header. A tap outside calls `onClose`, but the entries must close the menu themselves. */
export function DropDown({side, width, maxWidth, onClose, children}: DropDownProps) {
  const {colors} = usePluginTheme()
  const {top} = useSafeAreaInsets()
  // `minWidth` replaces the minimum of `Overlay`, which may be wider than the menu.
  const widthStyle = maxWidth ? {minWidth: width, maxWidth} : {width, minWidth: 0}
  return (
    <Overlay
      visible
      animation="none"
      maskClosable
      onClose={onClose}
      style={{
        position: 'absolute',
        top: top + navigationBarHeight + 8,
        [side]: 16,
        ...widthStyle,
        borderRadius: 15,
        backgroundColor: colors.c43,
      }}
    >
      {children}
    </Overlay>
  )
}
