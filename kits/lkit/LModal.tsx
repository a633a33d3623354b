import {Overlay, type OverlayProps} from '@app/ui/Overlay'
import {CloseLine} from './CloseLine'

export interface LModalProps extends Omit<OverlayProps, 'placement' | 'animation' | 'duration'> {
  /** A card in the middle of the screen; it wins over `popup`. */
  transparent?: boolean
  /** A sheet at the bottom edge. */
  popup?: boolean
  /** Shows a cross that asks to close. */
  closable?: boolean
  animationType?: 'slide-up' | 'fade' | 'none'
  animationDuration?: number
}

export const LModal = ({
  transparent,
  popup,
  closable,
  animationType,
  animationDuration,
  children,
  ...props
}: LModalProps) => (
  <Overlay
    placement={popup && !transparent ? 'bottom' : 'center'}
    animation={animationType}
    duration={animationDuration}
    {...props}
  >
    {closable && <CloseLine onPress={() => props.onClose?.()} />}
    {children}
  </Overlay>
)
