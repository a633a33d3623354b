import {Overlay, type OverlayProps} from '@app/ui/Overlay'
import {CloseLine} from './CloseLine'

export interface LModalProps extends Omit<OverlayProps, 'placement' | 'animation' | 'duration'> {
  /** Shows the modal as a card in the center. Takes precedence over `popup`. */
  transparent?: boolean
  /** Shows the modal as a bottom sheet. */
  popup?: boolean
  /** Whether to show a close button, which calls `onClose`. */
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
