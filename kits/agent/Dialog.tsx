import {showOverlay} from '@app/ui/showOverlay'
import {LPortal} from '../lkit/LPortal'
import type {DialogProps} from '../scene/DialogModal'
import {DialogModal} from './DialogModal'

export const Dialog = {
  show(props: DialogProps): void {
    showOverlay(LPortal, onAnimationEnd => <DialogModal {...props} isVisible onAnimationEnd={onAnimationEnd} />)
  },
}
