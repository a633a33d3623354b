import {showOverlay} from '@app/ui/showOverlay'
import {LPortal} from '../lkit/LPortal'
import {PickerModal, type PickerProps} from './PickerModal'

/** Picker sheet that can be opened imperatively, outside of components. */
export const Picker = {
  show(options: PickerProps): void {
    showOverlay(LPortal, onAnimationEnd => <PickerModal {...options} isVisible onAnimationEnd={onAnimationEnd} />)
  },
}
