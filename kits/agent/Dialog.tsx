import {showOverlay} from '@app/ui/showOverlay'
import type {DialogProps} from '../common/DialogModal'
import {LPortal} from '../lkit/LPortal'
import {DialogModal} from './DialogModal'

export const Dialog = {
  show(props: DialogProps): void {
    showOverlay(LPortal, onAnimationEnd => <DialogModal {...props} isVisible onAnimationEnd={onAnimationEnd} />)
  },
}
