import {showOverlay} from '@app/ui/showOverlay'
import {DialogModal, type DialogProps} from '../common/DialogModal'
import {LPortal} from '../lkit/LPortal'

/** Confirm dialog that can be opened imperatively, outside of components. */
export const Dialog = {
  show(options: DialogProps): void {
    showOverlay(LPortal, onAnimationEnd => <DialogModal {...options} isVisible onAnimationEnd={onAnimationEnd} />)
  },
}
