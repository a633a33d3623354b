import {showOverlay} from '@app/ui/showOverlay'
import {LPortal} from '../lkit/LPortal'
import {PickerModal, type PickerProps} from './PickerModal'

/** A sheet with one wheel, for code that draws nothing itself. */
export const Picker = {
  show(options: PickerProps): void {
    showOverlay(LPortal, onAnimationEnd => <PickerModal {...options} isVisible onAnimationEnd={onAnimationEnd} />)
  },
}
