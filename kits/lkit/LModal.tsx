import {Overlay, type OverlayProps} from '@app/ui/Overlay'
import {CloseButtonRow} from './CloseButtonRow'

export interface LModalProps extends Omit<OverlayProps, 'placement' | 'animation' | 'duration'> {
  /** Keeps the modal in the center even if `popup` is set. */
  transparent?: boolean
  /** Whether to show the modal as a bottom sheet. By default, it's a card in the center. */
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
    {closable && <CloseButtonRow onPress={() => props.onClose?.()} />}
    {children}
  </Overlay>
)
