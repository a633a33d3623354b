import {Wheel, type WheelProps} from '@app/ui/Wheel'

export interface LWheelPickerProps extends Omit<WheelProps, 'onTouchEnd' | 'selectedIndex'> {
  selectedIndex?: number | undefined
  onTouchRelease?: (() => void) | undefined
  onTouchTerminate?: (() => void) | undefined
}

/** A wheel of texts that reports the row it comes to rest on. */
export const LWheelPicker = ({selectedIndex = 0, onTouchRelease, onTouchTerminate, ...props}: LWheelPickerProps) => (
  <Wheel
    {...props}
    selectedIndex={selectedIndex}
    onTouchEnd={cancelled => (cancelled ? onTouchTerminate?.() : onTouchRelease?.())}
  />
)
