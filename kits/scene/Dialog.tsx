import {showOverlay} from '@app/ui/showOverlay'
import {DialogModal, type DialogProps} from '../common/DialogModal'

/** Confirm dialog that can be opened imperatively, outside of components. */
export const Dialog = {
  show(options: DialogProps): void {
    showOverlay(onAnimationEnd => <DialogModal {...options} isVisible onAnimationEnd={onAnimationEnd} />)
  },
}
