import {showOverlay} from '@app/ui/showOverlay'
import {DialogModal, type DialogProps} from '../common/DialogModal'
import {LPortal} from '../lkit/LPortal'

/** The confirm dialog, for code that draws nothing itself. */
export const Dialog = {
  show(options: DialogProps): void {
    showOverlay(LPortal, onAnimationEnd => <DialogModal {...options} isVisible onAnimationEnd={onAnimationEnd} />)
  },
}
