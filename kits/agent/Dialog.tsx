import {showOverlay} from '@app/ui/showOverlay'
import type {DialogProps} from '../common/DialogModal'
import {DialogModal} from './DialogModal'

export const Dialog = {
  show(props: DialogProps): void {
    showOverlay(onAnimationEnd => <DialogModal {...props} isVisible onAnimationEnd={onAnimationEnd} />)
  },
}
