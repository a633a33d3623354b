import {Overlay, type OverlayProps} from '@app/ui/Overlay'

export interface LModalProps extends Omit<OverlayProps, 'placement' | 'animation' | 'duration'> {
  /** A card in the middle of the screen; it wins over `popup`. */
  transparent?: boolean
  /** A sheet at the bottom edge. */
  popup?: boolean
  animationType?: 'slide-up' | 'fade' | 'none'
  animationDuration?: number
}

export const LModal = ({transparent, popup, animationType, animationDuration, ...props}: LModalProps) => (
  <Overlay
    placement={popup && !transparent ? 'bottom' : 'center'}
    animation={animationType}
    duration={animationDuration}
    {...props}
  />
)
