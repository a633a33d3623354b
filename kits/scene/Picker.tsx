import {showOverlay} from '@app/ui/showOverlay'
import {PickerModal, type PickerProps} from './PickerModal'

/** Picker sheet that can be opened imperatively, outside of components. */
export const Picker = {
  show(options: PickerProps): void {
    showOverlay(onAnimationEnd => <PickerModal {...options} isVisible onAnimationEnd={onAnimationEnd} />)
  },
}
