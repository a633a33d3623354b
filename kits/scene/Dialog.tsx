import {showOverlay} from '@app/ui/showOverlay'
import {LPortal} from '../lkit/LPortal'
import {DialogModal, type DialogProps} from './DialogModal'

/** The confirm dialog, for code that draws nothing itself. */
export const Dialog = {
  show(options: DialogProps): void {
    showOverlay(LPortal, onAnimationEnd => <DialogModal {...options} isVisible onAnimationEnd={onAnimationEnd} />)
  },
}
